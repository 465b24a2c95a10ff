/*
 * Loads every effect of the game through `Audio` and hands them back as one bank.
 */
#include "app/sound_bank.h"

#include "app/profile.h"

SoundBank loadSoundBank(Audio& audio, const Profile& profile) {
    const auto load = [&](const std::string& name) {
        // "Pip" becomes "SND/aacPip.aac" on Apple's devices and "SND/oggPip.ogg" elsewhere, so a
        // new sound is needed in both forms.
        return audio.load(profile.isApple() ? "SND/aac" + name + ".aac" : "SND/ogg" + name + ".ogg");
    };
    // The names must keep the order in which `SoundBank` declares them, or this doesn't compile;
    // one left out stays null.
    return {
        .click = load("BallsCollide"),
        .shot = load("CueShot"),
        .countdown = load("Pip"),
        .tallyTick = load("Tic"),
        .tallyTotal = load("Ting"),
        .drop = load("Pop"),
        .spikyGiants = load("Siz"),
        .blueBouncers = load("Wip"),
        .greenSpinner = load("Bwee"),
        .pocketTrap = load("PriringHaha"),
        .chameleon = load("Twang"),
        .wallThruster = load("Bwin"),
        .moreGreen = load("Ppwa"),
        .cornerThruster = load("Boip"),
        .cornerKicker = load("Plop"),
        .beetleBonus = load("TicoPoaHaha"),
        .bonusShot = load("Bell"),
        .lost = load("Uhoh"),
        .bronze = load("BellBron"),
        .silver = load("BellSilver"),
        .gold = load("BellGold"),
        .platinum = load("BellPlat"),
    };
}
