#include "levels/engine/end_of_game.h"

#include "app/progress.h"
#include "levels/engine/end_look.h"
#include "levels/engine/level.h"

Outcome saveProgress(Level& level) {
    SaveBox& data = level.game.data;
    int number = level.def.number;
    std::string nextKey = levelKey(saved::open, number + 1);
    bool hasNext = number < levelCount;
    Outcome outcome{.medal = level.medal(), .best = data.number(bestKey(number)),
                    .nextOpen = hasNext && data.flag(nextKey)};
    if (!outcome.medal) return outcome;

    int from = level.def.postsFromLevel;
    bool mayPost = level.isRanked() && (!from || data.flag(levelKey(saved::open, from)));
    if (outcome.medal >= 2 && level.score > outcome.best && mayPost) level.game.postFB = {true, number, level.score};
    if (level.score < outcome.best) return outcome;
    storeBest(data, number, level.score);
    data.store(levelKey(saved::open, number), true); // a lesson may have led to it without opening it
    if (hasNext) data.store(nextKey, true);
    data.store(levelKey(saved::medal, number), outcome.medal);
    data.save();
    return {outcome.medal, level.score, true, hasNext};
}

EndOfGame::EndOfGame(Level& level)
    : level(level), outcome(saveProgress(level)), view(level.view->add<Group>()), decoration(view.add<Group>()) {
    auto& backdrop = view.add<Backdrop>("PNG/img_Menu.png");
    backdrop.onTouch = [](const Touch&) { return true; };
    backdrop.toBack();
    view.alpha = decoration.alpha = 0;
    addEndDecoration(decoration);
    bool counts = level.bonusTotal > 0 && level.score > level.marks[0];
    level.schedule.tween(view, {.ms = 100, .alpha = 1, .done = [this, counts] {
        if (!counts) return showResult(500);
        tally = std::make_unique<Tally>(this->level, view, outcome.isBest, [this] { showResult(50); });
    }});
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
    const char* words = "Sorry you lost. Do you\nwant some tips on\nhow to win the game?";
    question->show({.size = {270, 230}, .text = words, .textOffset = 15}, [this] { showTips(); });
}

void EndOfGame::showTips() {
    question->close();
    result->group.visible = false;
    auto& page = view.add<Group>();
    tips = std::make_unique<TipsPages>(page, level.game, TipsPages::afterGame, [this, &page] {
        page.visible = false;
        result->group.visible = true;
    });
}
