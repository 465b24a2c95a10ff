/*
 * Shows nine levels as a grid of buttons, with a row below for turning the page or going to the
 * menu. Three makers build the same scene from different plans. The constructor opens level 1 if
 * need be, works out the total and then lays out tiles that depend on both. The ways out all pass
 * through `leave`, which saves first.
 */
#include "app/progress.h"
#include "app/words.h"
#include "screens/screens.h"
#include "widgets/menu_parts.h"

namespace {

constexpr int levelsOnAPage = 9;

// What differs between the three pages; the rest follows from `firstLevel`.
struct PagePlan {
    int firstLevel;
    bool keepsTotal = true; // shows the total of the save box and brings it up to date
    bool backKeyLeaves = false;
    std::string menuPressed = "PNG/btnMenuOver.png";
};

// Nine levels to choose from, with the player's medals and best scores.
class LevelPage : public Scene {
public:
    LevelPage(Stage& stage, Game& game, const PagePlan& plan) : Scene(stage), game(game), plan(plan) {
        // Comes before the first `isOpen`, so that a new player finds one level to play.
        if (plan.firstLevel == 1) game.data.store(levelKey(saved::open, 1), true);
        const int sum = sumOfBests(game.data);
        // Has to be set before the tiles are added: they show best scores only when it is above
        // zero.
        total = plan.keepsTotal ? raiseTotal(game.data) : sum;
        // Sends the sum of the bests even where the heading shows the kept total. A sum of zero
        // isn't sent.
        if (sum > 0) submitScore(game, totalLeaderboard, sum);

        addMenuBackdrop(*view);
        // A page counts as begun once its first level is open. Until then the heading gives its
        // range of levels, and the tiles sit 10 lower.
        const bool begun = isOpen(plan.firstLevel);
        view->add<Text>(begun ? "TOTAL: " + addCommas(total) : range(), game.title(20), Point{160, 36});
        for (int i = 0; i < levelsOnAPage; ++i)
            addLevel(plan.firstLevel + i, {60.0f + 100 * (i % 3), (begun ? 108.0f : 118.0f) + 114 * (i / 3)});
        addBottomRow();
    }

    void key(const std::string& name) override {
        if (plan.backKeyLeaves && name == "back") leaveForMenu();
    }

private:
    bool isOpen(int level) const { return game.data.flag(levelKey(saved::open, level)); }

    std::string range() const {
        const int last = plan.firstLevel + levelsOnAPage - 1;
        return "Levels " + std::to_string(plan.firstLevel) + " - " + std::to_string(last);
    }

    // A locked tile can't be pressed and gets a picture in place of number, score and medal.
    void addLevel(int level, Point place) {
        auto& tile = view->add<Button>(lookOf("btnLevels", {80, 80}), place, [this, level] { play(level); });
        if (!isOpen(level)) {
            tile.disable();
            view->add<Image>("PNG/imgLocked.png", Size{45, 55}, place);
            return;
        }
        tile.setLabel(std::to_string(level), game.title(26));
        const int best = game.data.number(bestKey(level)), medal = game.data.number(levelKey(saved::medal, level));
        if (total > 0) view->add<Text>(addCommas(best), game.title(10), place + Point{0, 50});
        const std::string medalFile = "PNG/medalLv" + std::to_string(medal) + ".png";
        if (medal > 0) view->add<Image>(medalFile, Size{40, 40}, place - Point{30, 30});
    }

    void addBottomRow() {
        const float step = 70;
        // These are the nearest levels on the neighbouring pages: 9 and 19 on the page that starts
        // at 10.
        const int previous = plan.firstLevel - 1, next = plan.firstLevel + levelsOnAPage;
        const bool isFirst = previous < 1, isLast = next > levelCount;
        // Keeps the row centred: three buttons stand at 90, 160 and 230, two at 125 and 195.
        Point place{isFirst || isLast ? 160 - step / 2 : 160 - step, 444};
        if (!isFirst) {
            addPrevButton(*view, place, [=, this] { leave(levelPage(previous), Transition::OverFromLeft); });
            place.x += step;
        }
        addMenuButton(*view, place, [this] { leaveForMenu(); }, plan.menuPressed);
        place.x += step;
        if (!isLast)
            addNextButton(*view, place, [=, this] { leave(levelPage(next), Transition::OverFromRight); });
    }

    // The scene name must match the "game" names in `allScenes`.
    void play(int level) {
        leave("game" + std::to_string(level), Transition::Flip);
        if (game.music) game.audio.stopAll();
    }

    void leaveForMenu() {
        restartTheme(game);
        leave("menu", Transition::Flip);
    }

    // Saves what the constructor stored, such as the opened first level, before the scene changes.
    void leave(const std::string& scene, Transition transition) {
        game.data.save();
        leaveFor(scene, transition);
    }

    Game& game;
    const PagePlan plan;
    int total;
};

} // namespace

std::unique_ptr<Scene> makeLevels0109(Stage& stage, Game& game) {
    return std::make_unique<LevelPage>(stage, game, PagePlan{.firstLevel = 1, .backKeyLeaves = true});
}

std::unique_ptr<Scene> makeLevels1018(Stage& stage, Game& game) {
    return std::make_unique<LevelPage>(stage, game, PagePlan{.firstLevel = 10});
}

std::unique_ptr<Scene> makeLevels1927(Stage& stage, Game& game) {
    return std::make_unique<LevelPage>(
        stage, game, PagePlan{.firstLevel = 19, .keepsTotal = false, .menuPressed = "PNG/btnMenu.png"});
}
