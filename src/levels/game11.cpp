/*
 * Places everything round one trap point: cue spots on four sides, pink beetles left and right,
 * blue ones above and below. The same point feeds the trap, its nest and the rack's nest, so they
 * move together.
 */
#include "levels/levels.h"

// Level 11: a trap in the middle, a stick bumper above and below it, and four cue spots that take turns.
static const LevelFile game11(11, fullLevel, [](LevelDef& level) {
    level.shots = 8;
    level.cueSpots = {{60, 265}, {260, 265}, {160, 181}, {160, 341}};
    level.discStart = {160, 170};
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};

    const char* sticks = "PNG/bumper_circleStick.png";
    // A bar 56 long and 8 thick, drawn round its own centre so that it can be placed and turned
    // freely.
    const std::vector<std::vector<Point>> bar{{{-28, -4}, {28, -4}, {28, 4}, {-28, 4}}};
    // Each stick bumper takes four entries: one with the picture and three with the shapes, a
    // round middle of radius 16 between two slanted bars. Move all four together, or picture and
    // shapes come apart.
    level.bumpers = {{.place = {160, 148}, .picture = sticks, .pictureSize = {112, 74}},
                     {{128, 158, -45}, bar}, {.place = {160, 130}, .radius = 16}, {{192, 158, 45}, bar},
                     {.place = {160, 382, 180}, .picture = sticks, .pictureSize = {112, 74}},
                     {{130, 372, 45}, bar}, {.place = {160, 400}, .radius = 16}, {{190, 372, -45}, bar}};

    const Point trap{160, 265};
    // Two grids are joined: 3 by 2 and 4 by 2 places make 14 blue beetles.
    level.blueBeetles = grid({138, 160, 182}, {210, 319}) + grid({126, 148, 170, 192}, {227, 302});
    level.pinkBeetles = {{120, 265}, {98, 265}, {200, 265}, {222, 265}};
    level.blueRack = 10;
    level.pinkRack = 4;
    level.rackNest = around(trap);

    level.yellowSpots =
        roaming(pairsTowardsTheMiddle({{100, 205}, {220, 205}, {100, 325}, {220, 325}}, {1200, 2000}), 0);
    level.greenSpots = greenAtTheSides({230, 265, 300}, 6);
    level.mechanics = {pocketTrap({.at = trap, .radius = 3, .beetles = around(trap)}),
                       cueSpotsTakeTurns({.lastTrapStopsPlay = true})};
});
