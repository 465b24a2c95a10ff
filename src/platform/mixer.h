#pragma once

#include <filesystem>
#include <memory>

#include "platform/audio.h"

// The computer's loudspeakers; however much plays at once, it doesn't clip. Where there is no sound card the game is
// silent, after one line on standard error.
std::unique_ptr<Audio> openMixer(std::filesystem::path resources);
