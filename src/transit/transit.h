#pragma once

#include <memory>

#include "app/game.h"
#include "platform/stage.h"

// Stands between a level and the scene in `game.nextScene`.
std::unique_ptr<Scene> makeLoadLevel(Stage& stage, Game& game);

// Invites friends by message, by mail or through the social network.
std::unique_ptr<Scene> makeFriends(Stage& stage, Game& game);

// Recommends the game to one of the player's friends at the social network.
std::unique_ptr<Scene> makeFBfriends(Stage& stage, Game& game);
