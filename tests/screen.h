#pragma once

#include <SDL.h>

#include <filesystem>
#include <memory>
#include <vector>

#include "files.h"
#include "platform/canvas.h"

// The game's screen in memory, drawn by SDL's own software.
struct Screen {
    // `sharpness` is the number of pixels a unit that pictures are chosen for. The window is measured in units.
    Screen(float pixelsPerUnit, float sharpness, std::vector<int> sheetScales = {2, 4},
           const std::filesystem::path& folder = resources(), Size window = {screenWidth, screenHeight})
        : surface(SDL_CreateRGBSurfaceWithFormat(0, static_cast<int>(pixelsPerUnit * window.width),
                                                 static_cast<int>(pixelsPerUnit * window.height), 32,
                                                 SDL_PIXELFORMAT_RGBA32)),
          renderer(SDL_CreateSoftwareRenderer(surface)),
          canvas(std::make_unique<Canvas>(renderer, folder, std::move(sheetScales))) {
        const Point corner = Point{window.width / 2, window.height / 2} - screenCentre;
        canvas->setView(pixelsPerUnit, corner * pixelsPerUnit, sharpness);
    }
    ~Screen() {
        canvas.reset();
        SDL_DestroyRenderer(renderer);
        SDL_FreeSurface(surface);
    }
    Screen(const Screen&) = delete;

    SDL_Surface* surface;
    SDL_Renderer* renderer;
    std::unique_ptr<Canvas> canvas;
};
