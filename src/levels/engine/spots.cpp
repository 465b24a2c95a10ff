#include "levels/engine/spots.h"

#include "levels/engine/field.h"
#include "levels/engine/level.h"

namespace {

constexpr float padAlpha = 0.8f;

struct SpotLook {
    const char* pad;
    const char* flash;
    float radius;
    BodyKind sensor;
};
SpotLook lookOf(BallKind helper) {
    if (helper == BallKind::SpikyGiant) return {"PNG/pocketCue.png", "effect3", 10, BodyKind::Dynamic};
    return {"PNG/pocketCue2.png", "effect4", 5, BodyKind::Static};
}

BodyPlan sensorPlan(BodyKind kind, float radius) {
    return {.kind = kind, .shapes = {{.radius = radius}}, .sensor = true};
}

} // namespace

Spots::Spots(Level& level) : level(level) {
    const LevelDef& def = level.def;
    // Sensors point to these.
    spots.reserve(def.yellowSpots.spots.size() + def.blueSpots.spots.size());
    traps.reserve(def.traps.size());
    for (const Trap& plan : def.traps) addTrap(plan);
    addSpots(BallKind::SpikyGiant, def.yellowSpots);
    addSpots(BallKind::BlueBouncer, def.blueSpots);
}

bool Spots::has(BallKind helper) const {
    if (helper == BallKind::GreenSpinner) return level.greenSpots.any();
    return std::any_of(spots.begin(), spots.end(), [&](const Spot& spot) { return spot.helper == helper; });
}

// Yellow and blue spots

void Spots::addSpots(BallKind helper, const HelperSpots& rules) {
    if (rules.spots.empty()) return;
    SpotLook look = lookOf(helper);
    size_t first = spots.size();
    for (const HelperSpot& plan : rules.spots) {
        auto& pad = level.layers.floor.add<Image>(look.pad, Size{50, 50}, plan.at);
        auto& flash = level.layers.light.add<Sprite>(look.flash, plan.at);
        flash.visible = false;
        // The sensor has a node of its own, so that the pad stays where it is when the sensor is parked.
        auto& place = level.layers.floor.add<Group>();
        Spot& spot = spots.emplace_back(helper, &rules, &plan, &pad, &flash,
                                        &level.physics.add(place, sensorPlan(look.sensor, look.radius)));
        spot.sensor->onContact = [this, &spot](Body& other, bool) {
            if (ballOf(other) == &level.disc.ball) touched(spot);
        };
        if (rules.comeback == Comeback::Roaming) hideSpot(spot);
        else showSpot(spot);
    }
    if (rules.comeback != Comeback::Roaming) return;
    int last = static_cast<int>(rules.spots.size()) - 1;
    int live = rules.firstLive == anySpot ? level.game.random.whole(0, last) : rules.firstLive;
    showSpot(spots[first + static_cast<size_t>(live)]);
}

void Spots::showSpot(Spot& spot) {
    spot.live = spot.pad->visible = true;
    spot.pad->alpha = padAlpha;
    spot.sensor->moveTo(spot.plan->at);
}

void Spots::hideSpot(Spot& spot) {
    spot.live = spot.pad->visible = false;
    spot.sensor->moveTo(parked);
}

void Spots::touched(Spot& spot) {
    if (level.disc.isHeld()) return;
    level.disc.hold(Hold::Spot);
    level.schedule.after(spot.rules->touchMs, [this, &spot] {
        level.disc.release(Hold::Spot);
        spot.sensor->moveTo(parked);
        play(spot.helper);
        release(spot);
    });
    if (std::exchange(spot.live, false)) comeBack(spot); // once a visit, however often the sensor tells of it
}

void Spots::comeBack(Spot& fired) {
    bool roams = fired.rules->comeback == Comeback::Roaming;
    level.schedule.after(500, [&fired, roams] {
        fired.flash->visible = false;
        if (roams) fired.pad->visible = false;
    });
    level.schedule.after(fired.rules->comebackMs, [this, &fired, roams] {
        if (!roams) return showSpot(fired);
        std::vector<Spot*> others;
        for (Spot& spot : spots)
            if (spot.rules == fired.rules && &spot != &fired) others.push_back(&spot);
        showSpot(*others[static_cast<size_t>(level.game.random.whole(0, static_cast<int>(others.size()) - 1))]);
    });
}

void Spots::play(BallKind helper) {
    level.play(helper == BallKind::SpikyGiant ? level.sounds.spikyGiants : level.sounds.blueBouncers);
}

void Spots::release(Spot& spot) {
    spot.flash->visible = true;
    for (const Push& push : spot.plan->pushes) level.balls.launch(spot.helper, spot.plan->at, push);
}

void Spots::fireAll(BallKind helper) {
    play(helper);
    level.schedule.after(100, [this, helper] {
        for (Spot& spot : spots) {
            if (spot.helper != helper || !spot.pad->visible) continue;
            release(spot);
            level.schedule.after(500, [&spot] { spot.flash->visible = false; });
        }
    });
}

// Pocket traps

void Spots::addTrap(const Trap& plan) {
    auto& glow = level.layers.floor.add<Sprite>("effect2", plan.at);
    glow.visible = false;
    level.layers.floor.add<Image>("PNG/pocketTrap.png", Size{60, 60}, plan.at);
    auto& place = level.layers.floor.add<Group>();
    place.position = plan.at;
    Body& sensor = level.physics.add(place, sensorPlan(BodyKind::Dynamic, plan.radius));
    TrapPiece& trap = traps.emplace_back(&plan, &glow, &sensor);
    trap.sensor->onContact = [this, &trap](Body& other, bool) {
        if (ballOf(other) == &level.disc.ball) touched(trap);
    };
}

void Spots::touched(TrapPiece& trap) {
    Disc& disc = level.disc;
    if (disc.isHeld()) return;
    disc.hold(Hold::Trap);
    disc.ball.body.stop();
    level.schedule.after(10, [this, &trap, &disc] {
        trap.holding = level.schedule.everyTick([&trap, &disc] { // or beetles would knock it out
            disc.ball.body.stop();
            disc.ball.body.moveTo(trap.plan->at);
        });
        trap.sensor->moveTo(parked);
        trap.glow->visible = true;
        level.play(level.sounds.pocketTrap);
        for (int beetle = 0; beetle < level.def.blueRack; ++beetle) {
            auto draw = [&](int low, int high) { return static_cast<float>(level.game.random.whole(low, high)); };
            float aside = draw(-3, 3);
            level.balls.hatch(BallKind::BlueBeetle, trap.plan->at + Point{aside, draw(trap.plan->beetlesBelow.low,
                                                                                     trap.plan->beetlesBelow.high)});
        }
    });
    level.schedule.after(800, [this, &trap, &disc] {
        level.schedule.cancel(trap.holding);
        disc.release(Hold::Trap);
        disc.putBack();
        trap.sensor->moveTo(trap.plan->at);
        trap.glow->visible = false;
    });
}
