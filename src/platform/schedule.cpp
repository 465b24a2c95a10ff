/*
 * Runs delayed calls, steps that repeat each tick, and tweens of nodes. Their callbacks may start
 * or cancel others while a list is being walked, so entries are emptied rather than erased, a walk
 * goes by index up to the count it began with, and the erasing follows it. Timers and steps draw
 * their handles from one counter, so cancel can search both lists.
 */
#include "platform/schedule.h"

#include <algorithm>
#include <utility>

namespace {

// Starts at 0 and ends at 1, but swings past it on the way: at time 0.2 it gives about 1.15.
float sprung(float time) { return 1 - std::pow(1 - time, 6.0f) * std::cos(radians(630 * time)); }

} // namespace

Schedule::Handle Schedule::after(float ms, std::function<void()> step) {
    Timer timer{++lastHandle, now + ms, std::move(step)};
    // The list stays sorted by due time, which runTimers relies on; timers due at the same time
    // run in the order they were started.
    auto place = std::upper_bound(timers.begin(), timers.end(), timer,
                                  [](const Timer& a, const Timer& b) { return a.due < b.due; });
    timers.insert(place, std::move(timer));
    return lastHandle;
}

Schedule::Handle Schedule::everyTick(std::function<void()> step) {
    steps.push_back({++lastHandle, std::move(step)});
    return lastHandle;
}

void Schedule::cancel(Handle& handle) {
    for (Timer& timer : timers)
        if (timer.handle == handle) timer.step = nullptr;
    for (Step& step : steps)
        if (step.handle == handle) step.step = nullptr;
    handle = 0;
}

void Schedule::runTimers(float ms) {
    now += ms;
    // Timers that these steps start lie behind the due ones and wait for the next tick.
    auto isLater = [&](const Timer& timer) { return timer.due > now; };
    auto count = std::find_if(timers.begin(), timers.end(), isLater) - timers.begin();
    // The call is taken out before it runs, because it may insert timers and so move the list's
    // storage.
    for (auto next = 0; next < count; ++next)
        if (auto step = std::exchange(timers[static_cast<size_t>(next)].step, nullptr)) step();
    timers.erase(timers.begin(), timers.begin() + count);
}

void Schedule::runSteps() {
    auto count = steps.size();
    for (size_t next = 0; next < count; ++next) {
        if (!steps[next].step) continue;
        // A step may cancel itself or start others, so it must not lie in the list while it runs.
        auto step = std::exchange(steps[next].step, [] {});
        step();
        // An empty place means that the step was cancelled while it ran, so it isn't put back and
        // is erased below.
        if (steps[next].step) steps[next].step = std::move(step);
    }
    std::erase_if(steps, [](const Step& step) { return !step.step; });
}

void Schedule::tween(Node& node, Tween tween) { motions.push_back({node.weak_from_this(), std::move(tween)}); }

// A stopped tween leaves the node as it is now, and its done is not called.
void Schedule::stopTweens(const Node& node) {
    for (Motion& motion : motions)
        if (motion.node.lock().get() == &node) motion.node.reset();
}

// One of these may be running right now, so they stay in their lists until the end of the tick.
void Schedule::clear() {
    for (Timer& timer : timers) timer.step = nullptr;
    for (Step& step : steps) step.step = nullptr;
    for (Motion& motion : motions) motion.node.reset();
}

bool Schedule::advance(Motion& motion, Node& node, float ms) {
    motion.elapsed += ms;
    if (motion.elapsed < motion.to.delay) return false;
    if (!motion.started) {
        // Start values are read when the delay is over, so changes made to the node during the
        // delay count.
        motion.started = true;
        motion.fromAlpha = node.alpha;
        motion.fromScale = node.scale;
        motion.fromPosition = node.position;
    }
    const Tween& to = motion.to;
    // With a delay of 100 and a length of 200, 150 ms elapsed give 0.25. A length of 0 goes
    // straight to the end without dividing.
    const float time = to.ms > 0 ? std::min(1.0f, (motion.elapsed - to.delay) / to.ms) : 1;
    const float grown = to.springs ? sprung(time) : time;
    if (to.alpha) node.alpha = motion.fromAlpha + (*to.alpha - motion.fromAlpha) * time;
    if (to.scale) node.scale = motion.fromScale + (Point{*to.scale, *to.scale} - motion.fromScale) * grown;
    if (to.position) node.position = motion.fromPosition + (*to.position - motion.fromPosition) * time;
    return time == 1;
}

void Schedule::runTweens(float ms) {
    auto count = motions.size();
    for (size_t next = 0; next < count; ++next) {
        auto node = motions[next].node.lock();
        if (!node || !advance(motions[next], *node, ms)) continue;
        motions[next].node.reset();
        // Moved out first, since done may start another tween and the growing list would move this
        // motion.
        if (auto done = std::move(motions[next].to.done)) done();
    }
    std::erase_if(motions, [](const Motion& motion) { return motion.node.expired(); });
}
