/*
 * Supplies ready-made parts for level definitions: starting records that a level goes on to fill
 * in, the walls and holes of a board, and short makers for helper spots and their pushes. Each
 * call returns a fresh value and shares no state, so one level can change what it gets without
 * touching another.
 */
#include "levels/engine/level_def.h"

#include "levels/engine/field.h"

LevelDef fullLevel(int number) {
    LevelDef level;
    level.number = number;
    level.walls = plainWalls();
    return level;
}

// Builds on fullLevel(), so a change there reaches the early levels too, except in the fields set
// below.
LevelDef earlyLevel(int number) {
    LevelDef level = fullLevel(number);
    level.balls[BallKind::PinkBeetle].surface = {2, 0.8f, 0.8f};
    level.settled = {.speed = 100, .watched = Watched::AllButDisc};
    level.countdownHeight = 170;
    level.countdownLook = CountdownLook::Words;
    level.tipsPages = true;
    level.shotHint = ShotHint::FromStart;
    level.postsFromLevel = 10;
    return level;
}

std::vector<Bumper> plainWalls() {
    // Lies around its own middle, 440 long and 20 thick, so one shape serves all four sides once
    // it is turned.
    const std::vector<std::vector<Point>> strip{{{-220, -10}, {220, -10}, {220, 10}, {-220, 10}}};
    return {{{160, 45}, 0, strip}, {{160, 484}, 180, strip}, {{-5, 265}, 90, strip}, {{325, 265}, 90, strip}};
}

std::vector<HolePlan> cornerHoles(Point words) {
    std::vector<HolePlan> holes;
    for (Point at : {Point{31, 82}, Point{291, 82}, Point{31, 449}, Point{291, 449}})
        holes.push_back({at, {at.x + (at.x < fieldCentre.x ? words.x : -words.x),
                              at.y + (at.y < fieldCentre.y ? words.y : -words.y)}});
    return holes;
}

Bumper bumperDiamond(Point at, float turn) {
    return {at, turn, {{{0, -7}, {10, 0}, {0, 7}, {-10, 0}}}, "PNG/bumperDiamond.png", {30, 26}};
}

HelperSpots roaming(std::vector<HelperSpot> spots, int firstLive) {
    return {.spots = std::move(spots), .comeback = Comeback::Roaming, .firstLive = firstLive, .comebackMs = 1000};
}

HelperSpots inPlace(std::vector<HelperSpot> spots) { return {.spots = std::move(spots)}; }

HelperSpots earlySpots(std::vector<HelperSpot> spots) {
    return {.spots = std::move(spots), .touchMs = 50, .comebackMs = 500};
}

std::vector<Push> fanRight() { return {{{150, 200}, {150, 200}}, {{150, 200}, {-200, -150}}}; }
std::vector<Push> fanLeft() { return {{{-200, -150}, {150, 200}}, {{-200, -150}, {-200, -150}}}; }

std::vector<Push> pairOf(Push push) { return {push, push}; }

// With low 150 and high 200, a place left of the middle gets 150 to 200 across, and one on the
// middle or beyond it -200 to -150. The ends swap with the sign, so that the smaller number stays
// first.
Push towardsTheMiddle(Point from, int low, int high) {
    auto along = [&](float place, float middle) { return place < middle ? Range{low, high} : Range{-high, -low}; };
    return {along(from.x, fieldCentre.x), along(from.y, fieldCentre.y)};
}
