/*
 * Makers of the menu, options, tips and level pages, with one signature so that `allScenes` can
 * list them side by side.
 */
#pragma once

#include <memory>

#include "app/game.h"
#include "platform/stage.h"

std::unique_ptr<Scene> makeMenu(Stage& stage, Game& game);
std::unique_ptr<Scene> makeOptions(Stage& stage, Game& game);
std::unique_ptr<Scene> makeTips(Stage& stage, Game& game);
std::unique_ptr<Scene> makeLevels0109(Stage& stage, Game& game);
std::unique_ptr<Scene> makeLevels1018(Stage& stage, Game& game);
std::unique_ptr<Scene> makeLevels1927(Stage& stage, Game& game);
