#pragma once

#include <array>

// How to play well, a page each.
inline constexpr std::array playingTips{
    "You'll earn a Beetle Bonus\nevery time you clear\nthe Beetles. This\nbonus is worth a lot!",
    "The less shots you take\nto clear the Beetles, the\nbigger your Beetle Bonus.",
    "Don't waste a single\nshot.  Each ball\nremaining is worth\n1000 bonus points.",
    "Don't take another\nshot until everything\non the board has\nstopped moving.",
    "Create chain reactions\nby unleashing the\nSpiky Giants, Green\nSpinners & Blue Bouncers\nwith every shot.",
    "Don't target the beetles.\nInstead, aim at spawning\nspots for Spiky Giants,\nGreen Spinners &\nBlue Bouncers.",
    "Get as many objects\nmoving on the screen\nas possible. This\nmaximizes your chances\nto win!",
};
