/*
 * Puts one of three questions on the scene's view: rate the game, sign up for news, or post a high
 * score for a reward. `showPrompt` picks it by the level and by saved flags. The first two are a
 * `Question`, whose buttons do their own act and then go on to the ad break after a pause.
 * `PostPrompt` stays up through the whole exchange with Facebook and goes on only through its
 * second button, first NOPE and later OK.
 */
#include "transit/prompts.h"

#include <algorithm>

#include "app/words.h"
#include "platform/sprite.h"
#include "transit/social.h"
#include "widgets/menu_parts.h"
#include "widgets/message_box.h"

namespace {

// Words in lines of their own, or wrapped at a width.
Text& addWords(Group& view, const Game& game, const std::string& words, float top, float wrap = 0) {
    TextStyle style = game.body(10);
    style.wrap = wrap;
    auto& text = view.add<Text>(words, style, Point{screenCentre.x, top});
    text.anchor = {0.5, 0};
    return text;
}

struct Choice {
    std::string label;
    std::function<void()> act{};
    float pause = 0; // ms until the ad break
};

// A question over a column of buttons. The first one that the player presses counts.
class Question : public Group {
public:
    Question(Scene& scene, const Game& game, const std::string& words, const std::vector<Choice>& choices,
             const std::function<void()>& goOn) {
        addMenuBackdrop(*this);
        addWords(*this, game, words, 118);
        const float spacing = 65;
        // Centres the column on 276: two buttons stand at 243.5 and 308.5, three at 211, 276 and
        // 341.
        float y = 276 - spacing * static_cast<float>(choices.size() - 1) / 2;
        for (const Choice& choice : choices) {
            // The choice and `goOn` are copied, since the caller's list is gone by the time a
            // button is pressed.
            buttons.push_back(&addBlueButton(*this, game, choice.label, {screenCentre.x, y}, [=, this, &scene] {
                // Before anything else, so that a second press can't schedule `goOn` twice.
                for (Button* button : buttons) button->disable();
                if (choice.act) choice.act();
                scene.schedule.after(choice.pause, goOn);
            }, 8));
            y += spacing;
        }
    }

private:
    std::vector<Button*> buttons;
};

void askForRating(Scene& scene, Game& game, const WaysOn& on) {
    const auto rate = [&scene, &game, on] {
        if (game.settings.simulator) return on.leave();
        game.services.logEvent("A Rate Me");
        game.services.rateGame();
        // Clears the flag that `showPrompt` looks at, so the question isn't asked again; NOPE
        // leaves it set.
        game.data.store(saved::offerRating, false);
        game.data.save();
        game.services.showActivity(true);
        scene.schedule.after(500, [&game] { game.services.showActivity(false); });
    };
    scene.view->add<Question>(scene, game, "If you love Quorlin, please give it\na good rating. Thanks!",
                              std::vector<Choice>{{"SURE!", rate, 500}, {"NOPE"}}, on.showAdBreak);
}

void offerNews(Scene& scene, Game& game, const WaysOn& on) {
    const auto signUp = [&game] {
        game.services.logEvent("Email-Sure");
        if (!game.settings.signUpPage.empty()) game.services.openAddress(game.settings.signUpPage);
    };
    // The other two answers leave the flag set, so the offer can return at a later level.
    const auto never = [&game] {
        game.data.store(saved::offerNews, false);
        game.data.save();
    };
    scene.view->add<Question>(scene, game, "Sign up for free game\nupdates. Thanks!",
                              std::vector<Choice>{{"SURE!", signUp, 250}, {"MAYBE LATER"}, {"NO THANKS", never}},
                              on.showAdBreak);
}

// Offers to post a new high score, for a reward.
class PostPrompt : public Group {
public:
    PostPrompt(Scene& scene, Game& game, const PendingPost& post, std::function<void()> goOn);

private:
    void postHighScore();
    void showResult(const std::string& heading, const std::string& words);
    void showFailure() { showResult("Try Next Time", "Posting to Facebook\nfailed. Try again next\ntime."); }

    Scene& scene;
    Game& game;
    MessageBox messageBox;
    std::string scoreAndLevel;

