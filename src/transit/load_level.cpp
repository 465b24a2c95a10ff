/*
 * Fills the pause between scenes with a loading picture, a prompt after a new high score or an ad
 * break, and then leaves for `target`. The constructor decides which: a pending post comes first
 * if the game is online, then an ad that is due, then a plain wait of a second. The prompt and the
 * ad break are given callbacks that end in `leave`.
 */
#include "app/progress.h"
#include "transit/ads.h"
#include "transit/prompts.h"
#include "transit/transit.h"
#include "widgets/menu_parts.h"

namespace {

struct Visit {
    bool counts;
    bool bringsAd;
};

// Counts the visit, once level 4 is open; every fourth one brings an ad.
Visit countVisit(SaveBox& data) {
    int counter = data.number(saved::adVisits, 10000);
    if (data.flag(levelKey(saved::open, 4))) counter += 1000;
    // Visits are kept as thousands above 10000: 14000 is visit 4 and brings an ad. At 30000 the
    // save wraps to 11000, but `counter` still gives visit 20, so that ad comes too.
    data.store(saved::adVisits, counter >= 30000 ? 11000 : counter);
    data.save();
    const int visits = (counter - 10000) / 1000;
    // Zero also divides by four, hence the first test.
    return {.counts = visits > 0, .bringsAd = visits > 0 && visits % 4 == 0};
}

class LoadLevel : public Scene {
public:
    // Without a target it leads back to where levels are chosen.
    LoadLevel(Stage& stage, Game& game)
        : Scene(stage), game(game), target(stage.has(game.nextScene) ? game.nextScene : lastPage(game.data)) {
        const bool toPage = target.starts_with("levels");
        // Taken out of the game, so it is offered at this visit or, when offline, not at all.
        const PendingPost post = std::exchange(game.postFB, {});
        const Visit visit = countVisit(game.data);

        if (post.now && game.services.isOnline()) {
            showPrompt(*this, game, post, {[this] { showAdBreak(); }, [this] { leave(); }});
            showDecoration();
        } else if (visit.bringsAd) {
            showAdBreak();
        } else {
            if (toPage) showEmptyMenu();
            else showEmptyBoard();
            if (visit.counts || !toPage) showDecoration();
            schedule.after(1000, [this] { leave(); });
        }
    }

private:
    void showEmptyBoard() {
        auto& board = view->add<Group>();
        board.add<Rectangle>(Size{312, 422}, Colour{200, 255, 255}, Point{160, 265});
        auto& frame = board.add<Backdrop>("PNG/img_board.png");
        frame.onTouch = [](const Touch&) { return true; }; // what lies behind it is over
        addLoading(board, {0, 130, 255, 0.65f});
    }
    void showEmptyMenu() {
        addMenuBackdrop(*view);
        addLoading(*view, white);
    }
    void addLoading(Group& group, Colour colour) {
        TextStyle style = game.title(24);
        style.colour = colour;
        group.add<Text>("LOADING...", style, screenCentre - Point{0, 10});
    }
    void showDecoration() {
        // Made once and then raised: after a prompt, `showAdBreak` lays a new board over it.
        if (!decoration) {
            decoration = &view->add<Group>();
            makeMenuDecoration(*decoration);
        }
        decoration->toFront();
    }

    void showAdBreak() {
        showEmptyBoard();
        showDecoration();
        schedule.after(250, [this] { view->add<AdBreak>(*this, game, [this] { leave(); }); });
    }

    void leave() { leaveFor(target, target.starts_with("levels") ? Transition::Flip : Transition::Crossfade); }

    Game& game;
    const std::string target;
    Group* decoration = nullptr;
};

} // namespace

std::unique_ptr<Scene> makeLoadLevel(Stage& stage, Game& game) { return std::make_unique<LoadLevel>(stage, game); }
