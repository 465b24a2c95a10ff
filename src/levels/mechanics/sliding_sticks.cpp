#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

// A stick is set to a new place in every tick and has no speed of its own.
class SlidingSticks : public Mechanic {
public:
    SlidingSticks(Level& level, Place first, Place second, Range ends)
        : Mechanic(level), sticks{add(first), add(second)}, upright(first.turn != 0), ends(ends),
          start(static_cast<int>(upright ? first.y : first.x)) {
        mustFit(level.def.blueSpots.spots.size() >= 4, "sliding sticks need four blue spots to carry");
        level.schedule.everyTick([this] { slide(); });
    }

private:
    struct Stick {
        Point start;
        Body& body;
    };

    Stick add(Place place) {
        auto& picture = standing(level.layers.machines.add<Image>("PNG/bumperStick1.png", Size{60, 25}), place);
        const Shape bar{.surface = bumperSurface, .corners = {{-25, -8}, {25, -8}, {25, 8}, {-25, 8}}};
        return {place.at(), level.physics.add(picture, {.kind = BodyKind::Static, .shapes = {bar}})};
    }

    void slide() {
        if (at == ends.low || at == ends.high) way = -way;
        at += way;
        Point shift = (upright ? Point{0, 1} : Point{1, 0}) * static_cast<float>(at - start);
        move(0, shift);
        move(1, shift * -1);
    }

    void move(size_t stick, Point shift) {
        sticks[stick].body.moveTo(sticks[stick].start + shift);
        for (size_t spot : {2 * stick, 2 * stick + 1}) level.blueSpots.shift(spot, shift);
    }

    const Stick sticks[2];
    const bool upright;
    const Range ends;
    const int start;
    int at = start; // of the first stick; read back from its body it would be a hair off, and miss the ends
    int way = 1;
};

} // namespace

MechanicPlan slidingSticks(Place first, Place second, Range ends) {
    return [=](Level& level) { level.add<SlidingSticks>(first, second, ends); };
}
