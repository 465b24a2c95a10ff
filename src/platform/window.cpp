/*
 * Opens the window and runs the loop that drives the stage until a quit event comes. A pass takes
 * the waiting events, lets the stage run the ticks that are due, and draws once. Touches pass
 * through a filter that follows one finger or the mouse and turns window positions into units of
 * the screen. Quitting goes through SDL's event queue too, so a scene can ask for it in the middle
 * of a tick and still finish that tick.
 */
#include "platform/window.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cstdio>
#include <iostream>
#include <memory>

#include "platform/canvas.h"
#include "platform/memory.h"

namespace {

using WindowHandle = std::unique_ptr<SDL_Window, decltype(&SDL_DestroyWindow)>;
using RendererHandle = std::unique_ptr<SDL_Renderer, decltype(&SDL_DestroyRenderer)>;

// As large as fits well: nine tenths of the height that the desktop leaves free.
SDL_Point firstSize() {
    // These figures serve when SDL can't tell the free room, since a failed call leaves them as
    // they are.
    SDL_Rect room{0, 0, 640, 960};
    SDL_GetDisplayUsableBounds(0, &room);
    float scale = std::min(0.9f * static_cast<float>(room.h) / screenHeight,
                           0.95f * static_cast<float>(room.w) / screenWidth);
    return {static_cast<int>(screenWidth * scale), static_cast<int>(screenHeight * scale)};
}

// As large as fits whole, and centred.
void fit(SDL_Renderer* renderer, Canvas& canvas) {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    auto across = static_cast<float>(width), down = static_cast<float>(height);
    float scale = std::min(across / screenWidth, down / screenHeight);
    canvas.setView(scale, {(across - scale * screenWidth) / 2, (down - scale * screenHeight) / 2}, scale);
}

// Hands the window's events to the stage. One finger plays; others that come down meanwhile are ignored.
class Input {
public:
    Input(Stage& stage, SDL_Window* window, SDL_Renderer* renderer, const Canvas& canvas, bool talks)
        : stage(stage), window(window), renderer(renderer), canvas(canvas), talks(talks) {}

    void take(const SDL_Event& event) {
        switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            // SDL also reports fingers as a mouse of this id; they come through the finger events
            // already.
            if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) return;
            // With the mouse captured, a release outside the window still arrives and ends the
            // touch.
            if (event.type == SDL_MOUSEBUTTONDOWN) SDL_CaptureMouse(SDL_TRUE);
            else SDL_CaptureMouse(SDL_FALSE);
            return touch(event.type == SDL_MOUSEBUTTONDOWN ? TouchPhase::Began : TouchPhase::Ended, mouse,
                         fromWindow(event.button.x, event.button.y));
        case SDL_MOUSEMOTION:
            if (event.motion.which == SDL_TOUCH_MOUSEID) return;
            return touch(TouchPhase::Moved, mouse, fromWindow(event.motion.x, event.motion.y));
        case SDL_FINGERDOWN: return touch(TouchPhase::Began, event.tfinger.fingerId, fromFinger(event.tfinger));
        case SDL_FINGERMOTION: return touch(TouchPhase::Moved, event.tfinger.fingerId, fromFinger(event.tfinger));
        case SDL_FINGERUP: return touch(TouchPhase::Ended, event.tfinger.fingerId, fromFinger(event.tfinger));
        case SDL_KEYDOWN:
            if (event.key.repeat) return;
            if (event.key.keysym.sym != SDLK_ESCAPE && event.key.keysym.sym != SDLK_AC_BACK) return;
            if (talks) std::puts("Listener: back");
            stage.key("back");
            return;
        case SDL_WINDOWEVENT:
            // The release may never reach a window without focus, so the touch ends here. Without
            // a touch, finger is nobody and the call has no effect.
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) touch(TouchPhase::Cancelled, finger, last);
            return;
        }
    }

    // Forgets the touches that have begun since events were last taken.
    static void forgetTouches() {
        // Pumping first brings in what the system still holds, so the flush reaches it too. Moves
        // and releases stay: they may belong to a touch that began earlier, and touch drops those
        // whose beginning is gone.
        SDL_PumpEvents();
        SDL_FlushEvent(SDL_MOUSEBUTTONDOWN);
        SDL_FlushEvent(SDL_FINGERDOWN);
    }

