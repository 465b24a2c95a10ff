/*
 * Plays levels from start to finish through the driver's buttons, taps and drags, then compares
 * the outcome with what is on show and what has been saved. Journey walks through the levels in
 * order and carries a running total from one to the next; WildPlayer acts at random in a single
 * level, then shoots until it is over. Both work through `level`, which has to be fetched again
 * from the stage after a change of scene and is null where the scene is no Level.
 */
#include <box2d/box2d.h>

#include "app/progress.h"
#include "app/words.h"
#include "board_test.h"

using namespace testing;

namespace {

std::string sceneOf(int level) { return "game" + std::to_string(level); }

// A player who has only the buttons, and a hand that sets the score.
class Journey : public BoardTest {
protected:
    Journey() {
        driver.services.isOnline = [] { return true; }; // so that prompts come up
    }

    // Gives up after 300 steps of 100 ms, 30 seconds of the driver's time. `done` is called once
    // more for the result, so a condition that presses or shoots must bear being called again
    // after it has come true.
    bool waitFor(const std::function<bool()>& done) {
        for (int step = 0; step < 300 && !done(); ++step) driver.wait(100);
        return done();
    }
    // A failed ASSERT leaves just this helper, so a caller that must stop as well wraps the call
    // in ASSERT_NO_FATAL_FAILURE.
    void press(const std::string& button) {
        ASSERT_TRUE(waitFor([&] { return driver.button(button); })) << button << " in " << driver.scene();
        driver.press(button);
    }

    // Declines what the loading screen offers, and closes its cards.
    void arriveAt(const std::string& scene) {
        ASSERT_TRUE(waitFor([&] {
            for (const char* answer : {"NOPE", "MAYBE LATER", "CLOSE"})
                if (driver.press(answer)) answers.insert(answer);
            // The name alone is not enough: `level` is taken from the stage below, so the
            // transition has to be over first.
            return driver.scene() == scene && !driver.stage->isChanging();
        })) << "still in " << driver.scene() << " on the way to " << scene;
        level = dynamic_cast<Level*>(driver.stage->scene());
    }

    // Clears the board, spends the shots and waits for the end.
    void pass(int medal) {
        // With the board cleared, the medal hangs on the score set here. Marks count from 0, so
        // medal 1 needs marks[0], and 50 more puts the score just past it. It is set again at each
        // poll, over whatever the shots have added, and left alone once the game is over.
        clearBoard();
        shootAll();
        ASSERT_TRUE(waitFor([&] {
            if (level->gameOver) return true;
            level->score = level->marks[medal - 1] + 50;
            shootAll();
            return false;
        }));
        press("btnNext"); // from the tally
        ASSERT_TRUE(waitFor([&] { return driver.button("btnLvMenu"); }));
    }

