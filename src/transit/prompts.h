#pragma once

#include <functional>

#include "app/game.h"
#include "platform/stage.h"

// Where a prompt leads: to an ad break and on, or straight on.
struct WaysOn {
    std::function<void()> showAdBreak;
    std::function<void()> leave;
};

// The question that follows a new high score: whether to post it or, after some levels, to rate the game or to sign
// up for news of it.
void showPrompt(Scene& scene, Game& game, const PendingPost& post, WaysOn on);
