/*
 * Lays out a pager for the playing tips in a group the caller gives. The constructor and the
 * arrows' handlers go through turnTo, which sets page, heading, text and arrows together.
 */
#include "widgets/tips_pages.h"

#include "widgets/menu_parts.h"
#include "widgets/playing_tips.h"

namespace {

TextStyle tipStyle(const Game& game) {
    TextStyle style = game.body(10);
    style.align = Align::Left;
    return style;
}

} // namespace

// Both arrow handlers hold this, so the object must neither move nor die before its buttons.
TipsPages::TipsPages(Group& group, const Game& game, Layout layout, std::function<void()> onBack)
    : title(group.add<Text>("", game.title(16), Point{160, layout.titleY})),
      tip(group.add<Text>("", tipStyle(game), Point{55, layout.titleY + 50})),
      previous(&addPrevButton(group, {160 - layout.arrowsAside, layout.buttonsY}, [this] { turnTo(page - 1); })),
      next(&addNextButton(group, {160 + layout.arrowsAside, layout.buttonsY}, [this] { turnTo(page + 1); })) {
    tip.anchor = topLeft;
    const ButtonLook look = lookOf("btnBlue", {layout.backWidth, 45});
    auto& back = group.add<Button>(look, Point{160, layout.buttonsY}, std::move(onBack));
    back.setLabel("BACK", game.title(8));
    turnTo(1);
}

// Pages count from 1, the array from 0: page 7 shows element 6.
void TipsPages::turnTo(int number) {
    page = number;
    title.set("TIP " + std::to_string(page));
    tip.set(playingTips[static_cast<size_t>(page - 1)]);
    page > 1 ? previous->enable() : previous->disable();
    page < static_cast<int>(playingTips.size()) ? next->enable() : next->disable();
}
