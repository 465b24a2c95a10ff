#pragma once

#include "platform/display.h"

class Level;

// The large panel in front of a board. One page shows on it at a time; play stands still behind it, and a page that
// is closed is dead.
class Front {
public:
    explicit Front(Level& level);

    Group& addPage(); // hidden
    bool open(Group& page); // closes the page that shows; false in the last second of the countdown
    void close();     // play goes on
    bool shows(const Group& page) const { return panel.visible && page.visible; }

private:
    Level& level;
    Group& panel;
    Group* page = nullptr;
};
