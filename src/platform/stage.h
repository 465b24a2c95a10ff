#pragma once

#include <functional>
#include <map>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <string>

#include "platform/display.h"
#include "platform/schedule.h"

class Stage;

inline constexpr float tickMs = 1000.0f / 60;

enum class Transition { Flip, Crossfade, OverFromRight, OverFromLeft };

// One screen of the game: what it shows, what it does later, and how it answers keys.
class Scene {
public:
    explicit Scene(Stage& stage);
    virtual ~Scene() = default;

    virtual void physicsTick() {}                          // for scenes with bodies
    virtual void key(const std::string&) {}                // the back key is "back"
    virtual void describe(nlohmann::json&) const {}        // what a watching program is told beyond the texts

    // Drops all that the scene still had to do, and asks for the next one after a short while. Only the first call
    // counts, and only for a scene that exists.
    void leaveFor(const std::string& scene, Transition transition, float ms = 5);
    bool isLeaving() const { return leaving; }

    // The step, safe to hand to whoever may call it after the scene has gone: it does nothing then.
    template <class Step>
    auto whileHere(Step step) const {
        return [here = std::weak_ptr(here), step = std::move(step)](auto&&... answer) {
            using Result = decltype(step(answer...));
            return here.expired() ? Result() : step(answer...);
        };
    }

    Stage& stage;
    std::shared_ptr<Group> view;
    Schedule schedule;

private:
    bool leaving = false;
    std::shared_ptr<char> here = std::make_shared<char>();
};

using SceneMaker = std::function<std::unique_ptr<Scene>(Stage&)>;

// Shows one scene at a time, gives it the ticks, touches and keys, and changes to the next.
class Stage {
public:
    explicit Stage(std::map<std::string, SceneMaker> scenes) : scenes(std::move(scenes)) {}

    bool has(const std::string& scene) const { return scenes.contains(scene); }

    // Changes the scene at the end of the present tick. False when there is no such scene: all stays as it is.
    bool goTo(const std::string& scene, Transition transition);

    // One sixtieth of a second, after its touches and keys: timers, physics, steps, tweens.
    void tick();
    void draw(Canvas& canvas) const;

    void touch(TouchPhase phase, Point at);
    void dropTouch() { touched.reset(); } // the rest of the present touch belongs to nobody
    void key(const std::string& name);

    // Ends the scene that shows; its pictures must not outlive the window.
    void end();

    bool isChanging() const { return oldView != nullptr; } // the last scene still shows
    Scene* scene() const { return current.get(); }
    const std::string& sceneName() const { return name; }
    double time() const { return now; } // ms of game time since the start

    std::function<void(Scene&)> onShow; // called when a scene was built, before it first shows

private:
    void change();

    std::map<std::string, SceneMaker> scenes;
    std::unique_ptr<Scene> current;
    std::string name, wanted;
    Transition transition = Transition::Crossfade;
    std::shared_ptr<Group> oldView; // what the last scene showed, until the transition ends
    float changed = 1;              // share of the transition that has passed
    std::weak_ptr<Node> touched;    // took the beginning of the present touch
    double now = 0;
};

// Where a node's own units lie on the screen.
Transform placeOf(const Node& node);
