/*
 * Tests what happens between scenes and around the social network: the loading screen with its
 * questions and ad breaks, the posting of high scores, and the friends pages. Player replaces the
 * game's services with functions that keep the callbacks they are given, and a test then plays the
 * network by calling `login`, `response` or `video`, late, twice or not at all. Time passes only
 * through wait(), so limits of many seconds can be tried from both sides. Saved counters are set
 * beforehand to bring about an ad on a chosen visit.
 */
#include <gmock/gmock.h>

#include "app/start_up.h"
#include "driver.h"

using nlohmann::json;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const std::string anyLevel = "options"; // a scene that is no level page counts as a level
const std::string levelPage = "levels1018";

// The game with networks that answer when the test says so.
struct Player : Driver {
    explicit Player(DriverPlan plan = {}) : Driver(std::move(plan)) {
        game->settings.socialId = "123456789012345";
        services.logEvent = [this](const std::string& event) { events.push_back(event); };
        services.rateGame = [this] { events.push_back("rating"); };
        services.composeMail = [this](const std::string&, const std::string& body) { events.push_back(body); };
        services.socialLogin = [this](const std::string&, const std::string& permission, auto answer) {
            EXPECT_EQ(permission, "publish_actions");
            // Just the latest callback is kept, so a test that wants to answer an earlier login
            // has to copy it first. Before the game has asked for a login this is empty, and
            // calling it would throw.
            login = answer;
        };
        services.socialRequest = [this](const SocialRequest& asked, auto answer) {
            requests.push_back(asked);
            response = answer;
        };
        // Asked anew each time, so a test can set `videoIsReady` after the player has been made.
        services.hasVideoAd = [this] { return videoIsReady; };
        services.showVideoAd = [this](auto listener) {
            events.push_back("video");
            video = listener;
        };
        services.hideVideoAd = [this] { events.push_back("video hidden"); };
    }

    void load(const std::string& next, PendingPost post = {}) {
        // Both values must be in place before the scene starts, since the loading screen acts on
        // them. It clears `postFB.now` itself, so a request lasts for one visit.
        game->nextScene = next;
        game->postFB = post;
        go("loadLevel");
    }

    // Whether a picture of this name shows.
    bool sees(const std::string& name) const { return seesIn(*stage->scene()->view, name); }

    long count(const std::string& event) const { return std::count(events.begin(), events.end(), event); }

    std::function<void(bool)> login;
    std::function<void(bool, const std::string&)> response;
    std::function<void(VideoEvent)> video;
    bool videoIsReady = false;
    std::vector<std::string> events;
    std::vector<SocialRequest> requests;

private:
    static bool seesIn(const Group& group, const std::string& name) {
        return std::any_of(group.children().begin(), group.children().end(), [&](const auto& node) {
            // A hidden group hides everything in it, so its children are not searched.
            if (!node->shows()) return false;
            const auto* image = dynamic_cast<const Image*>(node.get());
            const auto* inner = dynamic_cast<const Group*>(node.get());
            return (image && image->file() == "PNG/" + name + ".png") || (inner && seesIn(*inner, name));
        });
    }
};

constexpr PendingPost newBest(int level) { return {.now = true, .level = level, .score = 123456}; }

} // namespace

