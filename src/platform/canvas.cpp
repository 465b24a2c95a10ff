/*
 * Collects a frame as textured quads and draws it only if it differs from the one on show. begin
 * empties the frame and sets the clipping, the lay methods add quads in batches, and show
 * compares, draws and swaps the two frames. Picture files are decoded in the background from
 * coming on, and load turns the result into a texture when it is first needed. Names depend on the
 * sharpness that setView sets, so each resolution has its own entries in the maps.
 */
#include "platform/canvas.h"

#include <SDL_image.h>

#include <algorithm>
#include <climits>
#include <cstring>
#include <fstream>
#include <iostream>
#include <nlohmann/json.hpp>

namespace {

SDL_Surface* blank(int width, int height) {
    // RGBA32 means red, green, blue, alpha in this order of bytes on any machine, as whiteSurface
    // writes them.
    return SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
}

// White, with an opacity that `inside` gives for each pixel.
template <class Inside>
SDL_Surface* whiteSurface(int width, int height, Inside inside) {
    SDL_Surface* surface = blank(width, height);
    for (int y = 0; y < height; ++y) {
        auto* row = static_cast<uint8_t*>(surface->pixels) + y * surface->pitch;
        for (int x = 0; x < width; ++x) {
            std::fill(row + 4 * x, row + 4 * x + 3, 255);
            row[4 * x + 3] = static_cast<uint8_t>(255 * std::clamp<float>(inside(x + 0.5f, y + 0.5f), 0, 1));
        }
    }
    return surface;
}

// Null, and one line on standard error, for a picture that can't be read. Runs on a thread of its own.
SDL_Surface* decode(const std::filesystem::path& resources, const std::string& file) {
    SDL_Surface* surface = IMG_Load((resources / file).c_str());
    // Joined into one string before it is written, since several threads may write at once.
    if (!surface) std::cerr << "The picture " + file + " can't be shown: " + IMG_GetError() + "\n";
    SDL_TLSCleanup(); // SDL keeps its last error for each thread and can't see them end
    return surface;
}

// The struct has no padding, so its bytes can be compared. 0 and -0 count as different, which
// costs no more than a redraw.
bool same(const SDL_Vertex& a, const SDL_Vertex& b) { return std::memcmp(&a, &b, sizeof a) == 0; }

} // namespace

Picture::Picture(SDL_Renderer* renderer, SDL_Surface* surface)
    : texture(SDL_CreateTextureFromSurface(renderer, surface)),
      pixels{static_cast<float>(surface->w), static_cast<float>(surface->h)} {
    // Counts from 1, so it differs from the 0 of a plain picture. A new texture may get the
    // address of a destroyed one; the serial still tells them apart.
    static unsigned last = 0;
    serial = ++last;
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
    if (texture) bytesInUse += bytes();
}

Picture::~Picture() {
    if (!texture) return;
    SDL_DestroyTexture(texture);
    bytesInUse -= bytes();
}

const Sheet::Frame& Sheet::at(double ms) const {
    // Divides by 500 and not 1000 because two frames are shown for each of the rate: at rate 30,
    // 100 ms give frame 6. With 10 frames and one loop, the last one stays once 10 have passed. An
    // empty list would mean a remainder by zero; Canvas::sheet keeps no such sheet.
    auto passed = static_cast<long>(std::max(0.0, ms) * rate / 500);
    auto count = static_cast<long>(frames.size());
    return frames[loops && passed >= loops * count ? count - 1 : passed % count];
}

Canvas::Canvas(SDL_Renderer* renderer, std::filesystem::path resources, std::vector<int> sheetScales)
    : renderer(renderer), resources(std::move(resources)), sheetScales(std::move(sheetScales)) {
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_BLEND);
    IMG_Init(IMG_INIT_PNG); // before several threads need it
    // Opaque up to 126 pixels from the centre, half at 126.5 and clear from 127: a soft edge one
    // pixel wide.
    discPicture = keep(whiteSurface(256, 256, [](float x, float y) { return 127 - length({x - 128, y - 128}); }));
    barPicture = keep(whiteSurface(4, 16, [](float, float y) { return y > 1 && y < 15; }));
}

