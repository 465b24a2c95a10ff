#pragma once

#include <string>

#include "app/game.h"

inline constexpr int levelCount = 27;
inline constexpr const char* totalLeaderboard = "QJ_total_1";

// The keys of the save box that end in a level.
std::string levelKey(const std::string& prefix, int level);
std::string bestKey(int level); // the best score

std::string levelPage(int level);            // the scene on which the level is chosen
std::string lastPage(const SaveBox& data);   // the one of the level that was played last

void enterLevel(Game& game, int level); // notes it as the last one played, and silences what played before

int sumOfBests(const SaveBox& data);
int raiseTotal(SaveBox& data);                       // never lowers it; returns the total of the best scores
void storeBest(SaveBox& data, int level, int score); // and moves the total along with it

void storeDefaults(SaveBox& data); // everything that a player begins with and that is missing

// What start-up notes in the box at every launch.
void storeLaunchValues(SaveBox& data);
void readSwitches(Game& game); // music, sound effects, PULL BACK

// Back to the first level. Settings and power-ups stay.
void resetProgress(Game& game);

// Lets the game network take scores from this launch on.
void allowScores(SaveBox& data);

// The level's leaderboard; empty for levels 1 to 3, which have none.
std::string leaderboard(int level);

// Does nothing unless the player is signed in and scores are allowed.
void submitScore(Game& game, const std::string& leaderboard, int score);
