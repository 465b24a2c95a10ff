/*
 * Pairs each corner hole with a turning block, and sets two blue spots left and right of the
 * middle, with the beetles in a U above them.
 */
#include "levels/levels.h"

// Level 12: only five shots, and an arm with a ball swings to and fro in front of each hole.
static const LevelFile game12(12, fullLevel, [](LevelDef& level) {
    level.shots = 5;
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};

    level.blueBeetles = {{140, 215}, {120, 215}, {180, 215}, {200, 215}, {140, 195}, {120, 195},
                         {180, 195}, {200, 195}, {160, 195}, {120, 175}, {200, 175}};
    level.pinkBeetles = {{160, 215}, {120, 155}, {200, 155}};
    level.blueRack = 8;
    level.pinkRack = 2;

    // Sideways ranges begin at 0, so a ball may go straight up or down, but never with less than
    // 100.
    const Range right{0, 50}, left{-50, 0}, down{100, 500}, up{-500, -100};
    // The second spot is the first one turned by half a circle: left for right, and up for down in
    // both pushes.
    level.blueSpots = inPlace({oneBall({85, 265}, {right, down}, Push{right, up}),
                               oneBall({235, 265}, {left, up}, Push{left, down})});
    level.greenSpots = greenAtTheSides({230, 265, 300}, 6);
    // The start angles lie a quarter turn apart, one per corner, while all four blocks share one
    // range.
    level.mechanics = {
        turningBlocks(Block::OneBall, {{30, 80, 90}, {290, 80, 180}, {30, 450, 0}, {290, 450, -90}}, Range{90, 180})};
});
