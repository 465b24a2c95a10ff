/*
 * Plays levels 4 to 9 on the base class's driver and checks what is special to them: hints, spots,
 * tips, medals, the back key and the end of a game. Tests start a level by its number, then either
 * act through the driver or set score, disc and balls directly to reach a situation quickly. The
 * driver's clock has to be moved on before results are checked, since contacts, fades and cards
 * take game time.
 */
#include "board_test.h"

namespace {

// What levels 4 to 9 do otherwise than the later ones.
class EarlyLevelTest : public BoardTest {
protected:
    // Ends a game without playing it. A bonus above zero stands for a cleared board, so score and
    // clearing can be chosen apart from each other.
    void end(int score, bool cleared) {
        level->score = score;
        level->bonusTotal = cleared ? 1000 : 0;
        level->endGame();
        driver.wait(1200);
    }

    // The disc rolls over a spot, and what it releases is taken off the board.
    void pass(Point spot) {
        // After 150 ms for the contact, the released balls are removed so that they can't score or
        // disturb later passes, and the disc is parked away from the spot.
        level->disc.ball.body.moveTo(spot);
        driver.wait(150);
        for (Ball& ball : level->balls.all)
            if (ball.kind == BallKind::SpikyGiant || ball.kind == BallKind::BlueBouncer) level->balls.takeAway(ball);
        putDisc({160, 250});
    }
};

TEST_F(EarlyLevelTest, TheFirstTouchFadesTheNewsAndAims) {
    start(4);
    const char* news = "Slide your disc over\nyellow spots to fire\noff Spiky Giants.";
    ASSERT_TRUE(driver.shows(news));
    driver.drag({160, 280}, {160, 250});
    // The count and the hint below show that the drag which faded the news also took a shot.
    EXPECT_EQ(level->shotsLeft, 2);
    driver.wait(1100);
    EXPECT_FALSE(driver.shows(news));
    EXPECT_TRUE(driver.shows("2 more shots left."));
    driver.press("btnPlayAgain");
    driver.wait(200);
    EXPECT_EQ(driver.game->nextScene, "game4");
}

TEST_F(EarlyLevelTest, AYellowSpotFiresAgainInItsPlace) {
    start(5);
    pass({30, 80});
    // Counts what was made rather than what is on the board, as pass has already taken the giants
    // away.
    int first = made(BallKind::SpikyGiant);
    EXPECT_GE(first, 2);
    pass({30, 80});
    EXPECT_EQ(made(BallKind::SpikyGiant), first) << "not within half a second";
    // The second pass began 150 ms after the first and had to stay without effect. With its own
    // 150 ms and this wait, the third begins 800 ms after the first.
    driver.wait(500);
    pass({30, 80});
    EXPECT_GT(made(BallKind::SpikyGiant), first);
}

TEST_F(EarlyLevelTest, TenThousandPointsGiveAShotFromLevel5On) {
    for (int number : {4, 5}) {
        start(number);
        driver.tap(level->cueSpots.lit());
        // Read after the tap, so a shot that the tap costs doesn't blur the comparison.
        int before = level->shotsLeft;
        // Just under the threshold, so the beetles dropped into the hole carry the score over it
        // in play instead of by assignment.
        level->score = 9900;
        for (Ball& ball : level->balls.all)
            if (ball.kind == BallKind::PinkBeetle) ball.body.moveTo(level->def.holes[0].at);
        driver.wait(100);
        ASSERT_GE(level->score, 10000);
        // The comparison counts as 1 for level 5 and 0 for level 4.
        EXPECT_EQ(level->shotsLeft, before + (number == 5)) << "level " << number;
    }
}

TEST_F(EarlyLevelTest, TipsAndPowerUpsTakeTurnsInFront) {
    start(4);
    driver.press("btnPowerUp");
    // The power-ups are open at this point, so the tips have to push them aside and not merely
    // open.
    driver.press("btnQbig");
    EXPECT_TRUE(driver.shows("TIP 1"));
    EXPECT_FALSE(driver.shows("Your Powerups"));
    driver.press("btnNext");
    driver.press("btnQbig");
    EXPECT_TRUE(driver.shows("TIP 2")) << "a second press leaves them open";
    driver.press("BACK");
    EXPECT_FALSE(level->physics.paused);
    driver.press("btnQbig");
    EXPECT_TRUE(driver.shows("TIP 2")) << "the page is kept";
}

TEST_F(EarlyLevelTest, MedalsPopAndTakeThePlaceOfTheTipsUnlessOneIsJumpedOver) {
    // Starting at 1 wins the medals in order. Starting at 2 jumps over the first, and then medals
    // 2 to 4 must all appear without popping and leave the tips button and the replay button where
    // they were.
    for (int firstMedal : {1, 2}) {
        start(4);
        level->bonusTotal = 1000;
        for (int medal = firstMedal; medal <= 4; ++medal) {
            SCOPED_TRACE(testing::Message() << "medal " << medal << ", from " << firstMedal);
            // Marks count from 0, so medal 1 is reached at marks[0].
            level->score = level->marks[medal - 1];
            level->hud.refresh();
            driver.wait(250);
            const auto shown = pictures("medalMini" + std::to_string(medal));
            ASSERT_EQ(shown.size(), 1u);
            // 250 ms falls within the pop, when the picture is still larger than its normal size.
            EXPECT_EQ(shown[0]->scale.x > 1, firstMedal == 1);
            EXPECT_EQ(driver.button("btnQbig") == nullptr, firstMedal == 1);
            EXPECT_EQ(driver.button("btnPlayAgain")->position.x, firstMedal == 1 ? 195 : 160);
        }
    }
}

TEST_F(EarlyLevelTest, AShotRewritesTheShotHintWhichOnlyLevel3FadesIn) {
    auto opacityOf = [&](const std::string& words) {
        float opacity = 0;
        walk(*level->view, [&](Node& node) {
            auto* text = dynamic_cast<Text*>(&node);
            if (!text || text->words() != words) return;
            opacity = 1;
            // What the eye sees is the product of all alphas up to the root: a text at 0.5 in a
            // group at 0.5 gives 0.25. Words that don't show give 0.
            for (const Node* part = text; part; part = part->parent()) opacity *= part->alpha;
        });
        return opacity;
    };
    // At 250 ms the hint of level 3 has come a quarter of the way, while the others are at full
    // strength already.
    for (auto [number, words, opacity] :
         {std::tuple{3, "One more shot left.", 0.25f}, {4, "2 more shots left.", 1}, {7, "4 more shots left.", 1}}) {
        start(number);
        shoot();
        driver.wait(250);
        EXPECT_NEAR(opacityOf(words), opacity, 0.05f) << "level " << number;
    }
    // Level 7 from the last round is still running with 4 shots left, hence 5 in the hint.
    level->addShot();
    driver.wait(1000);
    EXPECT_NEAR(opacityOf("5 more shots left."), 0.5f, 0.05f);
}

TEST_F(EarlyLevelTest, ADiscThatIsSqueezedThroughTheWallStaysInPlay) {
    start(5);
    // Starts beyond the left wall and moving further out, so nothing in the field could bring it
    // back by itself.
    putDisc({-30, 265});
    level->disc.ball.body.setVelocity({-200, 0});
    driver.wait(tickMs);
    EXPECT_LT(length(disc() - Point{field.left, 265}), 25) << "at the nearest place, not on the cue spot";
    EXPECT_TRUE(field.holds(disc()));
    // The speed has turned from -200 to more than 150: the disc is sent back into play, not just
    // set down.
    EXPECT_GT(level->disc.ball.body.velocity().x, 150);
    EXPECT_EQ(level->score, 0);
}

TEST_F(EarlyLevelTest, ASpotComesBackHoweverLongAPauseDelaysTheEndOfTheContact) {
    const Point spot{25, 265};
    // Tries a range of pause lengths, because the fault to guard against would show only when the
    // pause ends close to the comeback.
    for (int ticks = 24; ticks < 36; ++ticks) { // round its comeback
        start(7);
        putDisc(spot);
        driver.wait(tickMs);
        level->powerUps.toggle();
        driver.wait(ticks * tickMs);
        level->powerUps.toggle();
        // Takes the disc off the spot after the pause, so the contact ends later than it would
        // have without one.
        pass({160, 100});
        driver.wait(1000);
        // Read after the detour, so whatever that pass released isn't taken for the spot's own.
        const int before = made(BallKind::BlueBouncer);
        pass(spot);
        EXPECT_GT(made(BallKind::BlueBouncer), before) << "after a pause of " << ticks << " ticks";
    }
}

TEST_F(EarlyLevelTest, LeavingATallyEndsItsTicking) {
    start(4);
    clearBoard();
    level->score = 5000;
    level->endGame();
    driver.wait(150);
    // The ticking must be running here, or finding it silent after leaving would prove nothing.
    ASSERT_FALSE(driver.audio.looping.empty());
    driver.stage->key("back");
    driver.wait(200);
    EXPECT_EQ(driver.scene(), "menu");
    EXPECT_TRUE(driver.audio.looping.empty());
}

TEST_F(EarlyLevelTest, TheBackKeyLeadsToTheMenuFromLevel4Alone) {
    start(5);
    driver.stage->key("back");
    driver.wait(200);
    EXPECT_EQ(driver.scene(), "game5");
    start(4);
    driver.stage->key("back");
    driver.wait(200);
    EXPECT_EQ(driver.scene(), "menu");
}

TEST_F(EarlyLevelTest, ALostGameOffersTipsInLevel5) {
    start(4);
    end(5000, false);
    EXPECT_TRUE(driver.shows("Use the Spiky Giants\nto knock all beetles\ninto the holes."));
    EXPECT_FALSE(driver.shows("YES"));

    start(5);
    // Cleared, yet lost: 5000 points are too few, while 10000 pass in the last part.
    end(5000, true);
    ASSERT_TRUE(driver.shows("YES"));
    driver.press("YES");
    EXPECT_TRUE(driver.shows("TIP 1"));
    EXPECT_FALSE(driver.shows("Try Again!"));
    driver.press("BACK");
    EXPECT_TRUE(driver.shows("Try Again!"));
    driver.press("btnPlayAgain");
    EXPECT_EQ(driver.game->nextScene, "game5");

    start(5);
    end(10000, true);
    EXPECT_FALSE(driver.shows("YES")) << "a passed game needs no tips";
}

TEST_F(EarlyLevelTest, ANewBestIsOfferedForPostingOnceLevel10IsOpen) {
    for (bool open : {false, true}) {
        driver.data().store("UL10", open);
        // Resetting the best makes 20000 a new best in both rounds, so the open level 10 is the
        // one thing that differs.
        driver.data().store("hs[5]", 0);
        start(5);
        end(20000, true);
        EXPECT_EQ(driver.game->postFB.now, open);
    }
}

} // namespace
