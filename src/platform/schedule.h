#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "platform/display.h"

// Properties of a node that change evenly from what they are, when it starts, to the values given.
struct Tween {
    float ms = 0;
    float delay = 0;
    std::optional<float> alpha{};
    std::optional<float> scale{};
    std::optional<Point> position{};
    bool springs = false; // the scale alone: there in a seventh of the time, then a little beyond, and back
    std::function<void()> done{};
};

// What a scene does later: timers, steps of every tick, and tweens. It dies with the scene.
class Schedule {
public:
    using Handle = unsigned; // 0 is none

    // Runs the step once, in the first tick that lies at least `ms` ahead; never in the present one.
    Handle after(float ms, std::function<void()> step);

    // Runs the step in every tick until it is cancelled.
    Handle everyTick(std::function<void()> step);

    // Cancelling a handle that has run, was cancelled or is 0 does nothing. The handle becomes 0.
    void cancel(Handle& handle);

    void tween(Node& node, Tween tween);
    void stopTweens(const Node& node);

    void clear(); // nothing of it happens any more

    // In the order of a tick, see Stage::tick.
    void runTimers(float ms);
    void runSteps();
    void runTweens(float ms);

private:
    struct Timer {
        Handle handle;
        double due;
        std::function<void()> step;
    };
    struct Step {
        Handle handle;
        std::function<void()> step;
    };
    struct Motion {
        std::weak_ptr<Node> node;
        Tween to;
        float elapsed = 0;
        bool started = false;
        float fromAlpha = 0;
        Point fromScale{};
        Point fromPosition{};
    };
    static bool advance(Motion& motion, Node& node, float ms);

    double now = 0;
    Handle lastHandle = 0;
    std::vector<Timer> timers;
    std::vector<Step> steps;
    std::vector<Motion> motions;
};
