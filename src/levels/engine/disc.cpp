#include "levels/engine/disc.h"

#include <algorithm>

#include "levels/engine/effects.h"

namespace {

constexpr Size touchArea{66, 65};    // the disc's picture at its widest
constexpr float newtonsPerUnit = 10; // of the drag
constexpr float mayDrift = 20;       // from where the aim began
constexpr float shortestTip = 30;    // a shorter drag shows no arrow tip

Ball& addDisc(Balls& balls, Group& group, Point at) {
    auto& sprite = group.add<Sprite>("cueAnim", at);
    sprite.touchArea = touchArea;
    return balls.add(BallKind::Disc, sprite);
}

Point onScreen(Point finger) {
    return {std::clamp(finger.x, 5.0f, screenWidth - 5), std::clamp(finger.y, 5.0f, screenHeight - 5)};
}

} // namespace

Disc::Disc(Scene& scene, Balls& balls, Group& group, Group& above, Point at, bool pullBack)
    : ball(addDisc(balls, group, at)), scene(scene), pullBack(pullBack),
      ring(above.add<Image>("PNG/imgTarget.png", Size{80, 80})),
      tip(above.add<Image>("PNG/targetTip.png", Size{30, 30})),
      line(above.add<Line>(5, Colour{255, 200, 0, 120 / 255.0f})) {
    ring.alpha = 0;
    tip.visible = line.visible = false;
    ball.node.onTouch = [this](const Touch& finger) { return touch(finger); };
}

bool Disc::touch(const Touch& finger) {
    if (finger.phase == TouchPhase::Began) {
        if (!armed || isAway()) return false;
        beginAim();
    } else if (aiming) {
        if (finger.phase == TouchPhase::Moved) showAim(onScreen(finger.at));
        if (finger.phase == TouchPhase::Ended) shoot(onScreen(finger.at));
        if (finger.phase == TouchPhase::Cancelled) endAim();
    }
    return true;
}

void Disc::beginAim() {
    ++touched;
    aiming = true;
    ball.body.stop();
    scene.schedule.cancel(turning);
    scene.schedule.stopTweens(ring);
    ring.position = ball.node.position;
    ring.visible = true;
    scene.schedule.tween(ring, {.ms = 200, .alpha = 0.75f, .scale = 0.6f});
    turning = scene.schedule.everyTick([this] { turnRing(); });
}

void Disc::turnRing() {
    ring.rotation += 2;
    Point drift = ring.position - ball.node.position;
    if (aiming && std::abs(drift.x) + std::abs(drift.y) > mayDrift) {
        scene.stage.dropTouch();
        endAim();
    }
}

void Disc::showAim(Point finger) {
    Point centre = ball.node.position, drag = finger - centre;
    line.visible = true;
    line.from = centre;
    line.to = pullBack ? finger : centre + drag * 0.5f;
    tip.visible = !pullBack && length(drag) > shortestTip;
    tip.position = line.to;
    tip.rotation = degrees(std::atan2(drag.y, drag.x));
}

void Disc::endAim() {
    aiming = false;
    tip.visible = line.visible = false;
    scene.schedule.stopTweens(ring);
    scene.schedule.tween(ring, {.ms = 200, .alpha = 0, .scale = 1, .done = [this] { scene.schedule.cancel(turning); }});
}

void Disc::shoot(Point finger) {
    endAim();
    if (onShot) onShot();
    Point drag = finger - ball.node.position;
    ball.body.push(drag * (pullBack ? -newtonsPerUnit : newtonsPerUnit));
}

void Disc::disarm() {
    armed = false;
    if (aiming) endAim();
}

void Disc::hold(Hold who) {
    holds |= static_cast<unsigned>(who);
    if (aiming && isAway()) {
        scene.stage.dropTouch();
        endAim();
    }
}

void Disc::putDown(Point at) {
    ball.body.stop();
    ball.body.moveTo(at);
}

void Disc::popUp(Point at) {
    putDown(at);
    ball.node.setScale(1);
    pop(scene.schedule, ball.node);
}
