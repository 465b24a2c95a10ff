/*
 * Runs a lesson of one shot, from the hint to the card at the end. The constructor ties the pieces
 * to the lesson by callbacks. shot() then starts a timer for the verdict, the drop of a blue
 * beetle replaces it, and finish() stops play and shows the card. The timers share one schedule,
 * and `verdict` holds the one that will end the lesson. `passed` chooses the card, `score` the
 * medal.
 */
#include "levels/lesson.h"

#include <nlohmann/json.hpp>

#include "app/progress.h"
#include "levels/engine/end_look.h"
#include "levels/engine/hints.h"
#include "levels/levels.h"
#include "widgets/menu_parts.h"

namespace {

BallPlans watchingBeetles(BallPlans plans) {
    plans.setCalmBelow(anySpeed);
    plans[BallKind::BlueBeetle].calmBelow = 100;
    return plans;
}

} // namespace

// The members read def because plan has been moved from by then. The hint joins the balls' layer
// after the disc, and buildBoard() adds the beetles later still, which puts the hint between them.
Lesson::Lesson(Stage& stage, Game& game, LessonDef plan)
    : Scene(stage), game(game), def(std::move(plan)), sounds(game.fx ? game.sounds : SoundBank{}),
      bubbles(schedule, game.random, *view), layers(*view), cueSpots(schedule, layers.machines, {def.cueSpot}),
      balls(schedule, physics, game.random, layers.balls, watchingBeetles(def.balls)),
      disc(*this, balls, layers.balls, layers.light, def.cueSpot, false), // the words say: towards the beetle
      holes(schedule, physics, balls, layers.holes, layers.light, def.holes, game.number(15)),
      greenSpots(schedule, physics, balls, layers.spots, def.greenSpots), hint(layers.balls.add<Group>()),
      levels(layers.hud.add<Button>(lookOf("btnLvMenu"), Point{290, 26},
                                    [this] { leaveFor(levelPage(def.number), Transition::Flip, 100); })) {
    enterLevel(game, def.number);
    buildBoard();
    showHint();
    disc.onShot = [this] { shot(); };
    holes.onDrop = [this](Ball& ball) {
        dropped(ball);
        return true;
    };
    // This sets no timer of its own: the verdict begun by shot() ends the lesson.
    greenSpots.onFire = [this] {
        passed = true;
        play(sounds.greenSpinner);
    };
    balls.onClick = [this] { play(sounds.click); };
}

void Lesson::buildBoard() {
    addBoard(layers.table, game);
    for (const Bumper& wall : plainWalls()) addBumper(layers.table, physics, wall);
    for (Point at : def.beetles) balls.add(BallKind::BlueBeetle, at);
    layers.hud.add<Text>(def.title, game.title(20), Point{160, 28});
}

void Lesson::physicsTick() {
    physics.tick();
    balls.keepInside();
}

// The hint

void Lesson::showHint() {
    addHint(hint, game, def.hint);
    feelTouches(hint, [this] { endHint(); });
    if (def.showsFinger) showFinger();
}

// With a cue spot at {100, 265} the picture starts at {130, 245}, and its slide of 110 takes the
// tip to {210, 265}. The tick refers to the image, so endHint() cancels it before fading the hint.
void Lesson::showFinger() {
    const Point tip{-30, 20}; // of the finger, from the middle of its picture
    auto& image = hint.add<Image>("PNG/finger.png", Size{80, 100}, def.cueSpot - tip);
    image.rotation = 15;
    image.alpha = 0;
    levels.disable();
    schedule.tween(image, {.ms = 100, .delay = 500, .alpha = 1});
    schedule.tween(image, {.ms = 1000, .delay = 500, .position = image.position + Point{110, 0}});
    schedule.after(1500, [this] { levels.enable(); });
    finger = schedule.everyTick([this, &image, tip] { disc.showAim(image.position + tip); });
}

void Lesson::endHint() {
    schedule.cancel(finger);
    if (!disc.isAiming()) disc.endAim(); // the finger's
    fadeHint(schedule, hint);
}

// The shot

void Lesson::shot() {
    disc.disarm();
    play(sounds.shot);
    // One handle serves the timer and then the tick, so cancelling `verdict` stops either. After a
    // shot at 10000, watching starts at 12000 and gives up at 13000.
    verdict = schedule.after(2000, [this] {
        verdict = schedule.everyTick([this, deadline = stage.time() + 1000] { watch(deadline); });
    });
}

// A beetle that is still fast may yet reach the hole.
void Lesson::watch(double deadline) {
    if (!balls.restless() || stage.time() >= deadline) finish();
}

