#include "transit/ads.h"

#include <utility>

#include "platform/button.h"
#include "platform/text.h"
#include "widgets/menu_parts.h"

namespace {

struct Card {
    const char* picture;
    const char* headline;
    const char* event; // logged when the player taps the card
};

constexpr Card cards[] = {
    {"PNG/card1.png", "Knock them all\ninto the holes!", "Card 1"},
    {"PNG/card2.png", "Giants, Bouncers\nand Spinners!", "Card 2"},
};

// Four videos, then a card. A video that isn't ready gives its turn back.
bool videoIsNext(Game& game) {
    AdCounters& counters = game.adCounters;
    counters.videos = counters.videos >= 5 ? 0 : counters.videos + 1;
    if (counters.videos == 5) {
        counters.videos = 0;
        return false;
    }
    counters.network = counters.network % 2 + 1; // both turns are one network's today
    if (!game.profile.hasVideoAds()) return false;
    if (game.services.hasVideoAd()) return true;
    if (counters.videos > 0) --counters.videos;
    return false;
}

} // namespace

AdBreak::AdBreak(Scene& scene, Game& game, std::function<void()> onOver)
    : scene(scene), game(game), onOver(std::move(onOver)) {
    game.services.logEvent("Ad Served");
    const bool reachable = !game.settings.simulator && game.services.isOnline();
    if (reachable && videoIsNext(game)) {
        showVideo();
    } else {
        showCard();
    }
}

void AdBreak::showVideo() {
    game.audio.stopAll();
    waitForVideo(20000);
    game.services.showVideoAd(scene.whileHere([this](VideoEvent event) { hear(event); }));
}

void AdBreak::hear(VideoEvent event) {
    if (!patience) return; // the break has moved on without the video
    switch (event) {
    case VideoEvent::Started: waitForVideo(120000); break;
    case VideoEvent::Ended: finish(); break;
    case VideoEvent::Failed:
        scene.schedule.cancel(patience);
        game.services.hideVideoAd();
        ++game.adCounters.videos;
        showCard();
        break;
    }
}

// A video that says nothing for so long won't keep the player from the game.
void AdBreak::waitForVideo(float ms) {
    scene.schedule.cancel(patience);
    patience = scene.schedule.after(ms, [this] {
        game.services.hideVideoAd();
        finish();
    });
}

void AdBreak::showCard() {
    game.adCounters.card = game.adCounters.card % 2 + 1;
    const Card& card = cards[game.adCounters.card - 1];

    const Size size{360, 480};
    add<Backdrop>(card.picture, size);
    add<Button>(ButtonLook{.picture = card.picture, .pressed = card.picture, .size = size}, screenCentre,
                [this, &card] {
                    game.services.logEvent(card.event);
                    const std::string& store = storePage(game.settings, game.profile.family);
                    if (!store.empty()) game.services.openAddress(store);
                    closeCard();
                });
    add<Text>(card.headline, game.title(24), Point{screenCentre.x, 60});
    auto& close = add<Button>(lookOf("btnBlue", {100, 40}), screenCentre + Point{-70, 200}, [this] { closeCard(); });
    close.setLabel("CLOSE", game.body(2));
    close.alpha = 0;
    scene.schedule.tween(close, {.ms = 1000, .delay = 500, .alpha = 0.9f, .done = [this] { mayClose = true; }});
}

// CLOSE stays a button while it may not close yet: a tap on it must not reach the card and open the store.
void AdBreak::closeCard() {
    if (mayClose) finish();
}

void AdBreak::finish() {
    scene.schedule.cancel(patience);
    visible = false;
    if (onOver) std::exchange(onOver, nullptr)();
}
