/*
 * Lays out a table that mirrors left to right and top to bottom around y 265: holes at 185 and
 * 345, yellow spots at 80 and 450, with the beetles in one block below the middle.
 */
#include "levels/levels.h"

// Level 5: holes in the side walls, and a yellow spot in each corner.
static const LevelFile game05(5, earlyLevel, [](LevelDef& level) {
    level.shots = 5;
    level.holes = {{.at = {31, 185}, .pointsAside = {15, -40}}, {.at = {291, 185}, .pointsAside = {-15, -40}},
                   {.at = {31, 345}, .pointsAside = {15, 40}}, {.at = {291, 345}, .pointsAside = {-15, 40}}};

    level.blueBeetles = {{138, 345, 180}, {182, 345, 180}, {160, 367, 180}, {138, 367, 180},
                         {182, 367, 180}, {160, 389, 180}, {138, 389, 180}, {182, 389, 180}};
    // Fills the gap in the top row of the blue beetles, which makes a block of three by three, 22
    // apart.
    level.pinkBeetles = {{160, 345, 180}};
    level.blueRack = 8;
    level.pinkRack = 1;

    // The fan depends on the side: spots at x 30 fire right, those at 290 left.
    level.yellowSpots = earlySpots({{{30, 80}, fanRight()}, {{30, 450}, fanRight()},
                                    {{290, 80}, fanLeft()}, {{290, 450}, fanLeft()}});

    level.hint.notes = {{"Clear the beetles and\nearn a Beetle Bonus.", {80, 130}}};
    level.neverCleared = "Use the Spiky Giants\nto knock all beetles\ninto the holes.";
    level.offersTips = true;
});