TEST(LoadingScreen, ShowsWhatTheVisitAsksForAndLeadsOn) {
    struct Case {
        std::string name;
        std::string next;
        int post;     // the level of a new high score; 0: none
        bool counted; // level 4 is open
        int counter;
        std::string prompt, no; // what shows when online, and the answer that leads on
        std::string backdrop;   // what shows otherwise
        bool decorated, ad;
    };
    // The level of the new best picks the question: 12 offers a post, 14 asks for a rating, 15 for
    // a sign-up. A visit adds 1000 to the counter once level 4 is open, so 13000 becomes 14000 and
    // brings an ad, while 10000 becomes 11000 and does not.
    const Case cases[] = {
        {"post", anyLevel, 12, true, 10000, "POST TO FACEBOOK", "NOPE", "img_board", true, false},
        {"rating", levelPage, 14, true, 10000, "If you love Quorlin, please give it\na good rating. Thanks!", "NOPE",
         "img_Menu", true, false},
        {"news", levelPage, 15, true, 13000, "Sign up for free game\nupdates. Thanks!", "MAYBE LATER", "img_board", true,
         true},
        {"page, not counted", levelPage, 0, false, 10000, "", "", "img_Menu", false, false},
        {"level, not counted", anyLevel, 0, false, 10000, "", "", "img_board", true, false},
        {"ad", levelPage, 0, true, 13000, "", "", "img_board", true, true},
        {"page", levelPage, 0, true, 10000, "", "", "img_Menu", true, false},
        {"level", anyLevel, 0, true, 10000, "", "", "img_board", true, false},
    };
    for (const Case& visit : cases) {
        for (const bool offline : {false, true}) {
            SCOPED_TRACE(visit.name + (offline ? ", offline" : ", online"));
            Player player({.offline = offline});
            player.data().store("UL4", visit.counted);
            player.data().store("IPM", visit.counter);
            player.load(visit.next, visit.post ? newBest(visit.post) : PendingPost{});
            EXPECT_FALSE(player.game->postFB.now);
            EXPECT_EQ(player.data().number("IPM"), visit.counter + (visit.counted ? 1000 : 0));

            // Offline no question is put, and the visit runs like one without a new best score.
            const bool asks = visit.post && !offline;
            if (asks) {
                // The question must still be there after two seconds, as it waits for the player.
                player.wait(2000);
                EXPECT_TRUE(player.shows(visit.prompt));
                EXPECT_TRUE(player.sees("beetleBl"));
                EXPECT_TRUE(player.press(visit.no));
            } else {
                EXPECT_TRUE(player.sees(visit.backdrop));
                EXPECT_EQ(player.sees("beetleBl"), visit.decorated);
            }
            EXPECT_TRUE(player.shows("LOADING..."));

            // An answered question is followed by a card whatever the counter says. Offline, just
            // the counter decides.
            if (asks || visit.ad) {
                player.wait(300);
                EXPECT_TRUE(player.sees("card1"));
                player.wait(1600);
                EXPECT_TRUE(player.press("CLOSE"));
                player.wait(50);
            } else {
                // Without a card the screen stays for at least 900 ms and is gone by 1050 ms.
                player.wait(900);
                EXPECT_EQ(player.scene(), "loadLevel");
                player.wait(150);
            }
            EXPECT_EQ(player.scene(), visit.next);
            EXPECT_EQ(player.count("Ad Served"), asks || visit.ad);
        }
    }
}

TEST(LoadingScreen, BringsAnAdEveryFourthVisitAndAfterEachRoundOneVisitSooner) {
    Player player;
    // A visit with level 4 locked leaves the counter alone, so the 40 visits below start from
    // 10000.
    player.load(levelPage);
    EXPECT_EQ(player.data().number("IPM"), 10000); // level 4 is still locked
    player.data().store("UL4", true);
    std::vector<int> ads;
    for (int visit = 1; visit <= 40; ++visit) {
        player.load(levelPage);
        player.wait(300);
        if (player.button("CLOSE") || player.sees("card1") || player.sees("card2")) ads.push_back(visit);
    }
    // Ads come four visits apart, apart from the step from 20 to 23. Five ads make up a round, and
    // the first ad of the next round comes after three visits.
    EXPECT_THAT(ads, ElementsAre(4, 8, 12, 16, 20, 23, 27, 31, 35, 39));
}

TEST(LoadingScreen, RemembersTheAnswersToItsQuestions) {
    struct Case {
        int level;
        std::string answer;
        bool askAgain;
        std::string event;
    };
    // A rating is settled by SURE!, and a sign-up by NO THANKS. SURE! to the sign-up doesn't
    // settle it here, because there was no page to open.
    const Case cases[] = {{14, "SURE!", false, "rating"},     {14, "NOPE", true, ""},
                          {10, "SURE!", true, "Email-Sure"}, {10, "MAYBE LATER", true, ""},
                          {10, "NO THANKS", false, ""}};
    for (const Case& question : cases) {
        SCOPED_TRACE(std::to_string(question.level) + question.answer);
        Player player;
        player.load(levelPage, newBest(question.level));
        player.press(question.answer);
        player.press(question.answer); // a second tap on a button that is done
        player.wait(1000);
        EXPECT_TRUE(player.sees("card1"));
        // For a named event this expects exactly one entry although the answer was pressed twice,
        // and for an empty name none.
        EXPECT_EQ(player.count(question.event), !question.event.empty());
        EXPECT_THAT(player.opened, IsEmpty()); // there is no page to sign up on

        player.load(levelPage, newBest(question.level));
        // On the second visit a settled question makes way for the offer to post. One that is
        // still open comes up again.
        EXPECT_EQ(player.shows("POST TO FACEBOOK"), !question.askAgain);
    }
}

