/*
 * Builds thrusters that stand at the rim of a board and kick a ball that comes to their sensor. A
 * Model holds the measures of one kind; add makes the pictures, the solid body and the sensor from
 * it, and setOut moves body and sensor between rest and out. A contact leads to push, which kicks
 * the ball and then calls pushed. The wall kind goes out on a tap and back when a disc scores; the
 * corner kind goes out on a switch and back after enough pushes.
 */
#include "levels/engine/effects.h"
#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

constexpr float effectMs = 100;

// A kind of thruster, unturned; points count from where it rests.
struct Model {
    std::vector<Point> body, reach;
    Icon atRest, whileOut;
    Point out, reachAtRest, reachOut; // at rest its reach lies inside its body, where no ball comes
    const char* fire;
    Point fireAt;
    const char* effect;
    Point effectAt;
    // Each kick is drawn from these along the axes of the unturned thruster; push turns the
    // result.
    Range forceX, forceY;
    Sound* SoundBank::*sound;
};

// Out, the reach ends at 17 + 50 = 67 and the body at 47 + 15 = 62, so a ball meets the sensor 5
// units before the front of the body. At rest the reach ends at 40, behind the body's 47.
Model inTheWall(float effectAhead) {
    constexpr Icon look{"PNG/thruster.png", 100};
    return {.body = {{-100, -50}, {25, -50}, {47, -7}, {47, 7}, {25, 50}, {-100, 50}},
            .reach = {{-6, -50}, {17, -5}, {17, 5}, {-6, 50}},
            .atRest = look, .whileOut = look,
            .out = {15, 0}, .reachAtRest = {23, 0}, .reachOut = {50, 0},
            .fire = "thrusterFire", .fireAt = {27, 0},
            .effect = "thrusterEffect", .effectAt = {effectAhead, 0},
            .forceX = {5, 10}, .forceY = {-10, 10},
            .sound = &SoundBank::wallThruster};
}

Model inTheCorner() {
    return {.body = {{-50, -50}, {24, -50}, {16, 3}, {12, 12}, {3, 16}, {-50, 24}},
            .reach = {{-45, -45}, {19, -45}, {11, -2}, {7, 7}, {-2, 11}, {-45, 19}},
            .atRest = {"PNG/thruster2Off.png", 60}, .whileOut = {"PNG/thruster2.png", 60},
            .out = {15, 15}, .reachAtRest = {0, 0}, .reachOut = {25, 25},
            .fire = "thrusterFire2", .fireAt = {-16, -16},
            .effect = "thrusterEffect2", .effectAt = {-15, -15},
            .forceX = {5, 10}, .forceY = {5, 10},
            .sound = &SoundBank::cornerThruster};
}

// Moves by `way` in the place's own directions and keeps its turn, so one model serves thrusters
// turned in different ways.
Place ahead(Place place, Point way) {
    Point at = place.at() + turned(way, place.turn);
    return {at.x, at.y, place.turn};
}

// All thrusters of a board jump out together, and back together.
class Thrusters : public Mechanic {
protected:
    Thrusters(Level& level, Model kind, const std::vector<Place>& places) : Mechanic(level), model(std::move(kind)) {
        for (Place place : places) add(place);
        setOut(false);
    }

    // Counts from the resting place and not from the present one, so a second call with the same
    // value changes nothing. Effect and fire stay where add put them.
    void setOut(bool out) {
        for (Thruster& one : thrusters) {
            one.body.moveTo(ahead(one.rest, out ? model.out : Point{}).at());
            one.sensor.moveTo(ahead(one.rest, out ? model.reachOut : model.reachAtRest).at());
            one.atRest.visible = !out;
            one.whileOut.visible = one.fire.visible = out;
        }
    }

    virtual void pushed() {}

