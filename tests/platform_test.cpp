/*
 * Drives the platform layer tick by tick and compares what it did with what was expected. The
 * schedule, stage and physics fixtures own the object under test and advance it by hand, so no
 * real time passes. Callbacks report by appending words to a log or by counting, and the tests
 * compare the order of those reports or the state of nodes and bodies after a known number of
 * ticks. The last tests draw into a screen's surface and look at whether anything was redrawn and
 * where the bright pixels lie. Expected positions and times rest on sixty ticks to the second.
 */
#include <gmock/gmock.h>

#include "app/start_up.h"
#include "platform/button.h"
#include "platform/physics.h"
#include "platform/stage.h"
#include "screen.h"

using namespace testing;

namespace {

using Log = std::vector<std::string>;
using Step = std::function<void()>;

class ScheduleTest : public Test {
protected:
    // Runs timers, then steps, then tweens. AfterAClearingOnlyWhatIsNewHappens lists its kinds in
    // this same order and fails if either order is changed alone.
    void tick(int times = 1) {
        for (; times > 0; --times) {
            schedule.runTimers(tickMs);
            schedule.runSteps();
            schedule.runTweens(tickMs);
        }
    }
    // The word is copied into the step, which runs long after the caller's string is gone.
    Step note(const std::string& word) {
        return [this, word] { log.push_back(word); };
    }

