#pragma once

#include <gmock/gmock.h>

#include "driver.h"
#include "levels/engine/level.h"

// A level with a hand on its pieces: balls are put where a game would need many shots to bring them.
class BoardTest : public testing::Test {
protected:
    void open(int number) {
        driver.go("game" + std::to_string(number));
        level = dynamic_cast<Level*>(driver.stage->scene());
    }
    void start(int number) {
        open(number);
        driver.wait(500);
    }

    Ball& first(BallKind kind) {
        for (Ball& ball : level->balls.all)
            if (ball.kind == kind && ball.onBoard) return ball;
        throw std::logic_error("no such ball on the board");
    }

    Point hole() const { return level->def.holes[0].at; }
    Point disc() const { return level->disc.ball.node.position; }
    void putDisc(Point at) { level->disc.putDown(at); }

    void clearBoard() {
        for (Ball& ball : level->balls.all)
            if (ball.onBoard && ball.kind != BallKind::Disc) ball.body.moveTo(hole());
        driver.wait(50);
        ASSERT_TRUE(level->balls.noBeetles());
    }

    // Taps on the disc: shots that leave it where it is.
    void shoot(int shots = 1) {
        for (; shots > 0; --shots) driver.tap(disc());
    }
    void shootAll() { shoot(level->shotsLeft); }

    int made(BallKind kind) const { // in this game; some may have dropped already
        return static_cast<int>(std::ranges::count(level->balls.all, kind, &Ball::kind));
    }
    int played(const std::string& sound) const {
        return static_cast<int>(std::ranges::count(driver.audio.played, sound));
    }

    // The pictures of this name that show.
    std::vector<Image*> pictures(const std::string& name) const {
        std::vector<Image*> found;
        walk(*level->view, [&](Node& node) {
            auto* image = dynamic_cast<Image*>(&node);
            if (image && image->file() == "PNG/" + name + ".png") found.push_back(image);
        });
        return found;
    }

    Driver driver{{.offline = true}};
    Level* level = nullptr;
};
