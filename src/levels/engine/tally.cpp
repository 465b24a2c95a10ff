/*
 * Shows the points page and counts its rows up, one ball each tick. countOn() works through the
 * rows, finishCount() submits the scores, and showTotals() follows a moment later; goOn() can cut
 * this short at any stage and hands over through onDone. `stage` tells how far it got, so the
 * scores go out once on either way. `counting` holds the step that is pending, first the tick and
 * then the wait for the totals.
 */
#include "levels/engine/tally.h"

#include "app/progress.h"
#include "app/words.h"
#include "levels/engine/level.h"
#include "widgets/menu_parts.h"

namespace {

constexpr int themeChannel = 1, tickChannel = 2;

std::string product(int points, int count) {
    return addCommas(points) + " x " + addCommas(count) + " = " + addCommas(points * count);
}

} // namespace

Tally::Tally(Level& level, Group& view, bool isBest, std::function<void()> onDone)
    : level(level), group(view.add<Group>()), isBest(isBest), onDone(std::move(onDone)) {
    const Game& game = level.game;
    group.add<Text>("Points Scored", game.title(22), Point{160, 60});

    const std::vector<TallyRow> all = level.tallyRows();
    // Four rows start a little lower, and more than five move closer together. The totals take the
    // height after the last row, so they follow the number of rows.
    const bool crowded = all.size() > 5;
    float y = all.size() == 4 ? 135 : 120;
    for (const TallyRow& one : all) {
        addRow(one, y);
        y += crowded ? 40 : 50;
    }

    totals = &group.add<Group>();
    totals->alpha = 0;
    std::string bonus = "BEETLE BONUS = " + addCommas(level.bonusTotal);
    totals->add<Text>(bonus, game.title(12), Point{60, y}).anchor = leftMiddle;
    TextStyle total = game.title(12);
    total.colour = {200, 255, 255};
    totals->add<Text>("Total : " + addCommas(level.score), total, Point{150, y + 50});

    auto& next = addNextButton(group, {270, 420}, [this] { goOn(); });
    // Fades in from 200 ms but can be pressed only from 500 ms on.
    next.hide();
    level.schedule.tween(next, {.ms = 100, .delay = 200, .alpha = 1});
    level.schedule.after(500, [&next] { next.enable(); });

    if (game.music) level.game.audio.play(game.theme, themeChannel);
    while (row < rows.size() && !rows[row].count) ++row;
    // Rows with nothing to count were skipped just above, so a tally of zeros doesn't tick at all.
    // The theme has a channel of its own and plays on when the ticking stops.
    if (row < rows.size() && game.fx) level.game.audio.play(game.sounds.tallyTick, tickChannel, forever);
    counting = level.schedule.everyTick([this] { countOn(); });
}

// The tick loops forever, so it must be stopped here too, in case the page goes before the count
// is over.
Tally::~Tally() { level.game.audio.stop(tickChannel); }

void Tally::addRow(const TallyRow& added, float y) {
    const auto& [icon, points, count] = added;
    group.add<Image>(icon.picture, Size{icon.size, icon.size}, Point{70, y});
    // A row without a count is written out in full at once, because countOn() passes over it. The
    // others show just their points until their turn comes.
    auto& text = group.add<Text>(count ? addCommas(points) : product(points, 0), level.game.title(12),
                                 Point{points < 0 ? 90.0f : 100.0f, y}); // a minus stands before the column
    text.anchor = leftMiddle;
    rows.push_back({points, count, 0, &text});
}

// With counts of 0, 2 and 1, three ticks count and the fourth finishes. Only equality ends a row,
// so a count must not be negative.
void Tally::countOn() {
    while (row < rows.size() && rows[row].shown == rows[row].count) ++row;
    if (row == rows.size()) return finishCount();
    Row& counted = rows[row];
    counted.text->set(product(counted.points, ++counted.shown));
}

void Tally::finishCount() {
    stage = Stage::Counted;
    level.schedule.cancel(counting);
    submit();
    counting = level.schedule.after(250, [this] { showTotals(); });
}

void Tally::showTotals() {
    stage = Stage::Totals;
    level.schedule.tween(*totals, {.ms = 100, .alpha = 1});
    level.game.audio.stop(tickChannel);
    if (level.game.fx) level.play(level.game.sounds.tallyTotal);
}

void Tally::goOn() {
    if (stage == Stage::Left) return;
    // Only a count that was cut short still has to submit; after that finishCount() has done it.
    if (stage == Stage::Counting) submit();
    stage = Stage::Left;
    // Without this, the totals could still appear and sound while the page fades out.
    level.schedule.cancel(counting);
    level.game.audio.stop(tickChannel);
    level.schedule.tween(group, {.ms = 250, .alpha = 0, .done = onDone});
}

void Tally::submit() {
    if (!isBest || !level.isRanked()) return;
    submitScore(level.game, totalLeaderboard, level.game.data.number(saved::total));
    submitScore(level.game, leaderboard(level.def.number), level.score);
}
