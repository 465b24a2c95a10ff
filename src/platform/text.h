#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "platform/display.h"

enum class Align { Left, Centre };

struct TextStyle {
    std::string font;             // a name that was given to `useFaces`
    float size = 10;              // units
    Colour colour = white;
    std::optional<Colour> bottom; // with it, the colour runs down the text from `colour` to `bottom`
    bool contour = false;         // a white line round each letter, for words over a busy ground
    std::optional<Colour> rim;    // a thicker line round the contour, for words that shout
    bool embossed = false;        // a dark edge below and a light one above, as on buttons
    float wrap = 0;               // width at which lines break; 0 breaks at "\n" only
    Align align = Align::Centre;  // of the lines among themselves; `anchor` says how the whole stands at its position
};

class Text : public Node {
public:
    Text(std::string words, TextStyle style, Point position = {});
    ~Text() override;

    void set(std::string words); // costs nothing when nothing changes
    void setColour(Colour top, std::optional<Colour> bottom = {});
    const std::string& words() const { return string; }

    Size size() const override;
    void draw(Canvas& canvas, const Transform& place, float opacity) const override;
    void prepare(Canvas& canvas) const override;

private:
    const Picture* setDown(Canvas& canvas) const;

    std::string string;
    TextStyle style;
    mutable std::optional<Size> measured;
    mutable std::unique_ptr<Picture> picture; // the words as they were last set down
    mutable int pictureAt = -1;
};

// A file that a font name stands for.
struct Face {
    std::string file;
    float scale = 1;      // for faces that run large or small
    bool contour = false; // every text in it has one
};

// Tells all texts where the faces lie. Called once, before the first text is made.
void useFaces(const std::filesystem::path& folder, std::map<std::string, Face> faces);

// Words that stand beside a point instead of centred on it: `anchor` for texts that grow to the right.
inline constexpr Point leftMiddle{0, 0.5};
inline constexpr Point topLeft{0, 0};
