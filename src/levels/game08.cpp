/*
 * Sets up two beetle groups that mirror each other around x 160, and surrounds them with blue
 * spots at the top and bottom and green ones on the walls.
 */
#include "levels/levels.h"

// Level 8: the chameleon below the disc turns blue beetles green.
static const LevelFile game08(8, earlyLevel, [](LevelDef& level) {
    level.shots = 5;
    level.holes = {{.at = {31, 265}, .pointsAside = {15, -45}}, {.at = {291, 265}, .pointsAside = {-15, -45}},
                   {.at = {80, 449}, .pointsAside = {0, -50}}, {.at = {240, 449}, .pointsAside = {0, -50}}};

    level.blueBeetles = {{136, 243}, {136, 287}, {114, 243}, {114, 287},
                         {184, 243}, {184, 287}, {206, 243}, {206, 287}};
    level.pinkBeetles = {{114, 265}, {206, 265}};
    level.blueRack = 8;
    level.pinkRack = 2;

    // The two top spots get their direction from the helper. The bottom one needs a fan upwards
    // instead, so it is added to the finished list afterwards.
    level.blueSpots = earlySpots(pairsTowardsTheMiddle({{25, 80}, {295, 80}}, {150, 200}));
    level.blueSpots.spots.push_back({{160, 455}, fanUp()});
    level.blueSpots.radius = 10;
    // Each range serves both axes, as positive means right or down: {forth, forth} at (25, 205)
    // goes right and down, {back, back} at (295, 325) left and up.
    const Range forth{100, 150}, back{-150, -100};
    level.greenSpots = {{{25, 205}, {forth, forth, 300}}, {{295, 205}, {back, forth, 300}},
                        {{25, 325}, {forth, back, 300}}, {{295, 325}, {back, back, 300}}};
    level.mechanics = {chameleon({160, 365}, Leaves::OnlyWhenTouched)};

    level.hint.notes = {{"Slide your disc over chameleon\nto change Blue Beetles into\nGreen and double the points.",
                         {50, 120}}};
    level.neverCleared = "Use Blue Bouncers and\nGreen Spinners to\nknock all beetles into\nthe holes.";
});
