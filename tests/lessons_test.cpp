/*
 * Plays both lessons and level 3 through the driver and checks what the player sees and what is
 * saved. The lesson tests shoot by dragging from the disc, wait for the card at the end and then
 * read texts, buttons and progress. The level 3 tests reach into the Level object to place balls
 * and set the score, because they are about how a game ends rather than how it is played. Buttons
 * on a card wake later than the card shows, so tests that press them wait first.
 */
#include <gmock/gmock.h>

#include "app/progress.h"
#include "driver.h"
#include "levels/engine/level.h"

namespace {

// Where the discs of the two lessons lie, and a target that passes the second one.
constexpr Point firstDisc{30, 265}, secondDisc{30, 250}, middleSpot{300, 250};

// Waits for the card at the end of a lesson; returns how long it took.
double waitForCard(Driver& game) {
    double start = game.stage->time();
    // Any of the three headings ends the wait. The limit of ten seconds of game time lets a
    // missing card fail the checks that follow instead of hanging the test.
    while (!game.shows("Try Again!") && !game.shows("Level 1 Completed") && !game.shows("Level 2 Completed") &&
           game.stage->time() < start + 10000)
        game.wait(tickMs);
    return game.stage->time() - start;
}

void play(Driver& game, const std::string& lesson, Point from, Point to) {
    // Enters the lesson anew, so one driver can play it again and again with its progress kept.
    game.go(lesson);
    game.wait(300);
    game.drag(from, to);
    waitForCard(game);
    game.wait(1100); // the buttons wake
}

} // namespace

TEST(FirstLesson, IsPassedWhenTheBeetleDropsInTime) {
    struct {
        const char* shot;
        Point to;
        bool passes;
        double ms; // until the card shows; 0: when the beetle has dropped
    } const cases[]{{"at the beetle", {170, 265}, true, 0},
                    {"a tap", firstDisc, false, 2000},
                    {"too weak", {52, 265}, false, 2000},
                    {"past the hole", {260, 245}, false, 3000}};
    for (const auto& [shot, to, passes, ms] : cases) {
        Driver game;
        game.go("game1");
        // The drag is over before the clock of waitForCard starts, so the times in the table count
        // from the release.
        game.drag(firstDisc, to);
        double waited = waitForCard(game);
        EXPECT_EQ(game.shows("Nice Job!"), passes) << shot;
        if (!passes) {
            EXPECT_NEAR(waited, ms, 50) << shot;
        }
        // Opened anew on the driver's folder, so this sees what was written to disk and not just
        // what the game holds in memory.
        const SaveBox saved(game.dataFolder());
        EXPECT_EQ(saved.flag("UL2"), passes) << shot;
        EXPECT_EQ(saved.number("LM1"), passes) << shot;
        EXPECT_EQ(saved.number(bestKey(1)) > 0, passes) << shot;
        EXPECT_EQ(saved.number("HST"), 0) << "the level page counts it";
    }
}

TEST(FirstLesson, TheTouchThatFadesTheHintTakesTheShotToo) {
    const char* hint = "Knock the beetle\ninto this hole.";
    Driver game;
    game.go("game1");
    ASSERT_TRUE(game.shows(hint));
    game.drag(firstDisc, {60, 200});
    game.wait(1100);
    EXPECT_FALSE(game.shows(hint));
    game.wait(1500);
    EXPECT_TRUE(game.shows("Try Again!"));
}

TEST(SecondLesson, IsPassedByAGreenSpotAndOpensLevel3WithPoints) {
    Driver game;
    // A shot that misses first shows that the medal isn't given for merely playing.
    play(game, "game2", secondDisc, {170, 120});
    EXPECT_TRUE(game.shows("Try Again!"));
    EXPECT_EQ(game.data().number("LM2"), 0);

    int withPoints = 0;
    const int games = 40;
    // The points vary with the random numbers, so many seeds are tried to meet both a pass with
    // points and one without.
    for (unsigned seed = 1; seed <= games; ++seed) {
        game.game->random.seed(seed);
        game.data().store("UL3", false);
        // Both values are put back each round, or an earlier success would hide what this one
        // does. A best of 60 stays after a score of 40 and gives way to 90.
        game.data().store(bestKey(2), 60);
        play(game, "game2", secondDisc, middleSpot);
        ASSERT_TRUE(game.shows("You Did It!"));
        int score = game.state()["score"];
        const SaveBox saved(game.dataFolder());
        EXPECT_EQ(saved.flag("UL3"), score > 0) << score;
        EXPECT_EQ(saved.number(bestKey(2)), std::max(60, score));
        withPoints += score > 0;
        // Cleared so that the value from the round before can't satisfy the check below.
        game.game->nextScene = "";
        game.press("btnNext");
        EXPECT_EQ(game.game->nextScene, "game3") << score;
    }
    // Both kinds of pass must have occurred, or half of the checks in the loop were never put to
    // the test.
    EXPECT_THAT(withPoints, testing::AllOf(testing::Gt(0), testing::Lt(games)));
    EXPECT_EQ(game.data().number("LM2"), 1);
}

TEST(Lessons, AimTowardsTheFingerEvenWithPullBack) {
    // The setting is stored before the game starts. The same drags that pass the lessons without
    // it must pass them with it.
    Driver game({.prepare = [](SaveBox& data) { data.store("pb", true); }});
    play(game, "game1", firstDisc, {170, 265});
    EXPECT_TRUE(game.shows("Nice Job!"));
    play(game, "game2", secondDisc, middleSpot);
    EXPECT_TRUE(game.shows("You Did It!"));
}

