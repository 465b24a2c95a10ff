#pragma once

#include "levels/engine/level_def.h"
#include "platform/stage.h"
#include "platform/text.h"

struct Game;

TextStyle inRed(TextStyle style);
void addHint(Group& group, const Game& game, const Hint& hint);
void fadeHint(Schedule& schedule, Group& hint); // for good

// Runs the step at any touch on the board, which still reaches what lies beneath the hint.
void feelTouches(Group& hint, std::function<void()> step);

// Red words over the board of the first levels: how many shots are left, and what is new in this level.
class Hints {
public:
    explicit Hints(Level& level);

    void afterShot();
    void shotCameBack();
    void fade(); // what is new was seen

private:
    void addShotHint();
    void rewrite();
    void fadeIn(float delay);

    Level& level;
    Group& shots;
    Group& shotWords; // within it, with an arrow
    Text* shotsLeft = nullptr;
    Group& news;
};
