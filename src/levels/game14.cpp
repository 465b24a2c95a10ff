/*
 * Derives the diamonds, the blue spots and the trap's nest from one trap point, so moving that
 * point moves them all. The beetles stand left, right and below the cue spot, and each group has a
 * yellow spot that fires towards it or past it.
 */
#include "levels/levels.h"

// Level 14: a pocket trap behind four diamonds, with blue spots at its corners. The yellow spots take turns.
static const LevelFile game14(14, fullLevel, [](LevelDef& level) {
    level.shots = 8;
    level.cueSpots = {{160, 285}};
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};
    const Point trap{160, 172.4f};
    level.bumpers = diamonds(squareRound(trap, 25));

    level.blueBeetles = {{120, 285}, {102, 275}, {102, 295}, {84, 285}, {84, 265}, {84, 305},
                         {200, 285}, {218, 295}, {218, 275}, {236, 285}, {236, 305}, {236, 265}};
    level.pinkBeetles = {{160, 325}, {149, 343}, {171, 343}, {160, 361}, {138, 361}, {182, 361}};
    level.blueRack = 10;
    level.pinkRack = 6;

    // One axis carries the force of 2000 to 3000; the other only spreads the shot by 250 to either
    // side.
    const Push right{{2000, 3000}, {-250, 250}}, left{{-3000, -2000}, {-250, 250}}, up{{-250, 250}, {-3000, -2000}};
    level.yellowSpots = roaming({{{70, 315}, pairOf(right)}, {{250, 315}, pairOf(left)}, {{160, 405}, pairOf(up)}}, 2);
    // The offsets of 50 put these spots outside the diamonds, and all four fire up.
    level.blueSpots = inPlace({{trap + Point{-50, -50}, pairOf(up)}, {trap + Point{50, -50}, pairOf(up)},
                               {trap + Point{-50, 50}, pairOf(up)}, {trap + Point{50, 50}, pairOf(up)}});
    level.greenSpots = greenAtTheEnds({125, 160, 195}, 75, 454);

    // Beetles come out 50 to 60 below the trap, at y 222.4 to 232.4, clear of the diamonds.
    const Nest belowTheTrap{.places = {trap}, .below = {50, 60}};
    level.mechanics = {pocketTrap({.at = trap, .radius = 3, .beetles = belowTheTrap, .alwaysPops = true})};
});
