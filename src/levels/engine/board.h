#pragma once

#include "app/game.h"
#include "levels/engine/level_def.h"

// The table with its decoration, and the solid pieces on it.
void addBoard(Group& floor, const Game& game);
void addBumper(Group& floor, Physics& physics, const Bumper& bumper);
