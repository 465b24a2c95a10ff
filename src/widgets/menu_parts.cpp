/*
 * Builds the common parts of the menu screens: backdrop, decoration and buttons. The helpers add
 * to the group they are given, and those for buttons return the new one, so that the caller can
 * move, disable or relabel it. `lookOf` derives the two pictures of a button, plain and pressed,
 * from one name.
 */
#include "widgets/menu_parts.h"

namespace {

struct Ornament {
    const char* picture;
    float size;
    Point place;
    float turn;
};

constexpr Ornament giants[] = {
    {"PNG/spikeBall.png", 51, {240, 450}, 51},
    {"PNG/spikeBall.png", 42, {280, 430}, 42},
    {"PNG/spikeBall.png", 33, {300, 390}, 33},
    {"PNG/spikeBall.png", 24, {305, 350}, 24},
    {"PNG/spikeBall.png", 15, {307, 315}, 15},
};
// A constant for each beetle, since each has a shift of its own, while the upper stars move as
// one.
constexpr Ornament blueBeetle{"PNG/beetleBl.png", 120, {55, 425}, -150};
constexpr Ornament pinkBeetle{"PNG/beetlePink.png", 120, {265, 55}, 60};
constexpr Ornament greenBeetle{"PNG/beetleGr.png", 60, {200, 30}, -10};
constexpr Ornament upperStars[] = {
    {"PNG/grStar.png", 32, {60, 50}, 30},   {"PNG/grStar.png", 20, {85, 25}, 15},
    {"PNG/grStar.png", 20, {40, 25}, -15},  {"PNG/grStar.png", 20, {20, 70}, -25},
    {"PNG/grStar.png", 15, {30, 110}, -15},
};
constexpr Ornament lowerStars[] = {
    {"PNG/grStar.png", 32, {140, 430}, 5},
    {"PNG/grStar.png", 18, {195, 425}, -30},
    {"PNG/grStar.png", 15, {165, 455}, 15},
    {"PNG/grStar.png", 18, {190, 465}, -15},
};

// `shift` moves the place and leaves size and turn alone: the blue beetle at {55, 425} with a
// shift of {-12, 10} lands at {43, 435}.
void add(Group& view, const Ornament& ornament, Point shift = {}) {
    const Size size{ornament.size, ornament.size};
    view.add<Image>(ornament.picture, size, ornament.place + shift).rotation = ornament.turn;
}

} // namespace

void addMenuBackdrop(Group& view) { view.add<Backdrop>("PNG/img_Menu.png"); }

void makeMenuDecoration(Group& view, const DecorationShifts& shifts, bool withLowerStars) {
    // Giants and lower stars take no shift, so a screen must arrange its own parts around them or,
    // for those stars, leave them out.
    for (const Ornament& giant : giants) add(view, giant);
    add(view, blueBeetle, shifts.blue);
    add(view, pinkBeetle, shifts.pink);
    add(view, greenBeetle, shifts.green);
    for (const Ornament& star : upperStars) add(view, star, shifts.upperStars);
    if (!withLowerStars) return;
    for (const Ornament& star : lowerStars) add(view, star);
}

ButtonLook lookOf(const std::string& name, Size size) {
    return {"PNG/" + name + ".png", "PNG/" + name + "Over.png", size};
}

Button& addBlueButton(Group& view, const Game& game, const std::string& label, Point place,
                      std::function<void()> onRelease, float labelSize, Size size) {
    ButtonLook look = lookOf("btnBlue", size);
    // Grows by a twentieth under the finger, besides the change of picture.
    look.pressedScale = 1.05f;
    auto& button = view.add<Button>(look, place, std::move(onRelease));
    button.setLabel(label, game.title(labelSize));
    return button;
}

Button& addSmallButton(Group& view, const Game& game, const std::string& label, Point place,
                       std::function<void()> onRelease, float labelSize) {
    auto& button = view.add<Button>(lookOf("btnEndGame", {80, 36}), place, std::move(onRelease));
    button.setLabel(label, game.title(labelSize));
    return button;
}

Button& addPrevButton(Group& view, Point place, std::function<void()> onRelease) {
    // The next button turned half round, so one pair of pictures serves both directions.
    auto& button = addNextButton(view, place, std::move(onRelease));
    button.rotation = 180;
    return button;
}

// `pressed` is a full path, unlike the bare name that `lookOf` takes.
Button& addMenuButton(Group& view, Point place, std::function<void()> onRelease, const std::string& pressed) {
    return view.add<Button>(ButtonLook{"PNG/btnMenu.png", pressed, {50, 50}}, place, std::move(onRelease));
}

Button& addNextButton(Group& view, Point place, std::function<void()> onRelease) {
    return view.add<Button>(lookOf("btnNext"), place, std::move(onRelease));
}

void restartTheme(Game& game) {
    // With music off, even a theme that is still playing is left alone.
    if (!game.music) return;
    game.audio.stop(game.theme);
    game.audio.play(game.theme);
}
