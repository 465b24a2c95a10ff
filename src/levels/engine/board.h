#pragma once

#include "app/game.h"
#include "levels/engine/field.h"
#include "levels/engine/level_def.h"
#include "platform/physics.h"

// The groups of a board, back to front. What comes later in play lies in the right one by itself.
struct Layers {
    explicit Layers(Group& view) : view(view) {}

    Group& view;
    Group& table = view.add<Group>(); // the board and its bumpers
    // Cue spots, and what is built into the board. What reaches into a wall ends there.
    Group& machines = view.add<Pane>(Point{field.left, field.top}, field.size());
    Group& holes = view.add<Group>();
    Group& figures = view.add<Group>(); // what sits on it
    Group& spots = view.add<Group>();
    Group& balls = view.add<Group>();
    Group& light = view.add<Group>();
    Group& words = view.add<Group>();
    Group& hud = view.add<Group>();
    Group& front = view.add<Group>();
};

// The table with its decoration, and the solid pieces on it.
void addBoard(Group& floor, const Game& game);
void addBumper(Group& floor, Physics& physics, const Bumper& bumper);

inline constexpr Surface bumperSurface{1, 0.5f, 0.5f};

// Puts a new node at its place.
template <class Kind>
Kind& standing(Kind& node, Place place) {
    node.position = place.at();
    node.rotation = place.turn;
    return node;
}
