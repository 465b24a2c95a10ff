/*
 * Puts one page at a time on a large panel before the board, and halts physics and countdown
 * together until close starts both again.
 */
#include "levels/engine/front.h"

#include "levels/engine/field.h"
#include "levels/engine/level.h"

Front::Front(Level& level) : level(level), panel(level.layers.front.add<Group>()) {
    // Answering true keeps a touch from going on to the board beneath the panel.
    panel.add<Image>("PNG/imgBigPopUp.png", Size{320, 430}, fieldCentre).onTouch = [](const Touch&) { return true; };
    panel.visible = false;
}

Group& Front::addPage() {
    auto& added = panel.add<Group>();
    added.visible = false;
    return added;
}

bool Front::open(Group& wanted) {
    if (!level.endOfShots.mayPause()) return false;
    // One page can take over from another without close, so play doesn't start in between.
    if (page) page->visible = false;
    page = &wanted;
    page->visible = panel.visible = true;
    level.layers.words.visible = false; // the ring round the shots would stick out
    level.physics.paused = true;
    level.disc.endAim();
    level.hints.fade();
    level.endOfShots.pause();
    return true;
}

void Front::close() {
    panel.visible = page->visible = false;
    level.layers.words.visible = true;
    level.physics.paused = false;
    level.endOfShots.goOn();
    level.refill();
}
