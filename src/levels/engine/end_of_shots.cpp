#include "levels/engine/end_of_shots.h"

#include "levels/engine/field.h"
#include "levels/engine/level.h"

namespace {

constexpr int seconds = 10;

} // namespace

EndOfShots::EndOfShots(Level& level)
    : level(level), texts(level.layers.words.add<Group>()), pointer(texts.add<Group>()),
      board(level.layers.hud.add<Button>(ButtonLook{"PNG/transparent.png", "PNG/transparent.png", {300, 410}},
                                         fieldCentre, [this] { ask(); })),
      dialog(level.layers.front.add<Group>()) {
    const Game& game = level.game;
    const Countdown& look = level.def.countdown;
    TextStyle large = inRed(game.number(0));
    large.size = 80;
    large.colour.alpha = 0.7f;
    numberText = &texts.add<Text>(std::to_string(number), large, Point{160, look.height});
    addHint(texts, game, look.always);
    addHint(pointer, game, look.untilBonusShot);
    buildDialog();
    enter(Phase::Playing);
}

void EndOfShots::buildDialog() {
    const Game& game = level.game;
    ButtonLook look{"PNG/btnPopup.png", "PNG/btnEndGameOver.png", {80, 36}, 1, 0.5f};
    dialog.add<Image>("PNG/popUp.png", Size{260, 220}, fieldCentre).alpha = 0.75f;
    yes = &dialog.add<Button>(look, Point{115, 330}, [this] { level.endGame(); });
    no = &dialog.add<Button>(look, Point{205, 330}, [this] { goOnCounting(); });
    yes->setLabel("YES", game.title(8));
    no->setLabel("NO", game.title(8));
    TextStyle question = game.body(10);
    question.align = Align::Left;
    const char* words = "You are out of shots.\nDo you want to end\nthe game now?";
    dialog.add<Text>(words, question, Point{75, 195}).anchor = topLeft;
}

void EndOfShots::enter(Phase next) {
    level.schedule.cancel(waiting);
    phase = next;
    texts.visible = board.active = phase == Phase::Counting;
    dialog.visible = phase == Phase::Asking;
    pointer.visible = !level.powerUps.used(PowerUp::BonusShot);
}

void EndOfShots::afterShot() {
    if (level.shotsLeft > 0) return;
    settle();
    if (!level.def.powerUps) level.schedule.after(5000, [this] { level.endGame(); }); // settled or not
}

void EndOfShots::settle() {
    enter(Phase::Settling);
    number = seconds;
    waiting = level.schedule.after(1000, [this] { waiting = level.schedule.everyTick([this] { watch(); }); });
}

void EndOfShots::watch() {
    if (level.shotsLeft > 0) return resume();
    if (level.balls.restless() > level.def.mayStillRoll) return;
    if (level.def.powerUps) count(); // the player may still bring a shot back
    else level.endGame();
}

void EndOfShots::count() {
    enter(Phase::Counting);
    level.hud.setButtons(true);
    level.disc.endAim();
    showNumber();
}

void EndOfShots::showNumber() {
    numberText->set(std::to_string(number));
    if (number > 0) level.play(level.sounds.countdown);
    else texts.visible = false;
    if (number < 3) level.hud.setButtons(false);
    waiting = level.schedule.after(number > 0 ? 1000 : 100, [this] { tick(); });
}

void EndOfShots::tick() {
    if (number == 0) return level.endGame();
    --number;
    showNumber();
}

void EndOfShots::ask() {
    if (number < 3) return;
    enter(Phase::Asking);
    level.hud.setButtons(false);
    yes->active = no->active = false;
    dialog.alpha = 0;
    fadeDialog(1);
    waiting = level.schedule.after(1000, [this] { yes->active = no->active = true; });
}

void EndOfShots::goOnCounting() {
    count();
    yes->active = no->active = false;
    dialog.visible = true;
    fadeDialog(0);
}

void EndOfShots::fadeDialog(float alpha) {
    level.schedule.stopTweens(dialog);
    level.schedule.tween(dialog, {.ms = 300, .alpha = alpha});
}

void EndOfShots::shotCameBack() {
    if (level.shotsLeft == 1) touches = level.disc.touches();
    if (phase == Phase::Counting || phase == Phase::Asking) resume(); // while the board settles, the watch finds it
}

void EndOfShots::resume() {
    enter(Phase::Playing);
    number = seconds;
    level.hud.setButtons(true);
    level.disc.arm();
    level.schedule.after(500, [this, before = touches] {
        if (level.disc.touches() == before && !level.disc.isAway()) level.disc.popUp(level.cueSpots.first());
        level.refill();
    });
}

void EndOfShots::pause() {
    enter(Phase::Paused);
    number = seconds;
    level.hud.setButtons(true);
}

void EndOfShots::goOn() {
    if (level.shotsLeft == 0) return settle();
    enter(Phase::Playing);
    level.disc.arm();
}
