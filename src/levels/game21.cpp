#include "levels/levels.h"

// Level 21: an arm swings round each of the two holes, and the disc switches on thrusters in the corners.
static const LevelFile game21(21, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {31, 265}, .pointsAside = {15, -35}}, {.at = {291, 265}, .pointsAside = {-15, -35}}};

    level.blueBeetles = grid({151, 169}, {177, 215, 315, 353}) + grid({142, 178}, {196, 334});
    level.pinkBeetles = grid({160}, {158, 196, 334, 372}) + grid({142, 178}, {215, 315});
    level.blueRack = 8;
    level.pinkRack = 6;

    level.greenSpots = greenAtTheEnds({125, 160, 195}, 75, 454);
    level.mechanics = {cornerThrusters({{65, 114}, {255, 114}, {65, 416}, {255, 416}}),
                       turningBlocks(Block::OneBall, {{31, 265, 0}, {291, 265, 180}}, Range{0, 180})};
});
