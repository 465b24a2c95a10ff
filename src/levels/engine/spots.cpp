/*
 * Puts the yellow or blue spots on the board and launches helper balls from them. A touch of the
 * disc goes from the trigger to touched(), which holds the disc for a moment, then lets it go and
 * launches; comeBack() meanwhile plans when a spot can be fired again. The power-up goes through
 * fireAll() straight to release() and leaves that cycle alone. The rules are kept by reference, so
 * they must outlive the spots.
 */
#include "levels/engine/spots.h"

#include "levels/engine/effects.h"
#include "levels/engine/level.h"

namespace {

constexpr float flashMs = 500;

struct Model {
    const char* pad;
    const char* flash;
    float radius;
    Sound* SoundBank::*sound;
};
constexpr Model yellow{"PNG/pocketCue.png", "effect3", 10, &SoundBank::spikyGiants};
constexpr Model blue{"PNG/pocketCue2.png", "effect4", 5, &SoundBank::blueBouncers};

} // namespace

Spots::Spots(Level& level, BallKind helper, const HelperSpots& rules) : level(level), helper(helper), rules(rules) {
    const Model& model = helper == BallKind::SpikyGiant ? yellow : blue;
    sound = level.sounds.*model.sound;
    for (const HelperSpot& plan : rules.spots) {
        auto& pad = level.layers.spots.add<Image>(model.pad, Size{50, 50}, plan.at);
        pad.alpha = 0.8f;
        // Keeps the number of the spot, not its address, because the vector may still move its
        // elements while it grows. Once it is complete, the scheduled steps can refer to the spots
        // directly.
        Trigger trigger(level.physics, plan.at, rules.radius.value_or(model.radius),
                        [this, at = spots.size()] { touched(spots[at]); });
        spots.push_back({plan, pad, unlit(level.layers.light.add<Sprite>(model.flash, plan.at)), trigger});
    }
    if (rules.comeback != Comeback::Roaming) return;
    int last = static_cast<int>(spots.size()) - 1;
    // An anySpot of -1 passes this check and is drawn below. Two spots are the least, since
    // comeBack() always picks another one than the spot that fired.
    mustFit(last > 0 && rules.firstLive <= last, "roaming spots must be two or more, with firstLive among them");
    int live = rules.firstLive == anySpot ? level.game.random.whole(0, last) : rules.firstLive;
    for (int at = 0; at <= last; ++at) setLive(spots[at], at == live);
}

void Spots::shift(size_t number, Point way) {
    Spot& spot = spots[number];
    // Measured from the planned place, so shifts don't add up: {10, 0} given twice still leaves
    // the spot 10 to the right.
    spot.pad.position = spot.flash.position = spot.plan.at + way;
    spot.trigger.moveTo(spot.pad.position);
}

void Spots::setLive(Spot& spot, bool live) {
    spot.live = spot.pad.visible = live;
    spot.trigger.switchOn(live);
}

void Spots::touched(Spot& spot) {
    if (level.disc.isHeld()) return;
    level.disc.hold(Hold::Spot);
    // A spot goes and comes back once a visit. The end of the contact may be told much later, after a pause.
    const bool newVisit = std::exchange(spot.live, false);
    // touchMs has to stay below comebackMs. Otherwise the trigger would be switched off after the
    // spot came back, and the spot would stay deaf.
    level.schedule.after(rules.touchMs, [this, &spot, newVisit] {
        // Let go before the trigger is switched off: that can report the end of the contact, and
        // touched() turns a held disc away.
        level.disc.release(Hold::Spot);
        if (newVisit) spot.trigger.switchOn(false);
        level.play(sound);
        bool tails = !spot.plan.orByCoin.empty() && level.game.random.whole(0, 1);
        release(spot, tails ? spot.plan.orByCoin : spot.plan.pushes);
    });
    if (newVisit) comeBack(spot);
}

void Spots::comeBack(Spot& fired) {
    if (rules.comeback == Comeback::InPlace) {
        level.schedule.after(rules.comebackMs, [this, &fired] { setLive(fired, true); });
        return;
    }
    level.schedule.after(flashMs, [&fired] { fired.pad.visible = false; });
    level.schedule.after(rules.comebackMs, [this, &fired] {
        // Draws from one number fewer than there are spots and steps over the fired one. With
        // three spots and number 1 fired, a draw of 0 gives spot 0 and a draw of 1 gives spot 2.
        Spot* next = &spots[level.game.random.whole(0, static_cast<int>(spots.size()) - 2)];
        setLive(next < &fired ? next[0] : next[1], true); // any other one
    });
}

void Spots::release(Spot& spot, const std::vector<Push>& pushes) {
    flash(level.schedule, spot.flash, flashMs);
    for (const Push& push : pushes) level.balls.launch(helper, spot.pad.position, push);
}

void Spots::fireAll() {
    level.play(sound);
    level.schedule.after(100, [this] {
        // Goes by the pad, not by `live`: a spot in place that is waiting to come back still shows
        // and fires too, while the hidden roaming ones don't.
        for (Spot& spot : spots)
            if (spot.pad.visible) release(spot, spot.plan.byPowerUp.empty() ? spot.plan.pushes : spot.plan.byPowerUp);
    });
}
