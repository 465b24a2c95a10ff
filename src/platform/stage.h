#pragma once

#include <functional>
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
    explicit Scene(Stage& stage) : stage(stage), view(std::make_shared<Group>()) {}
    virtual ~Scene() = default;

    virtual void physicsTick() {}                        // for scenes with bodies
    virtual bool key(const std::string&) { return false; } // true when handled; the back key is "back"
    virtual void describe(nlohmann::json&) const {}      // what a watching program is told beyond the texts

    // Asks for the next scene after a short while. Only the first call counts.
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

protected:
    bool leaving = false;

private:
    std::shared_ptr<char> here = std::make_shared<char>();
};

// Shows one scene at a time, gives it the ticks, touches and keys, and changes to the next.
class Stage {
public:
    using Maker = std::function<std::unique_ptr<Scene>(const std::string& name)>; // null: there is no such scene

    explicit Stage(Maker maker) : make(std::move(maker)) {}

    // Changes the scene at the end of the present tick; the last request of a tick counts.
    void goTo(const std::string& scene, Transition transition);

    // One sixtieth of a second: touches and keys have come before it; then timers, physics, steps, tweens.
    void tick();
    void draw(Canvas& canvas) const;

    void touch(const Touch& touch);
    bool key(const std::string& name);

    // All later events of the present touch go to this node alone, wherever the finger is.
    void focus(Node& node) { focused = node.weak_from_this(); }
    void releaseFocus() { focused.reset(); }

    Scene* scene() const { return current.get(); }
    const std::string& sceneName() const { return name; }
    double time() const { return now; } // ms of game time since the start
    std::function<void(Scene&)> onShow; // called when a scene was built, before it first draws

private:
    void change();

    Maker make;
    std::unique_ptr<Scene> current;
    std::string name;
    std::string wanted;
    Transition transition = Transition::Crossfade;
    std::shared_ptr<Group> oldView; // what the last scene showed, until the transition ends
    float changing = 1;             // share of the transition that has passed
    std::weak_ptr<Node> focused;
    double now = 0;
};
