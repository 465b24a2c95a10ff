#pragma once

#include <string>

#include "app/game.h"
#include "levels/engine/board.h"
#include "levels/engine/bubbles.h"
#include "levels/engine/cue_spots.h"
#include "levels/engine/disc.h"
#include "levels/engine/green_spots.h"
#include "levels/engine/holes.h"
#include "levels/lesson_def.h"
#include "platform/button.h"
#include "platform/speaker.h"
#include "platform/stage.h"

// The first levels of a new player. A lesson shares the board with the games and has an end of its own.
class Lesson : public Scene {
public:
    Lesson(Stage& stage, Game& game, LessonDef def);

    void physicsTick() override;
    void describe(nlohmann::json& state) const override;

private:
    void play(Sound* sound) { speaker.play(sound); }
    void buildBoard();
    void showHint();
    void showFinger();
    void endHint();
    void shot();
    void watch(double deadline);
    void dropped(Ball& ball);
    void finish();
    int save(); // returns the medal
    void showPassed();
    void showFailed();
    void addWords(const std::string& words, float top);
    void addButton(const std::string& name, float x, std::function<void()> action);
    void open(int level);
    void goOn(int level); // after a passed lesson

    Game& game;
    const LessonDef def;
    const SoundBank sounds; // empty while sound effects are off
    Speaker speaker{game.audio, stage};
    int score = 0;
    bool passed = false;

    Physics physics;
    Bubbles bubbles;
    Layers layers;
    CueSpots cueSpots;
    Balls balls;
    Disc disc;
    Holes holes;
    GreenSpots greenSpots;
    Group& hint; // over the disc and under the beetles, which the finger would hide
    Button& levels;
    Group* page = nullptr; // the end
    Schedule::Handle finger = 0;
    Schedule::Handle verdict = 0;
};
