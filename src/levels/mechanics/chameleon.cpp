/*
 * Turns the blue beetles green when its trigger is touched, then leaves the board. touched()
 * starts a chain of timers: light and sound, the change of the beetles, and the exit. Drops, the
 * disc's return from a trap and the bonus rack decide through setLive() whether figure and trigger
 * are there, always both together.
 */
#include "levels/engine/effects.h"
#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

class Chameleon : public Mechanic {
public:
    Chameleon(Level& level, Point at, Leaves leaves)
        : Mechanic(level), leaves(leaves),
          splat(unlit(level.layers.figures.add<Image>("PNG/splat1.png", Size{120, 120}, at))),
          light(unlit(level.layers.figures.add<Sprite>("cameleon_lit", at))),
          figure(level.layers.figures.add<Image>("PNG/cameleon.png", Size{68, 45}, at)),
          trigger(level.physics, at, 10, [this] { touched(); }) {
        // Never seen, but read with the board instead of in the middle of a shot.
        unlit(level.layers.figures.add<Image>(level.def.balls[BallKind::GreenBeetle].look.picture, Size{}));
    }

    void dropped(const Ball&, bool) override {
        // The look comes 10 ms after the drop, and lookRound() tests `turning` again because a
        // touch may fall in between.
        if (!turning) level.schedule.after(10, [this] { lookRound(); });
    }
    void discBack(Hold from) override {
        if (from == Hold::Trap) setLive(true); // it has brought blue beetles
    }
    void bonusRacked() override { setLive(true); }

    void addToTally(std::vector<TallyRow>& rows) const override {
        // The row goes in second place, so the tally must already have a first one.
        rows.insert(rows.begin() + 1, level.tallyRow(BallKind::GreenBeetle));
    }

private:
    void touched() {
        if (!trigger.isOn()) return; // the end of the same contact
        trigger.switchOn(false);
        // Until turnBeetles() runs at 250 ms, this keeps a drop from ending or renewing the
        // chameleon's stay. The light goes out at 500 ms and the figure at 800.
        turning = true;
        level.schedule.after(10, [this] {
            flash(level.schedule, light, 490);
            level.play(level.sounds.chameleon);
        });
        level.schedule.after(250, [this] { turnBeetles(); });
        leaving = level.schedule.after(800, [this] { setLive(false); });
    }

    void turnBeetles() {
        turning = false;
        for (Ball& ball : level.balls.all)
            if (ball.kind == BallKind::BlueBeetle) level.balls.change(ball, BallKind::GreenBeetle);
        splat.alpha = 1;
        level.schedule.tween(splat, {.ms = 100, .alpha = 0, .scale = 2});
    }

    void lookRound() {
        if (turning) return;
        // A beetle that is falling but still listed keeps the chameleon only under
        // OnlyWhenTouched. If blue ones remain but no shot does, nothing changes.
        bool anyBlue = std::ranges::any_of(level.balls.all, [this](const Ball& ball) {
            return ball.kind == BallKind::BlueBeetle && (ball.onBoard || leaves == Leaves::OnlyWhenTouched);
        });
        if (!anyBlue) setLive(false);
        else if (level.shotsLeft > 0) setLive(true);
    }

    void setLive(bool live) {
        // Drops a pending exit, or a chameleon brought back within the 800 ms would vanish again.
        level.schedule.cancel(leaving);
        figure.visible = live;
        trigger.switchOn(live);
    }

    const Leaves leaves;
    Image& splat;
    Sprite& light;
    Image& figure;
    Trigger trigger;
    bool turning = false; // touched, and the beetles are still blue
    Schedule::Handle leaving = 0;
};

} // namespace

MechanicPlan chameleon(Point at, Leaves leaves) {
    return [=](Level& level) { level.add<Chameleon>(at, leaves); };
}
