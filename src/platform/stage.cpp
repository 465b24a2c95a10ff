/*
 * Moves the game on in fixed ticks and shows one scene, or two while a transition runs. A wish for
 * another scene is only noted and carried out at the end of a tick, when the present scene's
 * timers and steps have returned and it can be destroyed. Its view outlives it until the
 * transition is over. Touches are offered from front to back until a node takes one, and that node
 * then gets the rest.
 */
#include "platform/stage.h"

#include <utility>

#include "platform/canvas.h"

namespace {

float lengthOf(Transition transition) { return transition == Transition::Flip ? 400 : 300; }

// The first node from the front that covers the point and takes the touch.
std::shared_ptr<Node> offer(const Group& group, const Transform& place, const Touch& touch) {
    auto nodes = group.children(); // a listener may change the group
    for (auto next = nodes.rbegin(); next != nodes.rend(); ++next) {
        Node& node = **next;
        if (!node.shows()) continue;
        Transform own = node.within(place);
        if (auto* inner = dynamic_cast<Group*>(&node))
            if (auto taker = offer(*inner, own, touch)) return taker;
        // The nodes inside a group were asked before the group itself. A listener that returns
        // false leaves the touch to what lies behind.
        if (node.onTouch && node.covers(own.back(touch.at)) && node.onTouch(touch)) return *next;
    }
    return nullptr;
}

bool isSeen(const Node& node) { return node.shows() && (!node.parent() || isSeen(*node.parent())); }

} // namespace

Transform placeOf(const Node& node) {
    return node.within(node.parent() ? placeOf(*node.parent()) : Transform{});
}

Scene::Scene(Stage& stage) : stage(stage), view(std::make_shared<Group>()) {}

void Scene::leaveFor(const std::string& scene, Transition transition, float ms) {
    if (leaving || !stage.has(scene)) return;
    leaving = true;
    // Clearing comes first, or it would drop the timer that leads to the next scene.
    schedule.clear();
    schedule.after(ms, [this, scene, transition] { stage.goTo(scene, transition); });
}

bool Stage::goTo(const std::string& scene, Transition how) {
    if (!has(scene)) return false;
    wanted = scene;
    transition = how;
    return true;
}

void Stage::change() {
    name = std::exchange(wanted, "");
    if (current) oldView = current->view;
    changed = oldView ? 0 : 1;
    // The old view may keep the touched node alive, so the weak pointer alone wouldn't end its
    // touch.
    touched.reset();
    current.reset(); // the last scene ends before the next begins
    current = scenes.at(name)(*this);
    if (onShow) onShow(*current);
}

void Stage::end() {
    current.reset();
    oldView.reset();
}

void Stage::tick() {
    now += tickMs;
    if (current) {
        current->schedule.runTimers(tickMs);
        current->physicsTick();
        current->schedule.runSteps();
        current->schedule.runTweens(tickMs);
    }
    // A tick of 16.7 ms is an eighteenth of 300 ms, so a crossfade takes about 18 ticks and a flip
    // about 24.
    changed = std::min(1.0f, changed + tickMs / lengthOf(transition));
    if (changed == 1) oldView.reset();
    if (!wanted.empty()) change();
}

void Stage::draw(Canvas& canvas) const {
    const Transform& place = canvas.view();
    canvas.begin(now);
    // A scene is a card as large as the window.
    const float width = canvas.window().width;
    // Scales about the middle of the screen: the origin goes to the centre, and the view is laid
    // back by as much within the scaled place.
    auto show = [&](const Group& view, Point offset, float across, float opacity) {
        canvas.clip(screenCentre.x + offset.x - across * width / 2, screenCentre.x + offset.x + across * width / 2);
        Transform middle = place.placed(screenCentre + offset, 0, {across, 1});
        view.draw(canvas, middle.placed(screenCentre * -1, 0, {1, 1}), opacity);
    };
    if (!oldView) {
        if (current) show(*current->view, {}, 1, 1);
    } else if (transition == Transition::Flip) {
        // As wide as a card looks that turns evenly.
        show(changed < 0.5f ? *oldView : *current->view, {}, std::abs(std::cos(radians(180 * changed))), 1);
    } else if (transition == Transition::Crossfade) {
        show(*oldView, {}, 1, 1); // whole, or what lies hidden in it would shine through
        show(*current->view, {}, 1, changed);
    } else {
        // Halfway through, left is 0.5 and the new scene stands a quarter of the width off, having
        // gone three quarters of its way.
        float side = transition == Transition::OverFromRight ? 1 : -1, left = 1 - changed;
        show(*oldView, {}, 1, 1);
        show(*current->view, {side * left * left * width, 0}, 1, 1); // slows down as it arrives
    }
}

void Stage::touch(TouchPhase phase, Point at) {
    if (!current || current->isLeaving()) return;
    if (phase == TouchPhase::Began) {
        touched = offer(*current->view, placeOf(*current->view), {phase, at});
        return;
    }
    auto node = touched.lock();
    // Forgotten before the listener is called; node still keeps it alive for that call.
    if (phase != TouchPhase::Moved) touched.reset();
    else if (!node) offer(*current->view, placeOf(*current->view), {TouchPhase::Passing, at});
    if (!node || !node->onTouch) return;
    bool over = isSeen(*node) && node->covers(placeOf(*node).back(at)); // it may have gone from under the finger
    node->onTouch({phase, at, over});
}

void Stage::key(const std::string& name) {
    if (current && !current->isLeaving()) current->key(name);
}
