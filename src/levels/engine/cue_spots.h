#pragma once

#include <vector>

#include "platform/schedule.h"

// The marks on which the disc comes back. One is lit, at the start the first; most boards have no other.
class CueSpots {
public:
    CueSpots(Schedule& schedule, Group& floor, const std::vector<Point>& places);

    size_t count() const { return marks.size(); }
    size_t turn() const { return litOne; } // counted from 0
    Point first() const { return marks.front()->position; }
    Point lit() const { return marks[litOne]->position; }

    void light(size_t turn, float fadeMs);

private:
    Schedule& schedule;
    std::vector<Image*> marks;
    size_t litOne = 0;
};
