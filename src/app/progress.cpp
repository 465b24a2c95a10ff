/*
 * Keeps the player's progress in the save box: open levels, best scores with their running total,
 * medal marks and power-ups. Keys that belong to a level are built by `levelKey` and `bestKey`.
 * Changes stay in memory until the box is saved: `enterLevel`, `resetProgress` and `allowScores`
 * save by themselves, the other functions leave that to their caller.
 */
#include "app/progress.h"

#include <array>

namespace {

constexpr int scoresAllowed = 20000; // the marker that says so
// Both `storeDefaults` and `resetProgress` go through this list, so a power-up named here gets its
// first stock and also survives a reset.
constexpr const char* powerUps[] = {saved::bonusShots, saved::spikyGiants, saved::greenSpinners, saved::blueBouncers};

// A saved game keeps the marks that it began with: a change here reaches only new games, and those that are reset.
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

// Nine levels to a page: 9 is on the first, 10 and 18 on the second, 19 on the third.
std::string levelPage(int level) { return level < 10 ? "levels0109" : level < 19 ? "levels1018" : "levels1927"; }

void enterLevel(Game& game, int level) {
    game.services.logEvent((level < 10 ? "Level 0" : "Level ") + std::to_string(level));
    // The value is itself a key, "UL14" for level 14, and `lastPage` looks for just that form.
    game.data.store(saved::lastLevel, levelKey(saved::open, level));
    game.data.save();
    game.audio.stopAll();
}

std::string lastPage(const SaveBox& data) {
    const std::string last = data.text(saved::lastLevel);
    // Counts down until the key matches, and stops at 1 in any case, so an absent or unknown entry
    // leads to the first page.
    int level = levelCount;
    while (level > 1 && last != levelKey(saved::open, level)) --level;
    return levelPage(level);
}

int sumOfBests(const SaveBox& data) {
    int sum = 0;
    for (int level = 1; level <= levelCount; ++level) sum += data.number(bestKey(level));
    return sum;
}

int raiseTotal(SaveBox& data) {
    const int sum = sumOfBests(data);
    // An absent total reads as 0, which is not below a sum of 0, so only `has` gets it stored in a
    // new box.
    if (!data.has(saved::total) || data.number(saved::total) < sum) data.store(saved::total, sum);
    return data.number(saved::total);
}

void storeBest(SaveBox& data, int level, int score) {
    // The total must come first, since it needs the old best: with a total of 9000, a best of 2000
    // and a score of 3500 it becomes 10500. Nothing is compared here, so a lower score would
    // replace the best as well.
    data.store(saved::total, data.number(saved::total) - data.number(bestKey(level)) + score);
    data.store(bestKey(level), score);
}

void storeDefaults(SaveBox& data) {
    data.storeIfNew(saved::offerRating, true);
    data.storeIfNew(saved::offerNews, true);
    data.storeIfNew(saved::decoration, true);
    data.storeIfNew(saved::pullBack, false);
    for (const char* powerUp : powerUps) data.storeIfNew(powerUp, 10000); // ten of each
    data.storeIfNew(saved::lastLevel, levelKey(saved::open, 1));
    for (int level = 1; level <= levelCount; ++level) {
        data.storeIfNew(levelKey(saved::open, level), level == 1);
        data.storeIfNew(levelKey(saved::medal, level), 0);
        data.storeIfNew(bestKey(level), 0);
        // Levels count from 1 and rows from 0: level 10 takes row 9.
        const auto& [bronze, silver, gold, platinum] = medalThresholds[level - 1];
        data.storeIfNew(levelKey(saved::bronze, level), bronze);
        data.storeIfNew(levelKey(saved::silver, level), silver);
        data.storeIfNew(levelKey(saved::gold, level), gold);
        data.storeIfNew(levelKey(saved::platinum, level), platinum);
    }
    // Comes last, when every best score has its entry.
    raiseTotal(data);
}

void storeLaunchValues(SaveBox& data) {
    data.store(saved::engineBuild, "1257"); // the technology page shows it
    data.store(saved::language, "en");
    // Stored only once, so that the count goes on from launch to launch.
    data.storeIfNew(saved::adVisits, 10000);
}

void readSwitches(Game& game) {
    game.music = game.data.flag(saved::music, true);
    game.fx = game.data.flag(saved::soundEffects, true);
    game.pullBack = game.data.flag(saved::pullBack);
}

void resetProgress(Game& game) {
    SaveBox& data = game.data;
    readSwitches(game);
    nlohmann::json kept{{saved::music, game.music}, {saved::soundEffects, game.fx}, {saved::pullBack, game.pullBack},
                        {saved::decoration, data.flag(saved::decoration, true)}};
    // A stock that is used up is kept as 0, and `storeDefaults` then doesn't refill it.
    for (const char* powerUp : powerUps) kept[powerUp] = data.number(powerUp);

    // Drops all that isn't in `kept`, the score marker too, so `submitScore` sends nothing until
    // `allowScores` has run again.
    data.clear();
    for (const auto& [key, value] : kept.items()) data.store(key, value);
    storeLaunchValues(data);
    storeDefaults(data);
    // The only save of the reset, so storage never holds the emptied box.
    data.save();
}

void allowScores(SaveBox& data) {
    if (data.number(saved::scoreMarker) == scoresAllowed) return;
    data.store(saved::scoreMarker, scoresAllowed);
    data.save();
}

std::string leaderboard(int level) {
    if (level < 4) return "";
    // Level 9 gives "QJ_level_T9", level 10 "QJ_level_1" and level 27 "QJ_level_18".
    return level < 10 ? levelKey("QJ_level_T", level) : levelKey("QJ_level_", level - 9);
}

void submitScore(Game& game, const std::string& leaderboard, int score) {
    // While the network hasn't answered, `signedIn` is empty, which also differs from true.
    if (!game.profile.isApple() || game.signedIn != true) return;
    if (game.data.number(saved::scoreMarker) == scoresAllowed) game.services.setHighScore(leaderboard, score);
}
