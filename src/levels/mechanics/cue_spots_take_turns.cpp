#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

constexpr float backMs = Balls::fallMs + 10; // no sooner: the end of its fall takes the disc off the board
constexpr float inPlayMs = 500;              // counted from the drop, too

// The disc is back sooner than on other boards, and lies out of play for a moment before the light moves on.
class Turns : public Mechanic {
public:
    Turns(Level& level, TurnsPlan plan) : Mechanic(level), plan(plan) {
        mustFit(plan.firstLit >= 0 && plan.firstLit < std::ssize(level.def.cueSpots),
                "firstLit must be one of the level's cue spots, counted from 0");
        level.cueSpots.light(plan.firstLit, 0);
    }

    void dropped(const Ball& ball, bool) override {
        if (ball.kind == BallKind::Disc) level.returnFallenDisc(backMs);
    }

    void discBack(Hold from) override {
        level.disc.hold(Hold::CueSpot);
        level.schedule.cancel(arriving);
        if (from == Hold::Trap && level.shotsLeft == 0 && plan.lastTrapStopsPlay) return;
        arriving = level.schedule.after(from == Hold::Hole ? inPlayMs - backMs : 250, [this] { arrive(); });
    }

    void shotCameBack() override {
        if (!arriving) level.disc.release(Hold::CueSpot);
    }

private:
    void arrive() {
        arriving = 0;
        if (level.disc.isAway()) return; // gone again already, and due back on the same spot
        level.disc.release(Hold::CueSpot);
        level.cueSpots.light((level.cueSpots.turn() + 1) % level.cueSpots.count(), 250);
    }

    const TurnsPlan plan;
    Schedule::Handle arriving = 0;
};

} // namespace

MechanicPlan cueSpotsTakeTurns(TurnsPlan plan) {
    return [=](Level& level) { level.add<Turns>(plan); };
}
