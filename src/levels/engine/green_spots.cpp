/*
 * Lays a pad and a trigger for each planned spot. A touch waits 10 ms on the schedule, then fires
 * the spot: a Spinner is launched, pad and trigger go out of use, and onFire is told. bringBack
 * puts them to use again.
 */
#include "levels/engine/green_spots.h"

#include <algorithm>

#include "levels/engine/effects.h"

namespace {

constexpr float padAlpha = 0.9f;

} // namespace

GreenSpots::GreenSpots(Schedule& schedule, Physics& physics, Balls& balls, Group& floor,
                       const std::vector<GreenSpot>& plans)
    : schedule(schedule), balls(balls) {
    for (const GreenSpot& plan : plans) {
        auto& pad = floor.add<Image>("PNG/pocketStarGr.png", Size{50, 50}, plan.at);
        pad.alpha = padAlpha;
        // A contact has two ends, so one pass brings two Spinners.
        auto touched = [this, at = spots.size()] { this->schedule.after(10, [this, at] { fire(spots[at]); }); };
        // The handler keeps an index, not a reference, because push_back may move the spots as the
        // vector grows.
        spots.push_back({plan, pad, Trigger(physics, plan.at, 12, touched)});
    }
}

void GreenSpots::fire(Spot& spot) {
    balls.launch(BallKind::GreenSpinner, spot.plan.spinnerAt.value_or(spot.plan.at), spot.plan.push);
    hide(spot);
    onFire();
}

bool GreenSpots::anyLeft() const {
    return std::ranges::any_of(spots, [](const Spot& spot) { return spot.trigger.isOn(); });
}

void GreenSpots::hide(Spot& spot) {
    spot.pad.visible = false;
    spot.trigger.switchOn(false);
}

void GreenSpots::hide() {
    for (Spot& spot : spots) hide(spot);
}

void GreenSpots::bringBack() {
    for (Spot& spot : spots) {
        // A pad that was hidden pops up from nothing; one still showing keeps its alpha.
        if (!spot.pad.visible) spot.pad.alpha = 0;
        pop(schedule, spot.pad, padAlpha);
        spot.trigger.switchOn(true);
    }
}
