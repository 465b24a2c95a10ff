#pragma once

#include <vector>

enum class Family { Ios, Google, Amazon };

// What the game is built for: the store that brings it to the player, and whether it is for players at all.
struct Profile {
    Family family = Family::Google;
    bool release = true;

    bool isApple() const { return family == Family::Ios; }
    bool hasVideoAds() const { return family != Family::Amazon; }

    // The resolutions above 1 in which the animation sheets are shipped.
    std::vector<int> sheetScales() const { return isApple() ? std::vector{2, 4} : std::vector{2}; }
};
