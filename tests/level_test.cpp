/*
 * Plays whole games through simulated touches and time, and checks scoring, shots, countdown,
 * trap, power-ups, sounds and endings. The fixture opens level 14 before a test body runs; the
 * tests then put balls straight onto holes, traps and spots, let the driver's clock run, and read
 * the level's fields, the texts and pictures on show and the sounds played. Many waits end just
 * before or just after a moment at which the level changes something, so a new timing in the game
 * needs new waits here. A parameterised part ends games with given scores and compares what is
 * stored, shown and submitted.
 */
#include "app/progress.h"
#include "board_test.h"

using namespace testing;

namespace {

// Places on the board of level 14, with y growing downwards. The trap holds the disc and brings
// ten beetles; a tap on the open floor raises the YES and NO question while the countdown still
// has time for it.
constexpr Point topLeftHole{31, 82}, trap{160, 172.4f}, openFloor{160, 250};
constexpr Point playAgainButton{195, 26}, yesButton{115, 330};

// The rules that all levels share, on the board of level 14.
class LevelTest : public BoardTest {
protected:
    // The fixture is built anew for each test, so a test may spoil the score or the board freely.
    // Tests that need another level, or values stored beforehand, call start again.
    LevelTest() { start(14); }

    void waitForCountdown(int number) {
        // Gives up after 2000 steps of 20 ms, which is 40 seconds of game time. The assertion that
        // follows returns from this helper only, so after a failure the calling test still runs
        // on.
        for (int step = 0; step < 2000 && level->endOfShots.countdown() != number; ++step) driver.wait(20);
        ASSERT_EQ(level->endOfShots.countdown(), number);
    }

    // Points enough for the next extra shot, as by balls that drop late.
    void earnShot() {
        // Goes to the next full ten thousand: 0 becomes 10,000 and 10,050 becomes 20,000. Writing
        // the score gives no shot by itself, because the level looks at it when a ball drops;
        // hence the beetle, whose 150 points stay within the same ten thousand.
        level->score = 10000 * (level->score / 10000 + 1);
        first(BallKind::BlueBeetle).body.moveTo(topLeftHole);
        driver.wait(50);
    }

    void choose(Point option) { // and begin anew
        // Going to the options leaves the level, so a new one is opened at the end and the choice
        // is tested on a game begun after it was made.
        driver.go("options");
        driver.tap(option);
        start(14);
    }