    Text* title;
    Group* offer;
    Text* result;
    Sprite* busy;
    Button* sure;
    Button* nope;
};

PostPrompt::PostPrompt(Scene& scene, Game& game, const PendingPost& post, std::function<void()> goOn)
    : scene(scene), game(game), messageBox(*scene.view, game),
      scoreAndLevel(addCommas(post.score) + " (Level " + std::to_string(post.level) + ")") {
    addMenuBackdrop(*this);
    title = &add<Text>("POST TO FACEBOOK", game.title(16), Point{screenCentre.x, 130});
    // Empty for now; it takes the place of `offer`, at the same height, once there is something to
    // report.
    result = &addWords(*this, game, "", 170);

    offer = &add<Group>();
    addWords(*offer, game, "Post your new high score: " + scoreAndLevel, 170, 0.8f * screenWidth);
    TextStyle yellow = game.body(10);
    yellow.colour = {255, 255, 0};
    auto& free = offer->add<Text>("And get 5 free ", game.body(10));
    auto& shots = offer->add<Text>("Bonus Shots!", yellow);
    // Two colours need two texts, centred as one line: with widths of 90 and 70 the first starts
    // 80 left of the centre and the second 10 right of it.
    const float left = screenCentre.x - (free.size().width + shots.size().width) / 2;
    free.anchor = shots.anchor = leftMiddle;
    free.position = {left, 250};
    shots.position = {left + free.size().width, 250};

    busy = &add<Sprite>("btnBuyLoading", screenCentre);
    busy->visible = false;

    sure = &addBlueButton(*this, game, "SURE!", {100, 320}, [this] { postHighScore(); }, 8, {110, 50});
    // Keeps its action when `showResult` renames it to OK, so it leads on under both labels.
    nope = &addBlueButton(*this, game, "NOPE", {220, 320}, std::move(goOn), 8, {110, 50});
}

void PostPrompt::postHighScore() {
    sure->disable();
    nope->disable();
    title->set("Posting...");
    offer->visible = false;
    busy->visible = true;
    if (game.settings.socialId.empty()) {
        showResult("Please Report!",
                   "The call to Facebook\nfailed: the App ID is\nmissing. Please tell us,\nso we can fix it.");
        messageBox.show({.size = {240, 160}, .text = "App ID is missing.", .textOffset = 15});
        return;
    }

    // Wrapped, as it touches this prompt, which may be gone when the answer comes.
    const auto showSuccess = scene.whileHere([this] {
        showResult("Free Bonus Shots!", "Your new high score\nwas successfully posted\non Facebook, and you\n"
                                        "received 5 Bonus Shots.");
    });
    // Runs even when the scene has gone, so that a post is rewarded however late. It therefore
    // captures the game itself and not `this`.
    const auto reward = [&game = game, showSuccess](const std::string&) {
        // The 5 shots promised to the player are stored as 5000.
        game.data.store(saved::bonusShots, game.data.number(saved::bonusShots) + 5000);
        game.data.save();
        game.services.logEvent("FB Posted");
        showSuccess();
    };
    const std::string message = "I'm playing Quorlin. It's super fun! Try beating my high score: " + scoreAndLevel;
    askSocialNetwork(scene, game, game.profile.isApple() ? 2000 : 30000,
                     postTo("me/feed", game.settings, "Got a new High Score on Quorlin!", message),
                     {.loginFailed = [this] { showFailure(); },
                      .requestFailed = [this](const std::string&) { showFailure(); },
                      .done = reward});
}

// May run twice: when a late success follows a failure, its words replace the earlier ones.
void PostPrompt::showResult(const std::string& heading, const std::string& words) {
    busy->visible = false;
    title->set(heading);
    result->set(words);
    sure->hide();
    // `postHighScore` disabled it; without this the player couldn't go on.
    nope->enable();
    nope->setLabel("OK", game.title(8));
    nope->position.x = screenCentre.x;
}

bool isOneOf(int level, std::initializer_list<int> levels) {
    return std::find(levels.begin(), levels.end(), level) != levels.end();
}

} // namespace

// At level 14 a player who has already rated falls through to the post, and so does one at 15 who
// refused the news. The two lists of levels share none, so the order of the tests doesn't matter.
void showPrompt(Scene& scene, Game& game, const PendingPost& post, WaysOn on) {
    if (game.data.flag(saved::offerRating) && isOneOf(post.level, {14, 16, 18})) {
        askForRating(scene, game, on);
    } else if (game.data.flag(saved::offerNews) && isOneOf(post.level, {10, 13, 15, 21})) {
        offerNews(scene, game, on);
    } else {
        scene.view->add<PostPrompt>(scene, game, post, on.showAdBreak);
    }
}
