/*
 * Turns touches into a pressed look and a call of onRelease. The constructor routes the group's
 * onTouch to touched, which follows the finger, and showPressed keeps held, picture and scale in
 * step. enable, disable and hide set active, which both covers and touched ask.
 */
#include "platform/button.h"

Button::Button(ButtonLook look, Point position, std::function<void()> onRelease)
    : onRelease(std::move(onRelease)), look(std::move(look)), face(add<Image>(this->look.picture, this->look.size)) {
    this->position = position;
    face.alpha = this->look.alpha;
    onTouch = [this](const Touch& touch) { return touched(touch); };
}

void Button::setLabel(std::string label, TextStyle style) {
    style.embossed = true;
    if (words) words->remove();
    words = &add<Text>(std::move(label), std::move(style));
}

void Button::enable() {
    active = visible = true;
    alpha = 1;
}

void Button::disable() {
    active = false;
    visible = true;
    alpha = 0.5f;
    showPressed(false);
}

void Button::hide() {
    active = false;
    alpha = 0;
    showPressed(false);
}

bool Button::covers(Point own) const {
    return active && std::abs(own.x) <= look.size.width / 2 && std::abs(own.y) <= look.size.height / 2;
}

void Button::showPressed(bool pressed) {
    held = pressed;
    face.setFile(pressed ? look.pressed : look.picture);
    face.setScale(pressed ? look.pressedScale : 1);
}

bool Button::touched(const Touch& touch) {
    if (touch.phase == TouchPhase::Began) {
        showPressed(true);
        return true;
    }
    // Read before showPressed clears held. A finger that slides off and back is held again, so
    // lifting it then still counts; one lifted outside does nothing.
    bool releases = touch.phase == TouchPhase::Ended && held && touch.over && active;
    bool stillDown = touch.phase == TouchPhase::Moved && touch.over && active;
    if (held != stillDown) showPressed(stillDown);
    if (releases && onRelease) onRelease();
    return true;
}