void Canvas::setView(float pixelsPerUnit, Point corner, float newSharpness) {
    viewTransform = {pixelsPerUnit, 0, 0, pixelsPerUnit, corner.x, corner.y};
    sharpness = newSharpness;
    // Images compare this number with the one they last saw and look their picture up again when
    // it differs.
    ++resolutionNumber;
    forget();
}

Size Canvas::window() const {
    const Point corner = viewTransform.back({0, 0});
    // The margins on both sides are equal: with 2 pixels a unit and a corner at x = 40, the window
    // begins at -20 and is 40 units wider than the screen.
    return {screenWidth - 2 * corner.x, screenHeight - 2 * corner.y};
}

std::unique_ptr<Picture> Canvas::keep(SDL_Surface* surface) {
    auto picture = std::make_unique<Picture>(renderer, surface);
    SDL_FreeSurface(surface);
    return picture;
}

std::string Canvas::pictureName(std::string file) const {
    const char* suffix = sharpness >= 3 ? "@4x" : sharpness >= 1.5f ? "@2x" : "";
    return file.insert(std::min(file.rfind('.'), file.size()), suffix);
}

int Canvas::sheetScale() const {
    int scale = 1;
    // A sheet of scale 4 needs a sharpness of 3, any other 1.5; the largest that qualifies wins.
    for (int offered : sheetScales)
        if (sharpness >= (offered == 4 ? 3 : 1.5f)) scale = std::max(scale, offered);
    return scale;
}

std::string Canvas::sheetName(const std::string& set) const {
    int scale = sheetScale();
    return "sheets/sheet_" + set + (scale > 1 ? "@" + std::to_string(scale) : "");
}

Canvas::Loaded& Canvas::coming(const std::string& file) {
    auto [entry, isNew] = pictures.try_emplace(file);
    if (isNew) entry->second.coming = std::async(decode, resources, file);
    return entry->second;
}

const Picture* Canvas::load(const std::string& file) {
    Loaded& loaded = coming(file);
    // get empties the future, so this happens once for a file, and one that failed stays null
    // without another try. The texture is made here and not in decode because an SDL renderer must
    // be used from one thread.
    if (loaded.coming.valid())
        if (SDL_Surface* surface = loaded.coming.get()) loaded.picture = keep(surface);
    return loaded.picture.get();
}

void Canvas::finish() {
    for (const auto& [file, loaded] : pictures) load(file);
}

std::vector<std::string> Canvas::files() const {
    std::vector<std::string> files;
    for (const auto& [file, loaded] : pictures) files.push_back(file);
    return files;
}

const Picture* Canvas::picture(const std::string& file) { return load(pictureName(file)); }

const Sheet* Canvas::sheet(const std::string& set) {
    std::string name = sheetName(set);
    auto [entry, isNew] = sheets.try_emplace(name);
    // The entry exists before anything is read, so a sheet that failed stays null and is reported
    // once.
    if (!isNew) return entry->second.get();

    const Picture* texture = load(name + ".png");
    if (!texture) return nullptr;
    try {
        // A file that can't be opened reads as empty, and parse throws for that as it does for bad
        // text.
        auto record = nlohmann::json::parse(std::ifstream(resources / (name + ".json")));
        auto pair = [](const nlohmann::json& values) { return Point{values.at(0), values.at(1)}; };
        auto sheet = std::make_unique<Sheet>();
        Point box = pair(record.at("box"));
        *sheet = {texture, {}, {box.x, box.y}, pair(record.at("reference")), record.at("rate"),
                  record.at("loopCount"), sheetScale()};
        for (const auto& frame : record.at("frames")) {
            const auto& part = frame.at("texture");
            sheet->frames.push_back({{part.at(0), part.at(1), part.at(2), part.at(3)}, pair(frame.at("offset"))});
        }
        if (sheet->frames.empty()) std::cerr << "The animation " << name << ".json has no frames\n";
        else entry->second = std::move(sheet);
    } catch (const nlohmann::json::exception& error) {
        std::cerr << "The animation " << name << ".json can't be read: " << error.what() << "\n";
    }
    return entry->second.get();
}

