#pragma once

#include "platform/stage.h"
#include "platform/text.h"

// What the last page of a game and that of a lesson have in common. Medals go from 1, Bronze, to 4, Platinum.

void addEndDecoration(Group& page); // beetles and stars round the edges
TextStyle inMedalColour(TextStyle style, int medal);
void popMedal(Scene& scene, Group& page, Image& medal, float delay = 100); // it swells, and light runs over it
