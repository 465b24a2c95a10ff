/*
 * Runs the game from start to exit status. `runProgram` opens the save box and turns a second copy
 * away before it touches sound or picture, then builds audio, settings and services, which the
 * `Game` is put together from. `play` hands a stage with all scenes to the window and returns when
 * that closes. Status 1 means that the game was open already or that the window couldn't run.
 */
#include "program.h"

#include <SDL.h>

#include <cstdio>
#include <iostream>
#include <memory>

#include "app/game.h"
#include "app/start_up.h"
#include "platform/misfit.h"
#include "platform/mixer.h"
#include "platform/services/computer.h"
#include "platform/window.h"
#include "scenes.h"

namespace {

std::filesystem::path resourceFolder() {
    // SDL allocates this path, so SDL has to free it. Null becomes the current folder.
    const std::unique_ptr<char, decltype(&SDL_free)> path(SDL_GetBasePath(), SDL_free);
    return path ? path.get() : ".";
}

bool play(Game& game, const std::string& firstScene, const std::filesystem::path& resources) {
    Stage stage(allScenes(game));
    stage.goTo(firstScene, Transition::Crossfade);
    // The stage is made outside the `try`, so its scene can still be named when a `Misfit`
    // arrives.
    try {
        return runWindow(stage, {.title = "Quorlin", .icon = "PNG/icon-qj.png", .ground = tableBlue,
                                 .resources = resources, .sheetScales = game.profile.sheetScales(),
                                 .talks = !game.profile.release});
    } catch (const Misfit& misfit) {
        std::cerr << "quorlin: " << stage.sceneName() << ": " << misfit.what() << '\n';
        return false;
    }
}

} // namespace

int runProgram(std::function<std::filesystem::path()> findFolder, const std::string& firstScene) {
    std::unique_ptr<Audio> audio; // ends after the box is let go: a sound server may keep it waiting for a minute
    SaveBox data(std::move(findFolder));
    if (data.isOpenElsewhere()) {
        std::cerr << "quorlin: the game is already open\n";
        showNotice("Quorlin", "Quorlin is already open in another window.");
        return 1;
    }

    SDL_Init(SDL_INIT_EVENTS); // before sound and picture need it, each on its own thread
    const auto resources = resourceFolder();
    audio = openMixer(resources);
    Settings settings = readSettings(resources / "settings.json");
    Services services = computerServices(settings.onlineHost, storePage(settings, Family::QUORLIN_FAMILY));

    Game game{.profile = {.family = Family::QUORLIN_FAMILY, .release = QUORLIN_RELEASE},
              .data = data, .audio = *audio, .services = services, .settings = settings};
    // Unbuffered, so that what a test build prints shows at once.
    if (!game.profile.release) std::setvbuf(stdout, nullptr, _IONBF, 0);
    useGameFaces(resources);
    startUp(game);
    if (firstScene != "menu") beginRun(game); // or the menu does it
    const bool played = play(game, firstScene, resources);
    // Reached after a failed `play` too.
    data.save(); // what an earlier save couldn't keep
    return played ? 0 : 1;
}
