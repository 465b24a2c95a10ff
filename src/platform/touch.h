#pragma once

#include "platform/geometry.h"

enum class TouchPhase { Began, Moved, Ended, Cancelled };

// A finger or the mouse, in units of the screen.
struct Touch {
    TouchPhase phase;
    Point at;
};
