/*
 * Lets the player switch music, sound effects and pull back, and reset all progress. Each switch
 * writes straight into the game's own setting and saves at once, so leaving has nothing to store.
 * A reset goes through two boxes: a question, then a notice that it is done.
 */
#include "app/progress.h"
#include "screens/screens.h"
#include "widgets/menu_parts.h"
#include "widgets/message_box.h"

namespace {

const Message question{
    .size = {260, 195},
    .text = "Are you sure? Do you\nreally want to reset\nyour progress?",
    .textOffset = 5,
};
const Message done{.size = {250, 160}, .text = "The game has been\nreset.", .textOffset = 15};

// Three switches, the reset of all progress, and the way back.
class Options : public Scene {
public:
    Options(Stage& stage, Game& game)
        : Scene(stage), game(game), messageBox(*view, game), yesNoBox(*view, game, {"CANCEL", 6}) {
        // Comes before the switches are added, since each places its marker by the current value.
        readSwitches(game);
        addMenuBackdrop(*view);
        addSwitch("MUSIC", 100, game.music, saved::music);
        addSwitch("SOUND FX ", 165, game.fx, saved::soundEffects);
        addSwitch("PULL BACK ", 230, game.pullBack, saved::pullBack);
        addBlueButton(*view, game, "RESET", {160, 320}, [this] { askReset(); });
        addBlueButton(*view, game, "BACK TO MENU", {160, 390}, [this] { leave(); });
    }

private:
    // `setting` is a field of the game, changed in place; `saveKey` is where the same value is
    // kept for the next run.
    void addSwitch(const std::string& label, float y, bool& setting, const std::string& saveKey) {
        const Point on{195, y}, off{255, y};
        view->add<Text>(label, game.title(10), Point{40, y}).anchor = leftMiddle;
        auto& marker = view->add<Image>("PNG/btnCircleSelected.png", Size{50, 50}, setting ? on : off);

        auto addChoice = [&](const std::string& words, Point place, bool value) {
            // The marker and the setting outlive this call and are held by reference. The key,
            // place and value are locals, so they are copied.
            auto choose = [this, &marker, &setting, saveKey, place, value] {
                // A tap on the choice already made neither moves nor saves anything.
                if (setting == value) return;
                marker.position = place;
                setting = value;
                game.data.store(saveKey, value);
                game.data.save();
                // Shared by all three switches. Turning music on starts nothing here; the theme is
                // restarted on the way out.
                if (!game.music) game.audio.stopAll();
            };
            auto& button = view->add<Button>(lookOf("btnCircle"), place, choose);
            button.setLabel(words, game.title(8));
        };
        addChoice("ON", on, true);
        addChoice("OFF", off, false);
    }

    void askReset() {
        // The question closes before the notice opens, so the two boxes don't stand over each
        // other.
        yesNoBox.show(question, [this] {
            resetProgress(game);
            yesNoBox.close();
            messageBox.show(done);
        });
    }

    void leave() {
        restartTheme(game);
        leaveFor("menu", Transition::Flip);
    }

    Game& game;
    MessageBox messageBox;
    YesNoBox yesNoBox;
};

} // namespace

std::unique_ptr<Scene> makeOptions(Stage& stage, Game& game) {
    return std::make_unique<Options>(stage, game);
}
