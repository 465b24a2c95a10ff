/*
 * Plays the menu, the options, the tips and the level pages through a Driver and checks which
 * scene, texts, pictures and saved values come out. A typical test puts values into the save data,
 * goes to a scene, presses buttons by name or taps points, and waits a moment before it reads the
 * scene, because a press leads on only after some time has passed. Points are used where two
 * controls can't be told apart by name or where nothing should react.
 */
#include <gmock/gmock.h>

#include "app/progress.h"
#include "driver.h"
#include "fresh_folder.h"
#include "widgets/message_box.h"

using testing::Contains;
using testing::ElementsAre;

namespace {

// How often a picture shows.
int count(const Group& group, const std::string& file) {
    // A hidden node is skipped before its children are looked at, so a showing picture inside a
    // hidden group doesn't count. The group passed in is not itself asked whether it shows.
    int found = 0;
    for (const auto& node : group.children()) {
        if (!node->shows()) continue;
        if (auto* image = dynamic_cast<Image*>(node.get())) found += image->file() == "PNG/" + file + ".png";
        if (auto* inner = dynamic_cast<Group*>(node.get())) found += count(*inner, file);
    }
    return found;
}

int count(const Driver& game, const std::string& file) { return count(*game.stage->scene()->view, file); }

// Everything that tells one page from another.
std::vector<std::string> look(const Driver& game) {
    // The texts come first, in the game's order, then the names of those buttons that are there.
    // The badge is added once however many show, so two pages are equal only if all three parts
    // agree.
    auto look = game.texts();
    for (const char* button : {"icon-qj", "promo1", "promo2", "promo3", "promo4", "promo5", "transparent"})
        if (game.button(button)) look.push_back(button);
    if (count(game, "badge")) look.push_back("badge");
    return look;
}

void goTo(Driver& game, const std::string& scene) {
    // A failed ASSERT leaves only this helper. The test that called it runs on, in whatever scene
    // the game is then.
    ASSERT_TRUE(game.go(scene));
    ASSERT_EQ(game.scene(), scene);
}

} // namespace

TEST(Menu, PlayGameLeadsToWhereThePlayerLeftOff) {
    struct Case {
        bool secondOpen;
        std::string lastPlayed, scene;
    };
    // A page holds nine levels, so the cases sit on its edges: UL9 is the last on levels0109, UL10
    // the first on levels1018. While level 2 is locked, the last level played doesn't matter and
    // the game starts at level 1.
    const Case cases[] = {
        {false, "UL1", "game1"},     {true, "UL1", "levels0109"},  {true, "UL9", "levels0109"},
        {true, "UL10", "levels1018"}, {true, "UL18", "levels1018"}, {true, "UL19", "levels1927"},
        {true, "UL27", "levels1927"},
    };
    for (const Case& now : cases) {
        Driver game({.prepare = [&](SaveBox& data) {
            data.store("UL2", now.secondOpen);
            data.store("LGP", now.lastPlayed);
        }});
        ASSERT_TRUE(game.press("PLAY GAME"));
        game.wait(50);
        EXPECT_EQ(game.scene(), now.scene) << now.lastPlayed;
    }
}

TEST(Menu, EachStoreHasItsOwnButtons) {
    Driver apple({.family = Family::Ios}), google({.family = Family::Google});
    EXPECT_TRUE(apple.button("GAME CENTER") && apple.button("TIPS") && !apple.button("QUIT"));
    EXPECT_TRUE(google.button("TIPS & HINTS") && google.button("QUIT") && !google.button("GAME CENTER"));
}

TEST(Menu, GameCenterNeedsANetworkAndASignIn) {
    struct Case {
        bool offline;
        std::optional<bool> signedIn;
        bool opens;
    };
    // An empty `signedIn` means that no answer is known yet, and the button still works then. Only
    // a known false, or no network, stops it.
    const Case cases[] = {{false, true, true}, {false, {}, true}, {false, false, false}, {true, true, false}};
    for (const Case& now : cases) {
        Driver game({.family = Family::Ios, .offline = now.offline});
        game.game->signedIn = now.signedIn;
        int opened = 0;
        game.services.showLeaderboards = [&] { ++opened; };
        game.press("GAME CENTER");
        // The count is compared with a bool, so opening the leaderboards twice would fail as well.
        EXPECT_EQ(opened, now.opens);
        EXPECT_EQ(game.button("OK") == nullptr, now.opens);
    }
}

TEST(Boxes, ASecondOneIsDropped) {
    Driver game;
    // The box is declared after the game and so is destroyed before it, while the view and the
    // game it was given still exist.
    MessageBox box(*game.stage->scene()->view, *game.game);
    EXPECT_TRUE(box.show({.size = {260, 200}, .text = "First"}));
    EXPECT_FALSE(box.show({.size = {260, 200}, .text = "Second"}));
    EXPECT_TRUE(game.shows("First") && !game.shows("Second"));
    game.tap({160, 158}); // PLAY GAME lies under the veil
    game.wait(50);
    EXPECT_EQ(game.scene(), "menu");
    game.press("OK");
    EXPECT_FALSE(box.isShowing());
}

