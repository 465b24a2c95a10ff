/*
 * Runs the game on a clock that moves when the driver ticks the stage, so waits and drags cost no
 * real time beyond the computing. The constructor sets up save box, game and stage in that order
 * and leaves the menu showing. Input goes in as touches on the stage, while questions about texts
 * and buttons walk the nodes that show in the current scene. Sounds are noted by name, and
 * pictures are drawn at double size and then halved.
 */
#include "driver.h"

#include <SDL_image.h>

#include <algorithm>
#include <cstdlib>

#include "app/start_up.h"
#include "platform/services/computer.h"
#include "scenes.h"
#include "screen.h"

namespace {

// mkdtemp overwrites the six X in place, so it needs a writable string of its own.
std::filesystem::path freshFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "quorlin-XXXXXX").string();
    return mkdtemp(name.data());
}

std::string trimmed(const std::string& text) {
    auto first = text.find_first_not_of(' ');
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(' ') - first + 1);
}

// Each pixel of the result is the mean of four, which smooths the edges of turned pictures.
SDL_Surface* halved(SDL_Surface* large) {
    // The caller owns the result and has to free it. An odd last row or column of the large
    // surface is dropped by the division.
    SDL_Surface* small = SDL_CreateRGBSurfaceWithFormat(0, large->w / 2, large->h / 2, 24, SDL_PIXELFORMAT_RGB24);
    for (int y = 0; y < small->h; ++y)
        for (int x = 0; x < 3 * small->w; ++x) {
            auto at = [&](int dx, int dy) {
                auto* row = static_cast<uint8_t*>(large->pixels) + (2 * y + dy) * large->pitch;
                // x counts bytes, three to a pixel: x = 7 is channel 1 of pixel 2, read from large
                // pixels 4 and 5 in two rows. The fourth byte of each large pixel is left out.
                return row[4 * (2 * (x / 3) + dx) + x % 3];
            };
            static_cast<uint8_t*>(small->pixels)[y * small->pitch + x] =
                static_cast<uint8_t>((at(0, 0) + at(1, 0) + at(0, 1) + at(1, 1) + 2) / 4);
        }
    return small;
}

} // namespace

void walk(const Group& group, const std::function<void(Node&)>& see) {
    for (const auto& node : group.children()) {
        // Leaving out a hidden group leaves out all that is in it, even children that would show
        // by themselves.
        if (!node->shows()) continue;
        see(*node);
        if (auto* inner = dynamic_cast<Group*>(node.get())) walk(*inner, see);
    }
}

// Draws into memory, at twice the size of the picture that it writes.
class Driver::Camera {
public:
    // The canvas gets twice the wanted scale because halving follows: at scale 2 it draws 4 pixels
    // a unit and the file has 2.
    Camera(float scale, Size window, const Profile& profile)
        : screen(2 * scale, scale, profile.sheetScales(), resources(), window) {
        screen.canvas->ground = tableBlue;
    }

    bool take(const Stage& stage, const std::filesystem::path& file) {
        stage.draw(*screen.canvas);
        screen.canvas->show();
        SDL_Surface* small = halved(screen.surface);
        const bool written = IMG_SavePNG(small, file.c_str()) == 0;
        SDL_FreeSurface(small);
        return written;
    }

private:
    Screen screen;
};

Sound* SilentAudio::load(const std::string& file) {
    // Each sound has its own allocation, so pointers given out earlier stay valid when the vector
    // grows.
    auto& sound = sounds.emplace_back(std::make_unique<Named>());
    sound->name = std::filesystem::path(file).stem();
    return sound.get();
}

void SilentAudio::play(Sound* sound, int channel, int loops) {
    if (!sound) return;
    played.push_back(static_cast<Named*>(sound)->name);
    if (loops == forever) looping.insert(channel);
}

void SilentAudio::stopAll() {
    // Leaves a mark among the names, so the order of sounds and silence can be checked.
    played.push_back("silence");
    looping.clear();
}

Driver::FreshFolder::~FreshFolder() {
    // A folder that the plan named stays, so progress can be carried from one driver to the next.
    if (fresh) std::filesystem::remove_all(path);
}

