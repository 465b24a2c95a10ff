/*
 * Reads the publisher's settings from a JSON file and picks the store page that fits the build.
 */
#include "app/settings.h"

#include <fstream>
#include <iostream>
#include <nlohmann/json.hpp>

// The field names serve as JSON keys, and a key that is missing leaves its field at the default. A
// new field is read only once it is listed here.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Settings, onlineHost, webSite, signUpPage, postPicture, contact,
                                                iosStore, googleStore, amazonStore, socialId, iosVideoKey,
                                                googleVideoKey, phoneAnalyticsKey, tabletAnalyticsKey,
                                                googleAnalyticsKey, amazonAnalyticsKey, simulator)

Settings readSettings(const std::filesystem::path& file) {
    std::ifstream in(file);
    if (!in) return {};
    try {
        // One value of the wrong type throws as well, and then all settings stay empty.
        return nlohmann::json::parse(in).get<Settings>();
    } catch (const std::exception&) { // its message could quote a key
        std::cerr << "quorlin: " << file.string() << " can't be read; the game goes on without its settings\n";
        return {};
    }
}

// The reference points into `settings`, which has to outlive it.
const std::string& storePage(const Settings& settings, Family family) {
    switch (family) {
    case Family::Ios: return settings.iosStore;
    case Family::Google: return settings.googleStore;
    case Family::Amazon: break;
    }
    return settings.amazonStore;
}