    int beetles() const { return level->balls.count(BallKind::BlueBeetle) + level->balls.count(BallKind::PinkBeetle); }
};

// Each kind is checked twice: after 100 ms the points are in and their words are on show, and 1500
// ms later the words are gone and the score is unchanged, so a ball in the hole isn't counted
// again on later ticks.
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

// The second beetle drops 400 ms after the first, while by the clock the first one's words may
// still be due to vanish. Their end must not take the newer "+300" away with it.
TEST_F(LevelTest, PointsStayToBeReadWhateverDroppedBefore) {
    first(BallKind::BlueBeetle).body.moveTo(topLeftHole);
    driver.wait(400);
    first(BallKind::PinkBeetle).body.moveTo(topLeftHole);
    driver.wait(300);
    EXPECT_TRUE(driver.shows("+300"));
}

// Five of the eight shots are used, so three are left and pay 1,000 each. The bonus falls due one
// second after the clearing, which is why 1100 ms are enough. The new rack has 10 blue and 6 pink
// beetles, fewer blue ones than the 12 of the opening.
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

// Opening and closing the panel on an empty board must not fill it, or the bonus would lose its
// reason. All eight shots are left here, so 8,000 points come with the rack of 16.
TEST_F(LevelTest, WhileABeetleBonusIsDueNothingElseRacks) {
    clearBoard();
    driver.press("btnPowerUp");
    driver.press("BACK");
    EXPECT_EQ(beetles(), 0);
    driver.wait(1100);
    EXPECT_EQ(level->bonusTotal, 8000);
    EXPECT_EQ(beetles(), 16);
}

// The trap is sprung halfway through the second that the bonus takes. The check comes 1500 ms
// after the clearing, when a bonus still pending would have paid and racked: 26 beetles instead of
// the trap's 10.
TEST_F(LevelTest, ATrapThatBringsBeetlesWithinTheSecondCallsOffTheBonus) {
    clearBoard();
    const int before = level->score;
    driver.wait(500);
    putDisc(trap);
    driver.wait(1000);
    EXPECT_EQ(level->bonusTotal, 0);
    EXPECT_EQ(level->score, before);
    EXPECT_EQ(beetles(), 10) << "the trap's, and no rack";

    clearBoard();
    driver.wait(1100);
    EXPECT_EQ(level->bonusTotal, 8000) << "the next clearing pays";
}

TEST_F(LevelTest, EachTenThousandPointsGiveAShotButNeverMoreThanAtTheStart) {
    auto shotsAt = [&](int score) {
        // Starts 150 short, so that the beetle's own points land on exactly the wanted score.
        level->score = score - 150;
        first(BallKind::BlueBeetle).body.moveTo(topLeftHole);
        driver.wait(50);
        return level->shotsLeft;
    };
    // Leaves 6 of 8 shots. 9,999 gives nothing, 10,000 gives the seventh, 19,999 nothing more and
    // 20,000 the eighth. At 30,000 the count is already at its limit, and the shot due there is
    // lost: after one more shot 30,150 still reads 7.
    shoot(2);
    for (auto [score, shots] : {std::pair{9999, 6}, {10000, 7}, {19999, 7}, {20000, 8}, {30000, 8}})
        EXPECT_EQ(shotsAt(score), shots) << score;
    shoot();
    EXPECT_EQ(shotsAt(30150), 7) << "the one too many isn't kept for later";
}

// The earned shot sets the countdown back to 10 and can be used straight away. For the next 800 ms
// the disc must never be within one unit of its spot, as it would be if the return to the spot
// were still pending when the shot was taken.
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

// From 9 down to 2 is seven steps of a second; the 150 ms of tolerance cover the 20 ms steps in
// which the helper looks. At 2 the question no longer comes and the play-again button is gone, and
// 2300 ms later the game is over after ten pips in all.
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
    // Longer than the ten seconds of a whole countdown, so a count that was still running would
    // have ended the game by now.
    driver.wait(12000);
    EXPECT_FALSE(level->gameOver);
}

// The question is asked twice, at 8 and at 6. Each time 1100 ms pass without an answer ending the
// game; NO lets the count reach 6, and only YES finishes it, without waiting for 0.
TEST_F(LevelTest, YesEndsTheGameAtOnceAndNoCountsOn) {
    shootAll();
    for (auto [number, answer] : {std::pair{8, "NO"}, {6, "YES"}}) {
        waitForCountdown(number);
        driver.tap(openFloor);
        driver.wait(1100);
        EXPECT_FALSE(level->gameOver);
        driver.press(answer);
    }
    EXPECT_TRUE(level->gameOver);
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
    // Taps the place rather than pressing the button by name, since the point is that nothing at
    // that place answers any more once the panel has been open.
    driver.tap(yesButton);
    driver.wait(200);
    EXPECT_FALSE(level->gameOver);
}

// The finger goes down on YES before the shot comes back and is lifted after it. A button that
// decided on the lift alone would end a game that has a shot to play.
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

// Twenty seconds behind the panel are twice the length of the countdown, which still stands at 10.
// After BACK it must reach 9, so it was only halted and not dropped.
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

