/*
 * Turns bumper blocks about their pivots by one degree in every tick, round and round or to and
 * fro within a swing. modelOf gives the animation and one four-cornered shape for each ball; the
 * constructor builds a static body at each pivot from them. From then on turn sets all the bodies
 * from one shared count, degrees.
 */
#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

struct Model {
    const char* animation;
    std::vector<std::vector<Point>> balls; // their corners, from the pivot
};

Model modelOf(Block block) {
    switch (block) {
    case Block::OneBall: return {"bumper1ball", {{{-9, -70}, {9, -70}, {9, -50}, {-9, -50}}}};
    case Block::ThreeBalls:
        return {"bumper3balls", {{{-8, -46}, {10, -46}, {10, -28}, {-8, -28}},
                                 {{30, 7}, {46, 16}, {35, 32}, {20, 23}},
                                 {{-31, 6}, {-19, 21}, {-33, 32}, {-45, 18}}}};
    case Block::FourBalls: break;
    }
    return {"bumper4balls", {{{-10, -47}, {10, -47}, {10, -28}, {-10, -28}},
                             {{28, -10}, {47, -10}, {47, 10}, {28, 10}},
                             {{-10, 28}, {10, 28}, {10, 47}, {-10, 47}},
                             {{-47, -10}, {-28, -10}, {-28, 10}, {-47, 10}}}};
}

// A block is set to a new angle in every tick and has no speed of its own: all its force is in its bounce.
class TurningBlocks : public Mechanic {
public:
    TurningBlocks(Level& level, Block block, const std::vector<Place>& pivots, std::optional<Range> swing)
        : Mechanic(level), pivots(pivots), swing(swing) {
        // turn reads the first pivot in every tick.
        mustFit(!pivots.empty(), "turning blocks need a pivot");
        const Model model = modelOf(block);
        BodyPlan plan{.kind = BodyKind::Static};
        for (const auto& corners : model.balls)
            plan.shapes.push_back({.surface = {.friction = 0, .bounce = 2}, .corners = corners});
        for (Place pivot : pivots) {
            auto& picture = standing(level.layers.machines.add<Sprite>(model.animation), pivot);
            blocks.push_back(&level.physics.add(picture, plan));
        }
        level.schedule.everyTick([this] { turn(); });
    }

private:
    void turn() {
        int first = static_cast<int>(pivots.front().turn) + degrees;
        // With a first turn of 0 and a swing from -45 to 45, the block gets to 46, and the next
        // tick reverses it to 45. The first pivot must start within the swing: from more than a
        // degree outside, the way would flip in every tick and the block would tremble on the
        // spot.
        if (swing && (first < swing->low || first > swing->high)) way = -way;
        degrees = (degrees + way) % 360;
        // The blocks keep the differences between their starting angles; only the first is held to
        // the swing.
        for (size_t at = 0; at < blocks.size(); ++at) blocks[at]->turnTo(pivots[at].turn + static_cast<float>(degrees));
    }

    const std::vector<Place> pivots;
    const std::optional<Range> swing;
    std::vector<Body*> blocks;
    int degrees = 0; // since the start
    int way = 1;
};

} // namespace

MechanicPlan turningBlocks(Block block, std::vector<Place> pivots, std::optional<Range> swing) {
    return [=](Level& level) { level.add<TurningBlocks>(block, pivots, swing); };
}
