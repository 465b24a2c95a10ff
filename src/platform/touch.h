#pragma once

#include "platform/geometry.h"

enum class TouchPhase { Began, Moved, Ended, Cancelled };

// A finger or the mouse. The node that takes its beginning gets all of it, wherever the finger goes.
struct Touch {
    TouchPhase phase;
    Point at;         // units of the screen
    bool over = true; // the finger is on the node that is told
};
