#include <gmock/gmock.h>

#include "app/progress.h"
#include "driver.h"
#include "levels/engine/field.h"
#include "levels/engine/level.h"

using namespace testing;

namespace {

constexpr Point topLeftHole{31, 82}, trap{160, 172.4f}, openFloor{160, 250};
constexpr Point playAgainButton{195, 26}, yesButton{115, 330};

// Level 14 with a hand on its pieces: balls are put where a game would need many shots to bring them.
class LevelTest : public Test {
protected:
    LevelTest() : driver({.offline = true}) { start(); }

    void start(const std::string& scene = "game14") {
        driver.go(scene);
        level = dynamic_cast<Level*>(driver.stage->scene());
        driver.wait(500);
    }

    Ball& first(BallKind kind) {
        for (Ball& ball : level->balls.all)
            if (ball.kind == kind && ball.onBoard) return ball;
        throw std::logic_error("no such ball on the board");
    }

    void clearBoard() {
        for (Ball& ball : level->balls.all)
            if (ball.onBoard && ball.kind != BallKind::Disc) ball.body.moveTo(topLeftHole);
        driver.wait(50);
        ASSERT_TRUE(level->balls.noBeetles());
    }

    void putDisc(Point at) {
        level->disc.ball.body.stop();
        level->disc.ball.body.moveTo(at);
    }

    // Taps on the disc: shots that leave it where it is.
    void shoot(int shots = 1) {
        for (; shots > 0; --shots) driver.tap(level->disc.ball.node.position);
    }
    void shootAll() { shoot(level->shotsLeft); }

    void waitForCountdown(int number) {
        for (int step = 0; step < 2000 && level->endOfShots.countdown() != number; ++step) driver.wait(20);
        ASSERT_EQ(level->endOfShots.countdown(), number);
    }

    // Points enough for the next extra shot, as by balls that drop late.
    void earnShot() {
        level->score = 10000 * (level->score / 10000 + 1);
        first(BallKind::BlueBeetle).body.moveTo(topLeftHole);
        driver.wait(50);
    }

    int beetles() const { return level->balls.count(BallKind::BlueBeetle) + level->balls.count(BallKind::PinkBeetle); }
    int made(BallKind kind) const { // in this game; some may have dropped already
        return static_cast<int>(std::count_if(level->balls.all.begin(), level->balls.all.end(),
                                              [&](const Ball& ball) { return ball.kind == kind; }));
    }
    int played(const std::string& sound) const {
        return static_cast<int>(std::count(driver.audio.played.begin(), driver.audio.played.end(), sound));
    }

