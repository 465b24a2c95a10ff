#pragma once

#include <functional>
#include <vector>

#include "levels/engine/ball.h"
#include "levels/engine/level_def.h"
#include "platform/sprite.h"
#include "platform/text.h"

// The turning holes. A ball that touches one drops into it, once.
class Holes {
public:
    // Holes lie in `floor`; their flashes and points show in `above`.
    Holes(Schedule& schedule, Physics& physics, Balls& balls, Group& floor, Group& above,
          const std::vector<HolePlan>& plans, const TextStyle& numbers);

    std::function<bool(Ball& ball)> onDrop; // the ball lies in the hole from now on; answers whether it scores

    // Whether a ball may still drop: the disc can't while it is away.
    std::function<bool(const Ball& ball)> takes = [](const Ball& ball) { return ball.onBoard; };

private:
    struct Hole {
        Point at;
        Sprite* flash;
        Text* words;
    };
    void touched(Hole& hole, Ball& ball);
    void show(const Hole& hole, int points);

    Schedule& schedule;
    Balls& balls;
    std::vector<Hole> holes;
};