    Schedule schedule;
    Group view;
    Group& node = view.add<Group>();
    Log log;
};

// A tick is about 16.7 ms, so the timers of 5 and 12 ms fall due in the same one. They run by due
// time, and timers due together run in the order they were started. The timer of 0 ms is started
// during that tick and still waits for the next.
TEST_F(ScheduleTest, TimersRunInTheirOrderAndNeverInTheTickThatStartsThem) {
    schedule.after(12, note("third"));
    schedule.after(5, [&] {
        log.push_back("first");
        schedule.after(0, note("fourth"));
    });
    schedule.after(5, note("second"));
    tick();
    EXPECT_THAT(log, ElementsAre("first", "second", "third"));
    tick();
    EXPECT_THAT(log, ElementsAre("first", "second", "third", "fourth"));
}

TEST_F(ScheduleTest, WhatIsCancelledNeverRunsAgain) {
    // The callbacks capture these by reference because a handle is known only once the call that
    // starts the work has returned.
    Schedule::Handle due = 0, step = 0, none = 0;
    schedule.after(1, [&] { schedule.cancel(due); });
    due = schedule.after(2, note("due in the same tick"));
    // The step replaces itself while the steps are being run. The heir first runs in the following
    // tick, so three ticks log it twice.
    step = schedule.everyTick([&] {
        schedule.cancel(step);
        schedule.everyTick(note("heir"));
        log.push_back("cancels itself");
    });
    // A handle of 0 belongs to nothing, and cancelling it must leave the rest of the schedule as
    // it was.
    schedule.cancel(none);
    tick(3);
    EXPECT_THAT(log, ElementsAre("cancels itself", "heir", "heir"));
}

TEST_F(ScheduleTest, AfterAClearingOnlyWhatIsNewHappens) {
    const std::function<void(Step)> kinds[]{[&](Step step) { schedule.after(0, step); },
                                            [&](Step step) { schedule.everyTick(step); },
                                            [&](Step step) { schedule.tween(node, {.done = step}); }};
    for (size_t clearing = 0; clearing < std::size(kinds); ++clearing) {
        log.clear();
        // The clearing callback is started before the old one of its own kind, so that old one is
        // still waiting when everything is cleared.
        kinds[clearing]([&] {
            schedule.clear();
            schedule.after(0, note("new"));
        });
        for (const auto& start : kinds) start(note("old"));
        tick(3);
        // With clearing = 1, a step clears: the old timer has already run in that tick, the old
        // step and tween have not, and the log is "old", "new". With 0 nothing old runs, with 2
        // the old timer and step do.
        Log expected(clearing, "old"); // the kinds whose turn in the tick came before
        expected.push_back("new");
        EXPECT_EQ(log, expected);
    }
}

TEST_F(ScheduleTest, TweensStartFromWhatIsThereAfterTheirDelay) {
    auto& removed = view.add<Group>();
    // Its node is removed after 33 of its 50 ms, so its end is never reported.
    schedule.tween(removed, {.ms = 50, .done = note("removed")});
    schedule.tween(node, {.ms = 100, .delay = 50, .alpha = 0, .scale = 3, .position = Point{10, 20},
                          .done = note("done")});
    // Two ticks are 33 ms, still inside the delay of 50 ms. The position set next must therefore
    // become the tween's start.
    tick(2);
    node.position = {30, 40};
    removed.remove();
    EXPECT_EQ(node.alpha, 1);
    // Six ticks are 100 ms, which is 50 ms of delay and half of the tween. Halfway, opacity goes 1
    // to 0.5, scale 1 to 2, and x from 30 towards 10 stands at 20.
    tick(4);
    EXPECT_NEAR(node.alpha, 0.5f, 0.01f);
    EXPECT_NEAR(node.scale.x, 2, 0.01f);
    EXPECT_NEAR(node.position.x, 20, 0.1f);
    EXPECT_THAT(log, IsEmpty());
    tick(10);
    EXPECT_EQ(node.alpha, 0);
    EXPECT_EQ(node.position, (Point{10, 20}));
    EXPECT_THAT(log, ElementsAre("done"));
}

TEST_F(ScheduleTest, ASpringSwingsBeyondItsSizeWhileItsOpacityChangesEvenly) {
    node.alpha = 0;
    node.setScale(0);
    schedule.tween(node, {.ms = 1000, .alpha = 0.9f, .scale = 1, .springs = true, .done = note("done")});
    // Thirteen ticks are 217 ms of 1000. The size is already past its goal of 1, while opacity has
    // covered 13/60 of the way to 0.9, about 0.195.
    tick(13);
    EXPECT_GT(node.scale.x, 1.1f);
    EXPECT_NEAR(node.alpha, 0.9f * 13 / 60, 0.001f);
    // That makes 58 ticks, or 967 ms, just short of the end. Three more reach 61, one beyond the
    // exact 60, so that rounding of the tick length can't decide the test.
    tick(45);
    EXPECT_THAT(log, IsEmpty());
    tick(3);
    EXPECT_EQ(node.scale.x, 1);
    EXPECT_THAT(log, ElementsAre("done"));
}

// Three scenes that tell when they begin and end, and nodes that tell how they are touched.
class StageTest : public Test {
protected:
    StageTest() {
        // A change of scene waits for the next tick, so the first scene has to be ticked in before
        // view() can be used.
        stage.goTo("one", Transition::Crossfade);
        stage.tick();
        // The floor covers the whole screen behind whatever a test adds later, and so catches each
        // touch on the screen that nothing in front takes.
        touchable("floor", view(), {320, 480}, screenCentre);
        log.clear();
    }

    struct Teller : Scene {
        Teller(Stage& stage, Log& log, const std::string& name) : Scene(stage), log(log), name(name) {
            log.push_back(name + " begins");
        }
        ~Teller() override { log.push_back(name + " ends"); }
        void key(const std::string& key) override { log.push_back(key); }
        Log& log;
        const std::string name;
    };
    SceneMaker teller(const std::string& name) {
        return [this, name](Stage& stage) { return std::make_unique<Teller>(stage, log, name); };
    }

    // Asks the stage anew at each call, since the scene and its view are replaced when the stage
    // changes.
    Group& view() { return *stage.scene()->view; }

    // With takes = false the node logs the touch but declines it, and the touch goes on to what
    // lies behind.
    Node& touchable(const std::string& name, Group& group, Size size, Point at, bool takes = true) {
        auto& node = group.add<Rectangle>(size, white, at);
        node.onTouch = [this, name, takes](const Touch& touch) {
            // Indexed by the touch's phase, so the words must stay in the order of the TouchPhase
            // enumerators.
            const char* phases[]{" began", " moved", " ended", " cancelled", " passing"};
            log.push_back(name + phases[static_cast<int>(touch.phase)] + (touch.over ? "" : " outside"));
            return takes;
        };
        return node;
    }