TEST(Boxes, AButtonDiesWithItsBox) {
    Driver game;
    YesNoBox box(*game.stage->scene()->view, *game.game);
    int answers = 0;
    box.show({.size = {260, 200}, .text = "Sure?"}, [&] { ++answers; });
    // The place has to be read while the box is open. The touch begins on YES and ends at the same
    // point after the box has closed, which must not count as an answer.
    const Transform yes = placeOf(*game.button("YES"));
    game.stage->touch(TouchPhase::Began, {yes.x0, yes.y0});
    box.close();
    game.stage->touch(TouchPhase::Ended, {yes.x0, yes.y0});
    EXPECT_EQ(answers, 0);
}

TEST(Options, SwitchesChangeOnlyWhatThePlayerChanges) {
    // Each switch is a row with ON at x = 195 and OFF at x = 255. The rows are 65 units apart:
    // music at y = 100, sound at 165, pull back at 230.
    const Point musicOff{255, 100}, musicOn{195, 100}, soundOn{195, 165}, pullBackOn{195, 230};
    const FreshFolder folder;
    Driver game({.data = folder});
    goTo(game, "options");
    game.tap(soundOn);
    EXPECT_FALSE(game.data().has("sfx")) << "it was on already";

    game.tap(pullBackOn);
    game.tap(musicOff);
    EXPECT_TRUE(game.game->pullBack && game.data().flag("pb"));
    // With true as the fallback, a switch that was never saved would read as on, so this passes
    // only if "off" was really stored.
    EXPECT_TRUE(!game.game->music && !game.data().flag("sm", true));
    EXPECT_EQ(game.audio.played.back(), "silence");

    // Cleared so that the list checked below holds just what plays from here on.
    game.audio.played.clear();
    game.tap(musicOn);
    EXPECT_TRUE(game.audio.played.empty()) << "the theme waits for the menu";
    game.press("BACK TO MENU");
    game.wait(50);
    EXPECT_EQ(game.scene(), "menu");
    EXPECT_THAT(game.audio.played, ElementsAre("theme"));
    // A second SaveBox reads the folder while the game still runs, so the switches must have
    // reached the disk by the time the options are left.
    EXPECT_TRUE(SaveBox(folder).flag("pb"));
}

TEST(Options, SwitchesAreKeptWhenTheGameCloses) {
    const FreshFolder folder;
    {
        // The block ends the game without leaving the options first, so closing alone has to write
        // the switch before the folder is read again.
        Driver game({.data = folder});
        goTo(game, "options");
        game.tap({255, 165}); // SOUND FX OFF
    }
    EXPECT_FALSE(SaveBox(folder).flag("sfx", true));
}

TEST(Options, ResetAsksAndKeepsTheSwitchesAndThePowerUps) {
    Driver game({.prepare = [](SaveBox& data) {
        for (const char* key : {"UL2", "UL3", "pb"}) data.store(key, true);
        data.store("LGP", "UL3");
        data.store(bestKey(2), 1500);
        data.store("QJ", 3000);
    }});
    goTo(game, "options");
    game.press("RESET");
    game.press("CANCEL");
    // "HST" was not stored above. Its 1500 comes from the best score of level 2, the only one
    // there is.
    EXPECT_EQ(game.data().number("HST"), 1500);

    game.press("RESET");
    game.press("YES");
    EXPECT_TRUE(game.shows("The game has been\nreset."));
    EXPECT_EQ(game.data().number("HST"), 0);
    EXPECT_EQ(game.data().number("QJ"), 3000);
    EXPECT_TRUE(game.data().flag("pb"));

    game.press("OK");
    game.press("BACK TO MENU");
    game.wait(50);
    game.press("PLAY GAME");
    game.wait(50);
    // LGP was UL3, which would lead to levels0109. Landing in game1 shows that level 2 is locked
    // again.
    EXPECT_EQ(game.scene(), "game1");
}

TEST(Tips, PagesLookTheSameBothWays) {
    Driver game;
    int visits = 0;
    // Counts visits to the scene. Turning twenty times must not log the event again.
    game.services.logEvent = [&](const std::string& event) { visits += event == "Tips"; };
    goTo(game, "tips");

    const Point previous{90, 362}, next{230, 362};
    std::vector<std::vector<std::string>> forth;
    // The tenth turn taps "next" on the last page. The way back starts by comparing with page 10,
    // so that tap must have changed nothing.
    for (int page = 1; page <= 10; ++page) {
        forth.push_back(look(game));
        EXPECT_EQ(testing::Value(forth.back(), Contains("icon-qj")), page == 8) << page;
        EXPECT_EQ(testing::Value(forth.back(), Contains("transparent")), page == 10) << page;
        game.tap(next);
    }
    EXPECT_THAT(forth.front(), Contains("TIP 1"));
    EXPECT_THAT(forth.back(), Contains("TECHNOLOGY"));
    for (int page = 10; page >= 1; --page) {
        EXPECT_EQ(look(game), forth[page - 1]) << page;
        game.tap(previous);
    }
    EXPECT_EQ(look(game), forth.front()) << "nothing comes before the first page";
    EXPECT_EQ(visits, 1);
}

