#include "levels/levels.h"

// Level 24: bars of diamonds fence in two blue spots, and the green spots form an arrow on either side.
static const LevelFile game24(24, lateLevel, [](LevelDef& level) {
    level.shots = 8;
    level.holes = {{.at = {160, 82}, .pointsAside = {-15, 35}}, {.at = {160, 449}, .pointsAside = {-15, -35}}};
    level.bumpers = diamonds(grid({160}, {120, 130, 140, 150, 160, 370, 380, 390, 400, 410}, 90) +
                             grid({105, 115, 125, 195, 205, 215}, {190, 340}));

    level.blueBeetles = grid({105, 215}, {232, 254, 276, 298});
    level.pinkBeetles = {{128, 265}, {138, 243}, {138, 287}, {192, 265},
                         {182, 243}, {182, 287}, {160, 235}, {160, 295}};
    level.blueRack = 8;
    level.pinkRack = 8;

    const Range right{500, 1000}, left{-1000, -500}, down{100, 500}, up{-500, -100};
    level.blueSpots = inPlace({oneBall({160, 190}, {right, down}, Push{left, down}),
                               oneBall({160, 340}, {left, up}, Push{right, up})});

    float spinnerY = 195; // the Spinners come out in a straight column at the wall
    for (Point at : {Point{24, 205}, Point{49, 235}, Point{74, 265}, Point{49, 295}, Point{24, 325}}) {
        level.greenSpots.push_back({at, spinnerRight, Point{30, spinnerY}});
        level.greenSpots.push_back({{320 - at.x, at.y}, spinnerLeft, Point{290, spinnerY}});
        spinnerY += 35;
    }
    level.mechanics = {cornerKickers(), moreGreen({{32, 265}, {288, 265}})};
    level.balls[BallKind::BlueBouncer].calmBelow = 20;
});
