#pragma once

#include <cmath>
#include <cstdint>

// Measures of the screen are logical units: 320 across, 480 down, (0, 0) at the top left.
inline constexpr float screenWidth = 320;
inline constexpr float screenHeight = 480;

struct Point {
    float x = 0;
    float y = 0;
    bool operator==(const Point&) const = default;
};

inline Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
inline Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
inline Point operator*(Point a, float factor) { return {a.x * factor, a.y * factor}; }
inline float length(Point a) { return std::hypot(a.x, a.y); }

inline constexpr Point screenCentre{screenWidth / 2, screenHeight / 2};

struct Size {
    float width = 0;
    float height = 0;
    bool operator==(const Size&) const = default;
};

// Backdrops reach beyond the screen, for windows of another shape; a veil must cover them all.
inline constexpr Size backdropSize{380, 570};
inline constexpr Size anyWindow{10000, 10000};

struct Colour {
    uint8_t red = 255;
    uint8_t green = 255;
    uint8_t blue = 255;
    float alpha = 1;
    bool operator==(const Colour&) const = default;
};

inline constexpr Colour white{255, 255, 255};
inline constexpr Colour black{0, 0, 0};

inline float radians(float degrees) { return degrees * 3.14159265f / 180; }
inline float degrees(float radians) { return radians * 180 / 3.14159265f; }

inline Point turned(Point p, float degrees) { // clockwise, about (0, 0)
    float cosine = std::cos(radians(degrees)), sine = std::sin(radians(degrees));
    return {p.x * cosine - p.y * sine, p.x * sine + p.y * cosine};
}

// Where a node's own units lie on the screen: x' = a x + c y + x0, y' = b x + d y + y0.
struct Transform {
    float a = 1, b = 0, c = 0, d = 1;
    float x0 = 0, y0 = 0;

    Point operator()(Point p) const { return {a * p.x + c * p.y + x0, b * p.x + d * p.y + y0}; }

    // This transform after a move, a turn and a change of size.
    Transform placed(Point position, float rotation, Point scale) const;

    // The point that this transform takes to p; a flat transform has none and gives a far one.
    Point back(Point p) const;
};
