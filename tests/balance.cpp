// Plays a level again and again with shots of full force, each when the board has nearly settled, and tells how the
// scores lie against its marks: balance LEVEL [GAMES] [SEED] [aim]
// The shots go in random directions, or with `aim` at the spots, with the thrusters out.

#include <algorithm>
#include <cstdio>
#include <iostream>

#include "driver.h"
#include "levels/engine/level.h"

namespace {

struct Played {
    int score, medal, bonuses, shots;
    double longestSettle, afterLastShot; // ms
};

constexpr double longEnough = 60000; // a board that rolls on for so long is shot at all the same
constexpr float nearlyStill = 100;   // units a second

// The point on the screen's edge that lies in this direction, where a drag pushes hardest.
Point edgeTowards(Point from, float angle) {
    Point step{std::cos(angle), std::sin(angle)};
    float across = ((step.x < 0 ? 5 : 315) - from.x) / step.x;
    float down = ((step.y < 0 ? 5 : 475) - from.y) / step.y;
    return from + step * std::min(std::abs(across), std::abs(down));
}

// What is worth a shot: spots that show and switches that are bright; where there are none, the beetles.
std::vector<Point> targets(const Level& level) {
    std::vector<Point> places;
    for (const auto& spot : level.layers.spots.children())
        if (spot->shows()) places.push_back(spot->position);
    for (const auto& piece : level.layers.machines.children()) {
        auto* image = dynamic_cast<Image*>(piece.get());
        bool isSwitch = image && (image->file() == "PNG/moreStarGr.png" || image->file() == "PNG/thrusterOn.png");
        if (isSwitch && image->alpha > 0.5f) places.push_back(image->position);
    }
    if (!places.empty()) return places;
    for (const Ball& ball : level.balls.all)
        if (ball.onBoard && level.balls.planOf(ball).isBeetle) places.push_back(ball.node.position);
    return places;
}

// An aimed shot goes at the nearer of two targets, and is off by up to two degrees.
float chooseAngle(const Level& level, bool aims, Random& chance) {
    const std::vector<Point> places = aims ? targets(level) : std::vector<Point>{};
    if (places.empty()) return radians(draw(chance, {0, 359}));
    auto anyWay = [&] {
        return places[chance.whole(0, static_cast<int>(places.size()) - 1)] - level.disc.ball.node.position;
    };
    Point way = std::ranges::min({anyWay(), anyWay()}, {}, length);
    return std::atan2(way.y, way.x) + radians(draw(chance, {-2, 2}));
}

void tapThrusters(Driver& driver, const Level& level) {
    std::optional<Point> nose;
    walk(level.layers.machines, [&](Node& node) {
        if (node.onTouch) nose = placeOf(node)({40, 0});
    });
    if (nose && length(*nose - level.disc.ball.node.position) > 50) driver.tap(*nose); // or it would be a shot
}

Played play(Driver& driver, int number, bool aims, Random& chance) {
    driver.go("game" + std::to_string(number));
    driver.wait(500);
    auto& level = dynamic_cast<Level&>(*driver.stage->scene());
    Played played{};
    int paid = 0;
    double lastShot = 0;
    auto sinceShot = [&] { return driver.stage->time() - lastShot; };
    auto watch = [&] {
        driver.wait(100);
        played.bonuses += std::exchange(paid, level.bonusTotal) < level.bonusTotal;
    };
    for (; !level.gameOver; watch()) {
        if (level.shotsLeft == 0 || level.disc.isAway()) continue;
        if (aims) tapThrusters(driver, level);
        Point disc = level.disc.ball.node.position;
        int before = level.shotsLeft;
        driver.drag(disc, edgeTowards(disc, chooseAngle(level, aims, chance)), 50);
        played.shots += level.shotsLeft < before;
        lastShot = driver.stage->time();
        do watch();
        while (level.balls.fastest() > nearlyStill && !level.gameOver && sinceShot() < longEnough);
        played.longestSettle = std::max(played.longestSettle, sinceShot());
    }
    played.afterLastShot = sinceShot();
    played.score = level.score;
    played.medal = level.medal();
    return played;
}

void report(int level, std::vector<Played> all) {
    std::ranges::sort(all, {}, &Played::score);
    const auto games = static_cast<double>(all.size());
    auto scoreAt = [&](double share) { return all[static_cast<size_t>(share * (games - 1) + 0.5)].score; };
    auto mean = [&](auto figure) {
        double sum = 0;
        for (const Played& one : all) sum += std::invoke(figure, one);
        return sum / games;
    };
    auto longest = [&](double Played::*time) { return std::ranges::max(all, {}, time).*time / 1000; };
    std::printf("Level %d, %zu games: median %d, lowest tenth %d, highest tenth %d, best %d\n", level, all.size(),
                scoreAt(0.5), scoreAt(0.1), scoreAt(0.9), scoreAt(1));
    std::printf("%.0f %% passed, %.1f %% with Platinum; %.1f Beetle Bonuses and %.1f shots a game\n",
                100 * mean([](const Played& one) { return one.medal > 0; }),
                100 * mean([](const Played& one) { return one.medal == 4; }), mean(&Played::bonuses),
                mean(&Played::shots));
    std::printf("a board took up to %.0f s to settle, a game up to %.0f s after its last shot\n",
                longest(&Played::longestSettle), longest(&Played::afterLastShot));
}

} // namespace

int main(int count, char** arguments) try {
    int level = count > 1 ? std::atoi(arguments[1]) : 0;
    int games = count > 2 ? std::atoi(arguments[2]) : 100;
    auto seed = static_cast<unsigned>(count > 3 ? std::atoi(arguments[3]) : 1);
    bool aims = count > 4 && std::string(arguments[4]) == "aim";
    Driver driver({.offline = true});
    if (games < 1 || !driver.go("game" + std::to_string(level)) || !dynamic_cast<Level*>(driver.stage->scene())) {
        std::cerr << "balance LEVEL [GAMES] [SEED] [aim]: a level after the lessons, and at least one game\n";
        return 1;
    }
    Random chance;
    chance.seed(seed);
    driver.game->random.seed(seed);
    std::vector<Played> all;
    for (int game = 0; game < games; ++game) all.push_back(play(driver, level, aims, chance));
    report(level, all);
} catch (const Misfit& misfit) {
    std::cerr << "balance: " << misfit.what() << '\n';
    return 1;
}
