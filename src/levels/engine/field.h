#pragma once

#include <algorithm>

#include "platform/geometry.h"

// The part of the screen in which balls roll: between the inner faces of the four walls.
struct Field {
    float left = 5, right = 315, top = 55, bottom = 474;

    Size size() const { return {right - left, bottom - top}; }
    bool holds(Point p) const { return p.x > left && p.x < right && p.y > top && p.y < bottom; }
    Point nearest(Point p, float margin) const {
        return {std::clamp(p.x, left + margin, right - margin), std::clamp(p.y, top + margin, bottom - margin)};
    }
};

inline constexpr Field field;
inline constexpr Point fieldCentre{160, 265};