    // Declared before the stage, and so destroyed after it: a scene that ends with the stage still
    // writes its last line here.
    Log log;
    Stage stage{{{"one", teller("one")}, {"two", teller("two")}, {"three", teller("three")}}};
};

TEST_F(StageTest, ChangesOnceATickAndEndsTheOldSceneFirst) {
    stage.goTo("two", Transition::Flip);
    // The later request replaces the earlier one, so "two" is never made. The unknown name after
    // it is refused and leaves "three" standing.
    stage.goTo("three", Transition::Flip);
    EXPECT_FALSE(stage.goTo("nowhere", Transition::Flip));
    stage.tick();
    stage.tick();
    EXPECT_THAT(log, ElementsAre("one ends", "three begins"));
}

TEST_F(StageTest, ALeavingSceneDoesNothingMore) {
    Scene& one = *stage.scene();
    auto answer = one.whileHere([this] { log.push_back("answer"); });
    // An unknown name must not mark the scene as leaving, or it would be stuck there without
    // input.
    one.leaveFor("nowhere", Transition::Flip);
    EXPECT_FALSE(one.isLeaving());
    one.schedule.after(1, [this] { log.push_back("timer"); });
    one.leaveFor("two", Transition::Flip);
    // A scene that is leaving ignores further requests. The first one wins here, whereas with goTo
    // on the stage the last one does.
    one.leaveFor("three", Transition::Flip);
    stage.key("back");
    // The wrapped callback still runs while the scene is leaving, though keys and timers no longer
    // reach it. Once the scene has ended, the same call does nothing. The reference to the scene
    // must not be used after the next tick.
    answer();
    stage.tick();
    stage.tick();
    answer();
    EXPECT_THAT(log, ElementsAre("answer", "one ends", "two begins"));
}

TEST_F(StageTest, TouchesGoToTheFrontmostNodeThatTakesThem) {
    touchable("glass", view(), {40, 40}, {100, 100}, false);
    // These two lie in front of the glass, being added later, but an invisible or fully
    // transparent node isn't even asked.
    touchable("hidden", view(), {40, 40}, {100, 100}).visible = false;
    touchable("clear", view(), {40, 40}, {100, 100}).alpha = 0;
    auto& turned = view().add<Group>();
    turned.position = {200, 200};
    turned.rotation = 90;
    turned.setScale(2);
    // The offset (20, 0) is doubled and turned to (0, 40), which puts the centre at (200, 240).
    // The node covers x from 180 to 220 and y from 230 to 250, so (218, 248) hits and (200, 252)
    // misses by 2.
    touchable("turned", turned, {10, 20}, {20, 0}); // 40 across and 20 down, its centre 40 below the group's

    const std::pair<Point, Log> cases[]{{{100, 100}, {"glass began", "floor began"}},
                                        {{218, 248}, {"turned began"}},
                                        {{200, 252}, {"floor began"}}};
    for (const auto& [at, expected] : cases) {
        log.clear();
        stage.touch(TouchPhase::Began, at);
        EXPECT_EQ(log, expected);
    }
}

TEST_F(StageTest, ATouchBelongsToTheNodeThatTookItsBeginning) {
    auto& knob = touchable("knob", view(), {40, 40}, {100, 100});
    // The change of scene has to come last, because it destroys the knob whose position the loop
    // reads at the start of a case. In the dropped case the finger goes on as a passing one: the
    // floor hears its move but not its end.
    const std::tuple<const char*, Step, Log> cases[]{
        {"stays", [] {}, {"knob began", "knob moved outside", "knob ended outside"}},
        {"dropped", [&] { stage.dropTouch(); }, {"knob began", "floor passing"}},
        {"scene changes", [&] { stage.goTo("two", Transition::Flip), stage.tick(); },
         {"knob began", "one ends", "two begins"}},
    };
    for (const auto& [name, meanwhile, expected] : cases) {
        SCOPED_TRACE(name);
        log.clear();
        stage.touch(TouchPhase::Began, knob.position);
        meanwhile();
        stage.touch(TouchPhase::Moved, {200, 200});
        stage.touch(TouchPhase::Ended, {200, 200});
        EXPECT_EQ(log, expected);
    }
}

TEST_F(StageTest, AButtonActsWhenItIsLetGoOnIt) {
    const Point on{100, 100}, off{100, 200};
    int actions = 0;
    // Centred on (100, 100) and 40 high, the button spans y from 80 to 120, which leaves the point
    // at y = 200 well outside.
    auto& button = view().add<Button>(ButtonLook{"", "", {80, 40}}, on, [&] { ++actions; });
    // The button must have taken the beginning and have the finger on it at the end. Leaving it in
    // between does no harm.
    const std::tuple<const char*, std::vector<Point>, TouchPhase, int> cases[]{
        {"tapped", {on}, TouchPhase::Ended, 1},          {"left", {on, off}, TouchPhase::Ended, 0},
        {"left and found", {on, off, on}, TouchPhase::Ended, 1}, {"slid onto", {off, on}, TouchPhase::Ended, 0},
        {"cancelled", {on}, TouchPhase::Cancelled, 0},
    };
    for (const auto& [name, path, end, expected] : cases) {
        actions = 0;
        stage.touch(TouchPhase::Began, path.front());
        for (Point at : path) stage.touch(TouchPhase::Moved, at);
        stage.touch(end, path.back());
        EXPECT_EQ(actions, expected) << name;
    }

    actions = 0;
    // This point is off the screen, where not even the floor takes the beginning, so the finger
    // belongs to nobody when it reaches the button.
    stage.touch(TouchPhase::Began, {-50, -50});
    stage.touch(TouchPhase::Moved, on);
    stage.touch(TouchPhase::Ended, on);
    EXPECT_EQ(actions, 0) << "a finger that is only passing";

    stage.touch(TouchPhase::Began, on);
    // Disabled in the middle of a press, the button must not act on the release either.
    button.disable();
    stage.touch(TouchPhase::Ended, on);
    log.clear();
    stage.touch(TouchPhase::Began, on);
    stage.touch(TouchPhase::Ended, on);
    EXPECT_EQ(actions, 0);
    EXPECT_THAT(log, ElementsAre("floor began", "floor ended")) << "an inactive button lets touches pass";
}

class PhysicsTest : public Test {
protected:
    Body& add(Point at, const BodyPlan& plan) {
        auto& node = view.add<Group>();
        node.position = at;
        return physics.add(node, plan);
    }
    // A ball of radius 10 that doesn't bounce unless told to.
    Body& addBall(Point at, float bounce = 0) { return add(at, {.shapes = {{{.bounce = bounce}, 10}}}); }
    // A fixed box 20 wide and 100 high around its point, given by its corners.
    Body& addWall(Point at, float bounce = 0) {
        return add(at, {BodyKind::Static, {{{.bounce = bounce}, 0, {{-10, -50}, {10, -50}, {10, 50}, {-10, 50}}}}});
    }
    Body& addSensor(Point at, BodyKind kind = BodyKind::Static) {
        return add(at, {.kind = kind, .shapes = {{{}, 10}}, .sensor = true});
    }
    void tick(int times = 1) {
        for (; times > 0; --times) physics.tick();
    }

