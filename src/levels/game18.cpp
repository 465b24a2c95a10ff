/*
 * Puts four beetle triangles round the middle and a thruster at each side, while the trap sits
 * lower down among its diamonds. The trap's beetles come out at the middle, far from the trap
 * itself.
 */
#include "levels/levels.h"

// Level 18: a tap pushes two thrusters out of the side walls, until the disc falls into a hole.
static const LevelFile game18(18, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};
    const Point trap{160, 385};
    level.bumpers = diamonds(squareRound(trap, 25));

    // Each triangle points at (160, 265) with its tip 30 away: blue above and below, pink left and
    // right.
    level.blueBeetles = {{160, 235}, {149, 216}, {171, 216}, {160, 295}, {149, 314}, {171, 314}};
    level.pinkBeetles = {{130, 265}, {111, 276}, {111, 254}, {190, 265}, {209, 276}, {209, 254}};
    level.blueRack = 6;
    level.pinkRack = 6;

    level.yellowSpots = inPlace({{{160, 100}, pairOf({{-250, 250}, {2000, 3000}})}}, 500);
    level.greenSpots = greenAtTheSides({160, 190, 340, 370});

    // Handed to the thrusters rather than to the level's own hint.
    const Hint tap{.notes = {{.words = "Tap", .at = {80, 215}, .centred = true, .size = 10},
                             {.words = "Tap", .at = {240, 215}, .centred = true, .size = 10}},
                   .arrows = {{.place = {50, 235, 180}}, {.place = {270, 235, 180}, .mirrored = true}}};
    // The places lie outside the table and face inwards. With an effect 65 ahead, -10 becomes x 55
    // and 330 becomes 265.
    level.mechanics = {wallThrusters({.places = {{-10, 265, 0}, {330, 265, 180}}, .effectAhead = 65, .hint = tap}),
                       pocketTrap({.at = trap, .radius = 10, .beetles = around({160, 265}, {1, 3})}),
                       chameleon({160, 180})};
});
