/*
 * Offers ways to invite friends: a text message, a mail or Facebook. The first two check the
 * connection on each press and then hand a ready text to the game's services. The Facebook way
 * locks the buttons, asks for the friend list, stores names and ids in the save data and leaves
 * for the scene that uses them. The flag `busy` ties a try together: it is set at the start and
 * cleared by the first failure.
 */
#include <algorithm>

#include "platform/sprite.h"
#include "transit/social.h"
#include "transit/transit.h"
#include "widgets/menu_parts.h"

namespace {

// A name stands on one line. A long one ends in " ...", after its last whole character within 14 bytes.
std::string fitted(std::string name) {
    // Unsigned, because as signed values the bytes of letters beyond ASCII would be below a space
    // and turn into blanks.
    std::replace_if(name.begin(), name.end(), [](unsigned char letter) { return letter < ' '; }, ' ');
    if (name.size() <= 15) return name;
    // 16 plain letters keep 14 and become 18 bytes. If byte 14 is the second half of a letter that
    // began at 13, the cut moves to 13 and drops that letter whole.
    size_t end = 14;
    while (end > 0 && (name[end] & 0xC0) == 0x80) --end;
    return name.substr(0, end) + " ...";
}

// Empty when the entry lacks it.
std::string textIn(const nlohmann::json& entry, const char* key) {
    const auto found = entry.find(key);
    return found != entry.end() && found->is_string() ? found->get<std::string>() : "";
}

// Keeps the friends that the social network names. False when its answer is broken.
bool storeFriends(SaveBox& data, const std::string& response) {
    data.store(saved::friendsAnswer, response);
    // With `false`, broken JSON gives a discarded value instead of an exception. That is no
    // object, so it is turned down below and the earlier lists stay as they are.
    const auto answer = nlohmann::json::parse(response, nullptr, false);
    if (!answer.is_object() || !answer.contains("data") || !answer["data"].is_array()) return false;
    auto names = nlohmann::json::array(), ids = nlohmann::json::array();
    for (const auto& entry : answer["data"]) {
        const std::string name = fitted(textIn(entry, "name")), id = textIn(entry, "id");
        // Both lists grow together or not at all, so one index finds a friend's name and id. A
        // name of nothing but line breaks goes too, as `fitted` has made blanks of them.
        if (name.find_first_not_of(' ') == std::string::npos || id.empty()) continue;
        names.push_back(name);
        ids.push_back(id);
    }
    data.store(saved::friendCount, names.size());
    data.store(saved::friendNames, names);
    data.store(saved::friendIds, ids);
    return true;
}

std::string invitation(const Settings& settings) {
    std::string text = "I'm Playing Quorlin.  It's super fun!  You'll love it!  " + settings.iosStore;
    if (!settings.iosStore.empty() && !settings.googleStore.empty()) text += " or ";
    return text + settings.googleStore;
}

class Friends : public Scene {
public:
    Friends(Stage& stage, Game& game);

private:
    std::function<void()> whenOnline(std::function<void()> action);
    void fetchFriends();
    void setBusy(bool busy);
    void fail(const Message& message);

    Game& game;
    MessageBox messageBox{*view, game};
    // BACK is among them, so the player can't leave through it during a try.
    std::vector<Button*> buttons;
    Button* facebook;
    Sprite* busySign;
    bool busy = false;
};

Friends::Friends(Stage& stage, Game& game) : Scene(stage), game(game) {
    addMenuBackdrop(*view);
    makeMenuDecoration(*view, {.blue = {-12, 10}, .pink = {10, -10}, .green = {-16, 2}});
    view->add<Text>("Invite your friends to\nplay Quorlin!", game.body(12), Point{screenCentre.x, 130});

    Point place{screenCentre.x, 200};
    // Rows stand 66 apart from 200 down: with TEXT FRIENDS the others come at 266 and 332 and BACK
    // at 398; on Amazon they move up one row.
    const auto addRow = [&](const std::string& label, std::function<void()> action) {
        buttons.push_back(&addBlueButton(*view, game, label, place, std::move(action), 8));
        place.y += 66;
        return buttons.back();
    };
    if (game.profile.family != Family::Amazon)
        addRow("TEXT FRIENDS", whenOnline([&game] { game.services.composeMessage(invitation(game.settings)); }));
    addRow("EMAIL FRIENDS",
           whenOnline([&game] { game.services.composeMail("Quorlin!", invitation(game.settings)); }));
    facebook = addRow("FACEBOOK", [this] { fetchFriends(); });
    buttons.push_back(&addSmallButton(*view, game, "BACK", place, [this] { leaveFor("menu", Transition::Flip); }, 6));

    busySign = &view->add<Sprite>("btnBuyLoading", facebook->position);
    busySign->visible = false;
}

std::function<void()> Friends::whenOnline(std::function<void()> action) {
    return [this, action = std::move(action)] {
        if (const auto notice = offlineNotice(game)) messageBox.show(*notice);
        else action();
    };
}

void Friends::fetchFriends() {
    // Must come first: `fail` does nothing unless a try is under way, so the notice below would
    // not be shown.
    setBusy(true);
    if (const auto notice = noSocialNetworkNotice(game)) return fail(*notice);

    const Message noLogin{.size = {270, 180}, .text = "Facebook login failed.\nPlease try again.", .textOffset = 15};
    const Message noList{.size = {240, 200},
                         .text = "Retrieving Facebook\nFriend List failed.\nPlease try again.",
                         .textOffset = 15};
    // The messages are copied, as the answers arrive after this method has returned. `done` needs
    // its own `whileHere`, since `askSocialNetwork` wraps just the two failures.
    askSocialNetwork(*this, game, 2000, {"me/friends"},
                     {.loginFailed = [=, this] { fail(noLogin); },
                      .requestFailed = [=, this](const std::string& response) {
                          game.data.store(saved::friendsAnswer, response);
                          fail(noList);
                      },
                      .done = whileHere([=, this](const std::string& response) {
                          if (storeFriends(game.data, response)) leaveFor("FBfriends", Transition::Crossfade);
                          else fail(noList);
                      }),
                      .stillWanted = whileHere([this] { return !isLeaving(); })});
}

void Friends::setBusy(bool nowBusy) {
    busy = nowBusy;
    for (Button* button : buttons) {
        if (busy) button->disable();
        else button->enable();
    }
    facebook->setLabel(busy ? " " : "FACEBOOK", game.title(8));
    busySign->visible = busy;
}

// Once for each try: what comes later has been told already.
void Friends::fail(const Message& message) {
    // If the login runs out of its 2000 ms and then fails as well, the second message is dropped.
    if (!busy) return;
    setBusy(false);
    messageBox.show(message);
}

} // namespace

std::unique_ptr<Scene> makeFriends(Stage& stage, Game& game) { return std::make_unique<Friends>(stage, game); }
