#include "levels/levels.h"

// Level 3: a first small game. Green spots above the disc send their Spinners down to the beetles.
LevelDef game03() {
    LevelDef level = earlyLevel(3);
    level.shots = 2;
    level.holes = {{{31, 215}, {46, 175}}, {{31, 315}, {46, 355}},
                   {{291, 215}, {276, 175}}, {{291, 315}, {276, 355}}};
    level.blueBeetles = {{180, 360, 180}, {140, 360, 180}};
    level.pinkBeetles = {{180, 400, 180}, {140, 400, 180}};
    level.blueRack = 2;
    level.pinkRack = 2;

    auto down = [](int low, int high) { return Push{{low, high}, {275, 275}, 300}; };
    level.greenSpots = {{{160, 220}, down(-30, 30), Point{160, 265}},
                        {{135, 195}, down(30, 100), Point{185, 265}},
                        {{185, 195}, down(-100, -30), Point{210, 265}},
                        {{110, 170}, down(100, 200), Point{235, 265}},
                        {{210, 170}, down(-200, -100), Point{260, 265}}};
    level.balls[BallKind::GreenSpinner].surface.density = 15;

    level.settled = {.balls = 1, .speed = 150, .watched = Watched::Beetles};
    level.powerUps = false;
    level.extraShots = false;
    level.tipsPages = false;
    level.shotHint = ShotHint::WithGoal;
    level.neverCleared = "Use Green Spinners to\nknock all beetles into\nthe holes.";
    return level;
}
