#pragma once

#include <optional>
#include <string>
#include <vector>

#include "levels/engine/ball.h"
#include "levels/engine/green_spots.h"
#include "levels/engine/holes.h"

struct BeetlePlace {
    float x, y, turn = 0;
};

// A solid piece that never moves, with its picture or without one.
struct Bumper {
    Point at;
    float turn = 0;
    std::vector<std::vector<Point>> shapes;
    std::string picture = "";
    Size pictureSize{};
};

// A yellow spot releases Spiky Giants, a blue one Blue Bouncers: one for each push.
struct HelperSpot {
    Point at;
    std::vector<Push> pushes;
};

enum class Comeback {
    InPlace, // the spot can be fired again after a while
    Roaming  // one spot is live at a time; after it fires, another one shows
};

struct HelperSpots {
    std::vector<HelperSpot> spots;
    Comeback comeback = Comeback::InPlace;
    int firstLive = 0; // of roaming spots, counted from 0; `anySpot` draws one
    float touchMs = 10;
    float comebackMs = 600;
};
inline constexpr int anySpot = -1;

// Swallows the disc for a moment and brings blue beetles.
struct Trap {
    Point at;
    float radius = 3;
    Range beetlesBelow{50, 60};
};

// A board has settled when no more than so many balls are faster than this, in units a second.
struct Settled {
    int balls = 2;
    float speed = 300;
    Watched watched = Watched::All;
};

enum class CountdownLook {
    Pointer, // the number, and an arrow to the power-ups until the Bonus Shot is used
    Words    // the number under "No more shots left." and "Game ends in..."
};

enum class ShotHint { None, FromFirstShot, FromStart, WithGoal };

// A line of red text over the board that says what is new. The first touch fades it.
struct LevelHint {
    std::string text;
    Point corner;
};

inline constexpr const char* mustClear = "You must clear the\nbeetles at least once\nto beat the level.";

// All that one level is. `fullLevel` and `earlyLevel` give the rules that levels share.
struct LevelDef {
    int number = 0;
    int shots = 5; // at the start, and the most that a player can have
    Point cueSpot{160, 265};

    std::vector<Bumper> walls;
    std::vector<Bumper> bumpers;
    std::vector<HolePlan> holes;

    std::vector<BeetlePlace> blueBeetles, pinkBeetles; // the first rack
    int blueRack = 10, pinkRack = 2;                   // later ones come out of the cue spot

    HelperSpots yellowSpots, blueSpots;
    std::vector<GreenSpot> greenSpots;
    std::vector<Trap> traps;

    BallPlans balls = standardBalls();
    bool extraShots = true;          // one for every 10,000 points
    Settled settled;
    bool powerUps = true;            // without them, the game ends as soon as the board has settled after the last shot
    float countdownHeight = 110;
    CountdownLook countdownLook = CountdownLook::Pointer;
    bool tipsPages = false;          // a "?" in the top row opens them
    ShotHint shotHint = ShotHint::None;
    std::optional<LevelHint> hint;
    // Why a game was lost, while the next level is locked.
    std::string neverCleared = mustClear;
    bool offersTips = false;         // after a lost game
    int postsFromLevel = 0;          // a new best is offered for posting once this level is open
    bool backKeyToMenu = false;
};

LevelDef fullLevel(int number);
LevelDef earlyLevel(int number);

// Words for level files.

std::vector<Bumper> plainWalls();
std::vector<HolePlan> cornerHoles(Point words); // the points show this far from each hole, towards the middle
Bumper bumperDiamond(Point at, float turn);
HelperSpots roaming(std::vector<HelperSpot> spots, int firstLive = anySpot);
HelperSpots inPlace(std::vector<HelperSpot> spots);
HelperSpots earlySpots(std::vector<HelperSpot> spots); // in place too, but slower to fire
std::vector<Push> pairOf(Push push); // two balls with pushes drawn alike
std::vector<Push> fanRight();        // two that part, one downwards and one upwards
std::vector<Push> fanLeft();
Push towardsTheMiddle(Point from, int low, int high);
