#pragma once

#include <functional>

#include "app/game.h"
#include "platform/display.h"
#include "platform/stage.h"

// One ad over a scene: a video, or one of the game's own cards when there is none.
class AdBreak : public Group {
public:
    // Calls `onOver` once, when the player may go on.
    AdBreak(Scene& scene, Game& game, std::function<void()> onOver);

private:
    void showVideo();
    void hear(VideoEvent event);
    void waitForVideo(float ms);
    void showCard();
    void closeCard();
    void finish();

    Scene& scene;
    Game& game;
    std::function<void()> onOver;
    Schedule::Handle patience = 0; // runs out when a video says nothing
    bool mayClose = false;
};
