/*
 * Checks the board definitions as data, then checks that the engine turns down broken ones. The
 * first two tests read levels and lessons without starting a game and test the geometry of their
 * pieces. The last one spoils a freshly read definition in one respect, builds a Level from it on
 * a driver's stage and expects a Misfit whose message names the trouble.
 */
#include <gmock/gmock.h>

#include "app/progress.h"
#include "driver.h"
#include "levels/engine/level.h"
#include "levels/lesson_def.h"
#include "levels/levels.h"

using namespace testing;

namespace {

// The places of pieces of any kind.
std::vector<Point> placesOf(const auto& pieces) {
    std::vector<Point> places;
    for (const auto& piece : pieces) {
        // Some pieces give their place by a method and others by a field of the same name; the
        // choice is made at compile time, so one helper serves both.
        if constexpr (requires { piece.at(); }) places.push_back(piece.at());
        else places.push_back(piece.at);
    }
    return places;
}

void expectInside(const char* what, const std::vector<Point>& places) {
    for (Point at : places) EXPECT_TRUE(field.holds(at)) << what << " at " << at.x << ", " << at.y;
}

// A push is a range on each axis, and this is its midpoint: x from 100 to 200 gives 150.
Point meanOf(const Push& push) { return Point(push.x.low + push.x.high, push.y.low + push.y.high) * 0.5f; }

// The number must belong to an existing level file, because the result of the search is
// dereferenced at once.
LevelDef readLevel(int number) { return (*std::ranges::find(LevelFile::all(), number, &LevelFile::number))->read(); }

TEST(EveryBoard, HasItsPiecesInsideTheField) {
    // Starts at 3 because boards 1 and 2 are lessons, which have a definition type of their own
    // and are checked below.
    for (int number = 3; number <= levelCount; ++number) {
        SCOPED_TRACE("level " + std::to_string(number));
        const LevelDef level = readLevel(number);
        expectInside("cue spot", level.cueSpots);
        expectInside("hole", placesOf(level.holes));
        expectInside("beetle", placesOf(level.blueBeetles + level.pinkBeetles));
        expectInside("yellow spot", placesOf(level.yellowSpots.spots));
        expectInside("blue spot", placesOf(level.blueSpots.spots));
        expectInside("green spot", placesOf(level.greenSpots));
    }
    for (const LessonDef& lesson : {game01(), game02()}) {
        SCOPED_TRACE("lesson " + std::to_string(lesson.number));
        expectInside("cue spot", {lesson.cueSpot});
        expectInside("hole", placesOf(lesson.holes));
        expectInside("beetle", lesson.beetles);
        expectInside("green spot", placesOf(lesson.greenSpots));
    }
}

TEST(EveryBoard, PushesTowardsTheMiddleWhatIsMeantToGoThere) {
    // The factor 15 ties distance to speed: 10 units off the centre on an axis must give 10 * 15 =
    // 150, the mean of 100 and 200.
    for (const HelperSpot& spot : pairsTowardsTheMiddle(placesOf(squareRound(fieldCentre, 10)), {100, 200}))
        EXPECT_THAT(spot.pushes, AllOf(SizeIs(2), Each(ResultOf(meanOf, (fieldCentre - spot.at) * 15))));

    for (const LevelFile* file : LevelFile::all())
        for (const GreenSpot& spot : file->read().greenSpots) {
            const Point push = meanOf(spot.push), way = fieldCentre - spot.at;
            // A positive dot product means less than 90 degrees between push and way, so a spot
            // may aim beside the centre but not away from it.
            EXPECT_GT(push.x * way.x + push.y * way.y, 0)
                << "level " << file->number << ", green spot at " << spot.at.x << ", " << spot.at.y;
        }
}

TEST(ABoardThatDoesNotFit, SaysWhatIsWrong) {
    struct {
        int number;
        LevelFile::Writing change;
        const char* words;
    } const cases[]{
        {15, [](LevelDef& level) { level.blueSpots.spots.pop_back(); }, "four blue spots"},
        {16, [](LevelDef& level) { level.mechanics = {cueSpotsTakeTurns({.firstLit = 2})}; }, "firstLit"},
        {16, [](LevelDef& level) { level.mechanics = {cueSpotsTakeTurns({.firstLit = -1})}; }, "firstLit"},
        {14, [](LevelDef& level) { level.bumpers[0].shapes[0].resize(9); }, "corners"},
        {14, [](LevelDef& level) { level.bumpers[0].shapes[0].resize(2); }, "corners"},
        {14, [](LevelDef& level) { level.cueSpots.clear(); }, "cue spot"},
        {10, [](LevelDef& level) { level.yellowSpots.spots.resize(1); }, "roaming spots"},
        {12, [](LevelDef& level) { level.mechanics = {turningBlocks(Block::OneBall, {})}; }, "pivot"},
        {27, [](LevelDef& level) { level.rackNest->places.pop_back(); }, "nest"},
    };
    Driver driver;
    for (const auto& [number, change, words] : cases) {
        // Read anew for each case, so one change can't leak into the next.
        LevelDef def = readLevel(number);
        change(def);
        def.blueBeetles = def.pinkBeetles = {};
        // Construction and refill are wrapped together, so it doesn't matter which of the two
        // throws.
        auto play = [&] { Level(*driver.stage, *driver.game, def).refill(); };
        EXPECT_THAT(play, ThrowsMessage<Misfit>(HasSubstr(words)));
    }
}

} // namespace