// A drop that costs is one by a free disc; a disc under a hold falls without the -100. backMs is
// when the disc stands on its spot again, and inPlayMs is when its hold ends. In level 14 the two
// fall together at 600 ms after a drop that costs, while a free one is back at 200 and still held
// until 600.
TEST_F(LevelTest, AFallenDiscComesBackOnce) {
    struct {
        int number;
        bool costs;
        double backMs, inPlayMs;
    } const cases[]{{14, true, 600, 600}, {14, false, 200, 600}, {20, true, 200, 600}, {25, false, 210, 500}};
    for (const auto& [number, costs, backMs, inPlayMs] : cases) {
        SCOPED_TRACE(testing::Message() << "level " << number << (costs ? "" : ", for free"));
        start(number);
        const Point spot = level->cueSpots.lit();
        // The hold must be on when the hole feels the disc, and is lifted one tick later so that
        // isHeld below tells of the return alone.
        if (!costs) level->disc.hold(Hold::Switch);
        putDisc(hole());
        driver.wait(tickMs);
        level->disc.release(Hold::Switch);

        int pops = 0;
        bool swollen = false;
        for (int tick = 1; tick < 120; ++tick) {
            driver.wait(tickMs);
            const double ms = tick * tickMs;
            // This window exists only for the row with backMs 600, where it runs from 240 to 580
            // ms. For 200 and 210 it is empty, and the check is passed over.
            if (ms > 240 && ms < backMs - 20) {
                EXPECT_FALSE(level->disc.ball.node.shows()) << ms;
                EXPECT_FALSE(field.holds(disc())) << "nothing unseen to bounce off";
            }
            // Both sides are truth values: the disc is on its spot exactly when backMs has gone
            // by. The 20 ms on either side are left out, as the change falls on some tick near
            // that time; the hold below gets 40 ms.
            if (std::abs(ms - backMs) > 20) {
                EXPECT_EQ(length(disc() - spot) < 0.01f, ms > backMs) << ms;
            }
            if (std::abs(ms - inPlayMs) > 40) {
                EXPECT_EQ(level->disc.isHeld(), ms < inPlayMs) << ms;
            }
            // std::exchange stores the new reading and hands back the old one, so a pop counts
            // only on the tick where the scale first passes 1.4. A disc that stays swollen for
            // many ticks is one pop, and a second return would show as two.
            const bool was = std::exchange(swollen, level->disc.ball.node.scale.x > 1.4f);
            pops += swollen && !was;
        }
        EXPECT_EQ(pops, 1);
        EXPECT_EQ(level->score, costs ? -100 : 0);
    }
}

// Level 15 is the last with the colon from the start. One shot leaves the words as they are, and
// when all shots are gone the colon is there although the score is still 0.
TEST_F(LevelTest, FromLevel16OnTheScoreHasNoColonUntilItIsWrittenAnew) {
    for (auto [number, words] : {std::pair{15, "Score: 0"}, {16, "Score 0"}, {27, "Score 0"}}) {
        start(number);
        shoot();
        EXPECT_TRUE(driver.shows(words)) << "level " << number;
        shootAll();
        EXPECT_TRUE(driver.shows("Score: 0")) << "level " << number;
    }
}

// The 22 blue beetles are the 12 of the opening and the trap's 10. They come once for the whole
// stay, and a shot tried meanwhile uses nothing up. After the hold the disc is back on the lit
// spot.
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
    // Sends a fast beetle from 30 units above straight down into the held disc, which must not
    // move by even a fraction.
    beetle.body.moveTo(trap - Point{0, 30});
    beetle.body.setVelocity({0, 1000});
    driver.wait(100);
    EXPECT_EQ(level->disc.ball.node.position, trap) << "nothing knocks it out";
}

