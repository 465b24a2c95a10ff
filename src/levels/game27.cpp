/*
 * Registers the board of level 27 as the program starts; read() runs lateLevel first and then the
 * lambda, so what is set here wins.
 */
#include "levels/levels.h"

// Level 27: the last one. A single hole in the middle, and a cue spot on either side of it.
static const LevelFile game27(27, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.cueSpots = {{85, 165}, {235, 365}};
    level.discStart = {160, 215};
    level.holes = {{.at = {160, 265}, .pointsAside = {0, -45}}};
    // Within each group of five, the turned diamonds stand 10 apart and are 20 long, so they
    // overlap into two ridges, y 135 to 195 and 335 to 395.
    level.bumpers = diamonds(squareRound({160, 265}, 35) +
                             grid({160}, {145, 155, 165, 175, 185, 345, 355, 365, 375, 385}, 90));

    level.blueBeetles = grid({90, 110, 210, 230}, {185, 345});
    level.pinkBeetles = grid({90, 110, 210, 230}, {205, 325});
    level.blueRack = 6;
    level.pinkRack = 6;
    level.rackNest = {.places = {{240, 240}, {80, 240}}, .followsCueSpot = true};

    level.yellowSpots = inPlace({oneBall({160, 90}, {{-50, 50}, {1200, 2000}}),
                                 oneBall({160, 440}, {{-50, 50}, {-2000, -1200}})}, 1000);
    level.greenSpots = greenWings();
    level.mechanics = {cueSpotsTakeTurns({.firstLit = 1}), cornerKickers(), moreGreen({{80, 265}, {240, 265}})};
});
