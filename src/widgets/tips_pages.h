#pragma once

#include <functional>

#include "app/game.h"
#include "platform/button.h"
#include "platform/text.h"

// Seven pages of tips with buttons to turn them, for the panel in front of a board and for the end of a game.
class TipsPages {
public:
    // `titleY` and `buttonsY` say how high they stand.
    TipsPages(Group& group, const Game& game, float titleY, float buttonsY, std::function<void()> onBack);

private:
    void turnTo(int page);

    Text& title;
    Text& tip;
    Button* previous;
    Button* next;
    int page = 1;
};
