#include "levels/levels.h"

// Level 17: a kicker in each corner, and green spots round the disc that a switch has to bring first.
static const LevelFile game17(17, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {160, 81}, .pointsAside = {-15, 40}}, {.at = {160, 449}, .pointsAside = {-15, -40}},
                   {.at = {31, 265}, .pointsAside = {15, -40}}, {.at = {291, 265}, .pointsAside = {-15, -40}}};
    level.bumpers = diamonds(grid({70, 250}, {265}) +
                             grid({160}, {120, 130, 140, 150, 160, 370, 380, 390, 400, 410}, 90));

    level.blueBeetles = grid({138, 182}, {177, 353}) + grid({127, 193}, {158, 372});
    level.pinkBeetles = {{160, 215}, {149, 196}, {171, 196}, {160, 315}, {149, 334}, {171, 334}};
    level.blueRack = 8;
    level.pinkRack = 6;

    level.greenSpots = greenRing({160, 265});
    level.greenSpotsHidden = true;
    level.mechanics = {cornerKickers(), moreGreen({{110, 265}, {210, 265}, {160, 215}, {160, 315}})};
});
