#pragma once

#include <functional>
#include <vector>

#include "levels/engine/ball.h"
#include "levels/engine/level_def.h"
#include "levels/engine/trigger.h"

// The green spots of a board. Only the disc sets them off.
class GreenSpots {
public:
    GreenSpots(Schedule& schedule, Physics& physics, Balls& balls, Group& floor, const std::vector<GreenSpot>& plans);

    std::function<void()> onFire; // a Spinner has come out, and its spot is gone

    bool any() const { return !spots.empty(); }
    bool anyLeft() const;
    void hide();      // all of them
    void bringBack(); // all of them, with a pop

    static constexpr float powerUpMs = 500; // from its use until they are back

private:
    struct Spot {
        GreenSpot plan;
        Image& pad;
        Trigger trigger;
    };
    void fire(Spot& spot);
    void hide(Spot& spot);

    Schedule& schedule;
    Balls& balls;
    std::vector<Spot> spots;
};
