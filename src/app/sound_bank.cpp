#include "app/sound_bank.h"

#include "app/profile.h"

SoundBank loadSoundBank(Audio& audio, const Profile& profile) {
    const auto load = [&](const std::string& name) {
        return audio.load(profile.isApple() ? "SND/aac" + name + ".aac" : "SND/ogg" + name + ".ogg");
    };
    return {
        .collisionAudio = load("BallsCollide"),
        .cueShotAudio = load("CueShot"),
        .countdownAudio = load("Pip"),
        .tallyAudio = load("Tic"),
        .chingAudio = load("Ting"),
        .dropAudio = load("Pop"),
        .spikeAudio = load("Siz"),
        .blStarAudio = load("Wip"),
        .grStarAudio = load("Bwee"),
        .spawnBlAudio = load("PriringHaha"),
        .lizAudio = load("Twang"),
        .pushAudio = load("Bwin"),
        .grPocAudio = load("Ppwa"),
        .pushPkAudio = load("Boip"),
        .bumpTrAudio = load("Plop"),
        .bonusAudio = load("TicoPoaHaha"),
        .bonusShotAudio = load("Bell"),
        .failAudio = load("Uhoh"),
        .bronAudio = load("BellBron"),
        .silverAudio = load("BellSilver"),
        .goldAudio = load("BellGold"),
        .platAudio = load("BellPlat"),
    };
}
