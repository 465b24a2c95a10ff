#pragma once

#include "levels/engine/level_def.h"
#include "levels/mechanics/mechanics.h"

// A level is a file with one of these in it, and a row of medal marks in app/progress.cpp. A saved game keeps the marks
// that it began with.
class LevelFile {
public:
    using Writing = void (*)(LevelDef& level);
    LevelFile(int number, Writing rules, Writing board);

    static std::vector<const LevelFile*>& all();
    LevelDef read() const;

    const int number;

private:
    Writing rules, board;
};

// The sets of rules.
void earlyLevel(LevelDef& level); // levels 3 to 9
void fullLevel(LevelDef& level);  // 10 to 15
void lateLevel(LevelDef& level);  // from 16 on: the full rules, but the score begins without a colon

// Words for level files.

std::vector<Place> grid(const std::vector<float>& xs, const std::vector<float>& ys, float turn = 0);
std::vector<Place> operator+(std::vector<Place> some, const std::vector<Place>& more);

std::vector<Bumper> plainWalls();
std::vector<Bumper> diamonds(const std::vector<Place>& places);
std::vector<Place> squareRound(Point middle, float distance); // on each axis; each lies along its diagonal

Nest around(Point middle, Range aside = {-3, 3}); // on each axis

HelperSpots roaming(std::vector<HelperSpot> spots, int firstLive = anySpot);
HelperSpots inPlace(std::vector<HelperSpot> spots, float comebackMs = 600);
HelperSpots earlySpots(std::vector<HelperSpot> spots); // in place too, but slower to fire
std::vector<HelperSpot> pairsTowardsTheMiddle(const std::vector<Point>& places, Range force); // on each axis
HelperSpot oneBall(Point at, Push push, std::optional<Push> orByCoin = {}); // the power-up fires two, with `push`

std::vector<Push> pairOf(Push push); // two balls with pushes drawn alike
std::vector<Push> fanRight();        // two that part, one downwards and one upwards
std::vector<Push> fanLeft();
std::vector<Push> fanUp();

inline constexpr Push spinnerRight{{200, 500}, {-500, 500}, 300}, spinnerLeft{{-500, -200}, {-500, 500}, 2300};

// Green spots that face each other across the board. Their Spinners may come out a little further in.
std::vector<GreenSpot> greenAtTheSides(const std::vector<float>& ys, float furtherIn = 0);
std::vector<GreenSpot> greenAtTheEnds(const std::vector<float>& xs, float top, float bottom);
std::vector<GreenSpot> greenRing(Point middle); // eight, whose Spinners cross it
std::vector<GreenSpot> greenWings();            // five at either side wall