void Canvas::lay(const Picture& picture, const Transform& place, const std::array<Corner, 4>& quad, Colour tint,
                 float opacity) {
    // Only the last batch can grow, which keeps the order of drawing. With 8 vertices laid, a new
    // batch starts at quad 2.
    if (drawn.batches.empty() || drawn.batches.back().serial != picture.serial || drawn.batches.back().room != room) {
        auto first = static_cast<int>(drawn.vertices.size() / 4);
        drawn.batches.push_back({picture.texture, picture.serial, room, first, 0});
    }
    ++drawn.batches.back().count;

    auto alpha = static_cast<uint8_t>(std::clamp(tint.alpha * opacity, 0.0f, 1.0f) * 255 + 0.5f);
    SDL_Color colour{tint.red, tint.green, tint.blue, alpha};
    for (const Corner& corner : quad) {
        Point at = place(corner.at);
        drawn.vertices.push_back({{at.x, at.y}, colour, {corner.share.x, corner.share.y}});
    }
}

void Canvas::lay(const Picture& picture, const SDL_FRect& part, const Transform& place, Point corner, Size size,
                 Colour tint, float opacity) {
    auto at = [&](float x, float y) {
        return Corner{{corner.x + x * size.width, corner.y + y * size.height},
                      {(part.x + x * part.w) / picture.pixels.width, (part.y + y * part.h) / picture.pixels.height}};
    };
    lay(picture, place, {at(0, 0), at(1, 0), at(1, 1), at(0, 1)}, tint, opacity);
}

void Canvas::lay(const Picture& picture, const Transform& place, Point corner, Size size, Colour tint, float opacity) {
    lay(picture, {0, 0, picture.pixels.width, picture.pixels.height}, place, corner, size, tint, opacity);
}

void Canvas::clip(float left, float right) {
    // Starts from the whole window and not from the present room, so clip can widen it again;
    // narrow only cuts.
    room = {0, 0, INT_MAX, static_cast<int>(std::ceil(window().height * pixelsPerUnit()))};
    narrow(viewTransform, {left, -anyWindow.height / 2}, {right - left, anyWindow.height});
}

void Canvas::narrow(const Transform& place, Point corner, Size size) {
    auto pixel = [](float at) { return static_cast<int>(std::lround(at)); };
    const Point from = place(corner), to = place(corner + Point{size.width, size.height});
    room = {std::max(room.left, pixel(from.x)), std::max(room.top, pixel(from.y)),
            std::min(room.right, pixel(to.x)), std::min(room.bottom, pixel(to.y))};
}

void Canvas::begin(double time) {
    now = time;
    clip(screenCentre.x - window().width / 2, screenCentre.x + window().width / 2);
    drawn.vertices.clear();
    drawn.batches.clear();
}

bool Canvas::show() {
    // forget leaves shown without vertices, which forces a drawing here.
    if (!shown.vertices.empty() && drawn.batches == shown.batches &&
        std::equal(drawn.vertices.begin(), drawn.vertices.end(), shown.vertices.begin(), shown.vertices.end(), same))
        return false;

    while (corners.size() < drawn.vertices.size() / 4 * 6) {
        auto first = static_cast<int>(corners.size() / 6 * 4);
        // Two triangles for each quad: quad 1 gets 4, 5, 6 and 4, 6, 7.
        for (int corner : {0, 1, 2, 0, 2, 3}) corners.push_back(first + corner);
    }
    SDL_SetRenderDrawColor(renderer, ground.red, ground.green, ground.blue, 255);
    SDL_RenderClear(renderer);
    for (const Batch& batch : drawn.batches) {
        const auto [left, top, right, bottom] = batch.room;
        const SDL_Rect limits{left, top, right - left, bottom - top};
        if (SDL_RectEmpty(&limits)) continue; // to SDL it may mean no limits at all
        SDL_RenderSetClipRect(renderer, &limits);
        // The vertices start at the batch's own first quad, so its indices start at 0 and one list
        // serves all batches.
        SDL_RenderGeometry(renderer, batch.texture, drawn.vertices.data() + 4 * batch.first, 4 * batch.count,
                           corners.data(), 6 * batch.count);
    }
    SDL_RenderPresent(renderer);
    std::swap(drawn, shown);
    return true;
}
