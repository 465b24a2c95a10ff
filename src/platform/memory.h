#pragma once

#include <string>

// Prints how much memory the game and its pictures take by now.
void reportMemory(std::string place);