TEST(Lessons, LeadOnToTheFirstGame) {
    Driver game;
    // Start and end are the same, which makes it a tap: the lesson is failed and can be played
    // again.
    play(game, "game1", firstDisc, firstDisc);
    game.press("btnPlayAgain");
    game.wait(500);
    EXPECT_EQ(game.scene(), "game1");
    play(game, "game1", firstDisc, {170, 265});
    game.press("btnNext");
    game.wait(500);
    ASSERT_EQ(game.scene(), "game2");

    play(game, "game2", secondDisc, middleSpot);
    game.press("btnNext");
    game.wait(500);
    EXPECT_EQ(game.scene(), "loadLevel");
    game.wait(1500);
    EXPECT_EQ(game.scene(), "game3");
}

TEST(Lessons, ShowNoLiveButtonBeforeTheCardDoes) {
    Driver game;
    game.go("game1");
    game.drag(firstDisc, {170, 265});
    waitForCard(game);
    // The lookup finds active buttons alone, so null here means not yet awake, even if the picture
    // can be seen.
    for (const char* button : {"btnPlayAgain", "btnLvMenu", "btnNext"}) EXPECT_EQ(game.button(button), nullptr) << button;
    game.wait(1100);
    for (const char* button : {"btnPlayAgain", "btnLvMenu", "btnNext"}) EXPECT_NE(game.button(button), nullptr) << button;
}

// Level 3, the first game.
class FirstGameTest : public testing::Test {
protected:
    // Members are initialized before this body runs, so the driver is ready wherever it is
    // declared in the class.
    FirstGameTest() { start(); }

    void start() {
        driver.go("game3");
        // Fetched again after each entry, since the pointer belongs to the scene that shows now.
        level = dynamic_cast<Level*>(driver.stage->scene());
        driver.wait(500);
    }

    void takeBothShots() { // without moving anything
        // The lit spot is asked for before each tap, as it may have moved after the first shot.
        driver.tap(level->cueSpots.lit());
        driver.tap(level->cueSpots.lit());
    }

    Driver driver{{.family = Family::Ios}};
    Level* level = nullptr;
};

TEST_F(FirstGameTest, EndsWhenAtMostOneBeetleIsFastOrAfterFiveSeconds) {
    using enum BallKind;
    // The first two cases put the limit for a fast beetle between 140 and 160. The third shows
    // that spinners and the disc don't count, even at 400.
    struct {
        const char* name;
        std::vector<BallKind> rolling;
        float speed;
        double ms;
    } const cases[]{{"two slow beetles", {BlueBeetle, PinkBeetle}, 140, 1000},
                    {"two fast beetles", {BlueBeetle, PinkBeetle}, 160, 5000},
                    {"one beetle and all else", {BlueBeetle, GreenSpinner, GreenSpinner, Disc}, 400, 1000}};
    for (const auto& [name, rolling, speed, ms] : cases) {
        start();
        takeBothShots();
        std::vector<Ball*> balls;
        // The level already owns its disc, so that one is used, while the other kinds are added to
        // the board.
        for (BallKind kind : rolling) balls.push_back(kind == Disc ? &level->disc.ball : &level->balls.add(kind, {}));
        double last = driver.stage->time();
        while (!level->gameOver && driver.stage->time() < last + 10000) {
            // x starts over at 40 each tick, which puts the balls at 90, 140, 190 and so on.
            // Setting place and speed each tick keeps friction and collisions from slowing them.
            for (float x = 40; Ball* ball : balls) {
                ball->body.moveTo({x += 50, 100}); // clear of everything that would slow it
                ball->body.setVelocity({speed, 0});
            }
            driver.wait(tickMs);
        }
        EXPECT_NEAR(driver.stage->time() - last, ms, 60) << name;
    }
}

TEST_F(FirstGameTest, AClearedBoardOpensLevel4AndIsNobodysBusiness) {
    int submitted = 0;
    // Signed in, so that a missing submission can't be put down to the player being signed out.
    driver.game->signedIn = true;
    driver.services.setHighScore = [&](const std::string&, int) { ++submitted; };
    takeBothShots();
    for (Ball& ball : level->balls.all)
        if (ball.kind != BallKind::Disc) ball.body.moveTo(level->def.holes[0].at);
    level->score = 1000; // with what follows it is Silver
    driver.wait(3000);
    EXPECT_TRUE(driver.shows("BEETLE BONUS = 1,000"));
    EXPECT_EQ(driver.data().number("LM3"), 2);
    EXPECT_TRUE(driver.data().flag("UL4"));
    // The driver went straight to level 3 without passing the second lesson, so the win itself has
    // to open it.
    EXPECT_TRUE(driver.data().flag("UL3")) << "a won level is open, however it was reached";
    EXPECT_EQ(driver.data().number("HST"), 2900);
    EXPECT_EQ(submitted, 0);
    EXPECT_FALSE(driver.game->postFB.now);

    // The first press leads from the bonus to the card with the medal, and the second leaves for
    // the next level.
    driver.press("btnNext");
    driver.wait(1000);
    EXPECT_TRUE(driver.shows("Level 3 Silver"));
    driver.press("btnNext");
    EXPECT_EQ(driver.game->nextScene, "game4");
}

TEST_F(FirstGameTest, WithoutAClearedBoardItSaysWhatToDo) {
    takeBothShots();
    driver.wait(2500);
    EXPECT_TRUE(driver.shows("Use Green Spinners to\nknock all beetles into\nthe holes."));
    EXPECT_FALSE(driver.data().flag("UL4"));
    // With level 4 still closed there is no way forward, so the test leaves by the level menu.
    EXPECT_EQ(driver.button("btnNext"), nullptr);
    driver.press("btnLvMenu");
    driver.wait(500);
    EXPECT_EQ(driver.scene(), "levels0109");
}
