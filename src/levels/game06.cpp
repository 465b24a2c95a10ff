/*
 * Sets the level up so that every spot, yellow or green, starts at a side wall and fires inwards,
 * with the beetles in one cluster below the middle.
 */
#include "levels/levels.h"

// Level 6: green spots on the side walls, and a yellow spot on either side of the disc.
static const LevelFile game06(6, earlyLevel, [](LevelDef& level) {
    level.shots = 5;
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};

    // Six beetles ring the pink one at (160, 345), each about 24 or 25 away from it.
    level.blueBeetles = {{136, 345, 180}, {148, 323, 180}, {148, 367, 180},
                         {184, 345, 180}, {172, 323, 180}, {172, 367, 180}};
    level.pinkBeetles = {{160, 345, 180}};
    level.blueRack = 6;
    level.pinkRack = 1;

    level.yellowSpots = earlySpots({{{30, 265}, fanRight()}, {{290, 265}, fanLeft()}});
    const Range right{100, 150}, left{-150, -100}, down{200, 500}, up{-500, -200};
    // The upper pair pushes down and the lower pair up, so the Spinners from y 165 and y 365 head
    // for the middle of the table.
    level.greenSpots = {{{25, 165}, {right, down, 300}}, {{295, 165}, {left, down, 300}},
                        {{25, 365}, {right, up, 300}}, {{295, 365}, {left, up, 300}}};

    level.hint.notes = {{"The less shots you use,\nthe bigger your Beetle\nBonus.", {80, 110}}};
    level.neverCleared = "Use Green Spinners to\nknock all beetles into\nthe holes.";
});
