#pragma once

#include <functional>

#include "platform/physics.h"

// A circle on the board that feels the disc alone. It tells the begin and the end of a contact alike, also when it
// is switched off under the disc.
class Trigger {
public:
    Trigger(Physics& physics, Point at, float radius, std::function<void()> onTouch);

    void switchOn(bool on);
    bool isOn() const { return on; }
    void moveTo(Point place);

private:
    Body& sensor;
    Point at;
    bool on = true;
};
