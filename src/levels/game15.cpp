/*
 * Combines sliding sticks, two traps and a chameleon on a table that is the same above and below y
 * 265. Each trap's nest lies 50 from it on the side of the middle.
 */
#include "levels/levels.h"

// Level 15: two sticks slide past the disc and carry the blue spots; a chameleon, and two traps.
static const LevelFile game15(15, fullLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};

    level.blueBeetles = {{136, 265}, {146, 243}, {146, 287}, {184, 265}, {174, 243}, {174, 287}};
    level.pinkBeetles = {{160, 180}, {149, 162}, {171, 162}, {160, 350},
                         {171, 368}, {149, 368}, {208, 265}, {112, 265}};
    level.blueRack = 6;
    level.pinkRack = 8;

    // The heights have to match the sticks in the mechanics below: at y 210 and 320 there is one
    // spot 40 to either side of each stick's centre.
    level.blueSpots = inPlace(pairsTowardsTheMiddle({{120, 210}, {200, 210}, {120, 320}, {200, 320}}, {1200, 2000}));
    level.greenSpots = greenAtTheSides({170, 205, 325, 360});
    level.mechanics = {slidingSticks({160, 210}, {160, 320}, {98, 221}),
                       pocketTrap({.at = {160, 115}, .radius = 3, .beetles = around({160, 165})}),
                       pocketTrap({.at = {160, 415}, .radius = 3, .beetles = around({160, 365})}),
                       chameleon({270, 265})};
    // Changes the limit for this one kind; the other balls keep theirs.
    level.balls[BallKind::BlueBouncer].calmBelow = 20;
});
