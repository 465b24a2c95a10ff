#include "app/start_up.h"

#include <cstdio>
#include <ctime>

#include "app/progress.h"

namespace {

// iOS and its simulator know the faces by other names than the packages of the other stores.
Fonts fontsOf(const Game& game) {
    if (game.profile.isApple() || game.settings.simulator) return {"Coaster", "Fat Freddie Contour", "Distro-Bold"};
    return {"Coaster", "FatFreddieContour", "DISTROB"};
}

const std::string& analyticsKey(const Game& game) {
    const Settings& settings = game.settings;
    switch (game.profile.family) {
    case Family::Google: return settings.googleAnalyticsKey;
    case Family::Amazon: return settings.amazonAnalyticsKey;
    case Family::Ios: break;
    }
    return game.services.deviceModel == "iPad" ? settings.tabletAnalyticsKey : settings.phoneAnalyticsKey;
}

void signIn(Game& game) {
    game.services.signIn([&game](bool signedIn) {
        game.signedIn = signedIn;
        if (!signedIn && !game.profile.release) std::puts("The game network didn't sign the player in");
    });
}

void startAds(Game& game) {
    const std::string& key = game.profile.isApple() ? game.settings.iosVideoKey : game.settings.googleVideoKey;
    if (game.profile.hasVideoAds() && !key.empty()) game.services.startVideoAds(key);
}

} // namespace

void startUp(Game& game) {
    game.random.seed(static_cast<unsigned>(std::time(nullptr)));
    storeLaunchValues(game.data);
    game.fonts = fontsOf(game);
    readSwitches(game);

    game.theme = game.audio.loadMusic(game.profile.isApple() ? "SND/aacTheme.aac" : "SND/theme.mp3");
    if (game.music) game.audio.play(game.theme);

    if (game.profile.isApple()) {
        allowScores(game.data);
        if (!game.settings.simulator) signIn(game);
    }
    game.services.startAnalytics(analyticsKey(game));
    game.services.logEvent("Game Launched");
    startAds(game);
}

void beginRun(Game& game) {
    if (!game.loadFirstTime) return;
    game.loadFirstTime = false;
    storeDefaults(game.data);
    game.data.save();
    game.sounds = loadSoundBank(game.audio, game.profile);
}

void useGameFaces(const std::filesystem::path& resources) {
    const Face round{"CherryBomb-Regular.otf", 0.9f}, contour{"CherryBomb-Regular.otf", 1, true};
    const Face plain{"Dosis-ExtraBold.otf"};
    useFaces(resources / "fonts", {{"Coaster", round},
                                   {"FatFreddieContour", contour},
                                   {"Fat Freddie Contour", contour},
                                   {"DISTROB", plain},
                                   {"Distro-Bold", plain}});
}