TEST(LevelPages, ShowLocksMedalsAndScores) {
    Driver game({.prepare = [](SaveBox& data) {
        for (int level : {2, 3, 10, 11}) data.store(levelKey("UL", level), true);
        data.store(bestKey(1), 3000);
        data.store(bestKey(10), 120000);
        data.store(levelKey("LM", 1), 4);
        data.store(levelKey("LM", 5), 3); // locked: shows no medal
    }});
    goTo(game, "levels0109");
    // Level 1 is open without being stored, and 2 and 3 are stored as open, which leaves 9 - 3 = 6
    // locks.
    EXPECT_EQ(count(game, "imgLocked"), 6);
    EXPECT_EQ(count(game, "medalLv4"), 1);
    EXPECT_EQ(count(game, "medalLv3"), 0);
    // The total is 3,000 + 120,000, so it also counts level 10 on the next page. Open levels
    // without a score show 0, locked ones show no text.
    EXPECT_THAT(game.texts(), ElementsAre("TOTAL: 123,000", "1", "3,000", "2", "0", "3", "0"));
    game.tap({60, 222}); // level 4
    game.wait(50);
    EXPECT_EQ(game.scene(), "levels0109");

    game.press("btnNext");
    game.wait(500);
    EXPECT_THAT(game.texts(), ElementsAre("TOTAL: 123,000", "10", "120,000", "11", "0"));
    game.tap({230, 444});
    game.wait(500);
    EXPECT_THAT(game.texts(), ElementsAre("Levels 19 - 27"));
    EXPECT_EQ(count(game, "imgLocked"), 9);
}

TEST(LevelPages, OnlyTheFirstTwoKeepTheTotal) {
    struct Case {
        std::string page;
        int stored, shown, kept;
    };
    // The best scores add up to 700. The first two pages take the larger of that sum and the
    // stored total and save it: 100 becomes 700, 900 stays. The third page shows the sum and
    // leaves the stored total as it was.
    const Case cases[] = {
        {"levels0109", 100, 700, 700}, {"levels0109", 900, 900, 900}, {"levels1018", 100, 700, 700},
        {"levels1927", 100, 700, 100}, {"levels1927", 900, 700, 900},
    };
    for (const Case& now : cases) {
        Driver game;
        for (int level : {10, 19}) game.data().store(levelKey("UL", level), true);
        game.data().store(bestKey(3), 700);
        game.data().store("HST", now.stored);
        goTo(game, now.page);
        EXPECT_TRUE(game.shows("TOTAL: " + std::to_string(now.shown))) << now.page << now.stored;
        EXPECT_EQ(game.data().number("HST"), now.kept) << now.page;
    }
}

TEST(LevelPages, SubmitTheSumOnlyWhereItCounts) {
    struct Case {
        Family family = Family::Ios;
        std::optional<bool> signedIn = true;
        int best = 700;
        bool allowed = true;
        int submissions = 1;
    };
    // The defaults describe the one visit that submits, and each later case changes a single
    // condition. Here an unknown sign-in is not enough, unlike for the GAME CENTER button.
    const Case cases[] = {
        {},
        {.family = Family::Google, .submissions = 0},
        {.signedIn = {}, .submissions = 0},
        {.signedIn = false, .submissions = 0},
        {.best = 0, .submissions = 0},
        {.allowed = false, .submissions = 0},
    };
    for (const Case& now : cases) {
        Driver game({.family = now.family});
        std::vector<std::string> sent;
        game.services.setHighScore = [&](const std::string& board, int score) {
            sent.push_back(board + " " + std::to_string(score));
        };
        game.game->signedIn = now.signedIn;
        game.data().store(bestKey(3), now.best);
        // Larger than the sum of the best scores, to show that the sum of 700 is sent and not the
        // stored total.
        game.data().store("HST", 9999);
        if (!now.allowed) game.data().remove("OF");
        goTo(game, "levels1018");
        EXPECT_EQ(sent, std::vector<std::string>(now.submissions, "QJ_total_1 700"));
    }
}

TEST(BackKey, LeavesOnlyTheFirstLevelPage) {
    for (const std::string scene : {"menu", "options", "tips", "levels0109", "levels1018", "levels1927"}) {
        Driver game;
        goTo(game, scene);
        game.stage->key("back");
        game.wait(50);
        EXPECT_EQ(game.scene(), scene == "levels0109" ? "menu" : scene);
    }
}
