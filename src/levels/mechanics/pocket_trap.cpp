/*
 * Catches the disc, hatches blue beetles while it is held, and sends it back. touched() holds and
 * stops the disc at once; swallow() follows after 10 ms and letGo() after 800.
 */
#include "levels/engine/effects.h"
#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

constexpr float holdMs = 800;

class PocketTrap : public Mechanic {
public:
    PocketTrap(Level& level, const TrapPlan& plan)
        : Mechanic(level), plan(plan), glow(unlit(level.layers.machines.add<Sprite>("effect2", plan.at))),
          trigger(level.physics, plan.at, plan.radius, [this] { touched(); }) {
        level.layers.machines.add<Image>("PNG/pocketTrap.png", Size{60, 60}, plan.at);
    }

private:
    void touched() {
        // With takesHeldDisc, a disc that is held but not away is caught as well.
        if (plan.takesHeldDisc ? level.disc.isAway() : level.disc.isHeld()) return;
        level.disc.hold(Hold::Trap);
        level.disc.ball.body.stop();
        level.schedule.after(10, [this] { swallow(); });
        level.schedule.after(holdMs, [this] { letGo(); });
    }

    void swallow() {
        holding = level.schedule.everyTick([this] { level.disc.putDown(plan.at); }); // or beetles would knock it out
        // Stays off while the disc is pinned here, so that it cannot be caught twice.
        trigger.switchOn(false);
        flash(level.schedule, glow, holdMs);
        level.play(level.sounds.pocketTrap);
        level.hatch(plan.beetles, level.def.blueRack, 0);
    }

    void letGo() {
        // The pinning must end first, or the next tick would put the disc back into the trap.
        level.schedule.cancel(holding);
        level.bringDiscBack(Hold::Trap, plan.alwaysPops || level.shotsLeft > 0);
        trigger.switchOn(true);
    }

    const TrapPlan plan;
    Sprite& glow;
    Trigger trigger;
    Schedule::Handle holding = 0;
};

} // namespace

MechanicPlan pocketTrap(TrapPlan plan) {
    return [=](Level& level) { level.add<PocketTrap>(plan); };
}