TEST(HighScorePost, EndsInAResultWhateverTheNetworkDoes) {
    const std::string success = "Free Bonus Shots!", failure = "Try Next Time";
    struct Case {
        std::string name;
        Family family;
        std::function<void(Player&)> network;
        std::string title;
        int bonusShots;
    };
    // The waits lie on both sides of the limits. On Google a login is still awaited after 29 s and
    // given up by 30.1 s, on iOS it is given up by 2.1 s, and a post without an answer fails
    // within 31 s. A login after 5 s on iOS comes after the failure was shown, and still turns it
    // into a success.
    const Case cases[] = {
        {"posted", Family::Google, [](Player& player) { player.login(true), player.response(true, ""); }, success, 15},
        {"refused login", Family::Google, [](Player& player) { player.login(false); }, failure, 10},
        {"failed post", Family::Google, [](Player& player) { player.login(true), player.response(false, ""); }, failure,
         10},
        {"still waiting", Family::Google, [](Player& player) { player.wait(29000); }, "Posting...", 10},
        {"no login", Family::Google, [](Player& player) { player.wait(30100); }, failure, 10},
        {"no login, iOS", Family::Ios, [](Player& player) { player.wait(2100); }, failure, 10},
        {"no answer to the post", Family::Ios, [](Player& player) { player.login(true), player.wait(31000); }, failure,
         10},
        {"late, and told twice", Family::Ios,
         [](Player& player) {
             player.wait(5000);
             player.login(true);
             player.response(true, "");
             player.response(true, "");
         },
         success, 15},
    };
    for (const Case& attempt : cases) {
        SCOPED_TRACE(attempt.name);
        Player player({.family = attempt.family});
        player.load(levelPage, newBest(12));
        EXPECT_TRUE(player.shows("Post your new high score: 123,456 (Level 12)"));
        player.press("SURE!");
        EXPECT_TRUE(player.shows("Posting..."));
        attempt.network(player);
        EXPECT_TRUE(player.shows(attempt.title));
        // Shots are saved times 1000. The game starts with 10, so a reward of 5 gives 15000, and a
        // second reward for a repeated answer would give 20000.
        EXPECT_EQ(player.data().number("QJ"), attempt.bonusShots * 1000);
        EXPECT_EQ(player.count("FB Posted"), attempt.bonusShots > 10);
        // The OK button comes with the result, so while the box still says "Posting..." there is
        // nothing to press.
        EXPECT_EQ(player.press("OK"), attempt.title != "Posting...");
    }
}

TEST(HighScorePost, RewardsOnceWhenTheAnswerComesInAnotherScene) {
    Player player({.family = Family::Ios});
    player.load(levelPage, newBest(12));
    player.press("SURE!");
    player.wait(2100);
    // The loading screen is left before the login answers. The callbacks must therefore work
    // without that scene, and still post and reward.
    player.go("menu");
    player.login(true);
    // Stops the test here if there is no request, because the next lines read the first one.
    ASSERT_EQ(player.requests.size(), 1);
    EXPECT_EQ(player.requests[0].path, "me/feed");
    EXPECT_EQ(player.requests[0].fields["message"],
              "I'm playing Quorlin. It's super fun! Try beating my high score: 123,456 (Level 12)");
    player.response(true, "");
    // A repeated answer must not add another 5 shots to the 15.
    player.response(true, "");
    EXPECT_EQ(player.data().number("QJ"), 15000);
}

TEST(HighScorePost, SaysWhenTheGameHasNoApplicationId) {
    Player player;
    // Player's constructor filled this in, so it has to be emptied before the question is
    // answered.
    player.game->settings.socialId = "";
    player.load(levelPage, newBest(12));
    player.press("SURE!");
    EXPECT_TRUE(player.shows("Please Report!"));
    EXPECT_TRUE(player.shows("App ID is missing."));
    player.press("OK"); // of the message
    player.press("OK");
    // After both boxes are closed the visit goes on to a card, as it does after other answers.
    player.wait(300);
    EXPECT_TRUE(player.sees("card1"));
}

