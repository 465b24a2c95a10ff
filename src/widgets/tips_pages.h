#pragma once

#include <functional>

#include "app/game.h"
#include "platform/button.h"
#include "platform/text.h"

// Seven pages of tips with buttons to turn them, for the panel in front of a board and for the end of a game.
class TipsPages {
public:
    struct Layout {
        float titleY, buttonsY;
        float backWidth, arrowsAside; // the arrows count from the middle of BACK
    };
    static constexpr Layout inPlay{125, 420, 120, 90}, afterGame{105, 360, 110, 85};

    TipsPages(Group& group, const Game& game, Layout layout, std::function<void()> onBack);

private:
    void turnTo(int page);

    Text& title;
    Text& tip;
    Button* previous;
    Button* next;
    int page = 1;
};
