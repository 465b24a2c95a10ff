// Plays a level again and again with shots of full force in random directions, each when the board has nearly
// settled, and tells how the scores lie against its marks: balance LEVEL [GAMES] [SEED]

#include <algorithm>
#include <cstdio>
#include <iostream>

#include "app/progress.h"
#include "driver.h"

namespace {

struct Played {
    int score, bonusTotal, bonuses, shots;
    double longestSettle; // ms
};

constexpr double longEnough = 60000; // a board that rolls on for so long is shot at all the same
constexpr float nearlyStill = 100;   // units a second

// The point on the screen's edge that lies in this direction, where a drag pushes hardest.
Point edgeTowards(Point from, float angle) {
    Point step{std::cos(angle), std::sin(angle)};
    float across = ((step.x < 0 ? 5 : 315) - from.x) / step.x;
    float down = ((step.y < 0 ? 5 : 475) - from.y) / step.y;
    return from + step * std::min(across, down);
}

Played play(Driver& driver, int level, Random& chance) {
    driver.go("game" + std::to_string(level));
    driver.wait(500);
    Played played{};
    for (auto state = driver.state(); !state["gameOver"]; state = driver.state()) {
        if (state["bonusTotal"] > played.bonusTotal) {
            ++played.bonuses;
            played.bonusTotal = state["bonusTotal"];
        }
        if (state["shots"] == 0) {
            driver.wait(100);
            continue;
        }
        Point disc{state["disc"][0], state["disc"][1]};
        int before = state["shots"];
        driver.drag(disc, edgeTowards(disc, radians(static_cast<float>(chance.whole(0, 359)))), 50);
        played.shots += driver.state()["shots"] < before;
        double start = driver.stage->time();
        do {
            driver.wait(100);
            state = driver.state();
        } while (state["fastest"] > nearlyStill && !state["gameOver"] && driver.stage->time() - start < longEnough);
        played.longestSettle = std::max(played.longestSettle, driver.stage->time() - start);
    }
    auto state = driver.state();
    played.score = state["score"];
    played.bonusTotal = state["bonusTotal"];
    return played;
}

int scoreAt(const std::vector<Played>& sorted, double share) {
    return sorted[static_cast<size_t>(share * static_cast<double>(sorted.size() - 1) + 0.5)].score;
}

} // namespace

int main(int count, char** arguments) {
    int level = count > 1 ? std::atoi(arguments[1]) : 0;
    int games = count > 2 ? std::atoi(arguments[2]) : 100;
    int seed = count > 3 ? std::atoi(arguments[3]) : 1;
    Driver driver({.offline = true});
    if (games < 1 || !driver.stage->has("game" + std::to_string(level))) {
        std::cerr << "balance LEVEL [GAMES] [SEED]: a level that exists, and at least one game\n";
        return 1;
    }
    Random chance;
    chance.seed(static_cast<unsigned>(seed));
    driver.game->random.seed(static_cast<unsigned>(seed));

    std::vector<Played> all;
    for (int game = 0; game < games; ++game) all.push_back(play(driver, level, chance));
    std::sort(all.begin(), all.end(), [](const Played& a, const Played& b) { return a.score < b.score; });

    int bronze = driver.data().number(levelKey("bLV", level));
    double bonuses = 0, shots = 0, passed = 0, longest = 0;
    for (const Played& one : all) {
        bonuses += one.bonuses;
        shots += one.shots;
        passed += one.bonusTotal > 0 && one.score >= bronze;
        longest = std::max(longest, one.longestSettle);
    }
    auto share = [&](double sum) { return std::round(sum / games * 1000) / 1000; };
    nlohmann::ordered_json figures{
        {"median", scoreAt(all, 0.5)}, {"p10", scoreAt(all, 0.1)}, {"p90", scoreAt(all, 0.9)}, {"best", all.back().score},
        {"passed", share(passed)}, {"bonuses", share(bonuses)}, {"shots", share(shots)},
        {"longestSettle", std::round(longest / 100) / 10}};
    std::printf("Level %d, %d games: median %d, lowest tenth %d, highest tenth %d, best %d\n"
                "%.0f %% passed; %.1f Beetle Bonuses and %.1f shots a game; a board took up to %.0f s to settle\n%s\n",
                level, games, scoreAt(all, 0.5), scoreAt(all, 0.1), scoreAt(all, 0.9), all.back().score,
                100 * passed / games, bonuses / games, shots / games, longest / 1000, figures.dump().c_str());
}
