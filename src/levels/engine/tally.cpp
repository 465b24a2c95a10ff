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

struct Kind {
    BallKind kind;
    const char* icon;
    float size;
};
constexpr Kind kinds[]{
    {BallKind::BlueBeetle, "PNG/beetleBl.png", 45},  {BallKind::PinkBeetle, "PNG/beetlePink.png", 45},
    {BallKind::SpikyGiant, "PNG/spikeBall.png", 35}, {BallKind::GreenSpinner, "PNG/grStar.png", 20},
    {BallKind::BlueBouncer, "PNG/spikeBall2.png", 50}, {BallKind::Disc, "PNG/cueBall.png", 80}};

bool isCounted(const Level& level, BallKind kind) {
    bool isHelper = kind == BallKind::SpikyGiant || kind == BallKind::GreenSpinner || kind == BallKind::BlueBouncer;
    return !isHelper || level.spots.has(kind);
}

} // namespace

Tally::Tally(Level& level, Group& view, bool isBest, std::function<void()> onDone)
    : level(level), group(view.add<Group>()), isBest(isBest), onDone(std::move(onDone)) {
    const Game& game = level.game;
    group.add<Text>("Points Scored", game.title(22), Point{160, 60});

    auto count = std::count_if(std::begin(kinds), std::end(kinds),
                               [&](const Kind& kind) { return isCounted(level, kind.kind); });
    float y = count == 4 ? 135 : 120, step = count == 6 ? 40 : 50;
    for (const Kind& kind : kinds) {
        if (!isCounted(level, kind.kind)) continue;
        addRow(kind.kind, y, kind.size, kind.icon);
        y += step;
    }

    totals = &group.add<Group>();
    totals->alpha = 0;
    std::string bonus = "BEETLE BONUS = " + addCommas(level.bonusTotal);
    totals->add<Text>(bonus, game.title(12), Point{60, y}).anchor = leftMiddle;
    TextStyle total = game.title(12);
    total.colour = {200, 255, 255};
    totals->add<Text>("Total : " + addCommas(level.score), total, Point{150, y + 50});

    auto& next = addNextButton(group, {270, 420}, [this] { goOn(); });
    next.hide();
    level.schedule.tween(next, {.ms = 100, .delay = 200, .alpha = 1});
    level.schedule.after(500, [&next] { next.enable(); });

    if (game.music) level.game.audio.play(game.theme, themeChannel);
    while (row < rows.size() && !rows[row].count) ++row;
    if (row < rows.size() && game.fx) level.game.audio.play(game.sounds.tallyTick, tickChannel, forever);
    counting = level.schedule.everyTick([this] { countOn(); });
}

void Tally::addRow(BallKind kind, float y, float size, const std::string& icon) {
    int points = level.def.balls[kind].points;
    int count = level.pocketed(kind);
    group.add<Image>(icon, Size{size, size}, Point{70, y});
    auto& text = group.add<Text>(count ? addCommas(points) : product(points, 0), level.game.title(12),
                                 Point{kind == BallKind::Disc ? 90.0f : 100.0f, y});
    text.anchor = leftMiddle;
    rows.push_back({points, count, 0, &text});
}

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
    if (stage == Stage::Counting) submit();
    stage = Stage::Left;
    level.schedule.cancel(counting);
    level.game.audio.stop(tickChannel);
    level.schedule.tween(group, {.ms = 250, .alpha = 0, .done = onDone});
}

void Tally::submit() {
    if (!isBest || !level.isRanked()) return;
    submitScore(level.game, totalLeaderboard, level.game.data.number("HST"));
    submitScore(level.game, leaderboard(level.def.number), level.score);
}
