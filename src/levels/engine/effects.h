#pragma once

#include "platform/schedule.h"

// A piece that comes into play: it shows, swells and settles.
void pop(Schedule& schedule, Node& node, float alpha = 1);

// A light that is on at once and has faded when its time is over.
void flash(Schedule& schedule, Node& light, float ms, float alpha = 1);

// Makes a new node one that waits for its `flash`.
template <class Kind>
Kind& unlit(Kind& light) {
    light.alpha = 0;
    return light;
}
