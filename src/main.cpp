#include <SDL.h>

#include <cstdio>
#include <filesystem>
#include <iostream>
#include <memory>
#include <stdexcept>

#include "app/game.h"
#include "app/progress.h"
#include "app/start_up.h"
#include "platform/mixer.h"
#include "platform/services/computer.h"
#include "platform/window.h"
#include "scenes.h"

namespace {

std::filesystem::path take(char* path) {
    std::filesystem::path taken = path ? path : ".";
    SDL_free(path);
    return taken;
}

std::filesystem::path dataFolder() {
    char* path = SDL_GetPrefPath("", "quorlin");
    if (!path) throw std::runtime_error(SDL_GetError());
    return take(path);
}

bool isLevel(const std::string& number) {
    for (int level = 1; level <= levelCount; ++level)
        if (number == std::to_string(level)) return true;
    return false;
}

} // namespace

int main(int count, char** arguments) {
    const bool toLevel = count > 1;
    const std::string firstScene = toLevel ? std::string("game") + arguments[1] : "menu";
    if (toLevel && (count > 2 || !isLevel(arguments[1]))) {
        std::cerr << "quorlin: there is no such level; give one level's number, or nothing for the menu\n";
        return 2;
    }
    SaveBox data(dataFolder);
    if (data.isOpenElsewhere()) {
        std::cerr << "quorlin: the game is already open\n";
        showNotice("Quorlin", "Quorlin is already open in another window.");
        return 1;
    }

    SDL_Init(SDL_INIT_EVENTS); // before sound and picture need it, each on its own thread
    auto resources = take(SDL_GetBasePath());
    auto audio = openMixer(resources);
    Settings settings = readSettings(resources / "settings.json");
    Services services = computerServices(settings.onlineHost, storePage(settings, Family::QUORLIN_FAMILY));

    Game game{.profile = {.family = Family::QUORLIN_FAMILY, .release = QUORLIN_RELEASE},
              .data = data, .audio = *audio, .services = services, .settings = settings};
    if (!game.profile.release) std::setvbuf(stdout, nullptr, _IONBF, 0);
    useGameFaces(resources);
    startUp(game);
    if (toLevel) beginRun(game);
    Stage stage(allScenes(game));
    stage.goTo(firstScene, Transition::Crossfade);
    bool ran = runWindow(stage, {.title = "Quorlin", .icon = "PNG/icon-qj.png", .ground = tableBlue,
                                 .resources = resources, .sheetScales = game.profile.sheetScales(),
                                 .talks = !game.profile.release});
    return ran ? 0 : 1;
}
