/*
 * Checks the machinery of single levels: chameleon, cue spots that take turns, turning blocks,
 * sliding sticks, corner kickers, green switches and thrusters. A test opens its level, mostly
 * bare of other balls, sets one thing off by placing the disc or rolling a ball, and lets a
 * counted number of ticks or milliseconds pass. It then compares pictures, places, speeds and
 * score with values worked out beforehand. Since chance hits are swept away, an extra beetle is
 * often put back so that the board doesn't stand empty when something drops.
 */
#include "board_test.h"

using namespace testing;
using enum BallKind;

namespace {

class MechanicsTest : public BoardTest {
protected:
    // Takes all balls but the disc off the board, so that nothing happens by chance; no bonus follows.
    void sweep() {
        // Walks balls.all while taking balls away, so takeAway must not disturb the iteration. The
        // balls vanish without dropping, so they bring no points either.
        for (Ball& ball : level->balls.all)
            if (ball.kind != Disc) level->balls.takeAway(ball);
    }
    void startBare(int number) {
        open(number);
        sweep();
        driver.wait(500);
    }
    void ticks(int count) { driver.wait(count * tickMs); }

    // The disc is there for one tick, and then back where it was.
    void visit(Point place) {
        // The place is remembered before the disc moves, so a visit leaves the aim of the test
        // where it was. One tick is enough for a spot or switch to feel the disc, and too short
        // for it to be carried off. The visit itself also moves the machines on by a tick.
        Point before = disc();
        putDisc(place);
        ticks(1);
        putDisc(before);
    }

    Ball& roll(BallKind kind, Point from, Point velocity) {
        Ball& ball = level->balls.add(kind, from);
        ball.body.setVelocity(velocity);
        return ball;
    }

    std::vector<Point> places(const std::string& picture) const {
        std::vector<Point> all;
        for (const Image* image : pictures(picture)) {
            const Transform place = placeOf(*image);
            // Rounds to whole units so that lists of places can be compared exactly, in the order
            // in which the pictures are found.
            all.push_back({std::round(place.x0), std::round(place.y0)});
        }
        return all;
    }

