#pragma once

#include <array>
#include <vector>

#include "platform/display.h"
#include "platform/random.h"
#include "platform/schedule.h"

// The water behind the see-through board: forty bubbles that swell, shrink and drift by.
class Bubbles {
public:
    Bubbles(Schedule& schedule, Random& random, Group& view);

private:
    void move();

    struct Swarm {
        std::vector<Circle*> circles;
        float largest;
        float drift;  // units a tick
        float growth; // of the scale, a tick
    };
    std::array<Swarm, 4> swarms;
};
