#pragma once

#include <SDL.h>

#include <filesystem>
#include <fstream>
#include <string>

// The folder of the built game.
inline std::filesystem::path resources() {
    char* base = SDL_GetBasePath();
    std::filesystem::path path = base;
    SDL_free(base);
    return path;
}

// Empty when there is no such file.
inline std::string contents(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator(in), {}};
}