    Driver driver;
    Level* level;
};

TEST_F(LevelTest, BallsScoreWhenTheyDropAndTheDiscCosts) {
    struct {
        BallKind kind;
        int points;
        const char* words;
    } const cases[]{{BallKind::BlueBeetle, 150, "+150"}, {BallKind::PinkBeetle, 300, "+300"}, {BallKind::Disc, -100, "-100"}};
    for (const auto& [kind, points, words] : cases) {
        int before = level->score;
        first(kind).body.moveTo(topLeftHole);
        driver.wait(100);
        EXPECT_EQ(level->score, before + points);
        EXPECT_TRUE(driver.shows(words));
        driver.wait(1500);
        EXPECT_EQ(level->score, before + points) << "scored once";
        EXPECT_FALSE(driver.shows(words));
    }
}

TEST_F(LevelTest, PointsStayToBeReadWhateverDroppedBefore) {
    first(BallKind::BlueBeetle).body.moveTo(topLeftHole);
    driver.wait(400);
    first(BallKind::PinkBeetle).body.moveTo(topLeftHole);
    driver.wait(300);
    EXPECT_TRUE(driver.shows("+300"));
}

TEST_F(LevelTest, AClearedBoardPaysForEachShotLeftAndIsRackedAgain) {
    shoot(5);
    clearBoard();
    int before = level->score;
    driver.wait(1100);
    EXPECT_EQ(level->bonusTotal, 3000);
    EXPECT_EQ(level->score, before + 3000);
    EXPECT_TRUE(driver.shows("+3,000"));
    EXPECT_EQ(level->balls.count(BallKind::BlueBeetle), 10);
    EXPECT_EQ(level->balls.count(BallKind::PinkBeetle), 6);
}

TEST_F(LevelTest, WhileABeetleBonusIsDueNothingElseRacks) {
    clearBoard();
    driver.press("btnPowerUp");
    driver.press("BACK");
    EXPECT_EQ(beetles(), 0);
    driver.wait(1100);
    EXPECT_EQ(level->bonusTotal, 8000);
    EXPECT_EQ(beetles(), 16);
}

TEST_F(LevelTest, AShotThatCameBackCanBeTakenAtOnceAndIsNotPulledBack) {
    shootAll();
    waitForCountdown(8);
    earnShot();
    ASSERT_EQ(level->shotsLeft, 1);
    EXPECT_EQ(level->endOfShots.countdown(), 10);
    driver.drag(level->disc.ball.node.position, {160, 470}, 50);
    EXPECT_EQ(level->shotsLeft, 0);
    Point spot = level->cueSpots.lit();
    for (int step = 0; step < 40; ++step) {
        driver.wait(20);
        EXPECT_GT(length(level->disc.ball.node.position - spot), 1) << "at " << step * 20 << " ms";
    }
    shoot();
    EXPECT_EQ(level->shotsLeft, 0) << "no shot is taken at 0";
}

TEST_F(LevelTest, TheCountdownTakesTenSecondsAndAsksOnlyWhileThereIsTime) {
    shootAll();
    waitForCountdown(9);
    double start = driver.stage->time();
    waitForCountdown(2);
    EXPECT_NEAR(driver.stage->time() - start, 7000, 150);
    driver.tap(openFloor);
    EXPECT_FALSE(driver.shows("YES"));
    EXPECT_EQ(driver.button("btnPlayAgain"), nullptr);
    driver.wait(2300);
    EXPECT_TRUE(level->gameOver);
    EXPECT_EQ(played("oggPip"), 10);
}

TEST_F(LevelTest, AShotThatComesBackInTheLastSecondsWakesTheButtons) {
    shootAll();
    waitForCountdown(2);
    ASSERT_EQ(driver.button("btnPlayAgain"), nullptr);
    earnShot();
    EXPECT_NE(driver.button("btnPlayAgain"), nullptr);
    EXPECT_NE(driver.button("btnLvMenu"), nullptr);
    driver.wait(12000);
    EXPECT_FALSE(level->gameOver);
}

TEST_F(LevelTest, ThePanelClosesTheQuestionForGood) {
    shootAll();
    waitForCountdown(8);
    driver.tap(openFloor);
    ASSERT_TRUE(driver.shows("YES"));
    driver.wait(500);
    driver.press("btnPowerUp");
    driver.press("BACK");
    driver.wait(800);
    driver.tap(yesButton);
    driver.wait(200);
    EXPECT_FALSE(level->gameOver);
}

TEST_F(LevelTest, AnAnswerUnderTheFingerDiesWhenAShotComesBack) {
    shootAll();
    waitForCountdown(8);
    driver.tap(openFloor);
    driver.wait(1100);
    driver.stage->touch(TouchPhase::Began, yesButton);
    earnShot();
    driver.stage->touch(TouchPhase::Ended, yesButton);
    EXPECT_FALSE(level->gameOver);
}

TEST_F(LevelTest, NothingCountsBehindThePanel) {
    shootAll();
    driver.wait(500);
    driver.press("btnPowerUp");
    driver.wait(20000);
    EXPECT_EQ(level->endOfShots.countdown(), 10);
    EXPECT_FALSE(level->gameOver);
    driver.press("BACK");
    waitForCountdown(9);
}

TEST_F(LevelTest, AFallenDiscComesBackOnce) {
    putDisc(topLeftHole);
    int appearances = 0;
    bool showed = true;
    for (int ms = 0; ms < 2000; ms += 20) {
        driver.wait(20);
        bool shows = level->disc.ball.node.alpha > 0.05f;
        if (ms > 240 && ms < 580) {
            EXPECT_FALSE(shows) << "at " << ms << " ms";
            EXPECT_FALSE(field.holds(level->disc.ball.body.position())) << "nothing unseen to bounce off";
        }
        appearances += shows && !showed;
        showed = shows;
    }
    EXPECT_EQ(appearances, 1);
    EXPECT_EQ(level->disc.ball.node.position, level->cueSpots.lit());
    EXPECT_EQ(level->score, -100);
}

TEST_F(LevelTest, TheTrapHoldsTheDiscAndBringsBeetles) {
    putDisc(trap);
    driver.wait(100);
    EXPECT_EQ(level->balls.count(BallKind::BlueBeetle), 22);
    shoot();
    EXPECT_EQ(level->shotsLeft, 8) << "no aiming in the trap";
    driver.wait(1200);
    EXPECT_EQ(level->disc.ball.node.position, level->cueSpots.lit());
    EXPECT_EQ(level->balls.count(BallKind::BlueBeetle), 22) << "once a visit";

    putDisc(trap);
    driver.wait(50);
    Ball& beetle = first(BallKind::PinkBeetle);
    beetle.body.moveTo(trap - Point{0, 30});
    beetle.body.setVelocity({0, 1000});
    driver.wait(100);
    EXPECT_EQ(level->disc.ball.node.position, trap) << "nothing knocks it out";
}

TEST_F(LevelTest, OneYellowSpotIsLiveAfterAnotherAndAPassFiresTwice) {
    auto liveSpots = [&] {
        int live = 0;
        for (const auto& node : level->layers.spots.children())
            if (auto* image = dynamic_cast<Image*>(node.get())) live += image->file() == "PNG/pocketCue.png" && image->shows();
        return live;
    };
    ASSERT_EQ(liveSpots(), 1);
    putDisc({160, 405});
    driver.wait(30);
    putDisc(openFloor);
    driver.wait(60);
    EXPECT_EQ(made(BallKind::SpikyGiant), 4);
    driver.wait(500);
    EXPECT_EQ(liveSpots(), 0);
    driver.wait(1000);
    EXPECT_EQ(liveSpots(), 1);
}

TEST_F(LevelTest, ACancelledTouchShootsNothing) {
    driver.stage->touch(TouchPhase::Began, level->disc.ball.node.position);
    driver.stage->touch(TouchPhase::Moved, {160, 50});
    driver.wait(50);
    driver.stage->touch(TouchPhase::Cancelled, {160, 50});
    driver.wait(100);
    EXPECT_EQ(level->shotsLeft, 8);
    EXPECT_EQ(level->balls.fastest(), 0);
    EXPECT_EQ(played("oggCueShot"), 0);
}

TEST_F(LevelTest, ADiscKnockedAwayLosesTheAim) {
    driver.stage->touch(TouchPhase::Began, level->disc.ball.node.position);
    level->disc.ball.body.moveTo(level->cueSpots.lit() + Point{0, -30});
    driver.wait(50);
    driver.stage->touch(TouchPhase::Ended, {10, 400});
    driver.wait(50);
    EXPECT_EQ(level->shotsLeft, 8);
}

TEST_F(LevelTest, ABeetleOutsideTheWallsComesBack) {
    Ball& beetle = first(BallKind::PinkBeetle);
    beetle.body.moveTo({400, 600});
    driver.wait(50);
    EXPECT_TRUE(field.holds(beetle.body.position()));

    start("game10");
    Ball& behindBump = first(BallKind::BlueBeetle);
    behindBump.body.moveTo({-20, 264});
    driver.wait(500);
    EXPECT_GT(behindBump.body.position().x, 35) << "not inside the bump";
}

TEST_F(LevelTest, EachPowerUpIsSpentOnceAGame) {
    driver.press("btnPowerUp");
    driver.press("USE"); // the last row: Blue Bouncers
    driver.wait(200);
    EXPECT_EQ(made(BallKind::BlueBouncer), 8);
    EXPECT_EQ(driver.data().number("BBS"), 9000);
    driver.press("btnPowerUp");
    EXPECT_TRUE(driver.shows("(9)"));
    int offered = 0;
    for (; driver.press("USE"); driver.press("btnPowerUp"), driver.press("OK")) ++offered;
    EXPECT_EQ(driver.data().number("BGS"), 9000);
    EXPECT_EQ(driver.data().number("BSB"), 9000);
    EXPECT_EQ(driver.data().number("QJ"), 10000) << "a Bonus Shot is refused while all shots are left";
}

TEST_F(LevelTest, ABonusShotBringsPlayBack) {
    shootAll();
    waitForCountdown(6);
    driver.press("btnPowerUp");
    driver.tap({47, 145}); // USE of the first row
    EXPECT_EQ(level->shotsLeft, 1);
    EXPECT_EQ(driver.data().number("QJ"), 9000);
    driver.wait(15000);
    EXPECT_FALSE(level->gameOver);
    shoot();
    EXPECT_EQ(level->shotsLeft, 0);
}

TEST_F(LevelTest, LeavingStopsEverything) {
    shootAll();
    waitForCountdown(8);
    driver.press("btnPowerUp");
    driver.press("btnLvMenu");
    EXPECT_EQ(driver.game->nextScene, "levels1018");
    driver.tap(playAgainButton);
    EXPECT_EQ(driver.game->nextScene, "levels1018") << "the first way out counts";
    driver.press("USE");
    EXPECT_EQ(driver.data().number("BBS"), 10000);
    driver.wait(200);
    EXPECT_EQ(driver.scene(), "loadLevel");
}

// How games end: the score, whether the board was cleared, and what of it is stored.
struct Ending {
    int score;
    bool cleared;
    int oldBest;
    int medal;
    int best;
    bool opensNext;
    bool posts;
    bool tallies;
};

class EndingTest : public LevelTest, public WithParamInterface<Ending> {};

TEST_P(EndingTest, DecidesMedalAndProgress) {
    const Ending& ending = GetParam();
    driver.data().store(bestKey(14), ending.oldBest);
    driver.data().store("HST", ending.oldBest + 500);
    level->score = ending.score;
    level->bonusTotal = ending.cleared ? 1000 : 0;
    level->endGame();
    driver.wait(200);
    EXPECT_EQ(driver.data().number("LM14"), ending.medal);
    EXPECT_EQ(driver.data().number(bestKey(14)), ending.best);
    EXPECT_EQ(driver.data().number("HST"), ending.best + 500);
    EXPECT_EQ(driver.data().flag("UL15"), ending.opensNext);
    EXPECT_EQ(driver.game->postFB.now, ending.posts);
    EXPECT_EQ(driver.shows("Points Scored"), ending.tallies);
}

INSTANTIATE_TEST_SUITE_P(Level14, EndingTest,
                         Values(Ending{24999, true, 0, 0, 0, false, false, false}, // below Bronze
                                Ending{99000, false, 0, 0, 0, false, false, false}, // never cleared
                                Ending{25000, true, 0, 1, 25000, true, false, false}, // at Bronze: no tally
                                Ending{49999, true, 0, 1, 49999, true, false, true},
                                Ending{50000, true, 40000, 2, 50000, true, true, true},
                                Ending{50000, true, 50000, 2, 50000, true, false, true}, // the same again
                                Ending{90000, true, 95000, 0, 95000, false, false, true}, // not a new best: all stays
                                Ending{120000, true, 0, 4, 120000, true, true, true}));

TEST_F(LevelTest, AnEmptyBoardAtTheEndStillCountsAsCleared) {
    clearBoard();
    level->score = 24000;
    level->endGame();
    EXPECT_EQ(level->bonusTotal, 1000);
    EXPECT_TRUE(driver.data().flag("UL15"));
}

TEST_F(LevelTest, TheTallyAddsUpToTheScoreAndLeadsToTheResult) {
    driver.data().store("bLV14", 100);
    start();
    clearBoard();
    driver.wait(1200);
    first(BallKind::Disc).body.moveTo(topLeftHole);
    driver.wait(1000);
    level->endGame();
    driver.wait(1500);
    EXPECT_TRUE(driver.shows("150 x 12 = 1,800"));
    EXPECT_TRUE(driver.shows("300 x 6 = 1,800"));
    EXPECT_TRUE(driver.shows("200 x 0 = 0"));
    EXPECT_TRUE(driver.shows("-100 x 1 = -100"));
    EXPECT_TRUE(driver.shows("BEETLE BONUS = 8,000"));
    EXPECT_TRUE(driver.shows("Total : 11,500"));
    driver.press("btnNext");
    driver.wait(1000);
    EXPECT_TRUE(driver.shows("You Scored 11,500"));
    driver.press("btnNext");
    driver.wait(50);
    EXPECT_EQ(driver.game->nextScene, "game15");
}

} // namespace
