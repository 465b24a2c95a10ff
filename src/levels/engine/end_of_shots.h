#pragma once

#include "platform/button.h"
#include "platform/schedule.h"
#include "platform/text.h"

class Level;

// What happens between the last shot and the end of the game: the board settles, ten seconds count down, and a tap
// may end the game at once. A shot that comes back leads back to play.
class EndOfShots {
public:
    explicit EndOfShots(Level& level);

    void afterShot();
    void shotCameBack();

    // While something stands in front of the board nothing counts. Not in the last second.
    bool mayPause() const { return number > 1; }
    void pause();
    void goOn();

    int countdown() const { return number; }
    bool bonusOn() const { return number > 1; } // a cleared board still pays

private:
    enum class Phase { Playing, Settling, Counting, Asking, Paused };

    void enter(Phase next); // ends the phase before, whatever it was waiting for
    void settle();
    void watch();
    void count();
    void tick();
    void resume();
    void ask();
    void goOnCounting(); // after the answer NO
    void fadeDialog(float alpha);
    void showNumber();
    void buildDialog();

    Level& level;
    Phase phase = Phase::Playing;
    Schedule::Handle waiting = 0; // the one timer or step of the present phase
    int number = 10;
    int touches = 0; // of the disc, when the last shot came back
    Group& texts;
    Group& pointer; // to the power-ups, while a Bonus Shot would help
    Text* numberText = nullptr;
    Button& board; // a tap on it asks whether to end the game
    Group& dialog;
    Button* yes = nullptr;
    Button* no = nullptr;
};
