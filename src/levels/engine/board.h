#pragma once

#include "app/game.h"
#include "levels/engine/level_def.h"

// The groups of a board, back to front. What comes later in play lies in the right one by itself.
struct Layers {
    explicit Layers(Group& view)
        : floor(view.add<Group>()), balls(view.add<Group>()), light(view.add<Group>()), words(view.add<Group>()),
          hud(view.add<Group>()), front(view.add<Group>()) {}
    Group &floor, &balls, &light, &words, &hud, &front;
};

// The table with its decoration, and the solid pieces on it.
void addBoard(Group& floor, const Game& game);
void addBumper(Group& floor, Physics& physics, const Bumper& bumper);