    std::set<std::string> answers;
};

TEST_F(Journey, LeadsFromAnEmptyBoxToTheLastMedal) {
    press("PLAY GAME");
    // The first entry names its type and the second takes it over. Each is a lesson with the drag
    // that passes it.
    for (auto [lesson, from, to] : {std::tuple{1, Point{30, 265}, Point{170, 265}}, {2, {30, 250}, {300, 250}}}) {
        ASSERT_NO_FATAL_FAILURE(arriveAt(sceneOf(lesson)));
        driver.drag(from, to);
        ASSERT_NO_FATAL_FAILURE(press("btnNext"));
    }
    // Starts from what the two lessons earned; each later level adds its score, which is its best
    // since it is played once.
    int total = sumOfBests(driver.data());
    for (int number = 3; number <= levelCount; ++number) {
        SCOPED_TRACE(sceneOf(number));
        // Goes round the four medals: level 3 gets 4, level 4 gets 1, level 5 gets 2, level 6 gets
        // 3.
        const int medal = number % 4 + 1;
        ASSERT_NO_FATAL_FAILURE(arriveAt(sceneOf(number)));
        EXPECT_FALSE(driver.data().flag(levelKey("UL", number + 1)));
        ASSERT_NO_FATAL_FAILURE(pass(medal));
        total += level->score;
        // A box newly opened on the folder shows what was really written, not what the running
        // game holds in memory.
        const SaveBox saved(driver.dataFolder());
        EXPECT_EQ(saved.number(bestKey(number)), level->score);
        EXPECT_EQ(saved.number(levelKey("LM", number)), medal);
        // After the last level there is nothing to unlock, so both the flag and the button must be
        // missing there.
        EXPECT_EQ(saved.flag(levelKey("UL", number + 1)), number < levelCount);
        EXPECT_EQ(driver.button("btnNext") != nullptr, number < levelCount);
        if (number % 3) {
            press("btnNext");
            continue;
        }
        press("btnLvMenu"); // every third level is left by its page
        ASSERT_NO_FATAL_FAILURE(arriveAt(levelPage(number)));
        EXPECT_TRUE(driver.shows("TOTAL: " + addCommas(total)));
        if (number == levelCount) break;
        // A page ends at levels 9 and 18, so the button of the level after them is on the next
        // one.
        if (number % 9 == 0) {
            driver.tap({number == 9 ? 195.0f : 230.0f, 444}); // to the next page
            ASSERT_NO_FATAL_FAILURE(arriveAt(levelPage(number + 1)));
        }
        press(std::to_string(number + 1));
    }
    // Each offer must have come up at least once on the way; how often does not matter, as a set
    // keeps one of each.
    EXPECT_THAT(answers, UnorderedElementsAre("NOPE", "MAYBE LATER", "CLOSE"));
    EXPECT_EQ(SaveBox(driver.dataFolder()).number("HST"), total);
    EXPECT_FALSE(driver.data().has("UL28"));
}

TEST_F(Journey, TheLastLevelIsLostByItsOwnBestAndHasNoNext) {
    // Even a box that already holds a key past the last level must not bring up a next button.
    driver.data().store("UL28", true);
    // The best score picks the card: 0 expects "Try Again!", 30000 expects "Level 27 Failed".
    for (int best : {0, 30000}) {
        driver.data().store(bestKey(levelCount), best);
        start(levelCount);
        level->endGame();
        driver.wait(1000);
        EXPECT_EQ(driver.shows("Try Again!"), best == 0);
        EXPECT_EQ(driver.shows("Level 27 Failed"), best > 0);
        EXPECT_NE(driver.button("btnPlayAgain"), nullptr);
        EXPECT_EQ(driver.button("btnNext"), nullptr);
    }
}

// A player who taps, drags, uses power-ups and leaves at odd moments. `--gtest_shuffle` makes it another one.
class WildPlayer : public BoardTest, public WithParamInterface<int> {
protected:
    WildPlayer() {
        // The player and the game draw from the same seed, so a run can be repeated. It is 1
        // unless the tests are shuffled.
        const auto seed = static_cast<unsigned>(GTEST_FLAG_GET(shuffle) ? UnitTest::GetInstance()->random_seed() : 1);
        chance.seed(seed);
        driver.game->random.seed(seed);
    }

    Point anywhere() { return {draw(chance, {0, 320}), draw(chance, {55, 480})}; }

    Point discOnShow() const { // lessons have one, too
        const auto at = driver.state().value("disc", std::array{0.0f, 0.0f});
        return {at[0], at[1]};
    }

    void act() {
        const char* buttons[]{"btnPowerUp", "btnPowerUp", "USE", "USE", "BACK", "btnQ", "btnQbig", "OK", "YES", "NO"};
        // Out of 100: 20 drags of the disc, 10 drags and 20 taps anywhere, 40 buttons, 8 taps at a
        // USE, 1 replay and 1 exit. A name listed twice comes up twice as often.
        const int what = chance.whole(0, 99);
        if (what < 20) driver.drag(discOnShow(), anywhere(), draw(chance, {10, 400}));
        else if (what < 30) driver.drag(anywhere(), anywhere());
        else if (what < 50) driver.tap(anywhere());
        else if (what < 90) driver.press(buttons[chance.whole(0, std::size(buttons) - 1)]);
        else if (what < 98) driver.tap({47, draw(chance, {145, 325})}); // any USE
        else driver.press(what == 98 ? "btnPlayAgain" : "btnLvMenu");
        driver.wait(chance.whole(0, 800));
        level = dynamic_cast<Level*>(driver.stage->scene());
    }

