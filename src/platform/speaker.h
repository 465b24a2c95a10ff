#pragma once

#include <map>

#include "platform/audio.h"
#include "platform/stage.h"

// Plays the effects of a scene. The same one twice at once would be heard as one, only twice as loud, so none starts
// again within `soundGapMs` of the game's time.
class Speaker {
public:
    Speaker(Audio& audio, const Stage& stage) : audio(audio), stage(stage) {}

    void play(Sound* sound) {
        double& restsUntil = rests[sound];
        if (stage.time() < restsUntil) return;
        restsUntil = stage.time() + soundGapMs;
        audio.play(sound);
    }

private:
    Audio& audio;
    const Stage& stage;
    std::map<const Sound*, double> rests;
};
