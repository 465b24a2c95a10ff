#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <nlohmann/json.hpp>
#include <set>
#include <string>
#include <vector>

#include "app/game.h"
#include "platform/button.h"
#include "platform/stage.h"

// Calls `see` for every node that shows, back to front.
void walk(const Group& group, const std::function<void(Node&)>& see);

// Notes what is played and makes no sound.
class SilentAudio : public Audio {
public:
    Sound* load(const std::string& file) override;
    Sound* loadMusic(const std::string& file) override { return load(file); }
    void play(Sound* sound, int channel, int loops) override;
    void stop(int channel) override { looping.erase(channel); }
    void stop(Sound*) override {}
    void stopAll() override;

    std::vector<std::string> played; // names of files without folder and ending
    std::set<int> looping;           // channels that play until they are stopped

private:
    struct Named : Sound {
        std::string name;
    };
    std::vector<std::unique_ptr<Named>> sounds;
};

struct DriverPlan {
    std::filesystem::path data; // where progress is kept; none: a fresh folder that is removed at the end
    Family family = Family::Google;
    int scale = 2; // pixels a unit in pictures: 1, 2 or 4
    Size window{screenWidth, screenHeight}; // the units that pictures show, with the screen in their middle
    bool offline = false;
    std::function<void(SaveBox&)> prepare = nullptr; // fills the save box before the game starts
};

// The real game without a window and without a sound card, on its own clock, as fast as the machine allows.
class Driver {
public:
    explicit Driver(DriverPlan plan = {});
    ~Driver();

    void wait(double ms);
    void tap(Point at);
    void drag(Point from, Point to, double ms = 100);
    bool press(const std::string& name); // false: no active button has this label or picture
    bool go(const std::string& scene);   // false: there is no such scene
    nlohmann::json state() const;
    std::vector<std::string> texts() const; // every text that shows, back to front
    bool shows(const std::string& text) const;
    bool picture(const std::filesystem::path& file); // false: it can't be written
    Button* button(const std::string& name) const; // the frontmost active one

    SaveBox& data() { return *box; }
    const std::filesystem::path& dataFolder() const { return folder.path; }
    const std::string& scene() const { return stage->sceneName(); }

private:
    struct FreshFolder {
        std::filesystem::path path;
        bool fresh;
        ~FreshFolder();
    };

    class Camera;

    FreshFolder folder;
    int scale;
    Size window;
    std::unique_ptr<Camera> camera; // outlives the scenes, whose texts it holds
    std::unique_ptr<SaveBox> box;

public:
    SilentAudio audio;
    Services services;
    std::vector<std::string> opened; // addresses that the game asked the system to open
    std::unique_ptr<Game> game;
    std::unique_ptr<Stage> stage;
};
