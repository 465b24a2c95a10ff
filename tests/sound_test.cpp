/*
 * Checks when sound effects start and what the mixer makes of many at once. The effect tests run a
 * level in the Driver's own time, one tick after another, and note the names that its audio
 * records. The mixer test uses SDL's real audio path instead, with the output written to a file,
 * and therefore waits in real time.
 */
#include <gmock/gmock.h>

#include <fstream>
#include <thread>

#include "driver.h"
#include "fresh_folder.h"
#include "levels/engine/level.h"
#include "platform/mixer.h"
#include "screen.h"

using namespace testing;

namespace {

// Level 14, and an ear that notes when each effect starts.
class EffectsTest : public Test {
protected:
    EffectsTest() : driver({.offline = true}) {
        driver.go("game14");
        level = dynamic_cast<Level*>(driver.stage->scene());
        driver.wait(1500);
        // Drops what played while the level was starting, so that `heard` begins with what the
        // test causes.
        driver.audio.played.clear();
    }

    void listen(double ms) {
        // Goes one tick at a time, so a start is known to within a tick. The exchange empties the
        // list, so no start is noted twice.
        for (double until = driver.stage->time() + ms; driver.stage->time() < until;) {
            driver.wait(tickMs);
            for (const auto& name : std::exchange(driver.audio.played, {})) heard[name].push_back(driver.stage->time());
        }
    }

    // From each start of the effect to the next, or to the one so many further on.
    std::vector<double> gaps(const std::string& name, size_t further = 1) {
        const auto& starts = heard[name];
        std::vector<double> gaps;
        // With `further` = 5 the first gap is starts[5] - starts[0]. Too few starts give an empty
        // list.
        for (size_t at = further; at < starts.size(); ++at) gaps.push_back(starts[at] - starts[at - further]);
        return gaps;
    }

    void clearTheFloor() {
        for (Ball& ball : level->balls.all) level->balls.takeAway(ball);
    }

    // Two beetles that meet head on within 100 ms.
    void collide(float y) {
        level->balls.add(BallKind::BlueBeetle, {145, y}).body.setVelocity({70, 0});
        level->balls.add(BallKind::BlueBeetle, {175, y}).body.setVelocity({-70, 0});
    }

    Driver driver;
    Level* level;
    std::map<std::string, std::vector<double>> heard;
};

// An effect may start again after 40 ms, but starts happen on ticks, so it can come up to a tick
// later.
const auto nextTurn = AllOf(Ge(40), Lt(40 + tickMs));

TEST_F(EffectsTest, NoneStartsAgainAtOnceAndNoneKeepsAnotherQuiet) {
    level->schedule.everyTick([this] {
        for (Sound* sound : {level->sounds.drop, level->sounds.drop, level->sounds.shot})
            level->play(sound);
    });
    listen(500);
    EXPECT_THAT(gaps("oggPop"), AllOf(SizeIs(Ge(9)), Each(nextTurn)));
    EXPECT_EQ(heard["oggCueShot"], heard["oggPop"]);
}

TEST_F(EffectsTest, EachCollisionClicksOnceAndWaitsItsTurn) {
    clearTheFloor();
    for (float y : {235.0f, 265.0f, 295.0f}) collide(y);
    listen(400);
    // The three pairs meet together, yet there are three starts with a turn between them: clicks
    // wait and are not dropped.
    EXPECT_THAT(gaps("oggBallsCollide"), ElementsAre(nextTurn, nextTurn));
}

TEST_F(EffectsTest, ACrowdedBoardClicksFiveTimesASecond) {
    for (int ball = 0; ball < 12; ++ball)
        level->balls.launch(BallKind::BlueBouncer, {160, 265}, {{-2000, 2000}, {-2000, 2000}});
    listen(3000);
    // Needed because Each also accepts an empty list.
    EXPECT_THAT(heard["oggBallsCollide"], SizeIs(Gt(10)));
    // Six starts in a row must span a second. The 1 ms less leaves room for rounding.
    EXPECT_THAT(gaps("oggBallsCollide", 5), Each(Ge(999)));
}

// What the sound card is given when the drop starts so many times at once.
std::vector<float> mixOfDrops(int drops) {
    const FreshFolder folder;
    const auto file = folder / "mix";
    // Both variables must be set before the mixer opens, as SDL reads them then.
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", file.c_str(), 1);
    auto audio = openMixer(resources());
    Sound* drop = audio->load("SND/oggPop.ogg");
    while (drops--) audio->play(drop);

    std::vector<float> mix;
    for (int look = 0; look < 500 && mix.size() < 20000; ++look) { // until the drop has died away
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        mix.clear();
        std::ifstream written(file, std::ios::binary);
        // Silence before the first sound is left out. The file is read from its start on every
        // look.
        for (float sample; written.read(reinterpret_cast<char*>(&sample), sizeof sample);)
            if (sample != 0 || !mix.empty()) mix.push_back(std::abs(sample));
    }
    return mix;
}

TEST(Mixer, TurnsDownWhatWouldClipInsteadOfCuttingItOff) {
    if (!std::filesystem::exists(resources() / "SND/oggPop.ogg")) GTEST_SKIP() << "these are the sounds for iOS";
    const auto one = mixOfDrops(1), many = mixOfDrops(20);
    ASSERT_FALSE(one.empty() || many.empty());
    EXPECT_THAT(std::ranges::max(one), AllOf(Gt(0.1f), Lt(0.6f))) << "a sound by itself is left alone";
    const float peak = std::ranges::max(many);
    EXPECT_THAT(peak, AllOf(Gt(0.8f), Lt(1)));
    // Samples cut off at a limit would pile up at the peak, so few may lie within one percent of
    // it.
    EXPECT_LT(std::ranges::count_if(many, [&](float sample) { return sample > 0.99f * peak; }), 200) << "flat tops";
}

} // namespace
