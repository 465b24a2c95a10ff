/*
 * Builds a lesson as one value and returns it. The three green spots stand in a column at x 300,
 * while the points given for their Spinners form a row at y 250, level with the cue spot. The
 * upper spot pushes down, the lower one up, and the middle one either way.
 */
#include "levels/lesson_def.h"

// Level 2 teaches the green spots: the disc that rolls over one sets a Green Spinner free.
LessonDef game02() {
    // Designated members must follow the order in which LessonDef declares them, so a new entry
    // cannot simply go at the end.
    LessonDef lesson{.number = 2,
                     .cueSpot = {30, 250},
                     .holes = {{.at = {160, 82}, .pointsAside = {0, 40}}, {.at = {160, 449}, .pointsAside = {0, -40}}},
                     .greenSpots = {{{300, 250}, {{-200, -50}, {-200, 200}, 300}, Point{160, 250}},
                                    {{300, 220}, {{-200, -50}, {50, 200}, 300}, Point{185, 250}},
                                    {{300, 280}, {{-200, -50}, {-200, -50}, 300}, Point{210, 250}}},
                     .hint = {.notes = {{.words = "Shoot the disc at the\ngreen spots to fire off\nthe Green Spinners.",
                                         .at = {74, 110}, .size = 10},
                                        {"Your disc.", {75, 280}}},
                              .arrows = {{.place = {50, 280}, .mirrored = true}}},
                     .praise = "You Did It!",
                     .passed = "Only the disc can trigger\nGreen Spinners. You get\n50 points each.",
                     .failed = "Be sure to aim at the\ngreen spots to fire off\nthe Green Spinners.",
                     .isLast = true};
    // Set after the initialiser because it changes one entry of the ball table and leaves the
    // other kinds at their defaults.
    lesson.balls[BallKind::GreenSpinner].surface.density = 15;
    return lesson;
}
