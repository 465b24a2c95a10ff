#include "levels/engine/effects.h"

void pop(Schedule& schedule, Node& node, float alpha) {
    schedule.stopTweens(node);
    node.visible = true;
    schedule.tween(node, {.ms = 200, .alpha = alpha, .scale = 1.5f});
    schedule.tween(node, {.ms = 200, .delay = 250, .scale = 1});
}

void flash(Schedule& schedule, Node& light, float ms, float alpha) {
    schedule.stopTweens(light);
    light.alpha = alpha;
    schedule.tween(light, {.ms = 0.6f * ms, .delay = 0.4f * ms, .alpha = 0});
}
