/*
 * Draws scenes into windows that are taller or wider than usual and reads the pixels back. The
 * canvas starts from a ground colour that no picture has, so whatever a scene fails to cover can
 * be counted. Time passes first, then the stage is drawn and shown; pixels read before that belong
 * to the previous look.
 */
#include <gmock/gmock.h>

#include "driver.h"
#include "scenes.h"
#include "screen.h"

using namespace testing;

namespace {

constexpr Colour bare{255, 0, 255}; // in no picture

// The game in a window of another shape than its screen's, at a scale that puts edges between pixels.
class WindowTest : public TestWithParam<Size> {
protected:
    WindowTest() { screen.canvas->ground = bare; }

    void lookAfter(double ms) {
        game.wait(ms);
        game.stage->draw(*screen.canvas);
        screen.canvas->show();
    }
    // Rows are `pitch` bytes apart, which may be more than 4 times the width.
    Colour at(int x, int y) const {
        const auto* pixel = static_cast<uint8_t*>(screen.surface->pixels) + y * screen.surface->pitch + 4 * x;
        return {pixel[0], pixel[1], pixel[2]};
    }
    double bareShare() const {
        double count = 0;
        for (int y = 0; y < screen.surface->h; ++y)
            for (int x = 0; x < screen.surface->w; ++x) count += at(x, y) == bare;
        return count / screen.surface->w / screen.surface->h;
    }

    Screen screen{1.31f, 1, {}, resources(), GetParam()};
    Driver game{{.offline = true}};
};

TEST_P(WindowTest, EverySceneFillsIt) {
    for (const auto& [name, make] : allScenes(*game.game)) {
        game.go(name);
        lookAfter(400);
        EXPECT_EQ(bareShare(), 0) << name;
    }
}

TEST_P(WindowTest, AVeilReachesItsCorners) {
    game.go("options");
    lookAfter(400);
    const int blue = at(0, 0).blue;
    game.press("RESET");
    lookAfter(0);
    // The veil halves what lies under it: a blue of 200 should come out between 95 and 105.
    EXPECT_NEAR(at(0, 0).blue, blue / 2, 5);
}

TEST_P(WindowTest, ScenesTurnAndSlideAsCardsOfItsSize) {
    lookAfter(0);
    const Colour corner = at(0, 0);
    game.stage->goTo("game14", Transition::OverFromLeft);
    lookAfter(tickMs);
    EXPECT_EQ(at(0, 0), corner) << "the new one begins outside";

    // Lets the slide finish before the next transition begins.
    game.wait(400);
    game.stage->goTo("menu", Transition::Flip);
    lookAfter(9 * tickMs); // turned by 60 degrees
    // A card turned by 60 degrees looks cos 60 = 0.5 times as wide, which leaves half the window
    // bare.
    EXPECT_NEAR(bareShare(), 0.5, 0.01);
}

TEST_P(WindowTest, WhatReachesIntoAWallEndsThere) {
    // `view()` turns a point of the game into a pixel of this window, so the same spot is met in
    // both shapes.
    const Point rail = screen.canvas->view()({114, 15}); // of the upper thruster of level 19, in the top row
    auto colourThere = [&](const char* level) {
        game.go(level);
        lookAfter(400);
        return at(static_cast<int>(rail.x), static_cast<int>(rail.y));
    };
    EXPECT_EQ(colourThere("game19"), colourThere("game14"));
}

INSTANTIATE_TEST_SUITE_P(TallAndWide, WindowTest, Values(Size{320, 710}, Size{850, 480}));

} // namespace