// The order matters: prepare fills the box before the game is made from it, and the seed is set
// after start-up, so each run starts from the same random numbers.
Driver::Driver(DriverPlan plan)
    : folder{plan.data.empty() ? freshFolder() : plan.data, plan.data.empty()}, scale(plan.scale), window(plan.window),
      box(std::make_unique<SaveBox>(folder.path)), services(computerServices({})) {
    // Captures a copy, as the plan is gone once the constructor returns.
    services.isOnline = [offline = plan.offline] { return !offline; };
    services.openAddress = [this](const std::string& address) { opened.push_back(address); };
    if (plan.prepare) plan.prepare(*box);
    game = std::make_unique<Game>(Game{.profile = {.family = plan.family}, .data = *box, .audio = audio,
                                       .services = services});
    useGameFaces(resources());
    startUp(*game);
    game->random.seed(1);
    stage = std::make_unique<Stage>(allScenes(*game));
    stage->goTo("menu", Transition::Crossfade);
    stage->tick();
}

// Defined here because Camera is incomplete in the header, and unique_ptr needs the whole type to
// delete it.
Driver::~Driver() = default;

void Driver::wait(double ms) {
    // Half a tick of tolerance rounds to the nearest count and absorbs floating-point error: 2.4
    // ticks give 2, 2.6 give 3.
    for (double until = stage->time() + ms; stage->time() + tickMs / 2 < until;) stage->tick();
}

void Driver::tap(Point at) { drag(at, at, tickMs); }

void Driver::drag(Point from, Point to, double ms) {
    stage->touch(TouchPhase::Began, from);
    // At least one step, so a touch lasts a tick however short the drag. The last share is exactly
    // 1, which puts the final move at the end point.
    int steps = std::max(1, static_cast<int>(ms / tickMs));
    for (int step = 1; step <= steps; ++step) {
        stage->tick();
        const float share = static_cast<float>(step) / static_cast<float>(steps);
        if (from != to) stage->touch(TouchPhase::Moved, from + (to - from) * share);
    }
    stage->touch(TouchPhase::Ended, to);
    stage->tick();
}

Button* Driver::button(const std::string& name) const {
    Button* found = nullptr;
    walk(*stage->scene()->view, [&](Node& node) {
        auto* button = dynamic_cast<Button*>(&node);
        if (!button || !button->active) return;
        std::string picture = std::filesystem::path(button->pictureFile()).stem();
        // Later matches replace earlier ones, and the walk goes from back to front, so the
        // frontmost button wins.
        if (trimmed(button->label()) == trimmed(name) || picture == name) found = button;
    });
    return found;
}

bool Driver::press(const std::string& name) {
    Button* found = button(name);
    if (!found) return false;
    // Taps where the button appears on the screen instead of calling it, so the press takes the
    // same way as a finger.
    Transform place = placeOf(*found);
    tap({place.x0, place.y0});
    return true;
}

bool Driver::go(const std::string& scene) {
    bool known = stage->goTo(scene, Transition::Crossfade);
    stage->tick();
    return known;
}

std::vector<std::string> Driver::texts() const {
    std::vector<std::string> texts;
    walk(*stage->scene()->view, [&](Node& node) {
        auto* text = dynamic_cast<Text*>(&node);
        if (text && !trimmed(text->words()).empty()) texts.push_back(text->words());
    });
    return texts;
}

bool Driver::shows(const std::string& text) const {
    auto all = texts();
    return std::find(all.begin(), all.end(), text) != all.end();
}

nlohmann::json Driver::state() const {
    nlohmann::json state{{"scene", scene()}, {"time", std::llround(stage->time())}, {"texts", texts()}};
    stage->scene()->describe(state);
    return state;
}

bool Driver::picture(const std::filesystem::path& file) {
    // Made for the first picture and then kept, so runs without pictures don't pay for a screen.
    if (!camera) camera = std::make_unique<Camera>(static_cast<float>(scale), window, game->profile);
    return camera->take(*stage, file);
}
