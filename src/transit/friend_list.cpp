/*
 * Lists the friends kept in the save box, five to a page, and posts a recommendation to the one
 * tapped. One value, `asking`, locks the screen while a post is under way; `refresh` derives all
 * buttons and the busy sign from it, the page and `told`. Answers arrive later through callbacks,
 * which either mark the friend as told or go to `fail`. Leaving removes the kept list from the
 * save box.
 */
#include <algorithm>
#include <array>
#include <set>

#include "platform/sprite.h"
#include "transit/social.h"
#include "transit/transit.h"
#include "widgets/menu_parts.h"

namespace {

constexpr int rowsAPage = 5;

struct Friend {
    std::string name;
    std::string id;

    // Ids come from outside and become part of an address.
    bool canBeWrittenTo() const {
        // `all_of` is true for an empty id, so that case is ruled out separately.
        return !id.empty() && std::all_of(id.begin(), id.end(), [](char c) { return c >= '0' && c <= '9'; });
    }
};

// The friends that the invite screen has kept.
std::vector<Friend> readFriends(const SaveBox& data) {
    const auto names = data.retrieve(saved::friendNames), ids = data.retrieve(saved::friendIds);
    if (!names.is_array() || !ids.is_array()) return {};
    // Names and ids are matched by position, so the shortest of the three counts wins: 12 names,
    // 11 ids and a saved count of 10 give 10 friends.
    const size_t count =
        std::min<size_t>({names.size(), ids.size(), static_cast<size_t>(data.number(saved::friendCount))});
    std::vector<Friend> friends;
    // A pair with a part that isn't text is skipped, so the list can come out shorter than
    // `count`.
    for (size_t at = 0; at < count; ++at)
        if (names[at].is_string() && ids[at].is_string()) friends.push_back({names[at], ids[at]});
    return friends;
}

class FriendList : public Scene {
public:
    FriendList(Stage& stage, Game& game);

private:
    // An index into `friends`: row 2 of page 3 is 17. Rows and pages count from 0.
    int friendOn(int row) const { return page * rowsAPage + row; }
    void turnTo(int newPage);
    void refresh();
    void recommendTo(int who);
    void fail(const Message& message);
    void leave();

    Game& game;
    MessageBox messageBox{*view, game};
    const std::vector<Friend> friends;
    std::array<Button*, rowsAPage> rows;
    Button* prev;
    Button* next;
    Button* back;
    Sprite* busySign;

