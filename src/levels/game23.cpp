/*
 * Mirrors the holes, diamonds and sticks around the middle of the table, and has the blue spots
 * fire inwards from the sticks they ride on.
 */
#include "levels/levels.h"

// Level 23: upright sticks carry the blue spots along the side walls; each hole lies between two diamonds.
static const LevelFile game23(23, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {100, 160}, .pointsAside = {-45, 0}}, {.at = {220, 160}, .pointsAside = {45, 0}},
                   {.at = {100, 370}, .pointsAside = {-45, 0}}, {.at = {220, 370}, .pointsAside = {45, 0}}};
    // Each hole has two diamonds, 25 away on both axes and on opposite sides: (100, 160) lies
    // between (75, 135) and (125, 185).
    level.bumpers = diamonds({{75, 135, 45}, {125, 185, 45}, {195, 345, 45}, {245, 395, 45},
                              {245, 135, -45}, {195, 185, -45}, {125, 345, -45}, {75, 395, -45}});

    level.blueBeetles = {{160, 140}, {149, 121}, {171, 121}, {160, 390}, {149, 409}, {171, 409}};
    level.pinkBeetles = {{160, 180}, {149, 161}, {171, 161}, {160, 350}, {149, 369}, {171, 369}};
    level.blueRack = 6;
    level.pinkRack = 6;

    const auto right = pairOf({{1200, 2000}, {-500, 500}}), left = pairOf({{-2000, -1200}, {-500, 500}});
    // The spots lie at 265 - 40 and 265 + 40, on the sticks given below. Change both together.
    level.blueSpots = inPlace({{{20, 225}, right}, {{20, 305}, right}, {{300, 225}, left}, {{300, 305}, left}});
    level.greenSpots = greenRing({160, 265});
    level.mechanics = {slidingSticks({20, 265, 90}, {300, 265, 90}, {178, 351}), cornerKickers(),
                       moreGreen({{160, 80}, {160, 450}})};
    level.balls[BallKind::BlueBouncer].calmBelow = 20;
});
