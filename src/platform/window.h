#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "platform/stage.h"

struct WindowPlan {
    std::string title;
    std::string icon; // a picture among the resources
    Colour ground;    // shows behind a scene that turns
    std::filesystem::path resources;
    std::vector<int> sheetScales;
    bool talks = false; // prints the keys that arrive and the memory that each scene takes
};

// Opens the game's window and runs the stage in it until the player closes it or `quitWindow` was called.
// False, and one line on standard error, when there is no display.
bool runWindow(Stage& stage, const WindowPlan& plan);

void quitWindow();

// A message box of the system's, which needs no window. Waits for the player's OK, if there is a display.
void showNotice(const std::string& title, const std::string& text);
