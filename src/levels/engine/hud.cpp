/*
 * Shows the level's score, medal and shots, read afresh from the level at each refresh, and sends
 * button presses back to it. Both banners run on the level's schedule. A new medal can shift the
 * score and remove the tips button, so refresh fits the width of the score last.
 */
#include "levels/engine/hud.h"

#include "app/words.h"
#include "levels/engine/level.h"
#include "widgets/menu_parts.h"

namespace {

constexpr Colour bonusTop{0, 255, 255}, bonusBottom{0, 0, 255};
constexpr Colour extraTop{255, 255, 0}, extraBottom{255, 50, 0};
constexpr float spentShot = 0.25f;

TextStyle forBanner(TextStyle style, Colour top, Colour bottom) {
    style.colour = top;
    style.bottom = bottom;
    style.contour = true;
    style.rim = Colour{10, 22, 70};
    return style;
}

} // namespace

Hud::Hud(Level& level)
    : level(level), score(level.layers.hud.add<Text>(level.def.firstScore, level.game.title(10), Point{15, 15})),
      beetleBonus(level.layers.words.add<Group>()),
      extraShot(level.layers.words.add<Text>("+1 Bonus Shots", forBanner(level.game.title(25), extraTop, extraBottom),
                                             Point{160, 140})) {
    Group& top = level.layers.hud;
    score.anchor = leftMiddle;
    for (int medal = 1; medal <= 4; ++medal) {
        float size = medal == 4 ? 30 : 20;
        // Place and anchor together centre the medals on (20, 15): at size 20 the left edge is 15
        // - 5 = 10, at size 30 it is 12.5 - 7.5 = 5.
        Point place{20 - size / 4, 15 - size / 2};
        auto& image = top.add<Image>("PNG/medalMini" + std::to_string(medal) + ".png", Size{size, size}, place);
        image.anchor = {0.25f, 0}; // so that it swells away from the corner of the screen
        image.visible = false;
        medals[static_cast<size_t>(medal - 1)] = &image;
    }
    for (int shot = 0; shot < level.def.shots; ++shot) {
        Point place{20 + 20 * static_cast<float>(shot), 40};
        shots.push_back(&top.add<Image>("PNG/miniCueBall.png", Size{20, 20}, place));
    }

    addButton("btnPlayAgain", [&level] { level.playAgain(); });
    addButton("btnLvMenu", [&level] { level.toLevels(); });
    if (level.def.tipsPages) addButton("btnQbig", [&level] { level.showTips(); });
    if (level.def.powerUps) addButton("btnPowerUp", [&level] { level.powerUps.toggle(); });
    placeButtons();

    beetleBonus.position = {160, 300};
    beetleBonus.add<Text>("BEETLE BONUS", forBanner(level.game.title(30), bonusTop, bonusBottom));
    bonusAmount = &beetleBonus.add<Text>(" ", forBanner(level.game.title(35), bonusTop, bonusBottom), Point{0, -80});
    beetleBonus.alpha = extraShot.alpha = 0;
}

void Hud::addButton(const std::string& picture, std::function<void()> onRelease) {
    buttons.push_back(&level.layers.hud.add<Button>(lookOf(picture), Point{0, 26}, std::move(onRelease)));
}

void Hud::placeButtons() {
    // Placed from the right: four buttons stand at 160, 205, 250 and 295, three at 195, 245 and
    // 295.
    float step = buttons.size() == 4 ? 45 : 50, x = 295;
    for (auto button = buttons.rbegin(); button != buttons.rend(); ++button, x -= step) (*button)->position.x = x;
}

void Hud::refresh() {
    score.set("Score: " + addCommas(level.score));
    refreshMedal();
    refreshShots();
    // Must follow refreshMedal, which may move both ends of this room. If the first button is at
    // 160 and 40 wide and the score at 35, the room is 105, and a text 120 wide shrinks to 0.875.
    const float room = buttons.front()->position.x - buttons.front()->size().width / 2 - score.position.x;
    score.setScale(std::min(1.0f, room / score.size().width)); // tight between a medal and four buttons
}

void Hud::refreshShots() {
    for (size_t shot = 0; shot < shots.size(); ++shot) {
        // With 2 of 5 shots left three pictures are dim; with none left the whole row goes.
        shots[shot]->visible = level.shotsLeft > 0;
        shots[shot]->alpha = static_cast<int>(shot) < level.shotsLeft ? 1 : spentShot;
    }
}

void Hud::refreshMedal() {
    int medal = level.medal();
    // A leap from 0 straight to 2 swells nothing, since celebrated is still 0 and only medal 1
    // would match.
    if (medal == celebrated + 1) celebrate(medal);
    if (medal <= bestMedal) return;
    bestMedal = medal;
    score.position.x = 35; // makes room for the medal, for good
    for (int grade = 1; grade <= medal; ++grade) medals[static_cast<size_t>(grade - 1)]->visible = grade == medal;
    medals[static_cast<size_t>(medal - 1)]->toFront();
}

void Hud::celebrate(int medal) {
    celebrated = medal;
    // Four buttons means that both tips and power-ups are there, with the tips third. The pointer
    // must leave the list too, because placeButtons and setButtons walk it.
    if (buttons.size() == 4) { // the tips make room for the score
        buttons[2]->remove();
        buttons.erase(buttons.begin() + 2);
        placeButtons();
    }
    Image& image = *medals[static_cast<size_t>(medal - 1)];
    level.schedule.tween(image, {.ms = 250, .delay = 10, .scale = 2});
    level.schedule.tween(image, {.ms = 250, .delay = 270, .scale = 1});
}

void Hud::setButtons(bool awake) {
    for (size_t at = 0; at + 1 < buttons.size(); ++at) awake ? buttons[at]->enable() : buttons[at]->disable();
}

void Hud::announce(Node& banner, float alpha) {
    // A banner announced again loses its pending fade, which would cut the new show short. It
    // springs up in one second, stands for another and fades in the third.
    level.schedule.stopTweens(banner);
    banner.setScale(0.4f);
    level.schedule.tween(banner, {.ms = 1000, .alpha = alpha, .scale = 1, .springs = true});
    level.schedule.tween(banner, {.ms = 1000, .delay = 2000, .alpha = 0});
}

void Hud::showBeetleBonus(int points) {
    bonusAmount->set("+" + addCommas(points));
    announce(beetleBonus, 0.9f);
}

void Hud::showExtraShot() { announce(extraShot, 1); }
