// Opens a level in the game's window, whatever is locked: try_level LEVEL
// For those who work on the game. It begins with nothing won and keeps nothing; the player's saved game is left alone.

#include <iostream>

#include "app/progress.h"
#include "fresh_folder.h"
#include "program.h"

int main(int count, char** arguments) {
    for (int level = 1; count == 2 && level <= levelCount; ++level) {
        if (arguments[1] != std::to_string(level)) continue;
        const FreshFolder folder;
        return runProgram([&]() -> std::filesystem::path { return folder; }, "game" + std::to_string(level));
    }
    std::cerr << "try_level LEVEL: one number from 1 to " << levelCount << '\n';
    return 2;
}
