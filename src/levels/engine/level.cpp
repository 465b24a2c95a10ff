#include "levels/engine/level.h"

#include <nlohmann/json.hpp>

#include "app/progress.h"
#include "levels/engine/field.h"

namespace {

constexpr Point outside{-100, -100}; // but not where spots are parked: the disc would fire them

std::array<int, 4> readMarks(const SaveBox& data, int level) {
    auto mark = [&](const char* prefix) { return data.number(levelKey(prefix, level)); };
    return {mark("bLV"), mark("sLV"), mark("gLV"), mark("pLV")};
}

} // namespace

Level::Level(Stage& stage, Game& game, LevelDef plan)
    : Scene(stage), game(game), def(std::move(plan)), sounds(game.fx ? game.sounds : SoundBank{}),
      marks(readMarks(game.data, def.number)), shotsLeft(def.shots), bubbles(schedule, game.random, *view),
      layers(*view),
      balls(schedule, physics, game.random, layers.balls, def.balls),
      disc(*this, balls, layers.balls, layers.light, def.cueSpot, game.pullBack),
      holes(schedule, physics, balls, layers.floor, layers.light, def.holes, game.number(15)), spots(*this),
      greenSpots(schedule, physics, balls, layers.floor, def.greenSpots), front(*this), powerUps(*this), hud(*this),
      hints(*this), endOfShots(*this) {
    enterLevel(game, def.number);
    buildBoard();
    balls.onClick = [this] { play(sounds.click); };
    disc.onShot = [this] { shot(); };
    holes.takes = [this](const Ball& ball) { return &ball == &disc.ball ? !disc.isAway() : ball.onBoard; };
    holes.onDrop = [this](Ball& ball) { dropped(ball); };
    greenSpots.onFire = [this] { play(sounds.greenSpinner); };
}

void Level::buildBoard() {
    // The floor already holds the marks that lie on the board.
    auto& table = layers.floor.add<Group>();
    table.toBack();
    addBoard(table, game);
    for (const Bumper& wall : def.walls) addBumper(table, physics, wall);
    for (const Bumper& bumper : def.bumpers) addBumper(table, physics, bumper);
    table.add<Image>("PNG/cueSpot.png", Size{50, 50}, def.cueSpot).alpha = 0.8f;
    for (const BeetlePlace& at : def.blueBeetles) balls.add(BallKind::BlueBeetle, {at.x, at.y}).body.turnTo(at.turn);
    for (const BeetlePlace& at : def.pinkBeetles) balls.add(BallKind::PinkBeetle, {at.x, at.y}).body.turnTo(at.turn);
    if (!def.tipsPages) return;
    tipsPage = &front.addPage();
    tips = std::make_unique<TipsPages>(*tipsPage, game, 125, 420, [this] { front.close(); });
}

void Level::physicsTick() {
    physics.tick();
    balls.keepInside();
    if (!disc.isAway()) balls.keepInside(disc.ball);
}

void Level::shot() {
    --shotsLeft;
    if (shotsLeft == 0) disc.disarm();
    play(sounds.shot);
    hud.refresh();
    hints.refresh();
    endOfShots.afterShot();
}

void Level::dropped(Ball& ball) {
    ++drops[static_cast<size_t>(ball.kind)];
    if (&ball == &disc.ball) {
        disc.hold(Hold::Hole);
        schedule.after(200, [this] { // or balls would bounce off nothing
            disc.ball.body.stop();
            disc.ball.body.moveTo(outside);
        });
        schedule.after(600, [this] {
            disc.release(Hold::Hole);
            disc.putBack();
        });
    } else {
        play(sounds.drop);
    }
    addScore(ball.points);
    checkBoard();
}

void Level::addScore(int points) {
    score += points;
    hud.refresh();
    if (!def.extraShots || score < nextExtraShot) return;
    nextExtraShot += 10000;
    addShot();
}

void Level::addShot() {
    play(sounds.bonusShot);
    hud.showExtraShot();
    if (shotsLeft == def.shots) return;
    ++shotsLeft;
    hud.refresh();
    hints.refresh();
    disc.arm();
    endOfShots.shotCameBack();
}

void Level::checkBoard() {
    if (!balls.noBeetles() || !bonusOn || bonusDue) return;
    bonusDue = true;
    schedule.after(1000, [this] { payBonus(); });
}

void Level::payBonus() {
    int bonus = 1000 * std::max(1, shotsLeft);
    bonusDue = false;
    bonusTotal += bonus;
    if (bonusOn) {
        play(sounds.beetleBonus);
        hud.showBeetleBonus(bonus);
    }
    addScore(bonus);
    refill();
}

void Level::refill() {
    if (balls.noBeetles() && !bonusDue) rack();
}

void Level::rack() {
    auto add = [this](BallKind kind, int count) {
        for (int beetle = 0; beetle < count; ++beetle) {
            auto aside = static_cast<float>(game.random.whole(-3, 3));
            balls.hatch(kind, def.cueSpot + Point{aside, static_cast<float>(game.random.whole(-3, 3))});
        }
    };
    add(BallKind::BlueBeetle, def.blueRack);
    add(BallKind::PinkBeetle, def.pinkRack);
}

void Level::toggleTips() {
    if (front.shows(*tipsPage)) front.close();
    else front.open(*tipsPage);
}

void Level::endGame() {
    gameOver = true;
    bonusOn = false;
    physics.paused = true;
    schedule.clear();
    game.audio.stopAll();
    if (balls.noBeetles()) {
        bonusTotal += 1000;
        score += 1000;
    }
    layers.light.visible = layers.words.visible = layers.hud.visible = layers.front.visible = false;
    end = std::make_unique<EndOfGame>(*this);
}

bool Level::isRanked() const { return !leaderboard(def.number).empty(); }

int Level::medal() const {
    if (!bonusTotal) return 0;
    return static_cast<int>(std::count_if(marks.begin(), marks.end(), [this](int mark) { return score >= mark; }));
}

void Level::leave(const std::string& scene, Transition transition) {
    physics.paused = true;
    leaveFor(scene, transition, 100);
}

void Level::leaveThroughLoading(const std::string& scene, Transition transition) {
    if (!isLeaving()) game.nextScene = scene;
    leave("loadLevel", transition);
}

void Level::playAgain() { leaveThroughLoading("game" + std::to_string(def.number), Transition::Crossfade); }
void Level::toLevels() {
    std::string page = levelPage(def.number);
    isRanked() ? leaveThroughLoading(page, Transition::Flip) : leave(page, Transition::Flip);
}
void Level::toNext() { leaveThroughLoading("game" + std::to_string(def.number + 1), Transition::Flip); }

void Level::key(const std::string& name) {
    if (name == "back" && def.backKeyToMenu) leave("menu", Transition::Flip);
}

void Level::describe(nlohmann::json& state) const {
    using enum BallKind;
    state["score"] = score;
    state["shots"] = shotsLeft;
    state["blue"] = balls.count(BlueBeetle);
    state["pink"] = balls.count(PinkBeetle);
    state["helpers"] = balls.count(SpikyGiant) + balls.count(GreenSpinner) + balls.count(BlueBouncer);
    state["disc"] = {disc.ball.node.position.x, disc.ball.node.position.y};
    state["fastest"] = balls.fastest();
    state["gameOver"] = gameOver;
    state["countdown"] = endOfShots.countdown();
    state["bonusTotal"] = bonusTotal;
}
