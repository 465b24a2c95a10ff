/*
 * Mirrors a trap and its turning block above and below y 265, 110 from it, and points a wedge of
 * beetles at the middle from either side.
 */
#include "levels/levels.h"

// Level 20: two traps, each in the middle of a turning ring of three bouncing balls.
static const LevelFile game20(20, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.discAwayMs = 200;
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};

    level.blueBeetles = {{110, 265}, {91, 276}, {91, 254}, {72, 287}, {72, 243},
                         {210, 265}, {229, 276}, {229, 254}, {248, 287}, {248, 243}};
    level.pinkBeetles = {{72, 265}, {248, 265}};
    // The rack figures are separate from the table: ten blue and two pink beetles stand there,
    // against 5 and 1 here.
    level.blueRack = 5;
    level.pinkRack = 1;

    level.greenSpots = greenAtTheSides({195, 230, 265, 300, 335}, 6);

    // Shared by both traps, so beetles from either come out at the same place.
    const Nest onTheCueSpot = around({160, 265}, {1, 3});
    level.mechanics = {turningBlocks(Block::ThreeBalls, {{160, 155, 0}, {160, 375, 180}}),
                       pocketTrap({.at = {160, 155}, .radius = 10, .beetles = onTheCueSpot, .takesHeldDisc = true}),
                       pocketTrap({.at = {160, 375}, .radius = 10, .beetles = onTheCueSpot, .takesHeldDisc = true})};
});
