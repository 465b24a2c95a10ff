/*
 * Gives each helper spot two sets of pushes, one for ordinary use and one for a power-up, and then
 * adjusts the hint, countdown and panel to make room for the power-ups. The yellow spots face each
 * other at y 265, and the blue ones stand near the four corners.
 */
#include "levels/levels.h"

// Level 9: two holes only, the first diamonds, and power-ups that fire far harder than the spots themselves.
static const LevelFile game09(9, earlyLevel, [](LevelDef& level) {
    level.shots = 5;
    level.holes = {{.at = {160, 82}, .pointsAside = {0, 50}}, {.at = {160, 449}, .pointsAside = {0, -50}}};
    level.bumpers = diamonds({{70, 265}, {250, 265}});

    level.blueBeetles = {{130, 265}, {110, 254}, {110, 276}, {90, 243}, {90, 287},
                         {190, 265}, {210, 254}, {210, 276}, {230, 243}, {230, 287}};
    level.pinkBeetles = {{90, 265}, {230, 265}};
    level.blueRack = 10;
    level.pinkRack = 2;

    // On the left spot the sideways push grows from 150 to 200 up to 1200 to 2000; the right one
    // has the same figures with the sign turned.
    level.yellowSpots = earlySpots({
        {.at = {30, 265}, .pushes = pairOf({{150, 200}, {150, 200}}),
         .byPowerUp = pairOf({{1200, 2000}, {1200, 2000}})},
        {.at = {290, 265}, .pushes = pairOf({{-200, -150}, {150, 200}}),
         .byPowerUp = pairOf({{-2000, -1200}, {1200, 2000}})}});
    std::vector<HelperSpot> blue;
    // Two x values and two y values give four spots. All of them fire upwards, even the pair at y
    // 75, so only the place differs.
    for (Place place : grid({60, 260}, {75, 455}))
        blue.push_back({.at = place.at(), .pushes = fanUp(), .byPowerUp = pairOf({{-250, 250}, {-3000, -2000}})});
    level.blueSpots = earlySpots(blue);

    const Arrow toThePowerUps{{296, 75, -40}};
    level.hint = {{{"You can use each Powerup\nonce per game.", {60, 130}}, {"Powerups", {235, 90}}}, {toThePowerUps}};
    // Added to the notes the countdown already has, whereas the next line replaces its arrows.
    level.countdown.always.notes.push_back({.words = "Powerups", .at = {275, 100}, .centred = true});
    level.countdown.always.arrows = {toThePowerUps};
    level.panelRows = {.title = 125, .first = 205, .step = 60, .back = 420};
    level.shotHint = ShotHint::None;
    level.neverCleared = "Use Spiky Giants and\nBlue Bouncers to\nknock all beetles into\nthe holes.";
    level.offersTips = true;
    level.postsFromLevel = 0;
});