// The score takes in each drop, even the disc's after the lesson is passed. A blue beetle puts its
// own end in place of the running verdict: one that drops 1000 ms after the shot ends the lesson
// at 2500, and another would start the 1500 ms anew.
void Lesson::dropped(Ball& ball) {
    score += balls.planOf(ball).points;
    if (ball.kind == BallKind::Disc) {
        ball.onBoard = false;
        schedule.after(Balls::fallMs, [this, &ball] { balls.takeAway(ball); });
        return;
    }
    play(sounds.drop);
    if (ball.kind != BallKind::BlueBeetle) return;
    passed = true;
    schedule.cancel(verdict);
    verdict = schedule.after(1500, [this] { finish(); });
}

// The end

void Lesson::finish() {
    physics.paused = true;
    // This must come before the tweens below, which use the same schedule. It also ends the tick
    // that calls watch(), so that it cannot finish the lesson twice.
    schedule.clear(); // a spot touched just now fires no more
    levels.active = false;
    for (Group* pieces : {&layers.machines, &layers.holes, &layers.spots, &layers.balls, &layers.light, &layers.hud})
        schedule.tween(*pieces, {.ms = 200, .alpha = 0});
    page = &view->add<Group>();
    page->add<Backdrop>("PNG/img_Menu.png").onTouch = [](const Touch&) { return true; };
    addEndDecoration(*page);
    if (passed) showPassed();
    else showFailed();
    page->alpha = 0;
    schedule.tween(*page, {.ms = 1000, .alpha = 1});
}

// The stored best score and medal can rise but not fall. A score of 0, as when a green spot fires
// and nothing drops, gives medal 1 but does not open the next level; a score below 0 gives medal
// 0.
int Lesson::save() {
    SaveBox& data = game.data;
    auto raise = [&data](const std::string& key, int value) {
        if (value > data.number(key)) data.store(key, value);
    };
    int medal = score < 0 ? 0 : 1;
    if (score > 0) data.store(levelKey(saved::open, def.number + 1), true); // Next leads on all the same
    raise(bestKey(def.number), score);
    raise(levelKey(saved::medal, def.number), medal);
    data.save();
    return medal;
}

void Lesson::showPassed() {
    int medal = save();
    auto& image = page->add<Image>("PNG/medal" + std::to_string(medal) + ".png", Size{60, 60}, Point{85, 115});
    popMedal(*this, *page, image, 500);
    TextStyle title = game.title(13);
    page->add<Text>(def.praise, medal ? inMedalColour(title, medal) : title, Point{125, 115}).anchor = leftMiddle;
    page->add<Text>("Level " + std::to_string(def.number) + " Completed", title, Point{160, 180});
    addWords(def.passed, 225);

    addButton("btnPlayAgain", 100, [this] { goOn(def.number); });
    addButton("btnLvMenu", 160, levels.onRelease);
    addButton("btnNext", 220, [this] { goOn(def.number + 1); });
    schedule.after(200, [this, medal] {
        if (game.music) play(game.theme);
        if (medal) play(sounds.bronze);
    });
}

// Nothing is saved, and open() is called directly, so even the last lesson starts again without
// the loading screen.
void Lesson::showFailed() {
    page->add<Text>("Try Again!", game.title(20), Point{160, 120});
    addWords(def.failed, 180);
    addButton("btnPlayAgain", 160, [this] { open(def.number); });
    play(sounds.lost);
}

void Lesson::addWords(const std::string& words, float top) {
    TextStyle style = game.body(10);
    style.align = Align::Left;
    page->add<Text>(words, style, Point{160, top}).anchor = {0.5f, 0};
}

// The page takes 1000 ms to fade in, and its buttons stay inactive for as long.
void Lesson::addButton(const std::string& name, float x, std::function<void()> action) {
    auto& button = page->add<Button>(lookOf(name), Point{x, 410}, std::move(action));
    button.active = false;
    schedule.after(1000, [&button] { button.active = true; });
}

void Lesson::open(int level) {
    auto transition = level == def.number ? Transition::Crossfade : Transition::OverFromRight;
    leaveFor("game" + std::to_string(level), transition, 100);
}

// In the last lesson Play Again goes through the loading screen too. Once the scene is leaving,
// nextScene is kept, so a second press cannot change where the first one leads.
void Lesson::goOn(int level) {
    if (!def.isLast) return open(level);
    if (!isLeaving()) game.nextScene = "game" + std::to_string(level);
    leaveFor("loadLevel", Transition::Flip, 100);
}

void Lesson::describe(nlohmann::json& state) const {
    state["score"] = score;
    state["disc"] = {disc.ball.node.position.x, disc.ball.node.position.y};
}
