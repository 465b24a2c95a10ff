#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "levels/engine/ball.h"

// Releases a Green Spinner and is gone, until a power-up brings it back.
struct GreenSpot {
    Point at;
    Push push;
    std::optional<Point> spinnerAt{}; // where the Spinner comes out, if not at the spot
};

// The green spots of a board. Only the disc sets them off.
class GreenSpots {
public:
    GreenSpots(Schedule& schedule, Physics& physics, Balls& balls, Group& floor, const std::vector<GreenSpot>& plans);

    std::function<void()> onFire; // a Spinner comes out

    bool any() const { return !spots.empty(); }
    void bringBack(); // all of them

private:
    struct Spot {
        GreenSpot plan;
        Image* pad;
        Body* sensor;
    };
    void touched(Spot& spot);

    Schedule& schedule;
    Balls& balls;
    std::vector<Spot> spots;
};
