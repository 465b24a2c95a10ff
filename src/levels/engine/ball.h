#pragma once

#include <deque>
#include <functional>

#include "levels/engine/ball_plan.h"
#include "platform/physics.h"
#include "platform/random.h"
#include "platform/schedule.h"

struct Ball {
    BallKind kind;
    Node& node;
    Body& body;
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
    void change(Ball& ball, BallKind kind); // its picture and its points; the body stays

    void drop(Ball& ball, Point hole); // it shrinks into the hole and stops there
    void takeAway(Ball& ball);         // for good
    static constexpr float fallMs = 200; // until a ball that drops is out of sight

    const BallPlan& planOf(const Ball& ball) const { return plans[ball.kind]; }
    int count(BallKind kind) const; // on the board
    bool noBeetles() const;
    int restless() const; // those on the board that are too fast to be calm
    float fastest() const;

    // Balls that are born on others part so hard that a wall may not hold them. They bounce off it all the same.
    void keepInside(Ball& ball);
    void keepInside(); // all but the disc, which may lie elsewhere for a while

    std::function<void()> onClick; // two balls hit each other; told one by one, five times a second at the most
    std::deque<Ball> all;          // those that dropped too

private:
    void hit(const Ball& ball, Body& other, float force);
    void click();

    Schedule& schedule;
    Physics& physics;
    Random& random;
    Group& group;
    BallPlans plans;
    int clicks = 0;    // of the last second, and those that wait
    int clicksDue = 0; // the one that sounds, and those that wait
};

inline Ball* ballOf(Body& body) { return static_cast<Ball*>(body.owner); }

inline float draw(Random& random, Range range) { return static_cast<float>(random.whole(range.low, range.high)); }
