/*
 * Builds the walls from polygons, puts two beetle pyramids above and below the centre, and places
 * the green spots in opposite pairs by a loop.
 */
#include "levels/levels.h"

// Level 10: every wall has a bump, and one of four yellow spots is live at a time.
static const LevelFile game10(10, fullLevel, [](LevelDef& level) {
    level.shots = 5;
    level.countdown.height = 140;
    level.holes = {{.at = {31, 82}, .pointsAside = {55, 5}}, {.at = {291, 82}, .pointsAside = {-55, 5}},
                   {.at = {31, 449}, .pointsAside = {55, -5}}, {.at = {291, 449}, .pointsAside = {-55, -5}}};

    const std::vector<Point> strip{{-220, -20}, {220, -20}, {220, 0}, {-220, 0}};
    // The tip of each bump lies 30 from the wall's own line. Sides use the longer base, 270
    // against 196.
    const std::vector<Point> shortBump{{-98, 0}, {98, 0}, {0, 30}}, longBump{{-135, 0}, {135, 0}, {0, 30}};
    // Shapes are drawn round the wall's place and turned by its angle, so one outline serves
    // opposite walls. The top tip lands at y 55 + 30 = 85, and the bottom one, turned by 180, at
    // 473 - 30 = 443.
    level.walls = {{{160, 55, 0}, {strip, shortBump}}, {{160, 473, 180}, {strip, shortBump}},
                   {{5, 264, -90}, {strip, longBump}}, {{315, 264, 90}, {strip, longBump}}};
    level.bumpers = {{.place = {160, 240}, .picture = "PNG/bumper_fours.png", .pictureSize = {360, 480}}};

    level.blueBeetles = {{149, 180}, {171, 180}, {137, 197}, {159, 197}, {181, 197}, {125, 214},
                         {147, 214}, {169, 214}, {191, 214}, {125, 315}, {147, 315}, {169, 315},
                         {191, 315}, {137, 332}, {159, 332}, {181, 332}, {149, 349}, {171, 349}};
    level.pinkBeetles = {{160, 162}, {160, 367}};
    level.blueRack = 10;
    level.pinkRack = 2;

    level.yellowSpots = roaming(pairsTowardsTheMiddle({{80, 140}, {240, 140}, {80, 390}, {240, 390}}, {1200, 2000}));
    const Point middle{160, 265};
    // Each x here is positive, so the minus side is always on the left and needs spinnerRight.
    // Point{125, 85} gives spots at (35, 180) and (285, 350).
    for (Point aside : {Point{125, 85}, Point{117, 50}, Point{117, -50}, Point{125, -85}}) {
        level.greenSpots.push_back({middle - aside, spinnerRight});
        level.greenSpots.push_back({middle + aside, spinnerLeft});
    }
});
