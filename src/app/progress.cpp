#include "app/progress.h"

#include <array>

namespace {

constexpr int scoresAllowed = 20000; // under "OF"
constexpr const char* powerUps[] = {"QJ", "BSB", "BGS", "BBS"};

constexpr std::array<std::array<int, 4>, levelCount> medalThresholds{{
    // Bronze, Silver, Gold, Platinum
    {10, 1000, 2000, 3000},
    {10, 1000, 2000, 3000},
    {1000, 2500, 3500, 5000},
    {3000, 6000, 12000, 24000},
    {10000, 20000, 40000, 60000},
    {10000, 20000, 35000, 50000},
    {5000, 10000, 20000, 40000},
    {5000, 10000, 15000, 20000},
    {10000, 20000, 40000, 80000},
    {10000, 20000, 40000, 60000}, // level 10
    {20000, 40000, 60000, 80000},
    {5000, 10000, 30000, 60000},
    {15000, 30000, 45000, 60000},
    {25000, 50000, 90000, 120000},
    {20000, 40000, 60000, 80000},
    {15000, 30000, 60000, 90000},
    {20000, 40000, 80000, 160000},
    {20000, 40000, 80000, 160000},
    {15000, 25000, 50000, 100000},
    {10000, 20000, 40000, 60000}, // level 20
    {15000, 25000, 50000, 100000},
    {15000, 30000, 60000, 120000},
    {20000, 40000, 80000, 160000},
    {10000, 20000, 50000, 100000},
    {20000, 40000, 80000, 160000},
    {10000, 20000, 50000, 100000},
    {30000, 60000, 120000, 180000},
}};

} // namespace

std::string levelKey(const std::string& prefix, int level) {
    return prefix + std::to_string(level);
}

std::string bestKey(int level) {
    return "hs[" + std::to_string(level) + "]";
}

std::string levelPage(int level) { return level < 10 ? "levels0109" : level < 19 ? "levels1018" : "levels1927"; }

void enterLevel(Game& game, int level) {
    game.services.logEvent((level < 10 ? "Level 0" : "Level ") + std::to_string(level));
    game.data.store("LGP", levelKey("UL", level));
    game.data.save();
    game.audio.stopAll();
}

std::string lastPage(const SaveBox& data) {
    const std::string last = data.text("LGP");
    int level = levelCount;
    while (level > 1 && last != levelKey("UL", level)) --level;
    return levelPage(level);
}

int sumOfBests(const SaveBox& data) {
    int sum = 0;
    for (int level = 1; level <= levelCount; ++level) sum += data.number(bestKey(level));
    return sum;
}

int raiseTotal(SaveBox& data) {
    const int sum = sumOfBests(data);
    if (!data.has("HST") || data.number("HST") < sum) data.store("HST", sum);
    return data.number("HST");
}

void storeBest(SaveBox& data, int level, int score) {
    data.store("HST", data.number("HST") - data.number(bestKey(level)) + score);
    data.store(bestKey(level), score);
}

void storeDefaults(SaveBox& data) {
    data.storeIfNew("RO", true); // the rating and the sign-up are still to be offered
    data.storeIfNew("EO", true);
    data.storeIfNew("DEC", true);
    data.storeIfNew("pb", false);
    for (const char* powerUp : powerUps) data.storeIfNew(powerUp, 10000); // ten of each
    data.storeIfNew("LGP", "UL1");
    for (int level = 1; level <= levelCount; ++level) {
        data.storeIfNew(levelKey("UL", level), level == 1);
        data.storeIfNew(levelKey("LM", level), 0);
        data.storeIfNew(bestKey(level), 0);
        const auto& [bronze, silver, gold, platinum] = medalThresholds[level - 1];
        data.storeIfNew(levelKey("bLV", level), bronze);
        data.storeIfNew(levelKey("sLV", level), silver);
        data.storeIfNew(levelKey("gLV", level), gold);
        data.storeIfNew(levelKey("pLV", level), platinum);
    }
    raiseTotal(data);
}

void storeLaunchValues(SaveBox& data) {
    data.store("SDK", "1257"); // the technology page shows it
    data.store("UDL", "en");
    data.storeIfNew("IPM", 10000);
}

void readSwitches(Game& game) {
    game.music = game.data.flag("sm", true);
    game.fx = game.data.flag("sfx", true);
    game.pullBack = game.data.flag("pb");
}

void resetProgress(Game& game) {
    SaveBox& data = game.data;
    readSwitches(game);
    nlohmann::json kept{{"sm", game.music}, {"sfx", game.fx}, {"pb", game.pullBack}, {"DEC", data.flag("DEC", true)}};
    for (const char* powerUp : powerUps) kept[powerUp] = data.number(powerUp);

    data.clear();
    for (const auto& [key, value] : kept.items()) data.store(key, value);
    storeLaunchValues(data);
    storeDefaults(data);
    data.save();
}

void allowScores(SaveBox& data) {
    if (data.number("OF") == scoresAllowed) return;
    data.store("OF", scoresAllowed);
    data.save();
}

std::string leaderboard(int level) {
    if (level < 4) return "";
    return level < 10 ? levelKey("QJ_level_T", level) : levelKey("QJ_level_", level - 9);
}

void submitScore(Game& game, const std::string& leaderboard, int score) {
    if (!game.profile.isApple() || game.signedIn != true || game.data.number("OF") != scoresAllowed) return;
    game.services.setHighScore(leaderboard, score);
}
