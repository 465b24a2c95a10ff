/*
 * Runs one game: shots are counted down, falls into holes score, and an empty board earns a bonus
 * and is racked again. Shots and falls arrive as callbacks from the disc and the holes; the level
 * changes its counts, refreshes the display and tells the mechanics. Delayed steps, such as the
 * disc's return and the bonus, wait on the schedule, which endGame clears before it makes the
 * EndOfGame.
 */
#include "levels/engine/level.h"

#include <nlohmann/json.hpp>

#include "app/progress.h"
#include "levels/engine/field.h"

namespace {

constexpr Point outside{-100, -100}; // but not where spots are parked: the disc would fire them
constexpr float outOfPlayMs = 600;   // the disc, after a fall

std::array<int, 4> readMarks(const SaveBox& data, int level) {
    auto mark = [&](const char* prefix) { return data.number(levelKey(prefix, level)); };
    return {mark(saved::bronze), mark(saved::silver), mark(saved::gold), mark(saved::platinum)};
}

} // namespace

// Members are built in the order the header declares them, so a part that is given the level may
// use in its constructor only what is declared before it. The plan is moved into def, so later
// initialisers read def.
Level::Level(Stage& stage, Game& game, LevelDef plan)
    : Scene(stage), game(game), def(std::move(plan)), sounds(game.fx ? game.sounds : SoundBank{}),
      marks(readMarks(game.data, def.number)), shotsLeft(def.shots), bubbles(schedule, game.random, *view),
      layers(*view), cueSpots(schedule, layers.machines, def.cueSpots),
      balls(schedule, physics, game.random, layers.balls, def.balls),
      disc(*this, balls, layers.balls, layers.light, def.discStart.value_or(cueSpots.first()), game.pullBack),
      holes(schedule, physics, balls, layers.holes, layers.light, def.holes, game.number(15)),
      yellowSpots(*this, BallKind::SpikyGiant, def.yellowSpots), blueSpots(*this, BallKind::BlueBouncer, def.blueSpots),
      greenSpots(schedule, physics, balls, layers.spots, def.greenSpots), front(*this), powerUps(*this), hud(*this),
      hints(*this), endOfShots(*this) {
    enterLevel(game, def.number);
    buildBoard();
    balls.onClick = [this] { play(sounds.click); };
    disc.onShot = [this] { shot(); };
    // The disc is judged by isAway, since Holes clears onBoard only for the other balls.
    holes.takes = [this](const Ball& ball) { return &ball == &disc.ball ? !disc.isAway() : ball.onBoard; };
    holes.onDrop = [this](Ball& ball) { return dropped(ball); };
    greenSpots.onFire = [this] {
        play(sounds.greenSpinner);
        tell(&Mechanic::greenSpotFired);
    };
    for (const MechanicPlan& build : def.mechanics) build(*this);
}

void Level::buildBoard() {
    addBoard(layers.table, game);
    for (const Bumper& wall : def.walls) addBumper(layers.table, physics, wall);
    for (const Bumper& bumper : def.bumpers) addBumper(layers.table, physics, bumper);
    for (Place place : def.blueBeetles) balls.add(BallKind::BlueBeetle, place.at()).body.turnTo(place.turn);
    for (Place place : def.pinkBeetles) balls.add(BallKind::PinkBeetle, place.at()).body.turnTo(place.turn);
    if (def.greenSpotsHidden) greenSpots.hide();
    // Without tips pages tipsPage stays null; Hud leaves out the tips button on the same
    // condition.
    if (!def.tipsPages) return;
    tipsPage = &front.addPage();
    tips = std::make_unique<TipsPages>(*tipsPage, game, TipsPages::inPlay, [this] { front.close(); });
}

void Level::physicsTick() {
    physics.tick();
    balls.keepInside();
    // A disc that is away may have been put outside the walls on purpose and must not be pulled
    // back in.
    if (!disc.isAway()) balls.keepInside(disc.ball);
}

void Level::shot() {
    // Counted down first, because the shot pictures and the hints below read the new number.
    --shotsLeft;
    if (shotsLeft == 0) disc.disarm();
    play(sounds.shot);
    if (shotsLeft == 0) hud.refresh();
    else hud.refreshShots();
    hints.afterShot();
    endOfShots.afterShot();
}

bool Level::dropped(Ball& ball) {
    bool isDisc = &ball == &disc.ball;
    // Asked before discFell, which puts a hold on the disc and would make this very fall look out
    // of play.
    bool scores = !isDisc || !disc.isHeld(); // out of play, its fall costs nothing
    if (isDisc) discFell(scores ? def.discAwayMs : Balls::fallMs);
    else play(sounds.drop);
    if (scores) {
        ++drops[static_cast<size_t>(ball.kind)];
        addScore(balls.planOf(ball).points);
    }
    checkBoard();
    tell(&Mechanic::dropped, ball, scores);
    return scores;
}

// A disc that is back early can be shot, but stays out of play as long as any other.
void Level::discFell(float awayMs) {
    disc.hold(Hold::Hole);
    schedule.after(Balls::fallMs, [this] { disc.putDown(outside); }); // or balls would bounce off nothing
    // With awayMs at 250 the disc is back after 250 ms and held for 350 more, 600 in all; from 600
    // up there is no wait.
    returnFallenDisc(awayMs, outOfPlayMs - awayMs);
}

