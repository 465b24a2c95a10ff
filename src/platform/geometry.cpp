/*
 * Chains a node's move, turn and scale onto an outer transform, and inverts such a transform for a
 * single point.
 */
#include "platform/geometry.h"

Transform Transform::placed(Point position, float rotation, Point scale) const {
    Point origin = (*this)(position);
    float cosine = rotation ? std::cos(radians(rotation)) : 1;
    float sine = rotation ? std::sin(radians(rotation)) : 0;
    // The scale multiplies whole columns, so it applies first, along the node's own axes, before
    // the turn.
    return {(a * cosine + c * sine) * scale.x,  (b * cosine + d * sine) * scale.x,
            (c * cosine - a * sine) * scale.y,  (d * cosine - b * sine) * scale.y,
            origin.x, origin.y};
}

Point Transform::back(Point p) const {
    float area = a * d - b * c;
    if (area == 0) return {1e9f, 1e9f};
    float x = p.x - x0, y = p.y - y0;
    return {(d * x - c * y) / area, (a * y - b * x) / area};
}
