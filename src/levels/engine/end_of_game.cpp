#include "levels/engine/end_of_game.h"

#include "app/progress.h"
#include "levels/engine/level.h"

Outcome saveProgress(Level& level) {
    SaveBox& data = level.game.data;
    int number = level.def.number;
    std::string nextKey = levelKey("UL", number + 1);
    Outcome outcome{.medal = level.medal(), .best = data.number(bestKey(number)), .nextOpen = data.flag(nextKey)};
    if (!outcome.medal) return outcome;

    bool mayPost = !level.def.postsFromLevel || data.flag(levelKey("UL", level.def.postsFromLevel));
    if (outcome.medal >= 2 && level.score > outcome.best && mayPost) level.game.postFB = {true, number, level.score};
    if (level.score < outcome.best) return outcome;
    storeBest(data, number, level.score);
    data.store(nextKey, true);
    data.store(levelKey("LM", number), outcome.medal);
    data.save();
    return {outcome.medal, level.score, true, true};
}

EndOfGame::EndOfGame(Level& level)
    : level(level), outcome(saveProgress(level)), view(level.view->add<Group>()), decoration(view.add<Group>()) {
    auto& backdrop = view.add<Image>("PNG/img_Menu.png", Size{380, 570}, screenCentre);
    backdrop.onTouch = [](const Touch&) { return true; };
    backdrop.toBack();
    view.alpha = decoration.alpha = 0;
    addDecoration();
    bool counts = level.bonusTotal > 0 && level.score > level.marks[0];
    level.schedule.tween(view, {.ms = 100, .alpha = 1, .done = [this, counts] {
        if (!counts) return showResult(500);
        tally = std::make_unique<Tally>(this->level, view, outcome.isBest, [this] { showResult(50); });
    }});
}

void EndOfGame::addDecoration() {
    struct Piece {
        const char* picture;
        float size;
        Point at;
        float turn;
    };
    const char* star = "PNG/grStar.png";
    for (const Piece& piece : std::initializer_list<Piece>{
             {"PNG/beetlePink.png", 80, {35, 445}, -130}, {"PNG/beetleBl.png", 100, {270, 55}, 60},
             {"PNG/beetleGr.png", 60, {195, 30}, -15},
             {star, 15, {290, 420}, 30}, {star, 30, {300, 450}, 15}, {star, 15, {305, 390}, -15}, {star, 18, {265, 455}, -15},
             {star, 32, {50, 45}, 30}, {star, 20, {75, 20}, 15}, {star, 20, {30, 20}, -15}, {star, 20, {15, 60}, -25},
             {star, 15, {20, 105}, -15}})
        decoration.add<Image>(piece.picture, Size{piece.size, piece.size}, piece.at).rotation = piece.turn;
}

void EndOfGame::showResult(float fadeMs) {
    bool afterTally = tally != nullptr;
    tally.reset();
    result = std::make_unique<Result>(level, view, outcome, afterTally, fadeMs);
    level.schedule.tween(decoration, {.ms = fadeMs, .delay = 50, .alpha = 1});
    if (level.def.offersTips && !outcome.medal) level.schedule.after(500, [this] { offerTips(); });
}

void EndOfGame::offerTips() {
    question = std::make_unique<YesNoBox>(*level.view, level.game);
    question->show({.size = {270, 230}, .text = "Sorry you lost. Do you\nwant some tips on\nhow to win the game?", .textOffset = 15},
                   [this] { showTips(); });
}

void EndOfGame::showTips() {
    question->close();
    result->group.visible = false;
    auto& page = view.add<Group>();
    tips = std::make_unique<TipsPages>(page, level.game, 105, 360, [this, &page] {
        page.visible = false;
        result->group.visible = true;
    });
}
