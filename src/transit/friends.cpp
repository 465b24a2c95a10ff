#include "platform/sprite.h"
#include "screens/menu_parts.h"
#include "transit/social.h"
#include "transit/transit.h"

namespace {

// A long name ends in " ...", after its last whole character within 14 bytes.
std::string shortened(const std::string& name) {
    if (name.size() <= 15) return name;
    size_t end = 14;
    while (end > 0 && (name[end] & 0xC0) == 0x80) --end;
    return name.substr(0, end) + " ...";
}

// Keeps the friends that the social network names. False when its answer is broken.
bool storeFriends(SaveBox& data, const std::string& response) {
    const auto answer = nlohmann::json::parse(response, nullptr, false);
    if (!answer.is_object() || !answer.contains("data") || !answer["data"].is_array()) return false;
    auto names = nlohmann::json::array(), ids = nlohmann::json::array();
    for (const auto& entry : answer["data"]) {
        if (!entry.is_object()) continue;
        const auto name = entry.find("name"), id = entry.find("id");
        if (name == entry.end() || !name->is_string() || id == entry.end() || !id->is_string()) continue;
        names.push_back(shortened(*name));
        ids.push_back(*id);
    }
    data.store("FBD", names.size());
    data.store("FBN", names);
    data.store("FBI", ids);
    return true;
}

std::string invitation(const Settings& settings) {
    std::string text = "I'm Playing Quorlin.  It's super fun!  You'll love it!  " + settings.iosStore;
    if (!settings.iosStore.empty() && !settings.googleStore.empty()) text += " or ";
    return text + settings.googleStore;
}

class Friends : public Scene {
public:
    Friends(Stage& stage, Game& game) : Scene(stage), game(game), messageBox(*view, game) {
        addMenuBackdrop(*view);
        makeMenuDecoration(*view, {-5, 0}, {5, 0});
        view->add<Text>("Invite your friends to\nplay Quorlin!", game.body(12), Point{screenCentre.x, 130});

        float y = 200;
        const auto addRow = [&](const std::string& label, std::function<void()> action) {
            buttons.push_back(&addBlueButton(*view, game, label, {screenCentre.x, y}, std::move(action)));
            y += 66;
        };
        if (game.profile.family != Family::Amazon) {
            addRow("TEXT FRIENDS", [this] {
                if (isReachable()) this->game.services.composeMessage(invitation(this->game.settings));
            });
        }
        addRow("EMAIL FRIENDS", [this] {
            if (isReachable()) this->game.services.composeMail("Quorlin!", invitation(this->game.settings));
        });
        addRow("FACEBOOK", [this] { fetchFriends(); });
        facebook = buttons.back();
        busySign = &view->add<Sprite>("btnBuyLoading", facebook->position);
        busySign->visible = false;
        buttons.push_back(&addBackButton(*view, game, [this] { leaveFor("menu", Transition::Flip); }));
    }

private:
    bool isReachable() {
        const auto notice = offlineNotice(game);
        if (notice) messageBox.show(*notice);
        return !notice;
    }
    void fetchFriends();
    void setBusy(bool busy);
    void fail(const Message& message);

    Game& game;
    MessageBox messageBox;
    std::vector<Button*> buttons;
    Button* facebook;
    Sprite* busySign;
};
