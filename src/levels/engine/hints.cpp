/*
 * Writes red words and arrows over the board in two groups that fade apart from each other. One
 * tells how many shots are left and is rewritten from the level's count after a shot and when one
 * comes back. The other shows the plan's own notes until the first touch on the board fades it.
 */
#include "levels/engine/hints.h"

#include "levels/engine/field.h"
#include "levels/engine/level.h"

namespace {

Text& addNote(Group& group, const Game& game, const Note& note) {
    TextStyle style = inRed(game.body(note.size));
    style.align = Align::Left;
    auto& text = group.add<Text>(note.words, style, note.at);
    if (!note.centred) text.anchor = topLeft;
    return text;
}

void addArrow(Group& group, const Arrow& arrow) {
    standing(group.add<Image>("PNG/arrow_red.png", Size{40, 40}), arrow.place).scale.x = arrow.mirrored ? -1 : 1;
}

} // namespace

TextStyle inRed(TextStyle style) {
    style.colour = {255, 60, 0};
    style.contour = true;
    return style;
}

void addHint(Group& group, const Game& game, const Hint& hint) {
    for (const Note& note : hint.notes) addNote(group, game, note);
    for (const Arrow& arrow : hint.arrows) addArrow(group, arrow);
}

void fadeHint(Schedule& schedule, Group& hint) {
    // Only a hint in full view starts to fade, so further touches during the second it takes don't
    // start it again.
    if (hint.alpha == 1) schedule.tween(hint, {.ms = 1000, .alpha = 0});
}

void feelTouches(Group& hint, std::function<void()> step) {
    // Invisible, and 420 high round the centre at 265, so it reaches from 55 to 475 and leaves the
    // buttons above the board alone.
    auto& board = hint.add<Rectangle>(Size{320, 420}, Colour{0, 0, 0, 0}, fieldCentre);
    board.onTouch = [step = std::move(step)](const Touch&) {
        step();
        return false;
    };
}

Hints::Hints(Level& level) : level(level), shots(level.layers.words.add<Group>()), shotWords(shots.add<Group>()),
      news(level.layers.words.add<Group>()) {
    if (level.def.shotHint != ShotHint::None) addShotHint();
    if (level.def.hint.notes.empty()) return;
    addHint(news, level.game, level.def.hint);
    feelTouches(news, [this] { fade(); });
}

void Hints::addShotHint() {
    ShotHint hint = level.def.shotHint;
    auto count = static_cast<float>(level.def.shots);
    const bool hasRing = hint != ShotHint::FromStart; // round the shots
    // With 5 shots the ring is 112 wide round x = 60, from 4 to 116, and so encloses the shot
    // pictures, which reach from 10 to 110.
    if (hasRing) shots.add<Image>("PNG/imgOval.png", Size{12 + 20 * count, 36}, Point{10 + 10 * count, 40});
    // For FromFirstShot the words stay hidden until rewrite shows them after a shot.
    shotWords.visible = hint != ShotHint::FromFirstShot;
    std::string words = "You've got " + std::to_string(level.def.shots) + " shots";
    if (hint == ShotHint::WithGoal) words += "\nto clear the beetles.";
    shotsLeft = &addNote(shotWords, level.game, {words.c_str(), {100, 69}});
    addArrow(shotWords, {.place = {75, hasRing ? 75.0f : 70.0f}, .mirrored = true});
}

void Hints::afterShot() {
    rewrite();
    if (level.def.shotHint == ShotHint::WithGoal) fadeIn(0);
}

void Hints::shotCameBack() {
    rewrite();
    fadeIn(500);
}

void Hints::fadeIn(float delay) {
    // An older fade still running would work against the new one.
    level.schedule.stopTweens(shots);
    shots.alpha = 0;
    level.schedule.tween(shots, {.ms = 1000, .delay = delay, .alpha = 1});
}

void Hints::rewrite() {
    if (!shotsLeft) return;
    int left = level.shotsLeft;
    // With no shot left the ring goes as well, since it is in the same group.
    shots.visible = left > 0;
    shotWords.visible = true;
    shotsLeft->set(left == 1 ? "One more shot left." : std::to_string(left) + " more shots left.");
}

void Hints::fade() { fadeHint(level.schedule, news); }