    // The row is the height of the power-up's USE in the panel, which differs between levels.
    void useGreenSpinners(float row) {
        driver.press("btnPowerUp");
        driver.tap({47, row});
    }
};

// Chameleon

TEST_F(MechanicsTest, TheChameleonDoublesBlueBeetlesOnceAndComesBackWithTheBonus) {
    start(8);
    first(BlueBeetle).body.moveTo(hole());
    driver.wait(50);
    level->disc.hold(Hold::Spot); // it feels a held disc, too
    visit({160, 365});
    level->disc.release(Hold::Spot);
    first(PinkBeetle).body.moveTo(hole()); // a drop before the change doesn't bring it back
    driver.wait(200);
    EXPECT_EQ(level->balls.count(GreenBeetle), 0);
    driver.wait(700);
    EXPECT_THAT(pictures("ball2"), SizeIs(7));
    EXPECT_THAT(pictures("cameleon"), IsEmpty());
    EXPECT_EQ(played("oggTwang"), 1);

    clearBoard();
    EXPECT_EQ(level->score, 150 + 7 * 300 + 2 * 300);
    EXPECT_THAT(level->tallyRows(), ElementsAre(FieldsAre(_, 150, 1), FieldsAre(_, 300, 7),
                                                FieldsAre(_, 300, 2), _, _, _));
    driver.wait(1050);
    EXPECT_EQ(level->balls.count(BlueBeetle), 8);
    EXPECT_THAT(pictures("cameleon"), SizeIs(1));
}

TEST_F(MechanicsTest, TheChameleonLeavesWithTheLastBlueBeetleButNotInLevel8) {
    for (int number : {8, 19}) {
        start(number);
        for (Ball& ball : level->balls.all)
            if (ball.kind == BlueBeetle) ball.body.moveTo(hole());
        driver.wait(100);
        // The comparison gives a size of 1 for level 8 and 0 for level 19.
        EXPECT_THAT(pictures("cameleon"), SizeIs(number == 8)) << "level " << number;
    }
}

// The trap is entered first and the chameleon touched half a second later, so both are under way
// at once. When the chameleon's 800 ms run out, after the trap has brought it back, they must not
// take it away again.
TEST_F(MechanicsTest, ATrapBringsTheChameleonBackToStay) {
    startBare(18);
    putDisc({160, 385});
    driver.wait(500);
    sweep();
    visit({160, 180}); // its 800 ms would end after the trap's
    driver.wait(1200);
    ASSERT_EQ(played("oggTwang"), 1);
    EXPECT_THAT(pictures("cameleon"), SizeIs(1));
}

// Cue spots that take turns

TEST_F(MechanicsTest, TheDiscComesBackOnTheLitSpotAndTheLightMovesOn) {
    startBare(25);
    const Point turns[]{{77, 355}, {243, 175}, {243, 355}, {77, 175}, {77, 355}};
    level->balls.add(PinkBeetle, {160, 130});
    for (int turn = 0; turn < 4; ++turn) {
        EXPECT_THAT(places("cueSpot"), ElementsAre(turns[turn]));
        putDisc(hole());
        driver.wait(250);
        EXPECT_LT(length(disc() - turns[turn]), 0.01f);
        driver.wait(200);
        EXPECT_EQ(level->cueSpots.lit(), turns[turn]) << "not before the disc is in play";
        driver.wait(400);
    }
    EXPECT_THAT(places("cueSpot"), ElementsAre(turns[4]));
    EXPECT_EQ(level->score, -400);
}

TEST_F(MechanicsTest, ADiscThatIsShotAsItArrivesIsNotPulledBack) {
    startBare(27);
    level->balls.add(PinkBeetle, {60, 120});
    putDisc(hole());
    driver.wait(250);
    // Shoots between the return and the end of the hold. The disc must then keep going down from
    // 365, with nothing left pending that sets it back on the spot.
    driver.drag(disc(), disc() + Point{0, 10}, 50);
    EXPECT_EQ(level->shotsLeft, 7);
    driver.wait(600);
    EXPECT_GT(disc().y, 365 + 15);
}

// With no shots left the two levels differ. In 11 the disc stays held and the light on its first
// spot until a shot is added; in 16 it is let go and the turn has already moved to 1. In both, the
// added shot finds the disc on the first spot and moves the light no further.
TEST_F(MechanicsTest, ATrapAfterTheLastShotLeavesTheDiscOutOfPlayInLevel11) {
    for (int number : {11, 16}) {
        startBare(number);
        shootAll();
        putDisc({160, 265});
        driver.wait(100);
        sweep();
        level->balls.add(PinkBeetle, {260, 350});
        driver.wait(1200);
        EXPECT_EQ(level->disc.isHeld(), number == 11);
        EXPECT_EQ(level->cueSpots.turn(), number == 16);
        level->addShot();
        driver.wait(600);
        EXPECT_FALSE(level->disc.isHeld());
        EXPECT_LT(length(disc() - level->cueSpots.first()), 0.01f);
        EXPECT_EQ(level->cueSpots.turn(), number == 16) << "the light stays";
    }
}

TEST_F(MechanicsTest, TheLitSpotSaysWhereBeetlesHatch) {
    startBare(27);
    // The nests swap as the light moves on, which takes a drop of the disc and the 800 ms until it
    // is in play again. Old beetles are swept between the rounds, so that first finds one that has
    // just hatched.
    for (Point nest : {Point{80, 240}, Point{240, 240}}) {
        level->refill();
        EXPECT_LT(length(first(PinkBeetle).node.position - nest), 5);
        putDisc(hole());
        ticks(1);
        sweep();
        driver.wait(800);
    }
}

TEST_F(MechanicsTest, ATrapOfLevel20TakesADiscThatIsBackButNotYetInPlay) {
    startBare(20);
    putDisc(hole());
    driver.wait(300);
    // 300 ms after the drop, between the return at 200 and the end of the hold at 600. A trap that
    // passed over each held disc would bring nothing here.
    ASSERT_TRUE(level->disc.isHeld() && !level->disc.isAway());
    putDisc({160, 155});
    driver.wait(50);
    EXPECT_EQ(level->balls.count(BlueBeetle), 5);
    driver.wait(800);
    EXPECT_FALSE(level->disc.isHeld());
}

// Turning blocks and sliding sticks

TEST_F(MechanicsTest, BlocksTurnADegreeATickAlsoBehindThePanelUntilTheGameEnds) {
    struct {
        int number, ticks;
        std::vector<float> angles;
    } const cases[]{{12, 91, {181, 271, 91, 1}}, {12, 183, {89, 179, -1, -91}}, {12, 184, {90, 180, 0, -90}},
                    {21, 181, {181, 361}},       {21, 363, {-1, 179}},          {21, 364, {0, 180}},
                    {16, 370, {10}},             {20, 100, {100, 280}}};
    for (const auto& [number, count, angles] : cases) {
        open(number);
        // Opens the panel before the first tick, so that the whole count runs behind it.
        level->powerUps.toggle();
        ticks(count);
        level->endGame();
        // These five ticks come after the end of the game and must not show in the angles.
        ticks(5);
        std::vector<float> seen;
        walk(level->layers.machines, [&](Node& node) {
            if (dynamic_cast<Sprite*>(&node)) seen.push_back(node.rotation);
        });
        EXPECT_THAT(seen, Pointwise(FloatNear(0.01f), angles)) << "level " << number << " after " << count;
    }
}

TEST_F(MechanicsTest, ABlockDoublesABallsSpeedAndLetsItGoAgain) {
    startBare(12); // the first arm points 30 degrees below the top wall
    // The ball comes in at about 600 units a second, so more than 1000 means that the block has
    // nearly doubled it.
    Ball& ball = roll(PinkBeetle, {82 + 35, 110 + 20}, {-520, -300});
    ticks(5);
    EXPECT_GT(length(ball.body.velocity()), 1000);

    // Starts a ball in the middle of the cross in 24 directions, 15 degrees apart. Hits that
    // double the speed could keep it bouncing between the arms; it has to be 60 units out within
    // 1200 ticks and never faster than 7,200.
    for (int turn = 0; turn < 360; turn += 15) {
        startBare(16);
        Ball& caught = roll(BlueBeetle, {160, 265}, turned({3000, 0}, static_cast<float>(turn)));
        float fastest = 0;
        for (int tick = 0; tick < 1200 && length(caught.node.position - Point{160, 265}) < 60; ++tick) {
            ticks(1);
            fastest = std::max(fastest, length(caught.body.velocity()));
        }
        EXPECT_GE(length(caught.node.position - Point{160, 265}), 60) << "still inside the cross, from " << turn;
        EXPECT_LE(fastest, 2 * 3600);
    }
}

// In level 15 the first stick goes from 160 to 221 in 61 ticks, back to 98 at tick 184 and home to
// 160 at 246, while the second mirrors it. In level 23 a round takes 346 ticks, and ten rounds
// must end at 265 without any drift.
TEST_F(MechanicsTest, SticksSlideAUnitATickAndCarryTheirSpots) {
    struct {
        int number, ticks;
        Point first, second;
    } const cases[]{{15, 61, {221, 210}, {99, 320}},  {15, 184, {98, 210}, {222, 320}},
                    {15, 246, {160, 210}, {160, 320}}, {23, 86, {20, 351}, {300, 179}},
                    {23, 259, {20, 178}, {300, 352}},  {23, 10 * 346, {20, 265}, {300, 265}}};
    for (const auto& [number, count, first, second] : cases) {
        open(number);
        level->powerUps.toggle();
        ticks(count);
        level->endGame();
        ticks(5);
        // The spots sit 40 units to either side of a stick's middle, along the way it lies: across
        // in level 15, upright in level 23.
        const Point end = number == 15 ? Point{40, 0} : Point{0, 40};
        EXPECT_THAT(places("bumperStick1"), ElementsAre(first, second)) << "level " << number << " after " << count;
        EXPECT_THAT(places("pocketCue2"), ElementsAre(first - end, first + end, second - end, second + end));
    }
}

TEST_F(MechanicsTest, ACarriedSpotFiresWhereItIs) {
    startBare(15);
    for (int round = 0; round < 2; ++round) { // the second time it has slid on while it was spent
        // The spot's place is read afresh in each round, because the stick has slid on since. A
        // bouncer found near the place of the first round would mean that the spot fires from
        // where it was built.
        visit(places("pocketCue2")[1] + Point{8, -10});
        ticks(1);
        EXPECT_LT(length(first(BlueBouncer).node.position - places("pocketCue2")[1]), 65) << "one tick's flight";
        ticks(2);
        sweep();
        driver.wait(600);
    }
    EXPECT_GE(made(BlueBouncer), 4);
}

// Corner kickers

TEST_F(MechanicsTest, EachCornerKicksABallBackTwiceAndPays) {
    for (Point corner : {Point{30, 80}, Point{290, 80}, Point{30, 450}, Point{290, 450}}) {
        startBare(26);
        // Points from the corner to the middle of the board: {1, 1} for the upper left and {-1,
        // -1} for the lower right. Multiplying a speed by it makes inward positive for all four
        // corners.
        const Point inwards{corner.x < 160 ? 1.0f : -1.0f, corner.y < 265 ? 1.0f : -1.0f};
        Ball& ball = roll(PinkBeetle, corner + inwards * 15, inwards * -10);
        driver.wait(400);
        // Two kicks at 50 points. The tally lists them in a row of their own, and the disc's row
        // stays at 0.
        EXPECT_EQ(level->score, 100);
        EXPECT_GT(ball.body.velocity().x * inwards.x, 50);
        EXPECT_GT(ball.body.velocity().y * inwards.y, 50);
        driver.wait(250);
        EXPECT_TRUE(driver.shows("Score: 100"));
        EXPECT_THAT(level->tallyRows(), ElementsAre(_, _, _, FieldsAre(_, 50, 2), FieldsAre(_, -100, 0)));
    }
}

// One shot is used first, so that there is room for another. The kick's 100 points carry 9,950
// past 10,000, yet the seven shots stay until a ball drops. Then the switch holds the disc, and
// the same corner pays it nothing.
TEST_F(MechanicsTest, AKickGivesNoShotAndLeavesAHeldDiscAlone) {
    startBare(17);
    shoot();
    level->score = 9950;
    visit({42, 92});
    ticks(2);
    EXPECT_EQ(level->score, 10050);
    EXPECT_EQ(level->shotsLeft, 7) << "until the next drop";
    visit({110, 265}); // a switch
    visit({42, 92});
    ticks(2);
    EXPECT_EQ(level->score, 10050);
}

// More-green switches

TEST_F(MechanicsTest, ASwitchBringsTheGreenSpotsAndIsReadyWhenTheLastIsGone) {
    startBare(19);
    const Point theSwitch{60, 265};
    auto isBright = [&] { return pictures("moreStarGr")[0]->alpha > 0.5f; };
    EXPECT_THAT(pictures("pocketStarGr"), IsEmpty());
    visit(theSwitch);
    driver.wait(900);
    ASSERT_THAT(pictures("pocketStarGr"), SizeIs(8));
    // The list of places is made once, before the first spot is used up, so the loop still reaches
    // all eight. The switch is visited again in each round while dim and must do nothing; the
    // single sound at the end proves it.
    for (Point spot : places("pocketStarGr")) {
        EXPECT_FALSE(isBright());
        visit(theSwitch);
        visit(spot);
        ticks(3);
        sweep();
        driver.wait(150);
    }
    EXPECT_TRUE(isBright());
    EXPECT_EQ(played("oggPpwa"), 1);

    useGreenSpinners(212);
    driver.wait(600);
    EXPECT_THAT(pictures("pocketStarGr"), SizeIs(8));
    EXPECT_FALSE(isBright());
}

// The switch's hold has to be on before the spot and the hole are reached, which is why the order
// of the visits matters. Neither bouncers nor the -100 may come, and the tally's disc row stays at
// 0. A fall for free also leaves the thrusters out, unlike one that costs.
TEST_F(MechanicsTest, ADiscThatASwitchHoldsFiresNoSpotAndFallsForFree) {
    startBare(19);
    level->balls.add(PinkBeetle, {160, 350});
    driver.tap({160, 470});
    visit({60, 265});
    visit({70, 170});
    putDisc(hole());
    driver.wait(200);
    EXPECT_FALSE(driver.shows("-100"));
    driver.wait(700);
    EXPECT_EQ(made(BlueBouncer), 0);
    EXPECT_EQ(level->score, 0);
    EXPECT_EQ(level->tallyRow(Disc).count, 0);
    EXPECT_EQ(disc(), level->cueSpots.lit());
    EXPECT_THAT(places("thruster"), ElementsAre(Point{160, 474}, Point{160, 55})) << "they stay out";
}

// Thrusters

TEST_F(MechanicsTest, WallThrustersPushFromATapUntilTheDiscFalls) {
    struct {
        int number;
        Point nose, inwards; // of one that is out
    } const cases[]{{18, {52, 265}, {1, 0}}, {18, {268, 265}, {-1, 0}}, {19, {160, 427}, {0, -1}},
                    {19, {160, 102}, {0, 1}}};
    for (const auto& [number, nose, inwards] : cases) {
        // Sends a ball from 17 units before the nose towards the wall at 60 and returns its speed
        // inwards 150 ms later. Below 0 it is still running outwards, so nothing pushed; above 300
        // it was thrown back. The ball is then removed so that it can't meet the next one.
        auto speedBack = [&] {
            Ball& ball = roll(PinkBeetle, nose + inwards * 17, inwards * -60);
            driver.wait(150);
            Point velocity = ball.body.velocity();
            level->balls.takeAway(ball);
            return velocity.x * inwards.x + velocity.y * inwards.y;
        };
        startBare(number);
        EXPECT_LT(speedBack(), 0);
        driver.tap(nose - inwards * 30);
        EXPECT_GT(speedBack(), 300) << "level " << number << " at " << nose.x << ", " << nose.y;
        putDisc(hole());
        driver.wait(150);
        EXPECT_LT(speedBack(), 0);
        driver.wait(900);
        EXPECT_FALSE(driver.shows("Tap"));
    }
}

// Both drags end on the left thruster. The first begins on the disc and so is an aim, which moves
// nothing. The second begins on the floor and brings out both thrusters, each by 15 units.
TEST_F(MechanicsTest, AFingerThatSlidesOntoAThrusterBringsItOutUnlessItAims) {
    startBare(18);
    driver.drag(disc(), {20, 270}, 300);
    EXPECT_THAT(places("thruster"), ElementsAre(Point{-10, 265}, Point{330, 265}));
    startBare(18);
    driver.drag({90, 300}, {20, 270}, 300);
    EXPECT_THAT(places("thruster"), ElementsAre(Point{5, 265}, Point{315, 265}));
}

TEST_F(MechanicsTest, CornerThrustersStayOutForThirtyPushes) {
    startBare(22);
    const Point theSwitch{110, 215};
    auto areOut = [&] { return pictures("thruster2").size() == 4; };
    level->disc.hold(Hold::Switch);
    visit(theSwitch);
    driver.wait(50);
    EXPECT_FALSE(areOut()) << "a held disc switches nothing on";
    level->disc.release(Hold::Switch);
    visit(theSwitch);
    // Sixteen visits of two pushes make 32. The four must still be out when the last visit begins,
    // after 30 pushes, and be in once it is over.
    for (int visits = 0; visits < 16; ++visits) { // two pushes each
        driver.wait(150);
        ASSERT_TRUE(areOut()) << visits;
        // Takes in the four corners in turn: visit 0 gives {-1, 1}, and so a ball at rest at 253,
        // 118 in the upper right. The next three visits take the upper left, the lower right and
        // the lower left.
        const Point inwards{visits % 2 ? 1.0f : -1.0f, visits % 4 < 2 ? 1.0f : -1.0f};
        Ball& ball = roll(PinkBeetle, Point{160 - 93 * inwards.x, 265.5f - 147.5f * inwards.y}, {});
        ticks(4);
        EXPECT_GT(ball.body.velocity().x * inwards.x, 200);
        EXPECT_GT(ball.body.velocity().y * inwards.y, 200);
        level->balls.takeAway(ball);
    }
    driver.wait(150);
    visit(theSwitch);
    driver.wait(50);
    EXPECT_FALSE(areOut()) << "the switches work only half a second later";
    driver.wait(500);
    visit(theSwitch);
    driver.wait(50);
    EXPECT_TRUE(areOut());
}

// Each place starts something that would go on for a while. The game ends one tick later, and for
// two seconds after that score, beetles, disc and spots must stay as they were.
TEST_F(MechanicsTest, WhatWasSetOffEndsWithTheGame) {
    struct {
        int number;
        Point place;
    } const cases[]{{8, {160, 365}}, {11, {160, 265}}, {17, {110, 265}}, {21, {65, 114}}, {26, {42, 92}}};
    for (const auto& [number, place] : cases) {
        start(number);
        putDisc(place);
        ticks(1);
        level->endGame();
        auto board = [&] {
            return std::tuple{level->score, made(BlueBeetle), disc(), places("pocketStarGr"), places("thruster2")};
        };
        const auto atTheEnd = board();
        // Emptied after endGame, so the list holds only what sounds later: the one sound of a lost
        // game and nothing from the machinery.
        driver.audio.played.clear();
        driver.wait(2000);
        EXPECT_EQ(board(), atTheEnd) << "level " << number;
        EXPECT_THAT(driver.audio.played, ElementsAre("oggUhoh"));
    }
}

} // namespace
