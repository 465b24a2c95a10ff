#pragma once

#include <array>
#include <deque>
#include <functional>
#include <string>

#include "platform/audio.h"
#include "platform/physics.h"
#include "platform/random.h"
#include "platform/schedule.h"

enum class BallKind { Disc, BlueBeetle, PinkBeetle, SpikyGiant, GreenSpinner, BlueBouncer };
inline constexpr int ballKinds = 6;

struct BallPlan {
    std::string picture;
    float pictureSize;
    float radius;
    Surface surface;
    float linearDamping;
    float angularDamping;
    int points; // for dropping it into a hole
};

struct BallPlans {
    std::array<BallPlan, ballKinds> plans;
    BallPlan& operator[](BallKind kind) { return plans[static_cast<size_t>(kind)]; }
    const BallPlan& operator[](BallKind kind) const { return plans[static_cast<size_t>(kind)]; }
};
BallPlans standardBalls(); // as most levels know them

// A whole number drawn between two, both included.
struct Range {
    int low, high;
};

// How a new ball sets off: newton seconds on each axis, and spin.
struct Push {
    Range x, y;
    float spin = 200;
};

enum class Watched { All, AllButDisc, Beetles };

struct Ball {
    BallKind kind;
    Node& node;
    Body& body;
    int points;
    bool onBoard = true; // false from the moment it drops into a hole
};

// All balls of a board: they click against each other, and none is lost outside the walls.
class Balls {
public:
    Balls(Schedule& schedule, Physics& physics, Random& random, Group& group, BallPlans plans);

    Ball& add(BallKind kind, Point at);
    Ball& add(BallKind kind, Node& node); // with a picture of its own
    void hatch(BallKind kind, Point at); // as `add`, but it is seen to grow
    void launch(BallKind kind, Point at, const Push& push);

    void drop(Ball& ball, Point hole); // it shrinks into the hole and stops there
    void takeAway(Ball& ball);         // for good

    int count(BallKind kind) const; // on the board
    bool noBeetles() const { return !count(BallKind::BlueBeetle) && !count(BallKind::PinkBeetle); }
    int fasterThan(float limit, Watched watched) const; // on either axis, in units a second
    float fastest() const;

    // Balls that are born on others part so hard that a wall may not hold them. They bounce off it all the same.
    void keepInside(Ball& ball);
    void keepInside(); // all but the disc, which may lie elsewhere for a while

    std::function<void()> onClick; // two balls hit each other; five times a second at the most
    std::deque<Ball> all;          // those that dropped too

private:
    void hit(Body& other, float force);

    Schedule& schedule;
    Physics& physics;
    Random& random;
    Group& group;
    BallPlans plans;
    int clicks = 0; // in the last second
};

inline Ball* ballOf(Body& body) { return static_cast<Ball*>(body.owner); }

// A piece that comes into play: it shows, swells and settles.
void pop(Schedule& schedule, Node& node, float alpha = 1);
