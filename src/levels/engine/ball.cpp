#include "levels/engine/ball.h"

#include <algorithm>

#include "levels/engine/field.h"
#include "platform/audio.h"

namespace {

constexpr int clicksASecond = 5;
constexpr float clickForce = 0.18f;
constexpr float clearOfWalls = 20; // and nearer to the slopes of a bump on them than to its foot, where it would stick

float speed(const Ball& ball) {
    Point velocity = ball.body.velocity();
    return std::max(std::abs(velocity.x), std::abs(velocity.y));
}

} // namespace

Balls::Balls(Schedule& schedule, Physics& physics, Random& random, Group& group, BallPlans plans)
    : schedule(schedule), physics(physics), random(random), group(group), plans(std::move(plans)) {}

Ball& Balls::add(BallKind kind, Point at) {
    const Icon& look = plans[kind].look;
    return add(kind, group.add<Image>(look.picture, Size{look.size, look.size}, at));
}

Ball& Balls::add(BallKind kind, Node& node) {
    const BallPlan& plan = plans[kind];
    Body& body = physics.add(node, {.shapes = {{plan.surface, plan.radius}}, .bullet = true,
                                    .linearDamping = plan.linearDamping, .angularDamping = plan.angularDamping});
    Ball& ball = all.emplace_back(kind, node, body);
    body.owner = &ball;
    body.onHit = [this, &ball](Body& other, float force) { hit(ball, other, force); };
    return ball;
}

void Balls::hatch(BallKind kind, Point at) {
    Node& node = add(kind, at).node;
    node.setScale(0.5f);
    schedule.tween(node, {.ms = 200, .scale = 1});
}

void Balls::launch(BallKind kind, Point at, const Push& push) {
    Ball& ball = add(kind, at);
    ball.body.spin(push.spin);
    ball.body.kick({draw(random, push.x), draw(random, push.y)});
}

void Balls::change(Ball& ball, BallKind kind) {
    ball.kind = kind;
    dynamic_cast<Image&>(ball.node).setFile(plans[kind].look.picture);
}

void Balls::hit(const Ball& ball, Body& other, float force) {
    const Ball* struck = ballOf(other);
    if (force < clickForce || !struck || !struck->onBoard || clicks == clicksASecond || !onClick) return;
    if (ball.onBoard && std::less{}(struck, &ball)) return; // both balls tell of it, and one is enough
    ++clicks;
    if (++clicksDue == 1) click();
}

// Clicks wait their turn, so that a break rattles.
void Balls::click() {
    onClick();
    schedule.after(soundGapMs, [this] { if (--clicksDue > 0) click(); });
    schedule.after(1000, [this] { --clicks; });
}

void Balls::drop(Ball& ball, Point hole) {
    ball.body.setVelocity({});
    schedule.stopTweens(ball.node);
    schedule.tween(ball.node, {.ms = fallMs, .alpha = 0, .scale = 0.5f, .position = hole});
}

void Balls::takeAway(Ball& ball) {
    ball.onBoard = false;
    ball.node.visible = false;
    physics.remove(ball.body);
}

int Balls::count(BallKind kind) const {
    return static_cast<int>(std::count_if(all.begin(), all.end(),
                                          [&](const Ball& ball) { return ball.kind == kind && ball.onBoard; }));
}

bool Balls::noBeetles() const {
    return std::ranges::none_of(all, [&](const Ball& ball) { return ball.onBoard && planOf(ball).isBeetle; });
}

int Balls::restless() const {
    return static_cast<int>(std::count_if(all.begin(), all.end(), [&](const Ball& ball) {
        return ball.onBoard && speed(ball) > planOf(ball).calmBelow;
    }));
}

float Balls::fastest() const {
    float most = 0;
    for (const Ball& ball : all)
        if (ball.onBoard) most = std::max(most, speed(ball));
    return most;
}

void Balls::keepInside(Ball& ball) {
    Point at = ball.body.position(), velocity = ball.body.velocity();
    if (!ball.onBoard || field.holds(at)) return;
    Point inside = field.nearest(at, clearOfWalls);
    auto inwards = [](float speed, float way) { return way ? std::copysign(speed, way) : speed; };
    ball.body.moveTo(inside);
    ball.body.setVelocity({inwards(velocity.x, inside.x - at.x), inwards(velocity.y, inside.y - at.y)});
}

void Balls::keepInside() {
    for (Ball& ball : all)
        if (ball.kind != BallKind::Disc) keepInside(ball);
}
