/*
 * Opens and closes boxes with a message and a row of buttons. `PopUp::open` fills the box's own
 * group, and a group with something in it is what marks the box as showing, so `close` has only to
 * clear it before the next can open. The two kinds of box differ in the answers they pass.
 */
#include "widgets/message_box.h"

#include "platform/button.h"

namespace {

struct BoxLook {
    Colour veil;
    std::string panel;
    float panelAlpha;
    std::string button;
    float buttonAlpha;
};

const BoxLook light{{0, 0, 0, 125 / 255.0f}, "PNG/popUpLite.png", 1, "PNG/btnPopupLite.png", 0.75f};
const BoxLook dark{{150, 200, 255, 75 / 255.0f}, "PNG/popUp.png", 0.75f, "PNG/btnPopup.png", 0.5f};

} // namespace

Group* PopUp::open(const Message& message, const std::vector<Answer>& answers) {
    if (isShowing()) return nullptr;
    const BoxLook& look = message.kind == BoxKind::Light ? light : dark;
    const Point centre = screenCentre + Point{0, 10};
    const Point corner = centre - Point{message.size.width / 2, message.size.height / 2};

    auto& veil = group.add<Rectangle>(anyWindow, look.veil, screenCentre);
    veil.onTouch = [](const Touch&) { return true; };
    group.add<Image>(look.panel, message.size, centre).alpha = look.panelAlpha;

    const float spacing = 90;
    // Centres the row, 48 above the panel's lower edge: one button stands in the middle, two stand
    // 45 to either side.
    Point place{centre.x - spacing * (answers.size() - 1) / 2, centre.y + message.size.height / 2 - 48};
    for (const Answer& answer : answers) {
        const ButtonLook face{look.button, "PNG/btnEndGameOver.png", {80, 36}, 1, look.buttonAlpha};
        auto& button = group.add<Button>(face, place, answer.action);
        button.setLabel(answer.label, game.title(answer.labelSize));
        place.x += spacing;
    }

    TextStyle style = game.body(10);
    style.wrap = 0.8f * screenWidth;
    style.align = Align::Left;
    const float airAboveLetters = 6;
    // A `textOffset` of 15 starts the text 30 + 15 - 6 = 39 below the panel's upper edge.
    const Point start = corner + Point{40, 30 + message.textOffset - airAboveLetters};
    group.add<Text>(message.text, style, start).anchor = topLeft;

    // The group joined the view when the box was built, so parts added later would cover it.
    group.toFront();
    return &group;
}

void PopUp::close() { group.clear(); }

Group* MessageBox::show(const Message& message) {
    return open(message, {{"OK", 8, [this] { close(); }}});
}

Group* YesNoBox::show(const Message& message, std::function<void()> onYes) {
    return open(message, {{"YES", 8, std::move(onYes)}, {no.label, no.labelSize, [this] { close(); }}});
}
