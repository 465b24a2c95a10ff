#pragma once

#include <memory>
#include <string>

// A loaded sound; it belongs to the audio that loaded it.
class Sound {
public:
    virtual ~Sound() = default;
};

inline constexpr int anyChannel = -1;
inline constexpr int forever = -1;
inline constexpr float soundGapMs = 40; // the ear takes sounds that start closer together for one

// Plays sounds on numbered channels.
class Audio {
public:
    virtual ~Audio() = default;
    // A file that can't be read gives a silent sound, and one line on standard error.
    virtual Sound* load(const std::string& file) = 0;
    virtual Sound* loadMusic(const std::string& file) = 0; // read while it plays; one piece sounds at a time
    virtual void play(Sound* sound, int channel = anyChannel, int loops = 0) = 0; // no sound, no effect
    virtual void stop(int channel) = 0;
    virtual void stop(Sound* music) = 0;
    virtual void stopAll() = 0;
};
