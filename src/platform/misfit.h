#pragma once

#include <stdexcept>

// A scene is written in a way that can't be built. The sentence is for whoever wrote it, in every kind of build.
struct Misfit : std::logic_error {
    using std::logic_error::logic_error;
};

inline void mustFit(bool fits, const char* sentence) {
    if (!fits) throw Misfit(sentence);
}
