/*
 * Starts the program at "menu" and hands it a function that asks SDL for the user's own data
 * folder.
 */
#include <SDL.h>

#include <memory>
#include <stdexcept>

#include "program.h"

namespace {

std::filesystem::path dataFolder() {
    const std::unique_ptr<char, decltype(&SDL_free)> path(SDL_GetPrefPath("", "quorlin"), SDL_free);
    if (!path) throw std::runtime_error(SDL_GetError());
    return path.get();
}

} // namespace

int main(int, char**) { return runProgram(dataFolder, "menu"); }