void Level::returnFallenDisc(float awayMs, float waitMs) {
    // A return already due is dropped, or the disc would be brought back twice.
    schedule.cancel(falling);
    falling = schedule.after(awayMs, [this, waitMs] {
        bringDiscBack(Hold::Hole);
        if (waitMs <= 0) return;
        disc.hold(Hold::CueSpot);
        falling = schedule.after(waitMs, [this] { disc.release(Hold::CueSpot); });
    });
}

void Level::bringDiscBack(Hold from, bool pops) {
    disc.release(from);
    if (pops) disc.popUp(cueSpots.lit());
    else disc.putDown(cueSpots.lit());
    tell(&Mechanic::discBack, from);
}

void Level::addScore(int points) {
    score += points;
    hud.refresh();
    // One call gives one shot at most. From 9500 a gain of 12000 gives one and moves the mark to
    // 20000; the next call gives another if the score is still that high. The mark never falls, so
    // points lost and won again earn nothing twice.
    if (!def.extraShots || score < nextExtraShot) return;
    nextExtraShot += 10000;
    addShot();
}

void Level::addShot() {
    play(sounds.bonusShot);
    hud.showExtraShot();
    // With no shot spent only the bell and the banner come; the count stays at def.shots.
    if (shotsLeft == def.shots) return;
    ++shotsLeft;
    hud.refresh();
    hints.shotCameBack();
    disc.arm();
    endOfShots.shotCameBack();
    tell(&Mechanic::shotCameBack);
}

void Level::checkBoard() {
    // bonusDue keeps another fall within the same second from scheduling a second bonus.
    if (!balls.noBeetles() || !endOfShots.bonusOn() || bonusDue) return;
    bonusDue = true;
    schedule.after(1000, [this] { payBonus(); });
}

void Level::payBonus() {
    // Must be cleared before refill below, which refuses while a bonus is due.
    bonusDue = false;
    if (!balls.noBeetles()) return; // a trap has brought new ones meanwhile
    int bonus = 1000 * std::max(1, shotsLeft);
    // Raised before addScore, whose refresh asks for the medal: medal gives 0 as long as
    // bonusTotal is 0.
    bonusTotal += bonus;
    if (endOfShots.bonusOn()) {
        play(sounds.beetleBonus);
        hud.showBeetleBonus(bonus);
    }
    addScore(bonus);
    if (refill()) tell(&Mechanic::bonusRacked);
}

bool Level::refill() {
    if (!balls.noBeetles() || bonusDue) return false;
    hatch(def.rackNest.value_or(Nest{{cueSpots.first()}}), def.blueRack, def.pinkRack);
    return true;
}

void Level::hatch(const Nest& nest, int blue, int pink) {
    mustFit(nest.places.size() >= (nest.followsCueSpot ? cueSpots.count() : 1),
            "a nest needs a place, and one for each cue spot if it follows them");
    int last = static_cast<int>(nest.places.size()) - 1;
    Point middle = nest.places[nest.followsCueSpot ? cueSpots.turn() : game.random.whole(0, last)];
    // With 3 blue and 2 pink, beetles 0 to 2 are blue, 3 and 4 pink, each scattered round the same
    // middle.
    for (int beetle = 0; beetle < blue + pink; ++beetle)
        balls.hatch(beetle < blue ? BallKind::BlueBeetle : BallKind::PinkBeetle,
                    middle + Point{draw(game.random, nest.aside), draw(game.random, nest.below)});
}

void Level::endGame() {
    gameOver = true;
    physics.paused = true;
    // This also drops a bonus still due; a board that is empty now gets a flat 1000 below.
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
    // With marks of 1000, 2000, 3000 and 4000 a score of 2500 reaches two of them, which is
    // Silver.
    return static_cast<int>(std::count_if(marks.begin(), marks.end(), [this](int mark) { return score >= mark; }));
}

TallyRow Level::tallyRow(BallKind kind) const {
    return {def.balls[kind].tallyIcon, def.balls[kind].points, drops[static_cast<size_t>(kind)]};
}

std::vector<TallyRow> Level::tallyRows() const {
    using enum BallKind;
    std::vector<TallyRow> rows{tallyRow(BlueBeetle), tallyRow(PinkBeetle)};
    if (yellowSpots.any()) rows.push_back(tallyRow(SpikyGiant));
    if (greenSpots.any()) rows.push_back(tallyRow(GreenSpinner));
    if (blueSpots.any()) rows.push_back(tallyRow(BlueBouncer));
    rows.push_back(tallyRow(Disc));
    // The mechanics are handed the list itself, not a copy, so they can add rows of their own.
    tell(&Mechanic::addToTally, rows);
    return rows;
}

void Level::leave(const std::string& scene, Transition transition) {
    physics.paused = true;
    leaveFor(scene, transition, 100);
}

void Level::leaveThroughLoading(const std::string& scene, Transition transition) {
    // A second tap must not change the goal of the way out already taken.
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
    state["green"] = balls.count(GreenBeetle);
    state["pink"] = balls.count(PinkBeetle);
    // The three kinds that come out of the yellow, green and blue spots.
    state["helpers"] = balls.count(SpikyGiant) + balls.count(GreenSpinner) + balls.count(BlueBouncer);
    state["disc"] = {disc.ball.node.position.x, disc.ball.node.position.y};
    state["fastest"] = balls.fastest();
    state["gameOver"] = gameOver;
    state["countdown"] = endOfShots.countdown();
    state["bonusTotal"] = bonusTotal;
}
