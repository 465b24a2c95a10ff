#include "levels/engine/bubbles.h"

#include "levels/engine/field.h"

namespace {

constexpr float radius = 50, smallest = 0.15f, growth = 0.005f;
constexpr int bubblesInSwarm = 10;

Colour drawColour(Random& random) {
    if (random.whole(1, 3) == 1) return {150, 255, 150, 0.3f};
    if (random.whole(1, 2) == 1) return {255, 255, 200, 0.4f};
    return {100, 100, 255, 0.15f};
}

// Steps of the golden ratio spread the bubbles evenly without showing a pattern.
Point placeOf(int number) {
    float across = std::fmod(0.618034f * static_cast<float>(number), 1.0f);
    return {20 + across * 280, 20 + static_cast<float>(number) * 11};
}

} // namespace

Bubbles::Bubbles(Schedule& schedule, Random& random, Group& view)
    : swarms{{{{}, 0.9f, 0.5f, -growth},
               {{}, 0.9f, 0.5f, growth},
               {{}, 0.9f, -0.5f, growth},
               {{}, 0.7f, 0.5f, growth}}} {
    constexpr std::array firstScales{0.9f, 0.5f, 0.3f, 0.15f};
    view.add<Rectangle>(Size{312, 422}, Colour{200, 255, 255}, fieldCentre);
    int number = 0;
    for (size_t at = 0; at < swarms.size(); ++at)
        for (int count = 0; count < bubblesInSwarm; ++count) {
            Colour colour = at == 3 ? Colour{255, 150, 255, 0.25f} : drawColour(random);
            auto& circle = view.add<Circle>(radius, colour, placeOf(number++));
            circle.setScale(firstScales[at]);
            swarms[at].circles.push_back(&circle);
        }
    schedule.everyTick([this] { move(); });
}

void Bubbles::move() {
    for (Swarm& swarm : swarms)
        for (Circle* circle : swarm.circles) {
            if (circle->scale.x > swarm.largest) swarm.growth = -growth;
            if (circle->scale.x < smallest) swarm.growth = growth;
            circle->setScale(circle->scale.x + swarm.growth);
            float& x = circle->position.x;
            if (x > screenWidth + 20) x = -20;
            else if (x < -20) x = screenWidth + 20;
            else x += swarm.drift;
        }
}
