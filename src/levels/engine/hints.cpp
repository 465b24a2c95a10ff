#include "levels/engine/hints.h"

#include "levels/engine/field.h"
#include "levels/engine/level.h"

TextStyle hintStyle(const Game& game) {
    TextStyle style = game.body(8);
    style.colour = {255, 60, 0};
    style.contour = true;
    style.align = Align::Left;
    return style;
}

void feelTouches(Group& hint, std::function<void()> step) {
    auto& board = hint.add<Rectangle>(Size{320, 420}, Colour{0, 0, 0, 0}, fieldCentre);
    board.onTouch = [step = std::move(step)](const Touch&) {
        step();
        return false;
    };
}

Hints::Hints(Level& level) : level(level), shots(level.layers.words.add<Group>()), shotWords(shots.add<Group>()),
      news(level.layers.words.add<Group>()) {
    if (level.def.shotHint != ShotHint::None) addShotHint();
    if (level.def.hint) addLevelHint(*level.def.hint);
}

void Hints::addShotHint() {
    ShotHint hint = level.def.shotHint;
    auto count = static_cast<float>(level.def.shots);
    if (hint != ShotHint::FromStart) // a ring round the shots
        shots.add<Image>("PNG/imgOval.png", Size{12 + 20 * count, 36}, Point{10 + 10 * count, 40});
    shotWords.visible = hint != ShotHint::FromFirstShot;
    std::string words = "You've got " + std::to_string(level.def.shots) + " shots";
    if (hint == ShotHint::WithGoal) words += "\nto clear the beetles.";
    shotsLeft = &shotWords.add<Text>(words, hintStyle(level.game), Point{100, 69});
    shotsLeft->anchor = topLeft;
    auto& arrow = shotWords.add<Image>("PNG/arrow_red.png", Size{40, 40}, Point{75, 75});
    arrow.rotation = -180;
    arrow.scale.y = -1;
}

void Hints::refresh() {
    if (!shotsLeft) return;
    int left = level.shotsLeft;
    shots.visible = left > 0;
    shotWords.visible = true;
    shotWords.alpha = 0;
    level.schedule.stopTweens(shotWords);
    level.schedule.tween(shotWords, {.ms = 500, .delay = 500, .alpha = 1}); // by then the news is out of its way
    shotsLeft->set(left == 1 ? "One more shot left." : std::to_string(left) + " more shots left.");
}

void Hints::addLevelHint(const LevelHint& hint) {
    news.add<Text>(hint.text, hintStyle(level.game), hint.corner).anchor = topLeft;
    feelTouches(news, [this] { fade(); });
}

void Hints::fade() {
    level.schedule.stopTweens(news);
    level.schedule.tween(news, {.ms = 1000, .alpha = 0, .done = [this] { news.visible = false; }});
}
