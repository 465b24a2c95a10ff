#pragma once

#include <functional>

#include "platform/button.h"
#include "platform/text.h"

class Level;
struct Outcome;

// The last page of a game: medal and marks, or why it was lost, and the ways on.
class Result {
public:
    Result(Level& level, Group& view, const Outcome& outcome, bool medalPops, float fadeMs);

    Group& group;

private:
    void addButtons(const Outcome& outcome);
    void showPassed(const Outcome& outcome, bool medalPops);
    void showLost(const Outcome& outcome);
    Text& write(const std::string& words, TextStyle style, Point at, Point anchor);

    Level& level;
};
