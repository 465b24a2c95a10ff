/*
 * Describes a table with two blocks of beetles, one on each side of y 265, and blue spots at both
 * walls and at the bottom that all fire inwards.
 */
#include "levels/levels.h"

// Level 7: the first blue spots. The disc starts between two rows of beetles.
static const LevelFile game07(7, earlyLevel, [](LevelDef& level) {
    level.shots = 5;
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 45}}, {.at = {291, 82}, .pointsAside = {-15, 45}},
                   {.at = {31, 449}, .pointsAside = {15, -45}}, {.at = {291, 449}, .pointsAside = {-15, -45}}};

    level.blueBeetles = {{138, 235}, {182, 235}, {138, 213}, {182, 213},
                         {138, 295, 180}, {182, 295, 180}, {138, 317, 180}, {182, 317, 180}};
    // Each pink beetle takes the middle of the row nearest the disc, y 235 above and y 295 below.
    level.pinkBeetles = {{160, 235}, {160, 295, 180}};
    level.blueRack = 8;
    level.pinkRack = 2;

    level.blueSpots = earlySpots({{{25, 265}, fanRight()}, {{295, 265}, fanLeft()}, {{160, 455}, fanUp()}});
    // Must follow the assignment above, which replaces the whole set of blue spots, radius
    // included.
    level.blueSpots.radius = 10;

    level.hint.notes = {{"Slide your disc over blue spots\nto fire off Blue Bouncers.", {50, 120}}};
    level.neverCleared = "Use Blue Bouncers\nto knock all beetles\ninto the holes.";
});
