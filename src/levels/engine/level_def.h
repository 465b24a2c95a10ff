#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "levels/engine/ball_plan.h"
#include "platform/geometry.h"
#include "platform/misfit.h"

// The records that levels are written in. Places are units of the screen, turns are degrees clockwise.

class Level;

struct Place {
    float x, y, turn = 0;
    Point at() const { return {x, y}; }
};

struct HolePlan {
    Point at;
    Point pointsAside; // from the hole to where the points of a drop show
};

// A solid piece that never moves, with its picture or without one.
struct Bumper {
    Place place;
    std::vector<std::vector<Point>> shapes;
    float radius = 0; // of a round one
    const char* picture = nullptr;
    Size pictureSize{};
};

// Where new beetles hatch: all of them round one of the places, each a little aside.
struct Nest {
    std::vector<Point> places;
    Range aside{-3, 3}, below{-3, 3};
    bool followsCueSpot = false; // each cue spot has its place; otherwise it is drawn
};

// A yellow spot releases Spiky Giants, a blue one Blue Bouncers: one for each push.
struct HelperSpot {
    Point at;
    std::vector<Push> pushes;
    std::vector<Push> orByCoin{};  // half of the time these take their place
    std::vector<Push> byPowerUp{}; // if it fires others than the disc does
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
    std::optional<float> radius{}; // at which they feel the disc, if not 10 for yellow ones and 5 for blue ones
};
inline constexpr int anySpot = -1;

// Releases a Green Spinner and is gone, until something brings it back.
struct GreenSpot {
    Point at;
    Push push;
    std::optional<Point> spinnerAt{}; // where the Spinner comes out, if not at the spot
};

// Red words and arrows over the board.
struct Note {
    const char* words;
    Point at; // their top left corner, or their middle
    bool centred = false;
    float size = 8; // beyond the game's base size
};
struct Arrow {
    Place place; // unturned it points up to the right, mirrored to the left
    bool mirrored = false;
};
struct Hint {
    std::vector<Note> notes;
    std::vector<Arrow> arrows{};
};

// The last ten seconds of a game.
struct Countdown {
    float height = 110; // of the number
    Hint always{};
    Hint untilBonusShot{}; // was used
};

// The heights on the power-up panel.
struct PanelRows {
    float title, first, step, back;
};

enum class ShotHint { None, FromFirstShot, FromStart, WithGoal };

// Builds a mechanic into a game; see levels/mechanics/mechanics.h.
using MechanicPlan = std::function<void(Level&)>;

inline constexpr const char* mustClear = "You must clear the\nbeetles at least once\nto beat the level.";

// All that one level is, but for its medal marks in app/progress.cpp. levels/levels.h has the rules that levels share.
struct LevelDef {
    int number = 0;
    int shots = 0;                           // at the start, and the most that a player can have
    std::vector<Point> cueSpots{{160, 265}}; // the disc comes back on the one that is lit
    std::optional<Point> discStart;          // if not on the first cue spot
    float discAwayMs = 600;                  // after a fall that costs points; from 200 to 600

    std::vector<Bumper> walls;
    std::vector<Bumper> bumpers;
    std::vector<HolePlan> holes;

    std::vector<Place> blueBeetles, pinkBeetles; // the first rack
    int blueRack = 0, pinkRack = 0;              // later ones
    std::optional<Nest> rackNest;                // if they don't come out of the cue spot

    HelperSpots yellowSpots, blueSpots;
    std::vector<GreenSpot> greenSpots;
    bool greenSpotsHidden = false; // at the start
    std::vector<MechanicPlan> mechanics;

    BallPlans balls;
    int mayStillRoll = 2;   // so many balls that aren't calm, on a board that counts as settled
    bool extraShots = true; // one for every 10,000 points
    bool powerUps = true;   // without them, the game ends as soon as the board has settled after the last shot
    std::optional<PanelRows> panelRows; // if not as their number has it
    Countdown countdown;
    const char* firstScore = "Score: 0"; // until the score is first written anew
    bool tipsPages = false; // a "?" in the top row opens them
    ShotHint shotHint = ShotHint::None;
    Hint hint;                            // says what is new; the first touch fades it
    const char* neverCleared = mustClear; // why a game was lost, until the level is passed
    bool offersTips = false;              // after a lost game
    int postsFromLevel = 0;               // a new best is offered for posting once this level is open
    bool backKeyToMenu = false;
};
