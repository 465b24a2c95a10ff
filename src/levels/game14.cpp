#include "levels/levels.h"

// Level 14: a pocket trap behind four diamonds, with blue spots at its corners. The yellow spots take turns.
LevelDef game14() {
    LevelDef level = fullLevel(14);
    level.shots = 8;
    level.cueSpot = {160, 285};
    level.holes = cornerHoles({15, 40});
    const Point trap{160, 172.4f};
    level.traps = {{.at = trap}};
    level.bumpers = {bumperDiamond(trap + Point{25, -25}, -45), bumperDiamond(trap + Point{25, 25}, 45),
                     bumperDiamond(trap + Point{-25, 25}, -45), bumperDiamond(trap + Point{-25, -25}, 45)};

    level.blueBeetles = {{120, 285}, {102, 275}, {102, 295}, {84, 285},  {84, 265},  {84, 305},
                         {200, 285}, {218, 295}, {218, 275}, {236, 285}, {236, 305}, {236, 265}};
    level.pinkBeetles = {{160, 325}, {149, 343}, {171, 343}, {160, 361}, {138, 361}, {182, 361}};
    level.blueRack = 10;
    level.pinkRack = 6;

    const Push right{{2000, 3000}, {-250, 250}}, left{{-3000, -2000}, {-250, 250}}, up{{-250, 250}, {-3000, -2000}};
    level.yellowSpots = roaming({{{70, 315}, pairOf(right)}, {{250, 315}, pairOf(left)}, {{160, 405}, pairOf(up)}}, 2);
    level.blueSpots = inPlace({{trap + Point{-50, -50}, pairOf(up)}, {trap + Point{50, -50}, pairOf(up)},
                               {trap + Point{-50, 50}, pairOf(up)}, {trap + Point{50, 50}, pairOf(up)}});

    const Push down{{-500, 500}, {200, 500}, 300}, upwards{{-500, 500}, {-500, -200}, 2300};
    for (float x : {125.0f, 160.0f, 195.0f}) level.greenSpots.push_back({{x, 75}, down});
    for (float x : {125.0f, 160.0f, 195.0f}) level.greenSpots.push_back({{x, 454}, upwards});
    return level;
}
