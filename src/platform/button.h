#pragma once

#include <functional>
#include <string>

#include "platform/display.h"
#include "platform/text.h"

struct ButtonLook {
    std::string picture;       // shown at rest
    std::string pressed;       // shown under the finger
    Size size;
    float pressedScale = 1;    // grows to this under the finger
    float alpha = 1;           // of the picture; the label stays opaque
};

// An image that acts when a finger that came down on it is lifted from it.
class Button : public Group {
public:
    Button(ButtonLook look, Point position, std::function<void()> onRelease);

    void setLabel(std::string words, TextStyle style); // embossed and centred
    std::string label() const { return words ? words->words() : ""; }
    const std::string& pictureFile() const { return look.picture; }

    bool active = true;            // an inactive button lets every touch pass
    std::function<void()> onRelease;

    void enable();                 // active and opaque
    void disable();                // inactive and half transparent
    void hide();                   // inactive and transparent

    Size size() const override { return look.size; }
    bool covers(Point own) const override;

private:
    bool touched(const Touch& touch);
    void showPressed(bool pressed);

    ButtonLook look;
    Image& face;
    Text* words = nullptr;
    bool held = false;
};
