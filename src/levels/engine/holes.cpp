/*
 * Turns contacts with a static sensor in each hole into drops. A contact passes the takes check,
 * the ball falls, and onDrop decides whether points are shown. Balls other than the disc are taken
 * away 300 ms later; the disc is left to whoever answers onDrop.
 */
#include "levels/engine/holes.h"

namespace {

constexpr float mouth = 16;

} // namespace

Holes::Holes(Schedule& schedule, Physics& physics, Balls& balls, Group& floor, Group& above,
             const std::vector<HolePlan>& plans, const TextStyle& numbers)
    : schedule(schedule), balls(balls) {
    // The contact handlers keep references into this vector, so it must not grow beyond the room
    // reserved here.
    holes.reserve(plans.size());
    for (const HolePlan& plan : plans) {
        auto& whirl = floor.add<Sprite>("pocketSpin", plan.at);
        Hole& hole = holes.emplace_back(plan.at, &above.add<Sprite>("effect1", plan.at),
                                        &above.add<Text>(" ", numbers, plan.at + plan.pointsAside));
        Body& sensor = physics.add(whirl, {.kind = BodyKind::Static, .shapes = {{.radius = mouth}}, .sensor = true});
        sensor.onContact = [this, &hole](Body& other, bool began) {
            if (Ball* ball = ballOf(other); ball && began) touched(hole, *ball);
        };
        hole.flash->alpha = hole.words->alpha = 0;
    }
}

void Holes::touched(Hole& hole, Ball& ball) {
    if (!takes(ball)) return;
    balls.drop(ball, hole.at);
    if (ball.kind != BallKind::Disc) {
        // Cleared at once, not with the removal, so that another contact during the fall doesn't
        // count the ball twice.
        ball.onBoard = false;
        schedule.after(300, [this, &ball] { balls.takeAway(ball); });
    }
    if (!onDrop(ball)) return;
    // The points are read now and kept in the handler, so showing them doesn't need the ball any
    // more.
    schedule.after(1, [this, &hole, points = balls.planOf(ball).points] { show(hole, points); });
}

void Holes::show(const Hole& hole, int points) {
    hole.words->toFront();
    hole.words->set(points < 0 ? std::to_string(points) : "+" + std::to_string(points));
    hole.words->setColour(points < 0 ? Colour{255, 55, 0, 0.6f} : Colour{0, 130, 255, 0.8f});
    schedule.stopTweens(*hole.words); // the last ball's, or these points would only flicker
    hole.words->alpha = 1;
    hole.words->setScale(0.3f);
    schedule.tween(*hole.words, {.ms = 500, .scale = 1, .springs = true});
    // Starts at 380 and takes 120, so the words vanish just as they reach full size at 500.
    schedule.tween(*hole.words, {.ms = 120, .delay = 380, .alpha = 0});

    schedule.stopTweens(*hole.flash);
    hole.flash->alpha = 1;
    schedule.tween(*hole.flash, {.delay = 500, .alpha = 0});
}
