/*
 * Builds the table outwards from (160, 265): thrusters 50 off on both axes, diamonds 70 to either
 * side and switches 100 out.
 */
#include "levels/levels.h"

// Level 22: each hole lies behind a bar of diamonds; switches bring the corner thrusters and the green spots.
static const LevelFile game22(22, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {160, 81}, .pointsAside = {-15, 35}}, {.at = {160, 449}, .pointsAside = {-15, -35}}};
    // Six of the places form two upright bars, three diamonds 10 apart in front of each hole.
    level.bumpers = diamonds(grid({160}, {125, 135, 145, 385, 395, 405}, 90) + grid({90, 230}, {265}) +
                             squareRound({160, 265}, 70));

    level.blueBeetles = grid({141, 160, 179}, {176, 354});
    level.pinkBeetles = {{160, 215}, {149, 196}, {171, 196}, {160, 315}, {149, 334}, {171, 334}};
    level.blueRack = 6;
    level.pinkRack = 6;

    level.blueSpots = inPlace(pairsTowardsTheMiddle({{70, 175}, {70, 355}, {250, 175}, {250, 355}}, {2000, 3000}));
    level.greenSpots = greenAtTheSides({195, 230, 265, 300, 335});
    // Needs the moreGreen switches below, which bring the green spots into play.
    level.greenSpotsHidden = true;
    level.mechanics = {cornerThrusters({{110, 215}, {210, 215}, {110, 315}, {210, 315}}),
                       moreGreen({{60, 265}, {260, 265}})};
});
