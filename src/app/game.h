#pragma once

#include <optional>
#include <string>

#include "app/profile.h"
#include "app/save_box.h"
#include "app/saved.h"
#include "app/settings.h"
#include "app/sound_bank.h"
#include "platform/audio.h"
#include "platform/random.h"
#include "platform/services/services.h"
#include "platform/text.h"

// The faces that the game writes with; `useGameFaces` maps the names to files.
struct Fonts {
    std::string titles;  // buttons, titles, scores
    std::string numbers; // points at the holes, the countdown
    std::string bodies;  // messages, tips, explanations
    float size = 10;     // every text is this size plus an offset
};

// A new high score that the loading screen will offer to post.
struct PendingPost {
    bool now = false;
    int level = 0;
    int score = 0;
};

// Whose turn it is among the ads. Each is 0 at the launch.
struct AdCounters {
    int videos = 0;  // since the last card that had its turn
    int card = 0;    // the last one shown: 1 or 2
    int network = 0; // of videos, the last one asked: 1 or 2
};

// What outlives a scene. Every scene gets it when it is built.
struct Game {
    Profile profile;
    Fonts fonts;
    SaveBox& data;
    Audio& audio;
    Services& services;
    Settings settings{};
    Random random;

    bool music = true;    // the player's switches: taken from the box at start-up, changed by the options
    bool fx = true;
    bool pullBack = false;

    Sound* theme = nullptr;
    SoundBank sounds;

    std::string nextScene;          // where the loading screen leads
    PendingPost postFB;
    AdCounters adCounters;
    std::optional<bool> signedIn;   // to the game network; empty while it has not answered
    bool loadFirstTime = true;      // `beginRun` still has to set things up

    TextStyle title(float offset) const { return {.font = fonts.titles, .size = fonts.size + offset}; }
    TextStyle body(float offset) const { return {.font = fonts.bodies, .size = fonts.size + offset}; }
    TextStyle number(float offset) const { return {.font = fonts.numbers, .size = fonts.size + offset}; }
};
