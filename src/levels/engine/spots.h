#pragma once

#include <vector>

#include "levels/engine/level_def.h"
#include "levels/engine/trigger.h"
#include "platform/audio.h"
#include "platform/sprite.h"

// The yellow or the blue spots of a board, which the disc sets off when it rolls over them.
// A contact has two ends, so one pass can fire a spot twice.
class Spots {
public:
    Spots(Level& level, BallKind helper, const HelperSpots& rules);

    bool any() const { return !spots.empty(); }
    void fireAll();                     // by the power-up: every spot that shows, a moment later
    void shift(size_t spot, Point way); // from the place where it started

private:
    struct Spot {
        const HelperSpot& plan;
        Image& pad;
        Sprite& flash;
        Trigger trigger;
        bool live = true;
    };

    void setLive(Spot& spot, bool live);
    void touched(Spot& spot);
    void comeBack(Spot& fired);
    void release(Spot& spot, const std::vector<Push>& pushes);

    Level& level;
    const BallKind helper;
    const HelperSpots& rules;
    Sound* sound;
    std::vector<Spot> spots;
};
