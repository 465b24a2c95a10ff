#include "levels/levels.h"

// Level 10: every wall has a bump, and one of four yellow spots is live at a time.
LevelDef game10() {
    LevelDef level = fullLevel(10);
    level.shots = 5;
    level.cueSpot = {160, 265};
    level.countdownHeight = 140;
    level.holes = cornerHoles({55, 5});

    const std::vector<Point> strip{{-220, -20}, {220, -20}, {220, 0}, {-220, 0}};
    const std::vector<Point> shortBump{{-98, 0}, {98, 0}, {0, 30}}, longBump{{-135, 0}, {135, 0}, {0, 30}};
    level.walls = {{{160, 55}, 0, {strip, shortBump}}, {{160, 473}, 180, {strip, shortBump}},
                   {{5, 264}, -90, {strip, longBump}}, {{315, 264}, 90, {strip, longBump}}};
    level.bumpers = {{.at = screenCentre, .picture = "PNG/bumper_fours.png", .pictureSize = {360, 480}}};

    level.blueBeetles = {{149, 180}, {171, 180}, {137, 197}, {159, 197}, {181, 197}, {125, 214},
                         {147, 214}, {169, 214}, {191, 214}, {125, 315}, {147, 315}, {169, 315},
                         {191, 315}, {137, 332}, {159, 332}, {181, 332}, {149, 349}, {171, 349}};
    level.pinkBeetles = {{160, 162}, {160, 367}};

    std::vector<HelperSpot> yellow;
    for (Point at : {Point{80, 140}, Point{240, 140}, Point{80, 390}, Point{240, 390}})
        yellow.push_back({at, pairOf(towardsTheMiddle(at, 1200, 2000))});
    level.yellowSpots = roaming(yellow);

    const Push right{{200, 500}, {-500, 500}, 300}, left{{-500, -200}, {-500, 500}, 2300};
    for (Point at : {Point{125, 85}, Point{117, 50}, Point{117, -50}, Point{125, -85}}) {
        level.greenSpots.push_back({level.cueSpot - at, right});
        level.greenSpots.push_back({level.cueSpot + at, left});
    }
    return level;
}
