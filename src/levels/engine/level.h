#pragma once

#include <array>
#include <memory>

#include "app/game.h"
#include "levels/engine/board.h"
#include "levels/engine/bubbles.h"
#include "levels/engine/cue_spots.h"
#include "levels/engine/disc.h"
#include "levels/engine/end_of_game.h"
#include "levels/engine/end_of_shots.h"
#include "levels/engine/front.h"
#include "levels/engine/green_spots.h"
#include "levels/engine/hints.h"
#include "levels/engine/holes.h"
#include "levels/engine/hud.h"
#include "levels/engine/level_def.h"
#include "levels/engine/mechanic.h"
#include "levels/engine/power_ups.h"
#include "levels/engine/spots.h"
#include "platform/speaker.h"
#include "platform/stage.h"

// One game of one level, from the first shot to the result.
class Level : public Scene {
public:
    Level(Stage& stage, Game& game, LevelDef def);

    void physicsTick() override;
    void key(const std::string& name) override;
    void describe(nlohmann::json& state) const override;

    void addShot(); // with its banner and bell; there are never more than at the start
    bool refill();  // racks an empty board, unless a Beetle Bonus is due and will do it
    void hatch(const Nest& nest, int blue, int pink);
    void bringDiscBack(Hold from, bool pops = true); // onto the lit cue spot
    // Takes the place of the return that was due. For `waitMs` more the disc lies on the cue spot, out of play.
    void returnFallenDisc(float awayMs, float waitMs = 0);
    void showTips() { front.open(*tipsPage); }
    void endGame();

    template <class Kind, class... Plan>
    void add(const Plan&... plan) {
        mechanics.push_back(std::make_unique<Kind>(*this, plan...));
    }

    // Lets every mechanic hear of an event.
    template <class Hook, class... News>
    void tell(Hook hook, News&&... news) const {
        for (const auto& mechanic : mechanics) (*mechanic.*hook)(news...);
    }

    bool isRanked() const; // has a leaderboard, and its best scores are worth a post
    int medal() const; // for the present score: 0 none, 1 Bronze to 4 Platinum
    TallyRow tallyRow(BallKind kind) const;
    std::vector<TallyRow> tallyRows() const;
    void play(Sound* sound) { speaker.play(sound); }

    // The ways out. Only the first one counts.
    void playAgain();
    void toLevels();
    void toNext();
    void toTips() { leave("tips", Transition::Flip); }

    Game& game;
    const LevelDef def;
    const SoundBank sounds; // empty while sound effects are off
    const std::array<int, 4> marks; // Bronze to Platinum

    int score = 0;
    int shotsLeft;
    int bonusTotal = 0; // Beetle Bonuses of this game; above 0 the board was cleared at least once
    bool gameOver = false;

    Physics physics;
    Bubbles bubbles;
    Layers layers;
    CueSpots cueSpots;
    Balls balls;
    Disc disc;
    Holes holes;
    Spots yellowSpots, blueSpots;
    GreenSpots greenSpots;
    Front front;
    PowerUps powerUps;
    Hud hud;
    Hints hints;
    EndOfShots endOfShots;

private:
    void buildBoard();
    void shot();
    bool dropped(Ball& ball);
    void discFell(float awayMs);
    void addScore(int points);
    void checkBoard();
    void payBonus();
    void leave(const std::string& scene, Transition transition);
    void leaveThroughLoading(const std::string& scene, Transition transition);

    std::vector<std::unique_ptr<Mechanic>> mechanics;
    Speaker speaker{game.audio, stage};
    std::array<int, ballKinds> drops{};
    Schedule::Handle falling = 0; // the next step of the disc's way back from a hole
    int nextExtraShot = 10000;
    bool bonusDue = false;
    Group* tipsPage = nullptr;
    std::unique_ptr<TipsPages> tips;
    std::unique_ptr<EndOfGame> end;
};
