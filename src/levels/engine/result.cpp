/*
 * Builds the closing page of a game in one go, all of it in the constructor. The medal in the
 * outcome chooses between the passed and the lost page, where 0 means lost, and the same number
 * picks the fanfare. The buttons come next, and then the whole group fades in as one, which is why
 * it starts at alpha 0. Sounds, fades and the waking of the buttons run on the level's schedule.
 */
#include "levels/engine/result.h"

#include "app/words.h"
#include "levels/engine/end_look.h"
#include "levels/engine/level.h"
#include "widgets/menu_parts.h"

namespace {

// Counted by medal, from 0 for none to 4 for platinum. The fanfares and the medal pictures follow
// the same order.
constexpr const char* medalNames[]{"", "Bronze", "Silver", "Gold", "Platinum"};

std::string picture(const std::string& name) { return "PNG/" + name + ".png"; }

} // namespace

Result::Result(Level& level, Group& view, const Outcome& outcome, bool medalPops, float fadeMs)
    : group(view.add<Group>()), level(level) {
    if (outcome.medal) showPassed(outcome, medalPops);
    else showLost(outcome);
    addButtons(outcome);
    group.alpha = 0;
    level.schedule.tween(group, {.ms = fadeMs, .delay = 50, .alpha = 1});

    const SoundBank& sounds = level.sounds;
    Sound* const fanfares[]{sounds.lost, sounds.bronze, sounds.silver, sounds.gold, sounds.platinum};
    // The sound itself is captured, not the array or the outcome, which may be gone when the time
    // comes.
    level.schedule.after(200, [&level, fanfare = fanfares[outcome.medal]] { level.play(fanfare); });
}

// The anchor says which part of the text sits on `at`: leftMiddle starts a line there, {0.5, 0}
// hangs a block below it. The alignment is set here, so whatever the style brings along is
// overwritten.
Text& Result::write(const std::string& words, TextStyle style, Point at, Point anchor) {
    style.align = Align::Left;
    auto& text = group.add<Text>(words, std::move(style), at);
    text.anchor = anchor;
    return text;
}

void Result::addButtons(const Outcome& outcome) {
    std::vector<Button*> buttons;
    auto add = [&](const std::string& name, std::function<void()> action) {
        auto& button = group.add<Button>(lookOf(name), Point{0, 420}, std::move(action));
        // Asleep for the first half second, so that a tap meant for the page before doesn't choose
        // a way on.
        button.active = false;
        level.schedule.after(500, [&button] { button.active = true; });
        buttons.push_back(&button);
    };
    add("btnPlayAgain", [&] { level.playAgain(); });
    add("btnLvMenu", [&] { level.toLevels(); });
    if (level.def.powerUps) add("btnQbig", [&] { level.toTips(); });
    if (outcome.nextOpen) add("btnNext", [&] { level.toNext(); });

    // Centres the row on x 160 whatever the number of buttons. Two stand at 130 and 190, three at
    // 100, 160 and 220; four move closer together and start at 92.5.
    float step = buttons.size() == 4 ? 45 : 60, x = 160 - step * static_cast<float>(buttons.size() - 1) / 2;
    for (Button* button : buttons) {
        button->position.x = x;
        x += step;
    }
}

void Result::showPassed(const Outcome& outcome, bool medalPops) {
    const Game& game = level.game;
    auto& medal = group.add<Image>(picture("medal" + std::to_string(outcome.medal)), Size{60, 60}, Point{75, 105});
    if (medalPops) popMedal(level, group, medal);
    write("Level " + std::to_string(level.def.number) + " " + medalNames[outcome.medal],
          inMedalColour(game.title(13), outcome.medal), {115, 105}, leftMiddle);
    write("You Scored " + addCommas(level.score), game.title(13), {95, 142}, leftMiddle);
    write("High Score " + addCommas(outcome.best), game.title(13), {95, 169}, leftMiddle);
    for (int at = 1; at <= 4; ++at) {
        // The marks stand at 220, 250, 280 and 310, from bronze down to platinum. level.marks
        // counts from 0 and medals from 1, hence the `at - 1` below.
        float y = 190 + 30 * static_cast<float>(at), size = at == 4 ? 30 : 20;
        group.add<Image>(picture("medalMini" + std::to_string(at)), Size{size, size}, Point{75, y});
        write(std::string(medalNames[at]) + " at " + addCommas(level.marks[static_cast<size_t>(at - 1)]),
              inMedalColour(game.title(10), at), {95, y}, leftMiddle);
    }
}

void Result::showLost(const Outcome& outcome) {
    const Game& game = level.game;
    // A bonus total above 0 is taken as the sign that the beetles were cleared, and a best score
    // above 0 as the sign that the level was passed in an earlier game.
    bool cleared = level.bonusTotal > 0;
    bool passedBefore = outcome.best > 0;
    if (passedBefore) {
        group.add<Image>(picture("medal0"), Size{60, 60}, Point{100, 115});
        write("No Trophy", game.title(13), {140, 115}, leftMiddle);
        write("Level " + std::to_string(level.def.number) + " Failed", game.title(13), {160, 175}, {0.5f, 0.5f});
    } else {
        write("Try Again!", game.title(13), {160, 115}, {0.5f, 0.5f});
    }
    // The level's own words serve only until it has been passed. A cleared board replaces either
    // text, since then the points were what was missing.
    std::string why = passedBefore ? mustClear : level.def.neverCleared;
    if (cleared)
        why = "You didn't score enough\npoints to get a Bronze\nTrophy.\n\nBronze at: " + addCommas(level.marks[0]);
    // Starts at 215 below the three lines of a level passed before. Under "Try Again!" it starts
    // at 175, or at 160 for the longer text about points.
    write(why, game.body(10), {160, passedBefore ? 215.0f : cleared ? 160.0f : 175.0f}, {0.5f, 0});
}
