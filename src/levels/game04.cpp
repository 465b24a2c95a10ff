/*
 * Edits the LevelDef so that the disc starts between two groups of beetles, with yellow spots
 * level with it at x 40 and 280, each fanning inwards.
 */
#include "levels/levels.h"

// Level 4: the first whole game. Two yellow spots beside the disc release Spiky Giants.
static const LevelFile game04(4, earlyLevel, [](LevelDef& level) {
    level.shots = 3;
    level.cueSpots = {{160, 280}};
    level.holes = {{.at = {31, 82}, .pointsAside = {15, 40}}, {.at = {291, 82}, .pointsAside = {-15, 40}},
                   {.at = {160, 449}, .pointsAside = {15, -40}}};

    // The upper beetles form a V with its tip at (160, 220). Each step outwards is 12 aside and 17
    // up, and the pink pair takes the middle step at y 203.
    level.blueBeetles = {{160, 340, 180}, {160, 362, 180}, {160, 384, 180}, {160, 220}, {136, 186}, {184, 186}};
    level.pinkBeetles = {{148, 203}, {172, 203}};
    level.blueRack = 6;
    level.pinkRack = 2;

    level.yellowSpots = earlySpots({{{40, 280}, fanRight()}, {{280, 280}, fanLeft()}});

    level.extraShots = false;
    level.shotHint = ShotHint::FromFirstShot;
    // Only the notes are replaced; arrows already in the hint stay.
    level.hint.notes = {{"Slide your disc over\nyellow spots to fire\noff Spiky Giants.", {90, 75}}};
    level.neverCleared = "Use the Spiky Giants\nto knock all beetles\ninto the holes.";
    level.backKeyToMenu = true;
});
