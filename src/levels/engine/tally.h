#pragma once

#include <functional>
#include <string>
#include <vector>

#include "levels/engine/ball_plan.h"
#include "platform/button.h"
#include "platform/schedule.h"
#include "platform/text.h"

class Level;

struct TallyRow {
    Icon icon;
    int points;
    int count;
};

// "Points Scored": counts what went into the holes, row by row, and submits the scores once.
class Tally {
public:
    // `isBest`: the game reached the level's best score, which alone is submitted.
    Tally(Level& level, Group& view, bool isBest, std::function<void()> onDone);
    ~Tally(); // ends its ticking

private:
    enum class Stage { Counting, Counted, Totals, Left };
    struct Row {
        int points;
        int count;
        int shown;
        Text* text;
    };

    void addRow(const TallyRow& row, float y);
    void countOn();
    void finishCount();
    void showTotals();
    void goOn();
    void submit();

    Level& level;
    Group& group;
    bool isBest;
    std::function<void()> onDone;
    Stage stage = Stage::Counting;
    std::vector<Row> rows;
    size_t row = 0;
    Group* totals = nullptr;
    Schedule::Handle counting = 0;
};
