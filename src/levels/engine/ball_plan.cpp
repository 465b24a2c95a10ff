#include "levels/engine/ball_plan.h"

namespace {

// Picture, icon in the tally, radius, {density, friction, bounce}, damping of motion and of spin, points.
// A kind without its case doesn't compile.
BallPlan standardPlan(BallKind kind) {
    constexpr bool beetle = true;
    switch (kind) {
    case BallKind::BlueBeetle:
        return {{"PNG/ball1.png", 30}, {"PNG/beetleBl.png", 45}, 10, {2, 0.5f, 1}, 0.1f, 0.1f, 150, beetle};
    case BallKind::GreenBeetle:
        return {{"PNG/ball2.png", 30}, {"PNG/beetleGr.png", 45}, 10, {2, 0.5f, 1}, 0.1f, 0.1f, 300, beetle};
    case BallKind::PinkBeetle:
        return {{"PNG/redBall.png", 30}, {"PNG/beetlePink.png", 45}, 10, {2, 1.2f, 0.5f}, 0.3f, 2, 300, beetle};
    case BallKind::SpikyGiant:
        return {{"PNG/spikeBall.png", 50}, {"PNG/spikeBall.png", 35}, 20, {2, 0.5f, 1}, 0.1f, 0.1f, 200};
    case BallKind::GreenSpinner:
        return {{"PNG/starBallGr.png", 30}, {"PNG/grStar.png", 20}, 8, {10, 0.2f, 1}, 0.1f, 0.1f, 50};
    case BallKind::BlueBouncer:
        return {{"PNG/spikeBall2.png", 50}, {"PNG/spikeBall2.png", 50}, 12, {2, 0.5f, 1}, 0.1f, 0.1f, 50};
    case BallKind::Disc: // brings an animation of its own
        return {{}, {"PNG/cueBall.png", 80}, 12, {2, 1.2f, 0.5f}, 0.3f, 0.8f, -100};
    }
    return {};
}

} // namespace

BallPlans::BallPlans() {
    for (int kind = 0; kind < ballKinds; ++kind) plans[kind] = standardPlan(static_cast<BallKind>(kind));
}

void BallPlans::setCalmBelow(float speed) {
    for (BallPlan& plan : plans) plan.calmBelow = speed;
}
