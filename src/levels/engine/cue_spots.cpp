#include "levels/engine/cue_spots.h"

#include "levels/engine/effects.h"
#include "platform/misfit.h"

namespace {

constexpr float litAlpha = 0.8f;

} // namespace

CueSpots::CueSpots(Schedule& schedule, Group& floor, const std::vector<Point>& places) : schedule(schedule) {
    mustFit(!places.empty(), "a board needs a cue spot");
    for (Point at : places) marks.push_back(&unlit(floor.add<Image>("PNG/cueSpot.png", Size{50, 50}, at)));
    marks[litOne]->alpha = litAlpha;
}

void CueSpots::light(size_t turn, float fadeMs) {
    schedule.tween(*marks[litOne], {.ms = fadeMs, .alpha = 0});
    litOne = turn;
    schedule.tween(*marks[litOne], {.ms = fadeMs, .alpha = litAlpha});
}
