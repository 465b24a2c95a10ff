#pragma once

#include <filesystem>

#include "app/game.h"

inline constexpr Colour tableBlue{16, 36, 98}; // round the board, and behind everything

// Readies everything that a scene expects of the game. Once at launch, before the first scene.
void startUp(Game& game);

// Stores the defaults and loads the sounds, once a run: for the first menu, or for a level that is opened without it.
void beginRun(Game& game);

// Tells all texts which files the game's faces stand for.
void useGameFaces(const std::filesystem::path& resources);
