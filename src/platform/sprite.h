#pragma once

#include <memory>
#include <string>

#include "platform/display.h"

struct Sheet;

// A looping animation from the sheets: "sheets/sheet_" followed by the set's name.
// Its anchor is the origin that the sheet gives; `size` measures the sheet's box.
class Sprite : public Node {
public:
    explicit Sprite(std::string set, Point position = {}, Size size = {}); // no size: the box's own

    void play(); // from the first frame, at the next drawing

    Size size() const override;
    void draw(Canvas& canvas, const Transform& place, float opacity) const override;
    void prepare(Canvas& canvas) const override;
    bool covers(Point own) const override;

private:
    const Sheet* find(Canvas& canvas) const;

    std::string set;
    Size wanted;
    mutable const Sheet* found = nullptr;
    mutable int foundAt = -1;
    mutable double startedAt = -1; // ms of the canvas's clock
};