    int page = 0;
    // The number of the latest try, by which late answers to older ones are told apart.
    int tries = 0;
    std::optional<int> asking; // the friend whose recommendation is under way
    std::set<int> told;        // those on this page to whom it has gone
};

FriendList::FriendList(Stage& stage, Game& game) : Scene(stage), game(game), friends(readFriends(game.data)) {
    addMenuBackdrop(*view);
    makeMenuDecoration(*view, {.blue = {-15, 15}, .pink = {20, -25}, .green = {-8, 0}}, false);
    view->add<Text>("Tell your friend\nabout Quorlin!", game.body(12), Point{screenCentre.x, 89});

    for (int row = 0; row < rowsAPage; ++row) {
        const Point place{screenCentre.x, 154 + 58.0f * row};
        // Only the row is fixed here. The page is read at the tap, so the same five buttons serve
        // all pages.
        rows[row] = &addBlueButton(*view, game, "", place, [this, row] { recommendTo(friendOn(row)); }, 0, {230, 56});
    }
    // The arrows stand level with the middle row, which has to exist by now.
    prev = &addPrevButton(*view, {22, rows[2]->position.y}, [this] { turnTo(page - 1); });
    next = &addNextButton(*view, {298, rows[2]->position.y}, [this] { turnTo(page + 1); });
    back = &addSmallButton(*view, game, "BACK", {screenCentre.x, 440}, [this] { leave(); }, 6);
    busySign = &view->add<Sprite>("btnBuyLoading");
    refresh();
}

// Forgets who was told, so a friend seen again after turning back shows the name once more.
void FriendList::turnTo(int newPage) {
    page = newPage;
    told.clear();
    refresh();
}

// Shows every button as the page and the recommendation under way ask for.
void FriendList::refresh() {
    // While a recommendation is under way nothing can be enabled, so neither the page nor the
    // friend can change beneath it.
    const auto allow = [this](Button& button, bool allowed) {
        if (allowed && !asking) button.enable();
        else button.disable();
    };
    const int count = static_cast<int>(friends.size());
    for (int row = 0; row < rowsAPage; ++row) {
        const int who = friendOn(row);
        // With 7 friends, the second page shows two rows and hides three.
        if (who >= count) {
            rows[row]->hide();
            continue;
        }
        allow(*rows[row], friends[who].canBeWrittenTo());
        // The label is blank while the busy sign lies over it. An empty `asking` equals no friend.
        rows[row]->setLabel(asking == who ? " " : told.contains(who) ? "Message Posted" : friends[who].name,
                            game.body(10));
    }
    allow(*prev, page > 0);
    // True if the next page has a first friend: with 5 friends the first page is the last, with 6
    // it isn't.
    allow(*next, friendOn(rowsAPage) < count);
    allow(*back, true);
    busySign->visible = asking.has_value();
    // The page can't turn meanwhile, so the remainder is the row on show: friend 7 is in row 2.
    if (asking) busySign->position = rows[*asking % rowsAPage]->position;
}

void FriendList::recommendTo(int who) {
    // Set before anything can go wrong, because `fail` stays silent without it.
    asking = who;
    refresh();
    if (const auto notice = noSocialNetworkNotice(game)) return fail(*notice);

    const Message noLogin{.size = {240, 180}, .text = "log in failed", .textOffset = 15};
    const Message notPosted{.size = {240, 200},
                            .text = "Posting to Facebook\nfailed. Please try\nagain.",
                            .textOffset = 15};
    const Message thanks{.size = {270, 200},
                         .text = "You just recommended\nQuorlin to\nyour FB friend. Thanks!",
                         .textOffset = 15};
    // Another try takes the place of this one, so that no friend gets the same words twice.
    const auto isLatest = whileHere([this, thisTry = ++tries] { return thisTry == tries && !isLeaving(); });
    // After a failure the buttons work again while an old answer may still be on its way. A new
    // try raises `tries`, and the old answer is then dropped. Without a new try, a late success
    // still counts.
    askSocialNetwork(*this, game, 2000,
                     postTo("/" + friends[who].id + "/feed", game.settings, "Quorlin!",
                            "I'm Playing Quorlin! It's super fun! Try it out and you'll see why I recommend it."),
                     {.loginFailed = [=, this] { if (isLatest()) fail(noLogin); },
                      .requestFailed = [=, this](const std::string&) { if (isLatest()) fail(notPosted); },
                      .done = [=, this](const std::string&) {
                          if (!isLatest()) return;
                          asking.reset();
                          told.insert(who);
                          refresh();
                          messageBox.close(); // it may still say that the login failed
                          messageBox.show(thanks);
                      },
                      .stillWanted = isLatest});
}

// Clears `asking` before `refresh`, or the buttons would stay locked. It also limits a try to one
// message: if the login fails and then the request, the second call returns at once.
void FriendList::fail(const Message& message) {
    if (!asking) return; // told already
    asking.reset();
    refresh();
    messageBox.show(message);
}

// Removes the kept friends and the answer with them, and saves before the scene changes. The list
// on screen is a copy and stays whole.
void FriendList::leave() {
    for (const char* key : {saved::friendCount, saved::friendNames, saved::friendIds, saved::friendsAnswer})
        game.data.remove(key);
    game.data.save();
    leaveFor("friends", Transition::Crossfade);
}

} // namespace

std::unique_ptr<Scene> makeFBfriends(Stage& stage, Game& game) { return std::make_unique<FriendList>(stage, game); }