    Group view;
    Physics physics;
};

TEST_F(PhysicsTest, AContactHasTwoEndsHoweverItEnds) {
    // Each body should hear one beginning and one end, written as "+-". A removed body gets no
    // end, but its partner still does: removing the ball leaves it with "+" and the sensor with
    // "+-".
    struct {
        const char* name;
        std::function<void(Body& ball, Body& sensor)> ending;
        std::string ballHears = "+-", sensorHears = "+-"; // what is removed hears no more
    } const cases[]{
        {"the ball rolls off", [](Body& ball, Body&) { ball.setVelocity({900, 0}); }},
        {"the ball is moved", [](Body& ball, Body&) { ball.moveTo({300, 300}); }},
        {"the sensor is moved", [](Body&, Body& sensor) { sensor.moveTo({300, 300}); }},
        {"the ball is removed", [&](Body& ball, Body&) { physics.remove(ball); }, "+"},
        {"the sensor is removed", [&](Body&, Body& sensor) { physics.remove(sensor); }, "+-", "+"},
    };
    for (const auto& [name, ending, ballHears, sensorHears] : cases)
        for (BodyKind kind : {BodyKind::Static, BodyKind::Dynamic})
            for (int rest : {1, 120}) {
                std::string toBall, toSensor;
                Body& ball = addBall({100, 100});
                Body& sensor = addSensor({100, 400}, kind);
                ball.onContact = [&](Body&, bool began) { toBall += began ? '+' : '-'; };
                sensor.onContact = [&](Body&, bool began) { toSensor += began ? '+' : '-'; };
                tick(rest);
                // The sensor waited 300 units below the ball, so this move is what begins the
                // contact.
                sensor.moveTo({100, 100});
                tick(rest);
                ending(ball, sensor);
                // At 900 units a second the rolling ball covers 150 in ten ticks, far more than
                // the 20 at which the two circles part.
                tick(10);
                EXPECT_EQ(toBall, ballHears) << name << " after " << rest << " ticks of rest";
                EXPECT_EQ(toSensor, sensorHears) << name << " after " << rest << " ticks of rest";
                physics.remove(ball);
                physics.remove(sensor);
                tick();
            }
}

TEST_F(PhysicsTest, ListenersMayMakeMoveAndRemoveBodies) {
    Body& a = addBall({100, 100});
    Body& b = addBall({130, 100});
    // The gap between the balls is 10 and the speed 5 a tick, so they meet after about two ticks.
    // Whichever listener is called first removes the other ball, and the second call must then not
    // come.
    a.setVelocity({300, 0});
    int hits = 0;
    a.onHit = [&](Body& other, float) { ++hits, physics.remove(other); };
    b.onHit = [&](Body& other, float) { ++hits, physics.remove(other); };
    tick(20);
    EXPECT_EQ(hits, 1) << "the ball that was removed first hits nobody";

    Body& trap = addSensor({200, 300});
    int caught = 0;
    trap.onContact = [&](Body& other, bool began) {
        // Removing the caught ball also ends its contact, which calls this listener again.
        if (!began) return;
        physics.remove(other);
        // The trap moves away before the last ball is made, so that one stays free and the chain
        // stops at three.
        if (++caught == 3) trap.moveTo({50, 50});
        addBall({200, 300});
    };
    addBall({200, 300});
    tick(20);
    EXPECT_EQ(caught, 3);
}

TEST_F(PhysicsTest, BallsBornOnTheSamePointPart) {
    Body& a = addBall({100, 100});
    Body& b = addBall({100, 100});
    tick(60);
    // Two radii of 10 make 20 between the centres. The midpoint stays put, so both are pushed
    // equally far.
    EXPECT_NEAR(length(a.position() - b.position()), 20, 1);
    EXPECT_NEAR(length((a.position() + b.position()) * 0.5f - Point{100, 100}), 0, 1);
}

TEST_F(PhysicsTest, AWallThatMovesPushesABallAtRest) {
    // The wall reaches to 110 and the ball begins at 111, so they stand one unit apart and don't
    // touch.
    Body& ball = addBall({121, 100});
    Body& wall = addWall({100, 100});
    tick(120);
    // In thirty ticks the wall's edge advances from 110 to 140, which should carry the ball's
    // centre to about 150. The check allows 2 less.
    for (float x = 101; x <= 130; ++x) {
        wall.moveTo({x, 100});
        tick();
    }
    tick(10);
    EXPECT_GT(ball.position().x, 148);
}

TEST_F(PhysicsTest, TheLargerBounceCounts) {
    const std::tuple<float, float, float> cases[]{{1, 0, -300}, {0, 1, -300}, {0, 0, 0}};
    for (auto [ofBall, ofWall, expected] : cases) {
        Body& ball = addBall({100, 100}, ofBall);
        Body& wall = addWall({150, 100}, ofWall);
        ball.setVelocity({300, 0});
        // The ball's edge is 30 from the wall and moves 5 a tick, so it hits after 6 ticks and has
        // 9 left to settle on its new speed.
        tick(15);
        EXPECT_NEAR(ball.velocity().x, expected, 5);
        physics.remove(ball);
        physics.remove(wall);
    }
}

TEST_F(PhysicsTest, APausedWorldKeepsStillAndGoesOn) {
    Body& ball = addBall({100, 100});
    ball.setVelocity({300, 0});
    physics.paused = true;
    // The second in pause must neither move the ball nor use up its speed. The second after it
    // covers the full 300.
    tick(60);
    EXPECT_EQ(ball.position().x, 100);
    physics.paused = false;
    tick(60);
    EXPECT_NEAR(ball.position().x, 400, 1);
}

const TextStyle plainStyle{.font = "Coaster", .size = 20};

TEST(Canvas, DrawsAnewOnlyWhatHasChanged) {
    useGameFaces(resources());
    Screen screen(1, 1);
    Canvas& canvas = *screen.canvas;
    Group view;
    auto& box = view.add<Rectangle>(Size{20, 20}, white, Point{50, 50});
    auto& words = view.add<Text>("Quorlin", plainStyle, screenCentre);
    auto shows = [&] {
        canvas.begin(0);
        view.draw(canvas, canvas.view(), 1);
        // Tells whether anything had to be drawn anew, which is why each change below is shown
        // twice: true once, then false.
        return canvas.show();
    };
    const std::pair<const char*, Step> changes[]{{"first frame", [] {}},
                                                 {"moved", [&] { box.position.x += 1; }},
                                                 {"other letters in the same place", [&] { words.setColour(black); }},
                                                 {"removed", [&] { box.remove(); }},
                                                 {"forgotten", [&] { canvas.forget(); }}};
    for (const auto& [name, change] : changes) {
        change();
        EXPECT_TRUE(shows()) << name;
        EXPECT_FALSE(shows()) << name;
    }
}

// The part of the screen that isn't black, in units.
SDL_FRect ink(const Screen& screen) {
    // The edges start inside out, so the first bright pixel sets all four.
    int left = screen.surface->w, top = screen.surface->h, right = 0, bottom = 0;
    for (int y = 0; y < screen.surface->h; ++y)
        for (int x = 0; x < screen.surface->w; ++x) {
            // Rows are pitch bytes apart, which may be more than four times the width. Faint edges
            // of letters, below 128, count as black.
            if (static_cast<uint8_t*>(screen.surface->pixels)[y * screen.surface->pitch + 4 * x] < 128) continue;
            // The right and bottom edges lie one past the last bright pixel, so a single pixel
            // measures 1 and not 0.
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = std::max(bottom, y + 1);
        }
    const float unit = screen.canvas->pixelsPerUnit();
    return {static_cast<float>(left) / unit, static_cast<float>(top) / unit, static_cast<float>(right - left) / unit,
            static_cast<float>(bottom - top) / unit};
}

TEST(Text, TakesTheSameRoomInEveryResolution) {
    useGameFaces(resources());
    TextStyle style = plainStyle;
    // Ten letters don't fit into 100 units, so the first line breaks at its space. With the
    // written line break that makes three lines.
    style.wrap = 100;
    const float line = Text("H", plainStyle).size().height;
    SDL_FRect first{};
    for (float pixelsPerUnit : {1.0f, 1.7f, 3.0f}) {
        SCOPED_TRACE(pixelsPerUnit);
        Screen screen(pixelsPerUnit, 1);
        const Text words("HHHHH HHHHH\nHHHHH", style, screenCentre);
        EXPECT_LE(words.size().width, 100);
        EXPECT_NEAR(words.size().height, 3 * line, 0.1f * line);

        screen.canvas->begin(0);
        words.draw(*screen.canvas, words.within(screen.canvas->view()), 1);
        screen.canvas->show();
        const SDL_FRect seen = ink(screen);
        // The first resolution sets the measure for the others. The tolerances of 2 and 3 units
        // leave room for whole pixels, which at one pixel per unit are a unit wide.
        if (!first.w) first = seen;
        EXPECT_NEAR(seen.x + seen.w / 2, screenCentre.x, 2);
        EXPECT_NEAR(seen.w, first.w, 3);
        EXPECT_NEAR(seen.y, first.y, 2);
        EXPECT_NEAR(seen.h, first.h, 3);
    }
}

} // namespace
