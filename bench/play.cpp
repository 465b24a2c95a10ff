// What a storm of 150 balls costs: a tick against the bare physics of the same bodies, on the busiest boards,
// and a picture without and with its pixels.

#include <box2d/box2d.h>

#include <cstdlib>
#include <new>

#include "driver.h"
#include "levels/engine/level.h"
#include "measure.h"

static long allocations = 0;

[[gnu::noinline]] void* operator new(size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }

namespace {

constexpr int balls = 150;

// Nothing drops and nothing is born, so that every tick has the same work.
struct Storm {
    explicit Storm(long number) {
        driver.game->fx = false;
        driver.go("game" + std::to_string(number));
        driver.tap({160, 470}); // a thruster, where there is one
        driver.wait(1000);
        level = dynamic_cast<Level*>(driver.stage->scene());
        level->holes.takes = [](const Ball&) { return false; };
        level->disc.hold(Hold::Hole);
        level->greenSpots.hide();
        for (auto kind = 0; level->balls.all.size() < balls; kind = (kind + 1) % 5) {
            auto place = [this](int length) { return static_cast<float>(driver.game->random.whole(60, length - 60)); };
            level->balls.add(static_cast<BallKind>(kind), {place(320), place(480)});
        }
        driver.wait(1000); // until they have parted
    }

    // Every ball rolls at 10 metres a second, each its own way.
    void stir() {
        float turn = 0;
        for (Ball& ball : level->balls.all) ball.body.setVelocity(Point{std::cos(turn), std::sin(turn++)} * 300);
    }

    Driver driver{{.offline = true}};
    Level* level;
};

// The same bodies in a world of their own, where nobody watches them.
using Twins = std::vector<std::pair<const b2Body*, b2Body*>>;
Twins copyBodies(b2World& from, b2World& to) {
    Twins twins;
    for (const b2Body* body = from.GetBodyList(); body; body = body->GetNext()) {
        b2BodyDef definition;
        definition.type = body->GetType();
        definition.position = body->GetPosition();
        definition.angle = body->GetAngle();
        definition.linearDamping = body->GetLinearDamping();
        definition.angularDamping = body->GetAngularDamping();
        definition.bullet = body->IsBullet();
        b2Body* copy = to.CreateBody(&definition);
        for (const b2Fixture* fixture = body->GetFixtureList(); fixture; fixture = fixture->GetNext()) {
            b2FixtureDef shape;
            shape.shape = fixture->GetShape();
            shape.density = fixture->GetDensity();
            shape.friction = fixture->GetFriction();
            shape.restitution = fixture->GetRestitution();
            shape.isSensor = fixture->IsSensor();
            copy->CreateFixture(&shape);
        }
        twins.emplace_back(body, copy);
    }
    return twins;
}

// Left alone, the copies would miss every kick and slide, calm down, and have less to do.
void catchUp(const Twins& twins) {
    for (auto [body, copy] : twins) {
        copy->SetTransform(body->GetPosition(), body->GetAngle());
        copy->SetLinearVelocity(body->GetLinearVelocity());
        copy->SetAngularVelocity(body->GetAngularVelocity());
    }
}

void tick(benchmark::State& state) {
    Storm storm(state.range(0));
    std::vector<double> whole, bare;
    long made = 0;
    for (auto _ : state) {
        storm.stir();
        b2World alone({0, 0});
        alone.SetAllowSleeping(false);
        const Twins twins = copyBodies(storm.level->physics.box2d(), alone);
        auto step = [&] { alone.Step(1.0f / 60, Physics::velocityIterations, 3); };
        catchUp(twins);
        step(); // the first one finds all contacts of the copy
        storm.driver.stage->tick();
        double ticks = 0, steps = 0;
        for (int next = 0; next < 60; ++next) {
            catchUp(twins);
            steps += seconds(step);
            long before = allocations;
            ticks += seconds([&] { storm.driver.stage->tick(); });
            made += allocations - before;
        }
        whole.push_back(ticks / 60);
        bare.push_back(steps / 60);
        state.SetIterationTime(whole.back());
    }
    state.counters["timesBarePhysics"] = median(whole) / median(bare);
    state.counters["allocations"] = static_cast<double>(made);
}
BENCHMARK(tick)->ArgsProduct({{12, 14, 19, 21, 23, 26, 27}})
    ->UseManualTime()->Iterations(50)->Unit(benchmark::kMicrosecond);

// `pixels` tells whether the processor draws them too, as it does where there is no graphics chip.
void picture(benchmark::State& state, bool pixels) {
    Storm storm(14);
    Screen screen(2, 2);
    if (!pixels) leavePixelsOut(screen);
    for (auto _ : state) {
        storm.driver.stage->tick();
        state.SetIterationTime(seconds([&] {
            storm.driver.stage->draw(*screen.canvas);
            screen.canvas->show();
        }));
    }
}
BENCHMARK_CAPTURE(picture, commands, false)->UseManualTime()->Iterations(600)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(picture, withPixels, true)->UseManualTime()->Iterations(600)->Unit(benchmark::kMicrosecond);

} // namespace

BENCHMARK_MAIN();