// Live spots are counted by their picture. One short pass of the disc makes four giants; 500 ms
// later no spot is live, and after another second exactly one is, so at no checked moment are
// there two.
TEST_F(LevelTest, OneYellowSpotIsLiveAfterAnotherAndAPassFiresTwice) {
    auto liveSpots = [&] { return pictures("pocketCue").size(); };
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

TEST_F(LevelTest, PullBackShootsTheOtherWay) {
    // Both times the finger goes up by 10. With ON the disc must run down, so its y speed is
    // positive; with OFF it follows the finger, and the factor -1 lets one comparison serve both.
    for (auto [choice, way] : {std::pair{Point{195, 230}, 1.0f}, {{255, 230}, -1}}) { // ON, OFF
        choose(choice);
        driver.drag(disc(), disc() - Point{0, 10});
        EXPECT_GT(level->disc.ball.body.velocity().y * way, 10);
    }
}

TEST_F(LevelTest, WithoutSoundEffectsAGameIsSilent) {
    // The second round isn't mere repetition: it shows that this same game does make each of the
    // listed effects, without which the silence of the first round would prove nothing.
    for (auto [choice, sounds] : {std::pair{Point{255, 165}, false}, {{195, 165}, true}}) { // OFF, ON
        choose(choice);
        driver.audio.played.clear();
        driver.drag(disc(), {160, 470});
        driver.wait(1000);
        clearBoard();
        // Above the 25,000 of Bronze on a cleared board, so that the game ends well and btnNext is
        // there to press.
        level->score = 30000;
        level->endGame();
        driver.wait(2000);
        driver.press("btnNext");
        driver.wait(1000);
        for (const char* effect : {"oggCueShot", "oggPop", "oggTic", "oggTing", "oggBellBron"})
            EXPECT_EQ(played(effect) > 0, sounds) << effect;
        if (!sounds) {
            EXPECT_THAT(driver.audio.played, Each(AnyOf("theme", "silence")));
        }
    }
}

TEST_F(LevelTest, IsOnTheDiskAsTheLastOnePlayedAsSoonAsItOpens) {
    // Opens a second SaveBox on the folder instead of asking the driver's own, so the page must
    // already have been written out.
    EXPECT_EQ(lastPage(SaveBox(driver.dataFolder())), "levels1018");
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

// The disc is moved 30 units off its spot while the finger is still down. Lifting the finger far
// away would otherwise be a strong shot from a place where none may be taken.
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

    // Level 10 has a bump in the wall, so being right of the wall's line isn't enough; the beetle
    // has to come back at an x beyond 35.
    start(10);
    Ball& behindBump = first(BallKind::BlueBeetle);
    behindBump.body.moveTo({-20, 264});
    driver.wait(500);
    EXPECT_GT(behindBump.body.position().x, 35) << "not inside the bump";
}

// One use takes 1,000 from a stock of 10,000, and the panel shows the rest in thousands as "(9)".
// A second tap on the same row changes nothing, so BBS stays at 9,000.
TEST_F(LevelTest, EachPowerUpIsSpentOnceAGame) {
    driver.press("btnPowerUp");
    driver.press("USE"); // the last row: Blue Bouncers
    driver.wait(200);
    EXPECT_EQ(made(BallKind::BlueBouncer), 8);
    EXPECT_EQ(SaveBox(driver.dataFolder()).number("BBS"), 9000);
    driver.press("btnPowerUp");
    EXPECT_TRUE(driver.shows("(9)"));
    driver.tap({47, 289}); // the same again
    int offered = 0;
    // Ends when press finds no USE any more; the limit of 10 only keeps a failing test from
    // running forever. The three offers include the Bonus Shot, which is refused and so keeps its
    // 10,000.
    for (; offered < 10 && driver.press("USE"); driver.press("btnPowerUp"), driver.press("OK")) ++offered;
    EXPECT_EQ(offered, 3) << "each of the others";
    const SaveBox saved(driver.dataFolder());
    for (const char* key : {"BBS", "BGS", "BSB"}) EXPECT_EQ(saved.number(key), 9000) << key;
    EXPECT_EQ(saved.number("QJ"), 10000) << "a Bonus Shot is refused while all shots are left";
}

TEST_F(LevelTest, NoPowerUpIsUsedWithoutAStock) {
    // With 0 the row must do nothing and the stock must not go below 0; with 1000, exactly one
    // use, it makes eight bouncers and leaves 0. The tap goes by place, so it is made whether or
    // not the row offers USE.
    for (int stock : {0, 1000}) {
        driver.data().store("BBS", stock);
        start(14);
        driver.press("btnPowerUp");
        driver.tap({47, 289}); // USE of the last row
        driver.wait(200);
        EXPECT_EQ(made(BallKind::BlueBouncer), stock ? 8 : 0);
        EXPECT_EQ(driver.data().number("BBS"), 0);
    }
}

TEST_F(LevelTest, BallsStandStillBehindThePanelAndRollOnAfterIt) {
    driver.drag(disc(), disc() - Point{0, 10});
    driver.press("btnPowerUp");
    const Point stood = disc();
    driver.wait(1000);
    EXPECT_EQ(disc(), stood);
    driver.press("BACK");
    driver.wait(200);
    EXPECT_LT(disc().y, stood.y - 1);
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

// Once a way out is chosen, a later tap on another button can't replace the next scene, and USE
// spends nothing from the stock.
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

// The beetle lifts the score from 100 below the second mark to 50 above it, and the disc takes it
// to 50 below again. medal() follows the score down to 1, but the small picture of the second
// medal stays. The bonus of 1,000 makes the board count as cleared.
TEST_F(LevelTest, TheSmallMedalNeverFallsBack) {
    level->bonusTotal = 1000;
    level->score = level->marks[1] - 100; // Bronze is jumped over
    first(BallKind::BlueBeetle).body.moveTo(topLeftHole);
    driver.wait(50);
    putDisc(topLeftHole);
    driver.wait(50);
    ASSERT_EQ(level->medal(), 1);
    EXPECT_THAT(pictures("medalMini1"), IsEmpty());
    EXPECT_THAT(pictures("medalMini2"), SizeIs(1));
}

TEST_F(LevelTest, WhyAGameWasLostStandsInTheMiddle) {
    for (auto [number, cleared] : {std::pair{8, false}, {14, false}, {14, true}}) {
        start(number);
        level->bonusTotal = cleared ? 1000 : 0;
        level->endGame();
        driver.wait(1000);
        std::vector<float> middles;
        walk(*level->view, [&](Node& node) {
            if (!dynamic_cast<Text*>(&node)) return;
            // Turns a text's position into its middle whatever its anchor: an anchor of 0 adds
            // half the width, 0.5 adds nothing and 1 takes half away. Exactly two texts must stand
            // at 160.
            middles.push_back(node.position.x + (0.5f - node.anchor.x) * node.size().width);
        });
        EXPECT_THAT(middles, ElementsAre(160, 160)) << "level " << number;
    }
}

TEST_F(LevelTest, SpotsFireWhatTheirLevelSays) {
    struct {
        int number;
        Point spot;
        BallKind helper;
        int byDisc, byPowerUp;
        float usePlace;
    } const cases[]{{7, {45, 265}, BallKind::BlueBouncer, 2, 6, 230}, // feels the disc from further away
                    {12, {85, 265}, BallKind::BlueBouncer, 1, 4, 264},
                    {27, {160, 90}, BallKind::SpikyGiant, 1, 4, 212}};
    for (const auto& [number, spot, helper, byDisc, byPowerUp, usePlace] : cases) {
        start(number);
        putDisc(spot);
        while (!made(helper) && driver.stage->time() < 10000) driver.wait(tickMs);
        EXPECT_EQ(made(helper), byDisc) << "level " << number;
        // A new game for the power-up, so that the helpers fired by the disc aren't counted with
        // its own.
        start(number);
        driver.press("btnPowerUp");
        driver.tap({47, usePlace});
        driver.wait(110);
        EXPECT_EQ(made(helper), byPowerUp) << "level " << number;
    }
}

TEST_F(LevelTest, ACoinSendsTheBouncerUpOrDown) {
    int down = 0;
    for (int game = 0; game < 20; ++game) {
        start(12);
        putDisc({85 + 16, 265});
        driver.wait(2 * tickMs);
        down += first(BallKind::BlueBouncer).body.velocity().y > 0;
    }
    // Allows 4 to 16 of the 20 games to send the bouncer down. A fair coin falls outside that
    // about once in 390 runs, while a bouncer that always goes one way fails at once.
    EXPECT_THAT(down, AllOf(Gt(3), Lt(17)));
}

TEST_F(LevelTest, TheSameSeedPlaysTheSameGameWhateverCameBefore) {
    auto play = [&] {
        // Seeds before the start, so that whatever the opening draws is repeated as well. Between
        // the two plays another game is begun and runs for two seconds, and score and disc must
        // still match exactly.
        driver.game->random.seed(7);
        start(14);
        driver.drag(disc(), {160, 470});
        driver.wait(5000);
        return std::pair{level->score, disc()};
    };
    const auto once = play();
    driver.press("btnPlayAgain");
    driver.wait(2000);
    EXPECT_EQ(play(), once);
}

// How games end: the score, whether the board was cleared, and what of it is stored.
struct Ending {
    // The first three fields set the game up and the others are what must be found afterwards.
    // medal is what LM14 holds, so 0 also stands for a medal that wasn't stored.
    int score;
    bool cleared;
    int oldBest;
    int medal;
    int best;
    bool opensNext;
    bool posts;
    bool tallies;
    // Has a default so that the rows that submit nothing may leave it out.
    bool submits = false;
};

class EndingTest : public LevelTest, public WithParamInterface<Ending> {};

TEST_P(EndingTest, DecidesMedalAndProgress) {
    const Ending& ending = GetParam();
    driver.data().store(bestKey(14), ending.oldBest);
    // The total keeps 500 points beyond this level's best, as if from other levels. It must rise
    // by just as much as the best does: 40,500 becomes 50,500 when 40,000 gives way to 50,000.
    driver.data().store("HST", ending.oldBest + 500);
    std::map<std::string, int> submitted;
    driver.services.setHighScore = [&](const std::string& board, int score) { submitted[board] = score; };
    // Family, sign-in and permission are the same for each row, so whether scores are submitted
    // depends on the ending alone.
    driver.game->profile.family = Family::Ios;
    driver.game->signedIn = true;
    allowScores(driver.data());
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
    const std::map<std::string, int> scores{{"QJ_level_5", ending.score}, {"QJ_total_1", ending.score + 500}};
    EXPECT_EQ(submitted, ending.submits ? scores : decltype(scores){});
}

// Rows sit on both sides of each limit: 24,999 and 25,000 for Bronze, 49,999 and 50,000 for the
// next medal. Equalling the old best stores the medal and submits, but doesn't post; falling short
// of it still shows the tally.
INSTANTIATE_TEST_SUITE_P(Level14, EndingTest,
                         Values(Ending{24999, true, 0, 0, 0, false, false, false}, // below Bronze
                                Ending{99000, false, 0, 0, 0, false, false, false}, // never cleared
                                Ending{25000, true, 0, 1, 25000, true, false, false}, // at Bronze: no tally
                                Ending{49999, true, 0, 1, 49999, true, false, true, true},
                                Ending{50000, true, 40000, 2, 50000, true, true, true, true},
                                Ending{50000, true, 50000, 2, 50000, true, false, true, true}, // the same again
                                Ending{90000, true, 95000, 0, 95000, false, false, true}, // not a new best: all stays
                                Ending{120000, true, 0, 4, 120000, true, true, true, true}));

TEST_F(LevelTest, AnEmptyBoardAtTheEndStillCountsAsCleared) {
    clearBoard();
    // Together with the 1,000 that an empty board brings, this is exactly the 25,000 of Bronze.
    // Level 15 opens only if the bonus is in the score before the medal is decided.
    level->score = 24000;
    level->endGame();
    EXPECT_EQ(level->bonusTotal, 1000);
    EXPECT_TRUE(driver.data().flag("UL15"));
}

TEST_F(LevelTest, TheTallyAddsUpToTheScoreAndLeadsToTheResult) {
    // Without an old best, a game below Bronze shows no tally, as the row with 24,999 points has
    // it. This one ends lower still, with a best already stored.
    driver.data().store("bLV14", 100);
    start(14);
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
    // 1,800 and 1,800 for the beetles, nothing at 200, 100 off for the disc and 8,000 of bonus
    // make 11,500, the same figure that the result shows next.
    EXPECT_TRUE(driver.shows("Total : 11,500"));
    driver.press("btnNext");
    driver.wait(1000);
    EXPECT_TRUE(driver.shows("You Scored 11,500"));
    driver.press("btnNext");
    driver.wait(50);
    EXPECT_EQ(driver.game->nextScene, "game15");
}

} // namespace