TEST(AdBreak, TakesTurnsBetweenVideosAndCards) {
    struct Case {
        std::string name;
        Family family;
        bool offline, ready;
        std::string breaks; // V video, C card
        AdCounters after;
    };
    // With videos ready, four play, then a card takes a turn, then videos start over, which leaves
    // `videos` at 1. A ready video is of no use offline or on Amazon, where every break is a card.
    const Case cases[] = {
        {"videos", Family::Google, false, true, "VVVVCV", {.videos = 1, .card = 1, .network = 1}},
        {"no video", Family::Ios, false, false, "CCC", {.videos = 0, .card = 1, .network = 1}},
        {"offline", Family::Google, true, true, "CC", {.videos = 0, .card = 2, .network = 0}},
        {"no video network", Family::Amazon, false, true, "CCCCCC", {.videos = 1, .card = 2, .network = 1}},
    };
    for (const Case& run : cases) {
        SCOPED_TRACE(run.name);
        Player player({.family = run.family, .offline = run.offline});
        player.videoIsReady = run.ready;
        player.data().store("UL4", true);
        std::string breaks;
        while (breaks.size() < run.breaks.size()) {
            // Set before each visit, so that each one brings a break.
            player.data().store("IPM", 13000);
            player.load(levelPage);
            player.wait(300);
            const bool card = player.sees("card1") || player.sees("card2");
            breaks += card ? "C" : "V";
            if (card) {
                player.wait(1600);
                player.press("CLOSE");
            } else {
                // A video leads on by itself once it has ended, while a card needs its CLOSE
                // button.
                player.video(VideoEvent::Started);
                player.video(VideoEvent::Ended);
            }
            player.wait(50);
            EXPECT_EQ(player.scene(), levelPage);
        }
        EXPECT_EQ(breaks, run.breaks);
        const AdCounters& counters = player.game->adCounters;
        // The three counters are put in an array so that one matcher compares them and a failure
        // prints them together.
        EXPECT_THAT((std::array{counters.videos, counters.card, counters.network}),
                    ElementsAre(run.after.videos, run.after.card, run.after.network));
    }
}

TEST(AdBreak, StartsTheVideoNetworkWithTheKeyOfTheBuild) {
    for (const auto& [family, key] : {std::pair{Family::Ios, "i"}, {Family::Google, "g"}, {Family::Amazon, ""}}) {
        Player player({.family = family});
        std::string started;
        // Must be replaced before startUp, which is the call that hands over the key.
        player.services.startVideoAds = [&](const std::string& given) { started = given; };
        player.game->settings.iosVideoKey = "i";
        player.game->settings.googleVideoKey = "g";
        startUp(*player.game);
        EXPECT_EQ(started, key);
    }
}

TEST(AdBreak, AFailedVideoGivesWayToACardAndASilentOneToTheGame) {
    Player player;
    player.videoIsReady = true;
    player.data().store("UL4", true);
    const auto startBreak = [&] {
        // This visit adds 1000 and makes it 14000, which brings a break. After 300 ms the break is
        // on the screen.
        player.data().store("IPM", 13000);
        player.load(levelPage);
        player.wait(300);
    };
    player.game->adCounters.videos = 3;
    startBreak();
    player.video(VideoEvent::Started);
    player.video(VideoEvent::Failed);
    // The failure is reported twice, but the video may be hidden once only, and one card takes its
    // place.
    player.video(VideoEvent::Failed);
    EXPECT_EQ(player.count("video hidden"), 1);
    EXPECT_EQ(player.game->adCounters.videos, 5);
    EXPECT_TRUE(player.sees("card1"));

    startBreak();
    EXPECT_EQ(player.game->adCounters.videos, 0);
    player.video(VideoEvent::Started);
    // A video that has started gets more than a minute without news. After 130 s in all the game
    // goes on without it.
    player.wait(60000);
    EXPECT_EQ(player.scene(), "loadLevel"); // some videos are long
    player.wait(70000);
    EXPECT_EQ(player.scene(), levelPage);
    // The end is reported after the scene has gone, and that must do no harm.
    player.video(VideoEvent::Ended);

    startBreak();
    // A video that never reports its start is given up much sooner, within about 30 s.
    player.wait(30000); // it never began
    EXPECT_EQ(player.scene(), levelPage);
}

TEST(AdBreak, ACardClosesWhenItsButtonHasAppeared) {
    for (const std::string store : {"", "https://store.example/quorlin"}) {
        Player player({.offline = true});
        player.game->settings.googleStore = store;
        // Holds the address once, or nothing when there is no store, so the same checks serve both
        // cases.
        const std::vector<std::string> storeOnce(store.empty() ? 0 : 1, store);
        player.data().store("UL4", true);
        player.data().store("IPM", 13000);
        player.load(levelPage);
        player.wait(1600);
        // Too early: the button has not appeared after 1600 ms, so this press must neither close
        // the card nor open the store. At 1850 ms the same press works.
        player.press("CLOSE");
        EXPECT_THAT(player.opened, IsEmpty());
        player.tap(screenCentre);
        EXPECT_EQ(player.opened, storeOnce);
        player.wait(50);
        EXPECT_TRUE(player.sees("card1"));
        player.wait(200);
        player.press("CLOSE");
        player.wait(50);
        EXPECT_EQ(player.scene(), levelPage);
        // Closing the card must not count as a tap on it, so the store was opened just by the tap
        // in the middle.
        EXPECT_EQ(player.opened, storeOnce);
    }
}

