/*
 * Stacks the beetles outwards from the middle, pink first and blue behind them, and lets thrusters
 * fire along that same line from both ends.
 */
#include "levels/levels.h"

// Level 19: a thruster at the top and one at the bottom, and twice as many pink beetles as blue ones.
static const LevelFile game19(19, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {31, 449}, .pointsAside = {15, -40}}, {.at = {291, 449}, .pointsAside = {-15, -40}}};
    level.bumpers = diamonds({{225, 195, -45}, {225, 335, 45}, {95, 335, -45}, {95, 195, 45}});

    level.blueBeetles = {{160, 175}, {149, 156}, {171, 156}, {160, 355}, {149, 374}, {171, 374}};
    // The pink tips are 30 from (160, 265), while the blue ones start 90 away, behind the upper
    // and lower pink triangles.
    level.pinkBeetles = {{130, 265}, {111, 276}, {111, 254}, {190, 265}, {209, 276}, {209, 254},
                         {160, 235}, {149, 216}, {171, 216}, {160, 295}, {149, 314}, {171, 314}};
    level.blueRack = 6;
    level.pinkRack = 12;

    level.blueSpots = inPlace(pairsTowardsTheMiddle({{70, 170}, {70, 360}, {250, 170}, {250, 360}}, {2000, 3000}));
    level.greenSpots = greenAtTheEnds({70, 100, 220, 250}, 75, 455);
    // Goes with moreGreen below: the spots stay out of sight until its switch at (60, 265) brings
    // them.
    level.greenSpotsHidden = true;
    // Angle -90 faces up from the bottom and 90 faces down from the top.
    level.mechanics = {wallThrusters({.places = {{160, 489, -90}, {160, 40, 90}}, .effectAhead = 75}),
                       chameleon({260, 265}), moreGreen({{60, 265}})};
});
