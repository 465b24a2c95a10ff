#pragma once

#include "platform/audio.h"

struct Profile;

// The game's effects, loaded once a run. Levels play them only while sound effects are on.
struct SoundBank {
    Sound* collisionAudio = nullptr;
    Sound* cueShotAudio = nullptr;
    Sound* countdownAudio = nullptr;
    Sound* tallyAudio = nullptr;
    Sound* chingAudio = nullptr;
    Sound* dropAudio = nullptr;
    Sound* spikeAudio = nullptr;
    Sound* blStarAudio = nullptr;
    Sound* grStarAudio = nullptr;
    Sound* spawnBlAudio = nullptr;
    Sound* lizAudio = nullptr;
    Sound* pushAudio = nullptr;
    Sound* grPocAudio = nullptr;
    Sound* pushPkAudio = nullptr;
    Sound* bumpTrAudio = nullptr;
    Sound* bonusAudio = nullptr;
    Sound* bonusShotAudio = nullptr;
    Sound* failAudio = nullptr;
    Sound* bronAudio = nullptr;
    Sound* silverAudio = nullptr;
    Sound* goldAudio = nullptr;
    Sound* platAudio = nullptr;
};

SoundBank loadSoundBank(Audio& audio, const Profile& profile);
