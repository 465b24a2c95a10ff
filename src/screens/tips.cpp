/*
 * Shows ten pages in one scene: seven tips, two of credits and one on technology. The constructor
 * builds the widgets of every page once, and `show` then switches them on, off or to new words.
 * The arrows call `show` with the neighbouring page number. The pointers to widgets are filled in
 * the constructor, so `show` may run only after that.
 */
#include <vector>

#include "screens/screens.h"
#include "widgets/menu_parts.h"
#include "widgets/message_box.h"
#include "widgets/playing_tips.h"

namespace {

// The pages before these are tips, so `playingTips` needs at least seven entries.
constexpr int ratingPage = 8, gamesPage = 9, lastPage = 10;

// Tips on playing, then who made the game and with what, one page at a time.
class Tips : public Scene {
public:
    Tips(Stage& stage, Game& game) : Scene(stage), game(game) {
        game.services.logEvent("Tips");
        addMenuBackdrop(*view);
        makeMenuDecoration(*view, {.blue = {-12, 12}, .pink = {6, -8}, .green = {-20, 2}});

        title = &view->add<Text>("", game.title(12), Point{160, 128});
        maker = &view->add<Text>("TARNWICK", game.title(12), Point{160, 154});
        body = &view->add<Text>("", game.body(10), Point{160, 0});
        // Hung by the middle of its top edge, so that longer texts grow downwards. `show` sets the
        // height.
        body->anchor = {0.5, 0};
        addIcons();
        addTechnology();

        prev = &addPrevButton(*view, {90, 362}, [this] { show(page - 1); });
        addMenuButton(*view, {160, 362}, [this] { leaveFor("menu", Transition::Flip); });
        next = &addNextButton(*view, {230, 362}, [this] { show(page + 1); });
        // Comes last, because it touches the icons, the logo and both arrows.
        show(1);
    }

private:
    void addIcons() {
        auto add = [&](const std::string& picture, std::function<void()> action) {
            // The place follows from the number of icons so far. The fourth starts again at 90, so
            // two sets of three share the places 90, 160 and 230.
            const Point place{90 + 70.0f * (icons.size() % 3), 268};
            const ButtonLook look{picture, picture, {60, 60}};
            icons.push_back(&view->add<Button>(look, place, std::move(action)));
        };
        add("PNG/icon-qj.png", [this] {
            game.services.logEvent("A Rate Me");
            game.services.rateGame();
        });
        // With the rating icon these make six: the first two join it on the rating page, the last
        // three fill the games page. The order of adding decides this.
        for (const char* other : {"1", "2", "3", "4", "5"})
            add(std::string("PNG/promo") + other + ".png", [this] { visitWebSite(); });
    }

    void addTechnology() {
        const Size size{101, 140};
        const Point place{160, 234};
        logo = &view->add<Image>("PNG/badge.png", size, place);
        // An invisible button over the logo, of the same size, that answers a tap with the
        // engine's build.
        const ButtonLook look{"PNG/transparent.png", "PNG/transparent.png", size};
        technology = &view->add<Button>(look, place, [this] {
            const std::string build = "Burrow: " + game.data.text(saved::engineBuild);
            messageBox.show({.size = {220, 140}, .text = build, .textOffset = 10});
        });
    }

    // Sets everything that differs between pages, so that a page looks the same whichever way it was reached.
    void show(int number) {
        page = number;
        const bool credits = page == ratingPage || page == gamesPage;
        title->set(credits ? "CREATED BY" : page == lastPage ? "TECHNOLOGY" : "TIP " + std::to_string(page));
        maker->visible = credits;
        body->set(words());
        body->position.y = credits ? 176 : 168;
        for (size_t i = 0; i < icons.size(); ++i) {
            // On page 9, icons 3 to 5 are enabled and 0 to 2 hidden. On a tip all six are hidden.
            if (page == (i < 3 ? ratingPage : gamesPage)) icons[i]->enable();
            else icons[i]->hide();
        }
        // The button has nothing to see, so it is enough to stop it from taking taps.
        logo->visible = technology->active = page == lastPage;
        // The arrows end at 1 and 10, which keeps `page` in range for `words`.
        page > 1 ? prev->enable() : prev->disable();
        page < lastPage ? next->enable() : next->disable();
    }

    std::string words() const {
        switch (page) {
        case ratingPage: return "Rate Quorlin now or\ndownload our other games!";
        case gamesPage: return "Visit " + webSiteName() + "\nand discover all our games!";
        case lastPage: return "";
        // Pages 1 to 7 read entries 0 to 6.
        default: return playingTips[page - 1];
        }
    }

    void visitWebSite() const {
        if (!game.settings.webSite.empty()) game.services.openAddress(game.settings.webSite);
    }

    // "https://www.name.com/" reads as "www.name.com".
    std::string webSiteName() const {
        const std::string& address = game.settings.webSite;
        if (address.empty()) return "our web site";
        // In the example the name starts at 8 and the next slash is at 20, which gives 12
        // characters. Without a later slash the count is huge, and `substr` stops at the end of
        // the address.
        const size_t scheme = address.find("//"), start = scheme == std::string::npos ? 0 : scheme + 2;
        return address.substr(start, address.find('/', start) - start);
    }

    Game& game;
    MessageBox messageBox{*view, game};
    int page = 1;
    Text *title, *maker, *body;
    std::vector<Button*> icons; // three on the rating page, then three on the games page
    Image* logo;
    Button *technology, *prev, *next;
};

} // namespace

std::unique_ptr<Scene> makeTips(Stage& stage, Game& game) { return std::make_unique<Tips>(stage, game); }
