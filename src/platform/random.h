#pragma once

#include <random>

// The one source of chance; a test seeds it to see the same game again.
class Random {
public:
    void seed(unsigned value) { engine.seed(value); }

    // A whole number from low to high, both included.
    int whole(int low, int high) { return low + static_cast<int>(engine() % static_cast<unsigned>(high - low + 1)); }

private:
    std::mt19937 engine;
};
