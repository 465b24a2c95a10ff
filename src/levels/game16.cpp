/*
 * Sets a trap and a turning block on the same centre, with a cue spot 120 to either side and
 * beetle triangles all round. The rack and the trap use different nests, though both start from
 * the places above and below the trap.
 */
#include "levels/levels.h"

// Level 16: a cross of bouncing balls turns round the trap, and the disc comes back left and right by turns.
static const LevelFile game16(16, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.cueSpots = {{40, 265}, {280, 265}};
    level.discStart = {160, 180};
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};

    // Both places are 60 from the trap, clear of the block that turns round it.
    const std::vector<Point> besideTheTrap{{160, 205}, {160, 325}};
    level.blueBeetles = {{160, 145}, {171, 127}, {149, 127}, {160, 385}, {171, 403}, {149, 403}};
    level.pinkBeetles = {{90, 265}, {71, 276}, {71, 254}, {230, 265}, {249, 276}, {249, 254}};
    level.blueRack = 6;
    level.pinkRack = 6;
    level.rackNest = {.places = besideTheTrap};

    level.yellowSpots = roaming(pairsTowardsTheMiddle({{80, 140}, {240, 140}, {80, 390}, {240, 390}}, {1200, 2000}), 0);
    level.greenSpots = greenAtTheEnds({125, 160, 195}, 75, 455);

    // No sideways spread and only 1 to 10 downwards, so the beetles come out in a straight column,
    // which also follows the cue spot.
    const Nest column{.places = besideTheTrap, .aside = {0, 0}, .below = {1, 10}, .followsCueSpot = true};
    level.mechanics = {turningBlocks(Block::FourBalls, {{160, 265}}),
                       pocketTrap({.at = {160, 265}, .radius = 10, .beetles = column, .takesHeldDisc = true}),
                       cueSpotsTakeTurns()};
});
