#pragma once

#include <string>

#include "platform/display.h"

struct Sheet;

// A running animation: the set "cueAnim" is read from "sheets/sheet_cueAnim". Its position is the origin that the
// sheet gives, which may lie outside the picture.
class Sprite : public Node {
public:
    // With a size, the sheet's box is drawn that large; without one, at its own size.
    explicit Sprite(std::string set, Point position = {}, Size size = {});

    void play(double now) { startedAt = now; } // from the first frame; until then it runs since the game began

    Size touchArea; // where it feels a finger, centred on its origin
    Size size() const override { return touchArea; }

    void draw(Canvas& canvas, const Transform& place, float opacity) const override;
    void prepare(Canvas& canvas) const override;

private:
    const Sheet* find(Canvas& canvas) const;

    std::string set;
    Size wanted;
    double startedAt = 0;
    mutable const Sheet* found = nullptr;
    mutable int foundAt = -1;
};