private:
    static constexpr SDL_FingerID nobody = -1, mouse = -2;

    void touch(TouchPhase phase, SDL_FingerID who, Point at) {
        // A beginning needs a free finger and a stage that isn't changing; everything else must
        // come from the finger that is down. A mouse moved without its button is dropped here,
        // since finger is then not mouse.
        if (phase == TouchPhase::Began ? finger != nobody || stage.isChanging() : finger != who) return;
        if (who == nobody) return;
        finger = phase == TouchPhase::Began || phase == TouchPhase::Moved ? who : nobody;
        last = at;
        stage.touch(phase, at);
    }

    // The window may count in points where the renderer counts in pixels.
    Point fromWindow(int x, int y) const {
        int width = 1, height = 1;
        SDL_GetWindowSize(window, &width, &height);
        // In a window 320 points wide with 640 pixels, an x of 80 is a share of 0.25 and so pixel
        // 160.
        return fromShare(static_cast<float>(x) / static_cast<float>(width),
                         static_cast<float>(y) / static_cast<float>(height));
    }
    Point fromFinger(const SDL_TouchFingerEvent& event) const { return fromShare(event.x, event.y); }
    Point fromShare(float x, float y) const {
        int width = 1, height = 1;
        SDL_GetRendererOutputSize(renderer, &width, &height);
        return canvas.view().back({x * static_cast<float>(width), y * static_cast<float>(height)});
    }

    Stage& stage;
    SDL_Window* window;
    SDL_Renderer* renderer;
    const Canvas& canvas;
    const bool talks;
    SDL_FingerID finger = nobody;
    Point last;
};

// Lets the game run for the time that has passed. After a long pause it goes on from where it was.
class Clock {
public:
    void run(Stage& stage) {
        auto now = SDL_GetPerformanceCounter();
        owed += 1000.0 * static_cast<double>(now - last) / static_cast<double>(SDL_GetPerformanceFrequency());
        last = now;
        // At most four ticks are made up at once; the rest of a longer wait is lost to the game
        // instead of rushing it. What is left below one tick stays owed: 40 ms run two ticks and
        // leave about 6.7.
        owed = std::min(owed, 4.0 * tickMs);
        for (; owed >= tickMs; owed -= tickMs) stage.tick();
    }
    // Waits until the next tick is due, but at least 1 ms: with 6 ms owed, 10.7 are left, cut to
    // 10.
    void rest() const { SDL_Delay(static_cast<Uint32>(std::max(1.0, tickMs - owed))); }

private:
    Uint64 last = SDL_GetPerformanceCounter();
    double owed = tickMs; // the first tick builds the first scene
};

// Ends the scene on every way out of the window, which its pictures must not outlive.
struct Curtain {
    Stage& stage;
    ~Curtain() { stage.end(); }
};

bool complain() {
    std::cerr << "The game can't open a window: " << SDL_GetError() << "\n";
    return false;
}

} // namespace

void quitWindow() {
    SDL_Event event{};
    event.type = SDL_QUIT;
    SDL_PushEvent(&event);
}

void showNotice(const std::string& title, const std::string& text) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title.c_str(), text.c_str(), nullptr);
}

bool runWindow(Stage& stage, const WindowPlan& plan) {
    // The scale quality counts for textures made after it is set, and the screensaver hint when
    // video starts, so the hints come first.
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1"); // or the system closes the game on any screen
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) return complain();
    // SDL can settle on a driver without a screen and still report success.
    if (std::string driver = SDL_GetCurrentVideoDriver(); driver == "offscreen" || driver == "dummy") {
        std::cerr << "The game can't open a window: there is no display\n";
        return false;
    }
    SDL_Point size = firstSize();
    WindowHandle window(SDL_CreateWindow(plan.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x,
                                         size.y, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI), SDL_DestroyWindow);
    if (!window) return complain();
    RendererHandle renderer(SDL_CreateRenderer(window.get(), -1, SDL_RENDERER_PRESENTVSYNC), SDL_DestroyRenderer);
    if (!renderer) return complain();
    if (SDL_Surface* icon = IMG_Load((plan.resources / plan.icon).c_str())) {
        // SDL keeps its own copy of the icon. A missing icon is no failure: the game runs on
        // without it.
        SDL_SetWindowIcon(window.get(), icon);
        SDL_FreeSurface(icon);
    }

    Canvas canvas(renderer.get(), plan.resources, plan.sheetScales);
    // Locals go in reverse order, so the scene ends first, then the canvas, the renderer and the
    // window. This line must stay below the canvas.
    const Curtain curtain{stage};
    canvas.ground = plan.ground;
    fit(renderer.get(), canvas);
    // Runs inside the tick that builds the scene, so its pictures are prepared before the first
    // draw and the loading doesn't fall into the transition.
    stage.onShow = [&](Scene& scene) {
        scene.view->prepare(canvas);
        canvas.finish();
        if (plan.talks) reportMemory(stage.sceneName());
    };
    if (plan.talks) reportMemory(plan.title);
    Input input(stage, window.get(), renderer.get(), canvas, plan.talks);
    Clock clock;
    for (bool open = true; open;) {
        SDL_Event event;
        while (SDL_PollEvent(&event)) {
            if (event.type == SDL_QUIT) open = false;
            if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED)
                fit(renderer.get(), canvas);
            if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_EXPOSED) canvas.forget();
            if (event.type == SDL_RENDER_TARGETS_RESET) canvas.forget();
            input.take(event);
        }
        const Uint64 start = SDL_GetTicks64();
        clock.run(stage);
        // Who touches a picture that stands still, say while the network is asked, doesn't mean what shows next.
        if (SDL_GetTicks64() - start > 200) Input::forgetTouches();
        stage.draw(canvas);
        if (!canvas.show()) clock.rest();
    }
    return true;
}
