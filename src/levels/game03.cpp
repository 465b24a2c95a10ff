/*
 * Gives a static LevelFile the level number, a starting function and a lambda. The lambda changes
 * a LevelDef passed by reference, so a field it leaves out keeps the value it came with.
 */
#include "levels/levels.h"

// Level 3: a first small game. Green spots above the disc send their Spinners down to the beetles.
static const LevelFile game03(3, earlyLevel, [](LevelDef& level) {
    level.shots = 2;
    level.holes = {{.at = {31, 215}, .pointsAside = {15, -40}}, {.at = {291, 215}, .pointsAside = {-15, -40}},
                   {.at = {31, 315}, .pointsAside = {15, 40}}, {.at = {291, 315}, .pointsAside = {-15, 40}}};

    level.blueBeetles = {{180, 360, 180}, {140, 360, 180}};
    level.pinkBeetles = {{180, 400, 180}, {140, 400, 180}};
    level.blueRack = 2;
    level.pinkRack = 2;

    // Both ends of the downward range are 275, so only the sideways part varies: down(30, 100)
    // gives Push{{30, 100}, {275, 275}, 300}.
    auto down = [](int low, int high) { return Push{{low, high}, {275, 275}, 300}; };
    // Spots left of x 160 push right and those beyond it push left, harder the further out they
    // lie. The last point puts the Spinners in a row at y 265, 25 apart.
    level.greenSpots = {{{160, 220}, down(-30, 30), Point{160, 265}},
                        {{135, 195}, down(30, 100), Point{185, 265}},
                        {{185, 195}, down(-100, -30), Point{210, 265}},
                        {{110, 170}, down(100, 200), Point{235, 265}},
                        {{210, 170}, down(-200, -100), Point{260, 265}}};

    // Has to come before the next line, which gives the beetles their own limit of 150; the other
    // way round it would overwrite that limit.
    level.balls.setCalmBelow(anySpeed); // only beetles keep the game going
    level.balls[BallKind::BlueBeetle].calmBelow = level.balls[BallKind::PinkBeetle].calmBelow = 150;
    level.mayStillRoll = 1;
    level.powerUps = false;
    level.extraShots = false;
    level.tipsPages = false;
    level.shotHint = ShotHint::WithGoal;
    level.neverCleared = "Use Green Spinners to\nknock all beetles into\nthe holes.";
});
