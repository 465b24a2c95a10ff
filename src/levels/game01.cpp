/*
 * Describes the first lesson as plain data: its board, the hints over it and the words for success
 * and failure.
 */
#include "levels/lesson_def.h"

// Level 1 teaches the shot: one beetle between the disc and a hole.
LessonDef game01() {
    // Disc, beetle and hole share y 265, at x 30, 180 and 290, so a straight shot to the right is
    // enough. The hints are placed to fit.
    return {.number = 1,
            .title = "SHOOTING",
            .cueSpot = {30, 265},
            .beetles = {{180, 265}},
            .holes = {{.at = {290, 265}, .pointsAside = {-10, 35}}},
            .hint = {.notes = {{"Touch the disc, move your\nfinger towards the beetle,\nand let go!", {60, 90}},
                               {"Knock the beetle\ninto this hole.", {160, 320}}},
                     .arrows = {{{280, 305, -15}}}},
            .showsFinger = true,
            .praise = "Nice Job!",
            .passed = "Your goal is to clear\nall the beetles and\nearn points.",
            .failed = "Don't tap or nudge\nyour disc.\n\nInstead, drag your\nfinger toward the\nbeetle."};
}
