/*
 * Feels the disc with a sensor that is never taken out of the physics: switching off moves it to a
 * far place instead. A place given while it is off is only remembered, and switchOn(true) takes
 * the sensor there.
 */
#include "levels/engine/trigger.h"

#include "levels/engine/ball.h"

namespace {

constexpr Point parked{-7500, -7500}; // where no ball comes

} // namespace

Trigger::Trigger(Physics& physics, Point at, float radius, std::function<void()> onTouch)
    : sensor(physics.add(at, 0, {.kind = BodyKind::Static, .shapes = {{.radius = radius}}, .sensor = true})), at(at) {
    sensor.onContact = [onTouch = std::move(onTouch)](Body& other, bool) {
        if (const Ball* ball = ballOf(other); ball && ball->kind == BallKind::Disc) onTouch();
    };
}

void Trigger::switchOn(bool wanted) {
    on = wanted;
    sensor.moveTo(on ? at : parked);
}

void Trigger::moveTo(Point place) {
    at = place;
    if (on) sensor.moveTo(at);
}
