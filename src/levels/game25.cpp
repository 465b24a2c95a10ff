#include "levels/levels.h"

// Level 25: a trap in the middle, four yellow spots that are all live, and four cue spots that take turns.
static const LevelFile game25(25, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.cueSpots = {{77, 175}, {77, 355}, {243, 175}, {243, 355}};
    level.holes = {{.at = {160, 81}, .pointsAside = {-15, 35}}, {.at = {160, 449}, .pointsAside = {-15, -35}}};
    level.bumpers = diamonds({{160, 215, 90}, {160, 315, 90}});

    const Point trap{160, 265};
    level.blueBeetles = grid({130, 150, 170, 190}, {185, 345});
    level.pinkBeetles = grid({130, 150, 170, 190}, {165, 365});
    level.blueRack = 8;
    level.pinkRack = 8;
    level.rackNest = around(trap);

    const Range forth{1200, 2000}, back{-2000, -1200}; // the lower ones fire at the near side wall
    level.yellowSpots = inPlace({oneBall({40, 90}, {forth, forth}), oneBall({280, 90}, {back, forth}),
                                 oneBall({280, 440}, {forth, back}), oneBall({40, 440}, {back, back})}, 1000);
    level.greenSpots = greenWings();
    level.mechanics = {pocketTrap({.at = trap, .radius = 10, .beetles = around(trap, {1, 3}), .takesHeldDisc = true}),
                       cueSpotsTakeTurns({.firstLit = 1, .lastTrapStopsPlay = true}),
                       moreGreen({{80, 265}, {240, 265}})};
});
