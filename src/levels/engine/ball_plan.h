#pragma once

#include <array>

#include "platform/surface.h"

enum class BallKind { BlueBeetle, GreenBeetle, PinkBeetle, SpikyGiant, GreenSpinner, BlueBouncer, Disc };
inline constexpr int ballKinds = static_cast<int>(BallKind::Disc) + 1; // which stays the last

struct Icon {
    const char* picture;
    float size;
};

inline constexpr float anySpeed = 1e9f;

// All that a kind of ball is.
struct BallPlan {
    Icon look, tallyIcon;
    float radius;
    Surface surface;
    float linearDamping, angularDamping;
    int points;            // for dropping it into a hole
    bool isBeetle = false; // the board is clear when none is left
    float calmBelow = 300; // units a second on either axis; a faster ball keeps the board from settling
};

// The plans of all kinds, as most levels know them. A level may change its own.
class BallPlans {
public:
    BallPlans();

    BallPlan& operator[](BallKind kind) { return plans[static_cast<int>(kind)]; }
    const BallPlan& operator[](BallKind kind) const { return plans[static_cast<int>(kind)]; }

    void setCalmBelow(float speed); // of every kind

private:
    std::array<BallPlan, ballKinds> plans;
};

// A whole number drawn between two, both included.
struct Range {
    int low, high;
};

// How a new ball sets off: newton seconds on each axis, and spin.
struct Push {
    Range x, y;
    float spin = 200;
};
