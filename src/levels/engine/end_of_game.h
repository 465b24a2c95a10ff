#pragma once

#include <functional>
#include <memory>

#include "levels/engine/result.h"
#include "levels/engine/tally.h"
#include "widgets/message_box.h"
#include "widgets/tips_pages.h"

class Level;

// How a game ended, and what of it was stored.
struct Outcome {
    int medal = 0;        // 0 lost, 1 Bronze to 4 Platinum
    int best = 0;         // of the level, with this game
    bool isBest = false;  // this game reached it
    bool nextOpen = false;
};

// Decides the medal and stores what a passed game has earned, at once.
Outcome saveProgress(Level& level);

// What follows the last shot of a game: its progress is saved, the points are counted, the result shows.
class EndOfGame {
public:
    explicit EndOfGame(Level& level);

private:
    void showResult(float fadeMs);
    void offerTips();
    void showTips();

    Level& level;
    Outcome outcome;
    Group& view;
    Group& decoration;
    std::unique_ptr<Tally> tally;
    std::unique_ptr<Result> result;
    std::unique_ptr<YesNoBox> question;
    std::unique_ptr<TipsPages> tips;
};