TEST(Friends, KeepsWhomTheNetworkNames) {
    const std::string umlauts = "Zo\u00eb \u00c4\u00d6\u00dc\u00e4\u00f6\u00fc"; // 17 bytes, 2 a letter from the third on
    Player player;
    player.go("friends");
    player.press("FACEBOOK");
    player.login(true);
    // Four of the nine entries can be used. Dropped are a name of nothing but white space, a
    // missing id, an empty name, a number as the name, and an entry that is no object. The others
    // keep their order.
    const json friends{{"data",
                        {{{"name", "Fifteen letters"}, {"id", "1"}},
                         {{"name", "Sixteen letters!"}, {"id", "2"}},
                         {{"name", umlauts}, {"id", "3"}},
                         {{"name", "Two\nlines"}, {"id", "6"}},
                         {{"name", " \n"}, {"id", "7"}},
                         {{"name", "No id"}},
                         {{"name", ""}, {"id", "4"}},
                         {{"name", 5}, {"id", "5"}},
                         "nonsense"}}};
    player.response(true, friends.dump());
    player.wait(50);
    EXPECT_EQ(player.scene(), "FBfriends");
    EXPECT_EQ(player.data().number("FBD"), 4);
    EXPECT_EQ(player.data().retrieve("FBI"), (json{"1", "2", "3", "6"}));
    // Names are measured in bytes: 15 are kept whole, longer ones are cut to at most 14 with "
    // ..." added. In `umlauts` byte 14 is the first half of a letter, so the cut moves back to 13
    // bytes, after the first small umlaut that follows the capitals. A line break within a name
    // becomes a space.
    EXPECT_EQ(player.data().retrieve("FBN"),
              (json{"Fifteen letters", "Sixteen letter ...", "Zo\u00eb \u00c4\u00d6\u00dc\u00e4 ...", "Two lines"}));
}

TEST(Friends, TellsWhatWentWrongAndStaysInUse) {
    const std::string noLogin = "Facebook login failed.\nPlease try again.";
    const std::string noList = "Retrieving Facebook\nFriend List failed.\nPlease try again.";
    struct Case {
        std::function<void(Player&)> network;
        std::string message;
    };
    // The first two cases fail at the login, by refusal and by silence. The rest fail at the list:
    // an error, JSON that breaks off, JSON that is no object, and no answer within 31 s.
    const Case cases[] = {
        {[](Player& player) { player.login(false); }, noLogin},
        {[](Player& player) { player.wait(2100); }, noLogin},
        {[](Player& player) { player.login(true), player.response(false, "{}"); }, noList},
        {[](Player& player) { player.login(true), player.response(true, "{\"data\": [{\"na"); }, noList},
        {[](Player& player) { player.login(true), player.response(true, "[]"); }, noList},
        {[](Player& player) { player.login(true), player.wait(31000); }, noList},
    };
    // One player goes through all the failures, so each of them must leave the page ready for the
    // next try.
    Player player;
    player.go("friends");
    for (const Case& attempt : cases) {
        EXPECT_TRUE(player.press("FACEBOOK"));
        // The way back is closed while an answer is awaited.
        EXPECT_FALSE(player.button("BACK"));
        attempt.network(player);
        EXPECT_TRUE(player.shows(attempt.message));
        player.press("OK");
    }
    player.press("FACEBOOK");
    player.wait(2100);
    // The failure has already been shown by now, yet a late login still fetches the list. A list
    // without friends is a valid answer and opens the page too.
    player.login(true); // late, but there
    player.response(true, "{\"data\": []}");
    player.wait(50);
    EXPECT_EQ(player.scene(), "FBfriends");
}

