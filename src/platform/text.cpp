/*
 * Turns words into pictures with SDL_ttf and lays them on the canvas. A text is measured at a
 * fixed scale, and set down at the canvas's density as one surface on which outlines, shadows and
 * painted letters are stamped. Both results are kept: new words drop both, new colours only the
 * picture, and a change of resolution makes the picture anew when it is next needed. Fonts are
 * opened on first use and shared by all texts through one table, whose faces useFaces must have
 * filled by then.
 */
#include "platform/text.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <iostream>
#include <tuple>

#include "platform/canvas.h"

namespace {

struct CloseFont {
    void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
};

struct FaceTable {
    std::filesystem::path folder;
    std::map<std::string, Face> faces;
    // For the whole run, by file, size and outline in pixels: a font forgets its letters when one of these changes.
    std::map<std::tuple<std::string, int, int>, std::unique_ptr<TTF_Font, CloseFont>> open;
};
FaceTable table;

constexpr int measuringScale = 4; // texts are measured at this many pixels a unit

// An outline makes the letters that many pixels fatter on every side.
TTF_Font* fontOf(const TextStyle& style, float pixelsPerUnit, int outline = 0) {
    auto face = table.faces.find(style.font);
    if (face == table.faces.end()) return nullptr;
    // A size of 10, a face scale of 1 and 4 pixels a unit give 40. Tiny texts still get a font of
    // 1 pixel.
    int pixels = std::max(1, static_cast<int>(std::lround(style.size * face->second.scale * pixelsPerUnit)));
    // A font that fails to open stays in the table as null, so the complaint comes once per key
    // and the file isn't tried again.
    auto [entry, isNew] = table.open.try_emplace({face->second.file, pixels, outline});
    if (isNew) {
        if (!TTF_WasInit()) TTF_Init();
        entry->second.reset(TTF_OpenFont((table.folder / face->second.file).c_str(), pixels));
        if (entry->second) {
            TTF_SetFontHinting(entry->second.get(), TTF_HINTING_NONE);
            TTF_SetFontOutline(entry->second.get(), outline);
        } else {
            std::cerr << "The face " << face->second.file << " can't be used: " << TTF_GetError() << "\n";
        }
    }
    return entry->second.get();
}

// White letters on clear ground.
SDL_Surface* letters(const std::string& words, const TextStyle& style, float pixelsPerUnit, int outline = 0) {
    TTF_Font* font = fontOf(style, pixelsPerUnit, outline);
    if (!font) return nullptr;
    TTF_SetFontWrappedAlign(font, style.align == Align::Left ? TTF_WRAPPED_ALIGN_LEFT : TTF_WRAPPED_ALIGN_CENTER);
    SDL_Surface* made = TTF_RenderUTF8_Blended_Wrapped(font, words.c_str(), {255, 255, 255, 255},
                                                       static_cast<Uint32>(style.wrap * pixelsPerUnit));
    if (!made) return nullptr;
    // RGBA32 puts red, green, blue and alpha in this order in memory on every machine, which pixel
    // and paint count on. The caller frees the result.
    SDL_Surface* plain = SDL_ConvertSurfaceFormat(made, SDL_PIXELFORMAT_RGBA32, 0);
    SDL_FreeSurface(made);
    return plain;
}

uint8_t* pixel(SDL_Surface* surface, int x, int y) {
    return static_cast<uint8_t*>(surface->pixels) + y * surface->pitch + 4 * x;
}

bool rowHasInk(SDL_Surface* surface, int y) {
    for (int x = 0; x < surface->w; ++x)
        if (pixel(surface, x, y)[3]) return true;
    return false;
}

// Colours the letters from `top` at their first row of ink to `bottom` at the last.
void paint(SDL_Surface* surface, Colour top, Colour bottom) {
    int first = 0, last = surface->h - 1;
    while (first < last && !rowHasInk(surface, first)) ++first;
    while (last > first && !rowHasInk(surface, last)) --last;
    for (int y = 0; y < surface->h; ++y) {
        // With ink in rows 2 to 6, row 4 lies halfway between the colours, and rows above 2 or
        // below 6 get the plain ends. A single row of ink divides by 1 instead of 0.
        float share = static_cast<float>(std::clamp(y, first, last) - first) /
                      static_cast<float>(std::max(1, last - first));
        auto between = [&](uint8_t from, uint8_t to) { return static_cast<uint8_t>(from + (to - from) * share); };
        uint8_t red = between(top.red, bottom.red), green = between(top.green, bottom.green),
                blue = between(top.blue, bottom.blue);
        for (int x = 0; x < surface->w; ++x) {
            uint8_t* dot = pixel(surface, x, y);
            // Alpha stays as it was, since it holds the shape of the letters.
            dot[0] = red, dot[1] = green, dot[2] = blue;
        }
    }
}

void stamp(SDL_Surface* letters, SDL_Surface* onto, int x, int y, Colour tint) {
    // The tint multiplies what is in the letters, so white leaves painted colours as they are.
    // Each call sets it anew, so one surface can be stamped in several tints.
    SDL_SetSurfaceColorMod(letters, tint.red, tint.green, tint.blue);
    SDL_SetSurfaceAlphaMod(letters, static_cast<Uint8>(255 * tint.alpha));
    SDL_SetSurfaceBlendMode(letters, SDL_BLENDMODE_BLEND);
    SDL_Rect place{x, y, 0, 0};
    SDL_BlitSurface(letters, nullptr, onto, &place);
}

} // namespace

