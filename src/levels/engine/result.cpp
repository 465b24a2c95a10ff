#include "levels/engine/result.h"

#include "app/words.h"
#include "levels/engine/level.h"

namespace {

struct Grade {
    const char* name;
    Colour colour;
};
constexpr Grade grades[]{{"Bronze", {255, 100, 100}}, {"Silver", {100, 255, 255}}, {"Gold", {255, 200, 0}},
                         {"Platinum", {200, 0, 255}}};

TextStyle inColourOf(const Grade& grade, TextStyle style) {
    style.bottom = grade.colour;
    return style;
}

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
    Sound* const fanfares[]{sounds.failAudio, sounds.bronAudio, sounds.silverAudio, sounds.goldAudio, sounds.platAudio};
    level.schedule.after(200, [&level, fanfare = fanfares[outcome.medal]] { level.play(fanfare); });
}

Text& Result::write(const std::string& words, TextStyle style, Point at, Point anchor) {
    if (anchor == topLeft) style.align = Align::Left;
    auto& text = group.add<Text>(words, std::move(style), at);
    text.anchor = anchor;
    return text;
}

void Result::addButtons(const Outcome& outcome) {
    auto add = [&](const std::string& name, float x, std::function<void()> action) {
        auto& button = group.add<Button>(ButtonLook{picture(name), picture(name + "Over"), {50, 50}}, Point{x, 420}, std::move(action));
        button.active = false;
        level.schedule.after(500, [&button] { button.active = true; });
    };
    bool next = outcome.nextOpen;
    add("btnPlayAgain", next ? 92 : 100, [&] { level.playAgain(); });
    add("btnLvMenu", next ? 137 : 160, [&] { level.toLevels(); });
    add("btnQbig", next ? 183 : 220, [&] { level.toTips(); });
    if (next) add("btnNext", 228, [&] { level.toNext(); });
}

void Result::showPassed(const Outcome& outcome, bool medalPops) {
    const Game& game = level.game;
    auto& medal = group.add<Image>(picture("medal" + std::to_string(outcome.medal)), Size{60, 60}, Point{75, 105});
    if (medalPops) popMedal(medal);
    const Grade& grade = grades[outcome.medal - 1];
    write("Level " + std::to_string(level.def.number) + " " + grade.name, inColourOf(grade, game.title(13)), {115, 105}, leftMiddle);
    write("You Scored " + addCommas(level.score), game.title(13), {95, 145}, leftMiddle);
    write("High Score " + addCommas(outcome.best), game.title(13), {95, 165}, leftMiddle);
    for (int mark = 0; mark < 4; ++mark) {
        float y = 220 + 30 * static_cast<float>(mark), size = mark == 3 ? 30 : 20;
        group.add<Image>(picture("medalMini" + std::to_string(mark + 1)), Size{size, size}, Point{75, y});
        write(std::string(grades[mark].name) + " at " + addCommas(level.marks[static_cast<size_t>(mark)]),
              inColourOf(grades[mark], game.title(10)), {95, y}, leftMiddle);
    }
}

void Result::popMedal(Image& medal) {
    auto& glint = group.add<Sprite>("bigMedalEffect", medal.position, Size{120, 120});
    glint.alpha = 0;
    Schedule& schedule = level.schedule;
    schedule.tween(medal, {.ms = 100, .delay = 100, .scale = 1.5f, .done = [this, &schedule, &medal, &glint] {
        schedule.tween(medal, {.ms = 100, .delay = 10, .scale = 1});
        schedule.tween(glint, {.ms = 10, .delay = 100, .alpha = 1, .done = [this, &glint] { glint.play(level.stage.time()); }});
        schedule.tween(glint, {.ms = 250, .delay = 1600, .alpha = 0});
    }});
}

void Result::showLost(const Outcome& outcome) {
    const Game& game = level.game;
    bool cleared = level.bonusTotal > 0;
    if (outcome.nextOpen) {
        group.add<Image>(picture("medal0"), Size{60, 60}, Point{100, 115});
        write("No Trophy", game.title(13), {140, 115}, leftMiddle);
        write("Level " + std::to_string(level.def.number) + " Failed", game.title(13), {160, 175}, {0.5f, 0.5f});
    } else {
        write("Try Again!", game.title(13), {160, 115}, {0.5f, 0.5f});
    }
    if (cleared)
        write("You didn't score enough\npoints to get a Bronze\nTrophy.\n\nBronze at: " + addCommas(level.marks[0]), game.body(10),
              {60, outcome.nextOpen ? 215.0f : 160.0f}, topLeft);
    else
        write(outcome.nextOpen ? "You must clear the\nbeetles at least once\nto beat the level." : level.def.neverCleared,
              game.body(10), {80, outcome.nextOpen ? 215.0f : 175.0f}, topLeft);
}
