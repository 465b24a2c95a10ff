#pragma once

#include "levels/engine/level_def.h"

// One shot that teaches one thing: a lesson is passed when its beetle drops, or when a green spot fires.
struct LessonDef {
    int number = 0;
    const char* title = "";
    Point cueSpot;
    std::vector<Point> beetles;
    std::vector<HolePlan> holes;
    std::vector<GreenSpot> greenSpots;
    BallPlans balls{};

    Hint hint;
    bool showsFinger = false;             // it makes the shot before the player does
    const char *praise, *passed, *failed; // on the card at the end
    bool isLast = false;                  // the games come next, behind a loading screen
};

LessonDef game01();
LessonDef game02();
