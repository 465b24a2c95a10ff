/*
 * Arranges two equal halves around y 265, each with a trap whose new beetles come out nearer the
 * middle, 50 from the trap.
 */
#include "levels/levels.h"

// Level 13: two traps, each inside a cross of four diamonds, and a chameleon at the right edge.
static const LevelFile game13(13, fullLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {31, 82}, .pointsAside = {55, 5}}, {.at = {291, 82}, .pointsAside = {-55, 5}},
                   {.at = {31, 449}, .pointsAside = {55, -5}}, {.at = {291, 449}, .pointsAside = {-55, -5}}};
    // The first grid gives the diamonds above and below the traps, turned by 90, and the second
    // those beside them. Round (160, 155) all four are 35 away.
    level.bumpers = diamonds(grid({160}, {120, 190, 340, 410}, 90) + grid({125, 195}, {155, 375}));

    level.blueBeetles = grid({80, 240}, {243, 265, 287});
    level.pinkBeetles = {{120, 265}, {100, 254}, {100, 276}, {200, 265}, {220, 254}, {220, 276}};
    level.blueRack = 10;
    level.pinkRack = 6;

    // Fires from the left edge across to the chameleon's side, with up to 250 of drift up or down.
    level.yellowSpots = inPlace({{{50, 265}, pairOf({{2000, 3000}, {-250, 250}})}}, 500);
    level.greenSpots = greenAtTheSides({170, 205, 325, 360});
    level.mechanics = {pocketTrap({.at = {160, 155}, .radius = 3, .beetles = around({160, 205})}),
                       pocketTrap({.at = {160, 375}, .radius = 3, .beetles = around({160, 325})}),
                       chameleon({280, 265})};
});
