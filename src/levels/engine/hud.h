#pragma once

#include <array>
#include <string>
#include <vector>

#include "platform/button.h"
#include "platform/text.h"

class Level;

// What stands round the board while a game runs: score, medals, shots, buttons, banners.
class Hud {
public:
    explicit Hud(Level& level);

    void refresh(); // score, medal and shots
    void refreshShots();
    void setButtons(bool awake); // all but the power-ups; asleep they are grey and dead
    void showBeetleBonus(int points);
    void showExtraShot();

private:
    void addButton(const std::string& picture, std::function<void()> onRelease);
    void placeButtons();
    void refreshMedal();
    void celebrate(int medal);
    void announce(Node& banner, float alpha);

    Level& level;
    Text& score;
    std::array<Image*, 4> medals{};
    int bestMedal = 0; // of this game; the score may fall below its mark again
    int celebrated = 0; // medals, one after the other: none that was jumped to
    std::vector<Image*> shots;
    std::vector<Button*> buttons; // left to right
    Group& beetleBonus;
    Text* bonusAmount = nullptr;
    Text& extraShot;
};
