/*
 * Draws the frame of a sheet that is due by the game's time since the animation's start. The sheet
 * is looked up again only when the canvas's resolution has changed, so a failed lookup stays empty
 * until then.
 */
#include "platform/sprite.h"

#include "platform/canvas.h"

Sprite::Sprite(std::string set, Point position, Size size) : set(std::move(set)), wanted(size) {
    this->position = position;
}

const Sheet* Sprite::find(Canvas& canvas) const {
    if (foundAt != canvas.resolution()) {
        found = canvas.sheet(set);
        foundAt = canvas.resolution();
    }
    return found;
}

void Sprite::prepare(Canvas& canvas) const { canvas.expectSheet(set); }

void Sprite::draw(Canvas& canvas, const Transform& place, float opacity) const {
    const Sheet* sheet = find(canvas);
    if (!sheet) return;
    const Sheet::Frame& frame = sheet->at(canvas.time() - startedAt);
    // Factors from the sheet's measures to units: a box 200 wide with 50 wanted gives 0.25, and a
    // wanted width of 0 falls back to the sheet's own scale.
    float across = wanted.width ? wanted.width / sheet->box.width : 1.0f / sheet->scale;
    float down = wanted.height ? wanted.height / sheet->box.height : 1.0f / sheet->scale;
    Point corner{(frame.offset.x - sheet->box.width / 2 - sheet->reference.x) * across,
                 (frame.offset.y - sheet->box.height / 2 - sheet->reference.y) * down};
    canvas.lay(*sheet->picture, frame.texture, place, corner, {frame.texture.w * across, frame.texture.h * down},
               white, opacity);
}