TEST(Friends, InvitesWithTheLinksThatThereAre) {
    const std::string words = "I'm Playing Quorlin.  It's super fun!  You'll love it!  ";
    Player player({.family = Family::Amazon});
    player.go("friends");
    EXPECT_FALSE(player.button("TEXT FRIENDS"));
    player.press("EMAIL FRIENDS");
    // Set while the page is open, so the links must be looked up at each press. One link stands
    // alone, two are joined by " or ".
    player.game->settings.iosStore = "https://a.example";
    player.press("EMAIL FRIENDS");
    player.game->settings.googleStore = "https://b.example";
    player.press("EMAIL FRIENDS");
    EXPECT_THAT(player.events, ElementsAre(words, words + "https://a.example",
                                           words + "https://a.example or https://b.example"));
}

namespace {

// Names and ids are two lists in the same order, with the number of friends stored beside them.
// All three must be saved before the page opens, because it is built from them.
void openList(Player& player, int count) {
    auto names = json::array(), ids = json::array();
    for (int who = 1; who <= count; ++who) {
        names.push_back("Friend " + std::to_string(who));
        ids.push_back(std::to_string(who));
    }
    player.data().store("FBD", count);
    player.data().store("FBN", names);
    player.data().store("FBI", ids);
    player.go("FBfriends");
}

} // namespace

TEST(FriendList, ShowsFiveToAPage) {
    // The counts lie on both sides of a full page. Rounding up gives (6 + 4) / 5 = 2 pages for 6
    // friends and (11 + 4) / 5 = 3 for 11. For none it gives 0, so the one empty page needs the
    // max.
    for (const int count : {0, 5, 6, 10, 11}) {
        SCOPED_TRACE(count);
        Player player;
        openList(player, count);
        const int pages = std::max(1, (count + 4) / 5);
        for (int page = 0; page < pages; ++page) {
            if (page > 0) player.press("btnNext");
            // Looks one past the last friend, to see that no button is made for somebody who isn't
            // there. With 6 friends the second page has "Friend 6" alone.
            for (int who = 1; who <= count + 1; ++who)
                EXPECT_EQ(player.button("Friend " + std::to_string(who)) != nullptr,
                          who > 5 * page && who <= std::min(count, 5 * page + 5));
        }
        for (int page = 1; page < pages; ++page) player.tap({22, 270}); // the way back
        EXPECT_EQ(player.button("Friend 5") != nullptr, count > 0);
        EXPECT_EQ(player.button("btnNext") != nullptr, pages > 1);
    }
}

TEST(FriendList, RecommendsOnceToTheFriendThatWasTapped) {
    Player player;
    openList(player, 6);
    player.press("Friend 2");
    // While the login is awaited, the other friends, the way back and the next page can't be used.
    EXPECT_FALSE(player.button("Friend 1") || player.button("BACK") || player.button("btnNext"));
    player.wait(2100); // no answer to the login
    EXPECT_TRUE(player.shows("log in failed"));
    player.press("OK");
    // Copied because the next press puts a new callback in `login`.
    const auto lateLogin = player.login;
    player.press("Friend 2");
    // The first attempt was closed with OK, so its late answer must not post anything. Otherwise
    // the friend would get the message twice.
    lateLogin(true);
    EXPECT_THAT(player.requests, IsEmpty());
    player.login(true);
    ASSERT_EQ(player.requests.size(), 1);
    EXPECT_EQ(player.requests[0].path, "/2/feed");
    player.response(true, "");
    EXPECT_TRUE(player.shows("Message Posted"));
    player.press("OK");
    EXPECT_TRUE(player.press("BACK"));
    player.wait(50);
    EXPECT_EQ(player.scene(), "friends");
    // Leaving the page deletes the friends' data from the save.
    for (const char* key : {"FBD", "FBN", "FBI", "FBL"}) EXPECT_FALSE(player.data().has(key));
}

TEST(FriendList, PostsOnlyToIdsOfDigits) {
    Player player;
    openList(player, 0);
    player.data().store("FBD", 4);
    player.data().store("FBN", {"Ann", "Bo", "Cy", "Di"});
    player.data().store("FBI", {"1", "", "2/3", "4?x=1"});
    // The page is opened a second time because the first was built from an empty list.
    player.go("FBfriends");
    for (const char* name : {"Ann", "Bo", "Cy", "Di"}) {
        // A friend with an unusable id is still listed by name, but as plain text that can't be
        // tapped.
        EXPECT_TRUE(player.shows(name));
        // An id becomes part of the request's path, as in "/2/feed". With "2/3" or "4?x=1" that
        // path would lead elsewhere, so only "1" gets a button. The std::string makes this compare
        // the letters and not the pointers.
        EXPECT_EQ(player.button(name) != nullptr, name == std::string("Ann"));
    }
}
