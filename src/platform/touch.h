#pragma once

#include "platform/geometry.h"

enum class TouchPhase { Began, Moved, Ended, Cancelled, Passing };

// A finger or the mouse. The node that takes its beginning gets all of it, wherever the finger goes. One that belongs
// to no node is `Passing` for those that it slides over.
struct Touch {
    TouchPhase phase;
    Point at;         // units of the screen
    bool over = true; // the finger is on the node that is told
};