void useFaces(const std::filesystem::path& folder, std::map<std::string, Face> faces) {
    table.folder = folder;
    table.faces = std::move(faces);
}

Text::Text(std::string words, TextStyle style, Point position) : string(std::move(words)), style(std::move(style)) {
    this->position = position;
}

Text::~Text() = default;

void Text::set(std::string words) {
    if (words == string) return;
    string = std::move(words);
    measured.reset();
    pictureAt = -1;
}

void Text::setColour(Colour top, std::optional<Colour> bottom) {
    if (top == style.colour && bottom == style.bottom) return;
    style.colour = top;
    style.bottom = bottom;
    pictureAt = -1;
}

Size Text::size() const {
    if (!measured) {
        // Set first, so that words which can't be rendered keep this size and aren't tried again
        // at each call.
        measured = Size{};
        if (SDL_Surface* surface = letters(string, style, measuringScale)) {
            measured = {static_cast<float>(surface->w) / measuringScale,
                        static_cast<float>(surface->h) / measuringScale};
            SDL_FreeSurface(surface);
        }
    }
    return *measured;
}

const Picture* Text::setDown(Canvas& canvas) const {
    if (pictureAt == canvas.resolution()) return picture.get();
    // Noted before the work, so a failure is remembered too, and draw shows nothing until the
    // words, the colours or the resolution change.
    pictureAt = canvas.resolution();
    picture.reset();

    float density = canvas.pixelsPerUnit();
    SDL_Surface* face = letters(string, style, density);
    if (!face) return nullptr;
    paint(face, style.colour, style.bottom.value_or(style.colour));

    bool hasContour = style.contour || table.faces[style.font].contour;
    auto pixels = [density](float units) { return std::max(1, static_cast<int>(std::lround(density * units))); };
    const int contour = pixels(1.5f), edge = style.rim ? pixels(4.5f) : hasContour ? contour : pixels(0.75f);
    SDL_Surface* whole = SDL_CreateRGBSurfaceWithFormat(0, face->w + 2 * edge, face->h + 2 * edge, 32,
                                                        SDL_PIXELFORMAT_RGBA32);
    auto outline = [&](int width, Colour colour) {
        SDL_Surface* line = letters(string, style, density, width);
        if (!line) return;
        // At 2 pixels a unit a rim makes the edge 9 and the contour 3: the contour's letters, 3
        // wider on every side, start at 6 and the plain ones at 9.
        stamp(line, whole, edge - width, edge - width, colour);
        SDL_FreeSurface(line);
    };
    // Widest first, since each stamp covers the ones before: rim, contour, shadows, face.
    if (style.rim) outline(edge, *style.rim);
    if (hasContour) outline(contour, white);
    if (style.embossed) {
        stamp(face, whole, edge, 2 * edge, {0, 20, 60, 0.6f});
        stamp(face, whole, edge, 0, {0, 20, 60, 0.15f});
    }
    stamp(face, whole, edge, edge, white);
    SDL_FreeSurface(face);
    picture = canvas.keep(whole);
    return picture.get();
}

void Text::prepare(Canvas& canvas) const { setDown(canvas); }

void Text::draw(Canvas& canvas, const Transform& place, float opacity) const {
    const Picture* letters = setDown(canvas);
    if (!letters) return;
    // Whole pixels keep the letters sharp.
    float density = canvas.pixelsPerUnit();
    Size drawn{letters->pixels.width / density, letters->pixels.height / density};
    // The margin that setDown left round the letters, in units. The anchor counts from the letters
    // without it.
    float edge = (drawn.width - size().width) / 2;
    Point corner{-anchor.x * size().width - edge, -anchor.y * size().height - edge};
    Transform snapped = place;
    if (place.b == 0 && place.c == 0) {
        // Shifts the origin so that the corner falls on a whole pixel: a corner at 100.3 goes to
        // 100, and x0 moves by -0.3.
        snapped.x0 = std::round(place.x0 + place.a * corner.x) - place.a * corner.x;
        snapped.y0 = std::round(place.y0 + place.d * corner.y) - place.d * corner.y;
    }
    canvas.lay(*letters, snapped, corner, drawn, white, opacity * style.colour.alpha);
}
