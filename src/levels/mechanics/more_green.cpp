/*
 * Brings back the green spots when the disc touches a switch while none is left. `ready` belongs
 * to the whole set, and lookRound() derives it, with the brightness of the pads, from the spots
 * themselves. It is called again after the events that can change the answer: the last spot
 * firing, a power-up ending and a switch doing its work.
 */
#include "levels/engine/effects.h"
#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

constexpr float bright = 0.9f, dim = 0.25f;
constexpr float holdMs = 800;

// All switches of a board are ready or spent together.
class MoreGreen : public Mechanic {
public:
    MoreGreen(Level& level, const std::vector<Point>& places) : Mechanic(level) {
        Group& floor = level.layers.machines;
        // The trigger keeps an index, taken before its switch is added, because the vector may
        // move its elements as it grows.
        for (Point at : places)
            switches.push_back({unlit(floor.add<Sprite>("effect5", at)),
                                floor.add<Image>("PNG/moreStarGr.png", Size{80, 80}, at),
                                Trigger(level.physics, at, 12, [this, one = switches.size()] { touched(one); })});
        lookRound();
    }

    void greenSpotFired() override {
        if (!level.greenSpots.anyLeft()) level.schedule.after(100, [this] { lookRound(); });
    }

    void used(PowerUp powerUp) override {
        if (powerUp != PowerUp::GreenSpinners) return;
        for (Switch& one : switches) {
            // Only the look changes here, not `ready`; lookRound() sets the pads right when the
            // power-up is over.
            one.pad.alpha = bright;
            flash(level.schedule, one.glow, GreenSpots::powerUpMs);
        }
        level.schedule.after(GreenSpots::powerUpMs, [this] { lookRound(); });
    }

private:
    struct Switch {
        Sprite& glow;
        Image& pad;
        Trigger trigger;
    };

    void touched(size_t one) {
        // The test for a held disc is needed besides `ready`, which a late lookRound() can set
        // again during the hold.
        if (!ready || level.disc.isHeld()) return;
        ready = false;
        level.disc.hold(Hold::Switch);
        level.schedule.after(10, [this, one] {
            level.play(level.sounds.moreGreen);
            // Starts at 10 ms and lasts 790, so it ends as the disc is released.
            flash(level.schedule, switches[one].glow, holdMs - 10);
        });
        level.schedule.after(holdMs, [this] {
            level.disc.release(Hold::Switch);
            level.greenSpots.bringBack();
            lookRound();
        });
    }

    void lookRound() {
        ready = !level.greenSpots.anyLeft();
        for (Switch& one : switches) one.pad.alpha = ready ? bright : dim;
    }

    std::vector<Switch> switches;
    bool ready = false;
};

} // namespace

MechanicPlan moreGreen(std::vector<Point> switches) {
    return [=](Level& level) { level.add<MoreGreen>(switches); };
}
