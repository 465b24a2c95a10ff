#pragma once

#include "app/game.h"

// Readies everything that a scene expects of the game. Once at launch, before the first scene.
void startUp(Game& game);
