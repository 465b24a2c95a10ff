#pragma once

// What a body is made of.
struct Surface {
    float density = 1;
    float friction = 0.3f;
    float bounce = 0; // where two bodies meet, the larger one counts; above 1 it adds speed, up to the limit
};
