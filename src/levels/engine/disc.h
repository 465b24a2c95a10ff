#pragma once

#include <functional>

#include "levels/engine/ball.h"
#include "platform/sprite.h"
#include "platform/stage.h"

// Who keeps the disc out of play for a moment. Each releases only its own hold. A hole and a trap take it away;
// under the others it rolls on and can be shot.
enum class Hold : unsigned { Hole = 1, Trap = 2, Spot = 4, Switch = 8, CueSpot = 16 };

// The disc that the player shoots, and the aiming: touch it, drag, let go.
class Disc {
public:
    // The aim shows in `above`, over the balls. With `pullBack` the disc flies away from the finger.
    Disc(Scene& scene, Balls& balls, Group& group, Group& above, Point at, bool pullBack);

    std::function<void()> onShot; // just before the disc flies

    void arm() { armed = true; }
    void disarm();
    void showAim(Point finger); // as it is while a finger drags there
    void endAim();              // without a shot
    bool isAiming() const { return aiming; }

    void hold(Hold who);
    void release(Hold who) { holds &= ~static_cast<unsigned>(who); }
    bool isHeld() const { return holds != 0; }
    bool isAway() const { return holds & (static_cast<unsigned>(Hold::Hole) | static_cast<unsigned>(Hold::Trap)); }

    void putDown(Point at); // at rest
    void popUp(Point at);   // the same, with a pop
    int touches() const { return touched; } // how often the player has taken hold of it

    Ball& ball;

private:
    bool touch(const Touch& touch);
    void beginAim();
    void shoot(Point finger);
    void turnRing();

    Scene& scene;
    bool pullBack;
    Image& ring;
    Image& tip;
    Line& line;
    bool armed = true;
    bool aiming = false;
    int touched = 0;
    unsigned holds = 0;
    Schedule::Handle turning = 0;
};
