#pragma once

#include <SDL.h>

#include <array>
#include <filesystem>
#include <future>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "platform/geometry.h"

// A picture as the renderer holds it.
struct Picture {
    Picture() = default; // plain white
    Picture(SDL_Renderer* renderer, SDL_Surface* surface);
    ~Picture();
    Picture(const Picture&) = delete;

    SDL_Texture* texture = nullptr;
    Size pixels{1, 1};
    unsigned serial = 0; // tells it from every other picture of the run

    static inline size_t bytesInUse = 0; // by the textures of all pictures, letters included

private:
    size_t bytes() const { return 4 * static_cast<size_t>(pixels.width * pixels.height); }
};

// The frames of one animation set, at one resolution.
struct Sheet {
    struct Frame {
        SDL_FRect texture; // pixels of the picture
        Point offset;      // of those pixels within the box
    };
    const Picture* picture;
    std::vector<Frame> frames;
    Size box;          // pixels
    Point reference;   // of the origin, from the centre of the box
    float rate;        // frames per second; two are shown for each
    int loops;         // 0: for ever
    int scale;         // pixels a unit

    const Frame& at(double msSinceStart) const;
};

// Draws pictures over each other and shows the result, but only when it differs from what shows already:
// a still screen costs next to nothing.
class Canvas {
public:
    // `sheetScales` are the resolutions above 1 in which animation sheets may be taken.
    Canvas(SDL_Renderer* renderer, std::filesystem::path resources, std::vector<int> sheetScales);

    // Where the screen's 320 by 480 units lie in the middle of the window. `sharpness` is the number of pixels a unit
    // that pictures are chosen for.
    void setView(float pixelsPerUnit, Point corner, float sharpness);
    const Transform& view() const { return viewTransform; }
    float pixelsPerUnit() const { return viewTransform.a; }
    Size window() const; // in units
    int resolution() const { return resolutionNumber; } // changes whenever pictures must be found anew

    // The picture in the resolution that suits the view; null, and one line on standard error, when there is none.
    const Picture* picture(const std::string& file);
    const Sheet* sheet(const std::string& set);

    // Begins to read what will show soon, all of it at once; `finish` waits for the last of it.
    void expectPicture(const std::string& file) { coming(pictureName(file)); }
    void expectSheet(const std::string& set) { coming(sheetName(set) + ".png"); }
    void finish();
    std::vector<std::string> files() const; // all pictures that were asked for

    const Picture* disc() const { return discPicture.get(); }
    const Picture* plain() const { return &plainPicture; }
    const Picture* bar() const { return barPicture.get(); }
    std::unique_ptr<Picture> keep(SDL_Surface* surface); // takes the surface

    // Lays part of a picture over a rectangle in the units of `place`.
    void lay(const Picture& picture, const SDL_FRect& part, const Transform& place, Point corner, Size size,
             Colour tint, float opacity);
    void lay(const Picture& picture, const Transform& place, Point corner, Size size, Colour tint, float opacity);

    // The same for any four corners: each has a place in the units of `place` and one in shares of the picture.
    struct Corner {
        Point at, share;
    };
    void lay(const Picture& picture, const Transform& place, const std::array<Corner, 4>& quad, Colour tint,
             float opacity);

    void clip(float left, float right); // what is laid from now on shows only between these two x of the screen

    // What is laid shows only in this part of the window, in pixels.
    struct Room {
        int left, top, right, bottom;
        bool operator==(const Room&) const = default;
    };
    Room room{};
    void narrow(const Transform& place, Point corner, Size size); // to an upright rectangle in the units of `place`

    void begin(double time);
    bool show(); // false when nothing had changed
    double time() const { return now; }
    void forget() { shown.vertices.clear(); } // the next frame is drawn whatever it holds

    Colour ground = black; // shows where nothing is laid

private:
    struct Batch {
        SDL_Texture* texture;
        unsigned serial;
        Room room;
        int first, count; // quads
        bool operator==(const Batch&) const = default;
    };
    struct Frame {
        std::vector<SDL_Vertex> vertices;
        std::vector<Batch> batches;
    };

    struct Loaded {
        std::future<SDL_Surface*> coming;
        std::unique_ptr<Picture> picture;
    };

    std::string pictureName(std::string file) const;
    int sheetScale() const;
    std::string sheetName(const std::string& set) const;
    Loaded& coming(const std::string& file);
    const Picture* load(const std::string& file);

    SDL_Renderer* renderer;
    std::filesystem::path resources;
    std::vector<int> sheetScales;
    Transform viewTransform;
    float sharpness = 1;
    int resolutionNumber = 0;
    std::map<std::string, Loaded> pictures;
    std::map<std::string, std::unique_ptr<Sheet>> sheets;
    Picture plainPicture;
    std::unique_ptr<Picture> discPicture, barPicture;
    Frame drawn, shown;
    std::vector<int> corners; // of the triangles of every quad, the same in every frame
    double now = 0;
};
