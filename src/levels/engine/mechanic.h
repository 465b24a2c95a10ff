#pragma once

#include <vector>

#include "levels/engine/disc.h"
#include "levels/engine/power_ups.h"
#include "levels/engine/tally.h"

// A piece with rules of its own. It builds its pictures and bodies when it is made, listens to its own bodies, and
// hears of the rest of the game here. What it leaves with the level's schedule ends with the game.
class Mechanic {
public:
    explicit Mechanic(Level& level) : level(level) {}
    Mechanic(const Mechanic&) = delete;
    virtual ~Mechanic() = default;

    virtual void dropped(const Ball&, bool /*scored*/) {} // into a hole, the disc too
    virtual void discBack(Hold /*from*/) {}               // on a cue spot
    virtual void shotCameBack() {}
    virtual void bonusRacked() {} // new beetles, after a Beetle Bonus
    virtual void greenSpotFired() {}
    virtual void used(PowerUp) {}
    virtual void addToTally(std::vector<TallyRow>&) const {}

protected:
    Level& level;
};
