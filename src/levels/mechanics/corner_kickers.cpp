/*
 * Puts a solid wedge and a sensor in each corner, and has the sensor kick the balls that meet it.
 * Each kick adds to the score at once and to a count that becomes a row of the final tally. The
 * corners share one description, turned to fit each place.
 */
#include "levels/engine/effects.h"
#include "levels/engine/level.h"
#include "levels/mechanics/mechanics.h"

namespace {

constexpr Place corners[]{{30, 80, 0}, {290, 80, 90}, {30, 450, -90}, {290, 450, 180}};
constexpr const char* picture = "PNG/corner.png";
constexpr int points = 50;
constexpr float flashMs = 250;

class CornerKickers : public Mechanic {
public:
    explicit CornerKickers(Level& level) : Mechanic(level) {
        for (Place corner : corners) add(corner);
    }

    void addToTally(std::vector<TallyRow>& rows) const override {
        // Goes in before the last row, so the list must not be empty.
        rows.insert(rows.end() - 1, {{picture, 30}, points, kicks});
    }

private:
    // Shapes and kicks are those of the top left corner; the others are turned.
    void add(Place corner) {
        const Shape wedge{.surface = {.bounce = 0.5f},
                          .corners = {{-50, -50}, {30, -50}, {20, -14}, {-14, 20}, {-50, 30}}};
        const Shape reach{.corners = {{-50, -50}, {10, -50}, {20, -14}, {-14, 20}, {-50, 10}}};
        Group& floor = level.layers.machines;
        level.physics.add(standing(floor.add<Image>(picture, Size{40, 40}), corner),
                          {.kind = BodyKind::Static, .shapes = {wedge}});
        auto& light = unlit(standing(floor.add<Image>("PNG/cornerFlash.png", Size{40, 40}), corner));
        // The shift of 2 on each axis, turned with the corner, brings the sensor out in front of
        // the wedge. At the top left the wedge has a corner at (50, 66) and the sensor at (52,
        // 68).
        Body& sensor = level.physics.add(corner.at() + turned({2, 2}, corner.turn), corner.turn,
                                         {.kind = BodyKind::Static, .shapes = {reach}, .sensor = true});
        sensor.onContact = [this, &light](Body& other, bool) { // both ends of it: a visit brings two kicks
            if (Ball* ball = ballOf(other)) kick(*ball, light);
        };
    }

    void kick(Ball& ball, Image& light) {
        // Balls that are falling and a disc out of play get neither kick nor points.
        if (!ball.onBoard || (ball.kind == BallKind::Disc && level.disc.isHeld())) return;
        constexpr Range force{1, 2};
        Random& random = level.game.random;
        // The light has the turn of its corner: at 180 a draw of {1, 2} becomes {-1, -2}, back
        // towards the middle.
        ball.body.kick(turned({draw(random, force), draw(random, force)}, light.rotation));
        level.play(level.sounds.cornerKicker);
        // The second kick of a visit may come while the light is on; it still pays, so a visit
        // brings 100 points.
        if (!light.shows()) flash(level.schedule, light, flashMs);
        ++kicks;
        level.score += points; // an extra shot that this earns comes with the next drop
        level.schedule.after(flashMs, [this] { level.hud.refresh(); });
    }

    int kicks = 0;
};

} // namespace

MechanicPlan cornerKickers() {
    return [](Level& level) { level.add<CornerKickers>(); };
}
