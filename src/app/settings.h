#pragma once

#include <filesystem>
#include <string>

#include "app/profile.h"

// What the publisher fills in: keys, addresses and application ids. They come from settings.json, which lies
// beside the game's pictures, holds these names, and never goes into the repository. What is missing stays empty,
// and the game does without it.
struct Settings {
    std::string onlineHost;  // answers on port 80 whenever the device is online; without it the game is offline
    std::string webSite;     // the game's own
    std::string signUpPage;  // where players ask for news of the game
    std::string postPicture; // stands beside what players post
    std::string contact;     // the maker's mail address

    std::string iosStore; // the game's page in each store
    std::string googleStore;
    std::string amazonStore;

    std::string socialId; // the game's application id at the social network

    std::string iosVideoKey;
    std::string googleVideoKey;

    std::string phoneAnalyticsKey; // iOS
    std::string tabletAnalyticsKey;
    std::string googleAnalyticsKey;
    std::string amazonAnalyticsKey;

    bool simulator = false; // the device is a simulated one, without a game network
};

// A missing file gives empty settings.
Settings readSettings(const std::filesystem::path& file);

const std::string& storePage(const Settings& settings, Family family); // where this build of the game came from
