#pragma once

#include <map>
#include <string>

#include "app/game.h"
#include "platform/stage.h"

// Every scene of the game by its name.
std::map<std::string, SceneMaker> allScenes(Game& game);