    // Box2D is asked in its own units, 30 points to one, so x = 150 is tested at 5. Sensors and
    // bodies that can move do not count as walls.
    bool isInsideSomething(Point at) const {
        for (b2Body* body = level->physics.box2d().GetBodyList(); body; body = body->GetNext())
            for (b2Fixture* shape = body->GetFixtureList(); shape; shape = shape->GetNext())
                if (body->GetType() == b2_staticBody && !shape->IsSensor() && shape->TestPoint({at.x / 30, at.y / 30}))
                    return true;
        return false;
    }

    // No ball stays outside the board, or inside a wall or a piece.
    void expectAllWithinReach() {
        // Each ball has 120 ticks to be in a good place once, as it may touch an edge in passing.
        // The pointers are kept across the waits, so the balls must stay where they are in memory.
        std::vector<const Ball*> lost;
        for (const Ball& ball : level->balls.all) lost.push_back(&ball);
        for (int tick = 0; tick < 120 && !lost.empty(); ++tick) {
            driver.wait(tickMs);
            std::erase_if(lost, [&](const Ball* ball) {
                const Point at = ball->body.position();
                return level->gameOver || !ball->onBoard || (field.holds(at) && !isInsideSomething(at));
            });
        }
        for (const Ball* ball : lost)
            ADD_FAILURE() << "a ball is lost at " << ball->node.position.x << ", " << ball->node.position.y;
    }

    void playToTheEnd() {
        // The limit runs from the last shot that lowered shotsLeft, not from the start, so a level
        // with many shots may take longer than 90 seconds.
        double lastShot = driver.stage->time();
        while (!level->gameOver) {
            // Open cards are closed first, so that the drag reaches the disc.
            for (const char* button : {"OK", "BACK", "NO"}) driver.press(button);
            const int before = level->shotsLeft;
            if (before > 0 && !level->disc.isAway()) driver.drag(disc(), anywhere(), 50);
            if (level->shotsLeft < before) lastShot = driver.stage->time();
            driver.wait(1000);
            expectAllWithinReach();
            ASSERT_LT(driver.stage->time() - lastShot, 90000) << "stuck: " << driver.state();
        }
    }

    // If its one shot is still to be taken, it is; a lesson's card follows, and the disk says what the card says.
    void finishLesson(int number) {
        const std::string passed = "Level " + std::to_string(number) + " Completed";
        driver.drag(discOnShow(), anywhere(), 50);
        driver.wait(5000);
        // Exactly one of the two cards must show: both or neither makes the sides equal and fails.
        ASSERT_NE(driver.shows(passed), driver.shows("Try Again!")) << driver.state();
        EXPECT_NE(driver.button("btnPlayAgain"), nullptr);
        EXPECT_TRUE(field.holds(discOnShow())) << driver.state();
        if (driver.shows(passed) && driver.state()["score"] > 0) {
            EXPECT_TRUE(SaveBox(driver.dataFolder()).flag(levelKey("UL", number + 1)));
        }
    }

    Random chance;
};

TEST_P(WildPlayer, BreaksNothingAndAlwaysComesToAnEnd) {
    for (int visit = 0; visit < 4; ++visit) {
        open(GetParam());
        for (int acts = chance.whole(5, 40); acts > 0; --acts) act();
        driver.wait(200);
        // The last acts may have led to another scene; without a Level there is nothing to play to
        // the end.
        level = dynamic_cast<Level*>(driver.stage->scene());
        if (level) playToTheEnd();
        for (int lesson : {1, 2})
            if (driver.scene() == sceneOf(lesson)) finishLesson(lesson);
    }
}

// Range leaves out its end, hence the + 1 to take in the last level.
INSTANTIATE_TEST_SUITE_P(Level, WildPlayer, testing::Range(1, levelCount + 1), PrintToStringParamName());

} // namespace
