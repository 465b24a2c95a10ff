#include "levels/engine/green_spots.h"

#include "levels/engine/field.h"

namespace {

constexpr float padAlpha = 0.9f;

} // namespace

GreenSpots::GreenSpots(Schedule& schedule, Physics& physics, Balls& balls, Group& floor,
                       const std::vector<GreenSpot>& plans)
    : schedule(schedule), balls(balls) {
    spots.reserve(plans.size()); // sensors point to them
    for (const GreenSpot& plan : plans) {
        auto& pad = floor.add<Image>("PNG/pocketStarGr.png", Size{50, 50}, plan.at);
        pad.alpha = padAlpha;
        // The sensor has a node of its own, so that the pad stays where it is when the sensor is parked.
        auto& place = floor.add<Group>();
        place.position = plan.at;
        Body& sensor = physics.add(place, {.kind = BodyKind::Static, .shapes = {{.radius = 12}}, .sensor = true});
        Spot& spot = spots.emplace_back(plan, &pad, &sensor);
        sensor.onContact = [this, &spot](Body& other, bool) {
            if (Ball* ball = ballOf(other); ball && ball->kind == BallKind::Disc) touched(spot);
        };
    }
}

// A sensor tells the begin and the end of a contact alike, so one pass brings two Spinners.
void GreenSpots::touched(Spot& spot) {
    schedule.after(10, [this, &spot] {
        if (onFire) onFire();
        balls.launch(BallKind::GreenSpinner, spot.plan.spinnerAt.value_or(spot.plan.at), spot.plan.push);
        spot.pad->visible = false;
        spot.sensor->moveTo(parked);
    });
}

void GreenSpots::bringBack() {
    schedule.after(500, [this] {
        for (Spot& spot : spots) {
            spot.sensor->moveTo(spot.plan.at);
            pop(schedule, *spot.pad, padAlpha);
        }
    });
}