    // With references as members it can't be assigned, so the vector can grow but not erase or
    // sort.
    struct Thruster {
        Place rest;
        Sprite &effect, &fire;
        Image &atRest, &whileOut;
        Body &body, &sensor;
    };
    std::vector<Thruster> thrusters;

private:
    void add(Place rest) {
        Group& floor = level.layers.machines;
        auto& effect = unlit(standing(floor.add<Sprite>(model.effect), ahead(rest, model.effectAt)));
        auto& fire = standing(floor.add<Sprite>(model.fire), ahead(rest, model.fireAt));
        auto& shell = standing(floor.add<Group>(), rest);
        auto face = [&](Icon look) -> Image& { return shell.add<Image>(look.picture, Size{look.size, look.size}); };
        const Shape solid{.surface = {.bounce = 0.5f}, .corners = model.body}, reach{.corners = model.reach};
        Body& body = level.physics.add(shell, {.kind = BodyKind::Static, .shapes = {solid}});
        Body& sensor = level.physics.add(rest.at(), rest.turn,
                                         {.kind = BodyKind::Static, .shapes = {reach}, .sensor = true});
        // Captures the sprite and not its Thruster, which moves when the vector grows.
        sensor.onContact = [this, &effect](Body& ball, bool) { push(ball, effect); }; // at both of its ends
        thrusters.push_back({rest, effect, fire, face(model.atRest), face(model.whileOut), body, sensor});
    }

    void push(Body& ball, Sprite& effect) {
        Random& random = level.game.random;
        ball.kick(turned({draw(random, model.forceX), draw(random, model.forceY)}, effect.rotation));
        level.play(level.sounds.*model.sound);
        // A flash that still shows isn't started anew, but the kick and the sound come with each
        // push.
        if (!effect.shows()) flash(level.schedule, effect, effectMs, 0.9f);
        pushed();
    }

    const Model model;
};

class WallThrusters : public Thrusters {
public:
    WallThrusters(Level& level, const WallThrustersPlan& plan)
        : Thrusters(level, inTheWall(plan.effectAhead), plan.places), hint(level.layers.words.add<Group>()) {
        addHint(hint, level.game, plan.hint);
        for (Thruster& one : thrusters) one.atRest.onTouch = [this](const Touch&) { return tapped(); };
    }

    void dropped(const Ball& ball, bool scored) override {
        if (ball.kind == BallKind::Disc && scored) level.schedule.after(100, [this] { setOut(false); });
    }

private:
    bool tapped() {
        level.schedule.after(10, [this] { setOut(true); });
        fadeHint(level.schedule, hint);
        return false; // the touch goes on
    }

    Group& hint;
};

class CornerThrusters : public Thrusters {
public:
    CornerThrusters(Level& level, const std::vector<Point>& places)
        : Thrusters(level, inTheCorner(), {{30, 81, 0}, {290, 81, 90}, {30, 450, -90}, {290, 450, 180}}) {
        for (Point at : places)
            switches.push_back({level.layers.machines.add<Image>("PNG/thrusterOn.png", Size{50, 50}, at),
                                Trigger(level.physics, at, 12, [this] { touched(); })});
    }

private:
    struct Switch {
        Image& pad;
        Trigger trigger;
    };

    void touched() {
        // All switches go on and off together, so the first speaks for all. When two are touched
        // at once, the second call ends here.
        if (level.disc.isHeld() || !switches.front().trigger.isOn()) return;
        for (Switch& one : switches) {
            one.trigger.switchOn(false);
            level.schedule.tween(one.pad, {.ms = 200, .alpha = 0});
        }
        level.schedule.after(10, [this] { setOut(true); });
    }

    void pushed() override {
        ++pushes;
        // The check waits as long as the flash lasts. A visit counts twice, at its start and its
        // end, so with balls that come one by one the 16th makes push 31. Checks still waiting
        // after a jump back find the count started over.
        level.schedule.after(effectMs, [this] {
            if (pushes > 30) jumpBack();
        });
    }

    void jumpBack() {
        pushes = 0;
        setOut(false);
        for (Switch& one : switches) pop(level.schedule, one.pad);
        // The triggers come on later than the pads, so no switch can send the thrusters out again
        // in the first half second.
        level.schedule.after(500, [this] {
            for (Switch& one : switches) one.trigger.switchOn(true);
        });
    }

    std::vector<Switch> switches;
    int pushes = 0; // of all four, since they last jumped back
};

} // namespace

MechanicPlan wallThrusters(WallThrustersPlan plan) {
    return [=](Level& level) { level.add<WallThrusters>(plan); };
}

MechanicPlan cornerThrusters(std::vector<Point> switches) {
    return [=](Level& level) { level.add<CornerThrusters>(switches); };
}
