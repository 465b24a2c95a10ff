/*
 * Lays out the main menu and leads from it to play, tips, friends and options. The platform
 * decides what the second and last buttons do. Most buttons carry the name of a scene, fixed when
 * the menu is built; leaderboards and quitting go through the game's services instead.
 */
#include "app/progress.h"
#include "app/start_up.h"
#include "platform/sprite.h"
#include "screens/screens.h"
#include "widgets/menu_parts.h"
#include "widgets/message_box.h"

namespace {

// The first lesson until it is passed, then the page of the last level played.
std::string whereToPlay(const SaveBox& data) {
    // Level 2 being open is the sign that the first lesson has been passed.
    return data.flag(levelKey(saved::open, 2)) ? lastPage(data) : "game1";
}

const Message noGameCenter{
    .size = {260, 230},
    .text = "We are unable to sign\nin to Game Center\nat this time. Please\ntry again later.",
    .textOffset = 15,
};

// The hub of the game.
class Menu : public Scene {
public:
    Menu(Stage& stage, Game& game) : Scene(stage), game(game) {
        // A program started at another scene has called this before, so it can run more than once.
        beginRun(game);
        addMenuBackdrop(*view);

        addBlueButton(*view, game, "PLAY GAME", {160, 158}, leadTo(whereToPlay(game.data)));
        const Point second{160, 221}, last{160, 397};
        if (game.profile.isApple()) {
            addBlueButton(*view, game, "GAME CENTER", second, [this] { showLeaderboards(); });
            addSmallButton(*view, game, "TIPS", last, leadTo("tips"));
        } else {
            addBlueButton(*view, game, "TIPS & HINTS", second, leadTo("tips"));
            addSmallButton(*view, game, "QUIT", last, game.services.quit);
        }
        addBlueButton(*view, game, "FRIENDS", {160, 284}, leadTo("friends"));
        addBlueButton(*view, game, "OPTIONS", {160, 347}, leadTo("options"));

        makeMenuDecoration(*view, {.blue = {-14, 16}, .pink = {18, -17}, .green = {-56, 0}, .upperStars = {-10, -14}});
        view->add<Image>("PNG/logo.png", Size{280, 96}, Point{160, 80});
        auto& sparkle = view->add<Sprite>("sparkle", Point{210, 70}, Size{120, 120});
        sparkle.play(stage.time());
        // The sparkle plays once the menu is up, then fades out within 50 ms after a delay of
        // 1500.
        schedule.tween(sparkle, {.ms = 50, .delay = 1500, .alpha = 0});
    }

private:
    std::function<void()> leadTo(const std::string& scene) {
        // The name is copied, because the caller's string is gone by the time of the tap.
        return [this, scene] { leaveFor(scene, Transition::Flip, 10); };
    }

    void showLeaderboards() {
        // One of these is enough for the notice; the service is asked only when none holds.
        if (game.settings.simulator || !game.services.isOnline() || game.signedIn == false)
            messageBox.show(noGameCenter);
        else
            game.services.showLeaderboards();
    }

    Game& game;
    // Needs `game`, so it stays below it.
    MessageBox messageBox{*view, game};
};

} // namespace

std::unique_ptr<Scene> makeMenu(Stage& stage, Game& game) { return std::make_unique<Menu>(stage, game); }
