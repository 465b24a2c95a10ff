/*
 * Lines up three blue spots on each side with the gaps between diamond bars, and fills the middle
 * with beetles in two colours.
 */
#include "levels/levels.h"

// Level 26: six blue spots fire hard towards the middle, between short bars of diamonds.
static const LevelFile game26(26, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {160, 81}, .pointsAside = {-15, 35}}, {.at = {160, 449}, .pointsAside = {-15, -35}}};
    // Makes eight bars of three. The gaps centre on y 185, 265 and 345, just where the blue spots
    // lie.
    level.bumpers = diamonds(grid({50, 60, 70, 250, 260, 270}, {145, 225, 305, 385}));

    // Blue and pink use the same places with the heights swapped, which gives a chequered pattern
    // of pairs.
    level.blueBeetles = grid({130, 150}, {235, 295}) + grid({170, 190}, {215, 315});
    level.pinkBeetles = grid({130, 150}, {215, 315}) + grid({170, 190}, {235, 295});
    level.blueRack = 6;
    level.pinkRack = 6;

    level.blueSpots = inPlace(pairsTowardsTheMiddle({{60, 185}, {60, 345}, {260, 185}, {260, 345}}, {2000, 3000}));
    // The middle pair is added after the assignment, with a narrower spread of 50 so that it fires
    // almost level.
    level.blueSpots.spots.push_back({{60, 265}, pairOf({{2000, 3000}, {-50, 50}})});
    level.blueSpots.spots.push_back({{260, 265}, pairOf({{-3000, -2000}, {-50, 50}})});
    level.mechanics = {cornerKickers()};
});
