#pragma once

#include <functional>
#include <string>

#include "app/game.h"
#include "platform/button.h"
#include "platform/display.h"

// What the menu screens are made of.

void addMenuBackdrop(Group& view);

// How far parts of the decoration stand aside for what else a screen shows.
struct DecorationShifts {
    Point blue, pink, green, upperStars;
};

// Beetles, Spiky Giants and stars round the edges.
void makeMenuDecoration(Group& view, const DecorationShifts& shifts = {}, bool withLowerStars = true);

// "btnNext" looks like PNG/btnNext.png, and like PNG/btnNextOver.png under the finger.
ButtonLook lookOf(const std::string& name, Size size = {50, 50});

// A wide and a small button; the size of the label is added to the game's base size.
Button& addBlueButton(Group& view, const Game& game, const std::string& label, Point place,
                      std::function<void()> onRelease, float labelSize = 10, Size size = {200, 60});
Button& addSmallButton(Group& view, const Game& game, const std::string& label, Point place,
                       std::function<void()> onRelease, float labelSize = 5);

// Round buttons that turn pages and lead to the menu.
Button& addPrevButton(Group& view, Point place, std::function<void()> onRelease);
Button& addMenuButton(Group& view, Point place, std::function<void()> onRelease,
                      const std::string& pressed = "PNG/btnMenuOver.png");
Button& addNextButton(Group& view, Point place, std::function<void()> onRelease);

void restartTheme(Game& game); // once from its start, if music is on
