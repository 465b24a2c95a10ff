/*
 * Holds a pointer to each sound effect, all filled in together by `loadSoundBank`.
 */
#pragma once

#include "platform/audio.h"

// Enough for the reference below, so this header does without app/profile.h.
struct Profile;

// The game's effects, loaded once a run. Levels play them only while sound effects are on.
struct SoundBank {
    // Null until the bank is loaded, like the rest. The bank frees none of its sounds, and a copy
    // of it points to the same ones.
    Sound* click = nullptr;
    Sound* shot = nullptr;
    Sound* countdown = nullptr;
    Sound* tallyTick = nullptr;
    Sound* tallyTotal = nullptr;
    Sound* drop = nullptr;
    Sound* spikyGiants = nullptr;
    Sound* blueBouncers = nullptr;
    Sound* greenSpinner = nullptr;
    Sound* pocketTrap = nullptr;
    Sound* chameleon = nullptr;
    Sound* wallThruster = nullptr;
    Sound* moreGreen = nullptr;
    Sound* cornerThruster = nullptr;
    Sound* cornerKicker = nullptr;
    Sound* beetleBonus = nullptr;
    Sound* bonusShot = nullptr;
    Sound* lost = nullptr;
    Sound* bronze = nullptr;
    Sound* silver = nullptr;
    Sound* gold = nullptr;
    Sound* platinum = nullptr;
};

SoundBank loadSoundBank(Audio& audio, const Profile& profile);
