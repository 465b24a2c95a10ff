#pragma once

#include <vector>

#include "levels/engine/level_def.h"
#include "platform/sprite.h"

class Level;

// What the disc sets off when it rolls over it: yellow spots, blue spots and pocket traps.
// A sensor tells the begin and the end of a contact alike, so one pass can fire a spot twice.
class Spots {
public:
    explicit Spots(Level& level);

    bool has(BallKind helper) const;

    void fireAll(BallKind helper); // every spot that shows releases its helpers, a moment later

private:
    struct Spot {
        BallKind helper;
        const HelperSpots* rules;
        const HelperSpot* plan;
        Image* pad;
        Sprite* flash;
        Body* sensor;
        bool live = false;
    };
    struct TrapPiece {
        const Trap* plan;
        Sprite* glow;
        Body* sensor;
        Schedule::Handle holding = 0;
    };

    void addSpots(BallKind helper, const HelperSpots& rules);
    void addTrap(const Trap& plan);
    void showSpot(Spot& spot);
    void hideSpot(Spot& spot);
    void touched(Spot& spot);
    void comeBack(Spot& fired);
    void play(BallKind helper);
    void release(Spot& spot);
    void touched(TrapPiece& trap);

    Level& level;
    std::vector<Spot> spots;
    std::vector<TrapPiece> traps;
};
