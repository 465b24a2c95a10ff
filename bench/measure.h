#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <vector>

#include "screen.h"

template <class Work>
double seconds(Work work) {
    auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

inline double median(std::vector<double> values) {
    std::sort(values.begin(), values.end());
    return values.at(values.size() / 2);
}

// Leaves one pixel to draw, for pixels are the work of the graphics chip. What remains is the processor's.
inline void leavePixelsOut(const Screen& screen) {
    const SDL_Rect one{0, 0, 1, 1};
    SDL_RenderSetViewport(screen.renderer, &one);
}
