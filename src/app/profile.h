#pragma once

enum class Family { Ios, Google, Amazon };

// What the game is built for: the store that brings it to the player, and whether it is for players at all.
struct Profile {
    Family family = Family::Google;
    bool release = true;

    bool isApple() const { return family == Family::Ios; }
    bool isAndroid() const { return !isApple(); }
};
