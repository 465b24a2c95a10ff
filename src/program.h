#pragma once

#include <filesystem>
#include <functional>
#include <string>

// The whole game in its window, from its first scene until the player quits. Returns the program's exit status.
// `findFolder` says where progress is kept, see `SaveBox`.
int runProgram(std::function<std::filesystem::path()> findFolder, const std::string& firstScene);
