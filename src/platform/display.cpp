/*
 * Keeps a tree of nodes and draws it. A Group shares ownership of its nodes and each node points
 * back to its group; insert, remove and clear keep both sides in step. Drawing follows the order
 * of the list, so later nodes cover earlier ones, while place and opacity build up on the way
 * down. The leaves hand their quads to the canvas, and images keep the picture they found for as
 * long as the canvas keeps its resolution.
 */
#include "platform/display.h"

#include <algorithm>
#include <utility>

#include "platform/canvas.h"

void Node::toFront() {
    if (!group) return;
    auto& nodes = group->nodes;
    auto self = std::find_if(nodes.begin(), nodes.end(), [&](auto& node) { return node.get() == this; });
    // Moves this node to the end, where it is drawn last, and keeps the others in their order.
    std::rotate(self, self + 1, nodes.end());
}

void Node::toBack() {
    if (!group) return;
    auto& nodes = group->nodes;
    auto self = std::find_if(nodes.begin(), nodes.end(), [&](auto& node) { return node.get() == this; });
    std::rotate(nodes.begin(), self, self + 1);
}

void Node::remove() {
    if (!group) return;
    auto& nodes = std::exchange(group, nullptr)->nodes;
    auto self = std::find_if(nodes.begin(), nodes.end(), [&](auto& node) { return node.get() == this; });
    auto last = std::move(*self); // this node may end with the call, but not before it
    nodes.erase(self);
}

bool Node::covers(Point own) const {
    Point from = corner();
    return own.x >= from.x && own.x < from.x + size().width && own.y >= from.y && own.y < from.y + size().height;
}

void Group::insert(std::shared_ptr<Node> node) {
    // The former group gives up its share here; the parameter keeps the node alive meanwhile.
    node->remove();
    node->group = this;
    nodes.push_back(std::move(node));
}

void Group::clear() {
    // A node that is also held elsewhere lives on and must not point to a group it has left.
    for (auto& node : nodes) node->group = nullptr;
    nodes.clear();
}

void Group::draw(Canvas& canvas, const Transform& place, float opacity) const {
    for (const auto& node : nodes)
        if (node->shows()) node->draw(canvas, node->within(place), opacity * node->alpha);
}

void Group::prepare(Canvas& canvas) const {
    // Hidden nodes are asked too, so their pictures can be read before they show.
    for (const auto& node : nodes) node->prepare(canvas);
}

void Pane::draw(Canvas& canvas, const Transform& place, float opacity) const {
    const Canvas::Room outer = canvas.room;
    canvas.narrow(place, from, opening);
    Group::draw(canvas, place, opacity);
    // What is laid after the pane must not be cut by its opening.
    canvas.room = outer;
}

Image::Image(std::string file, Size size, Point position) : path(std::move(file)), measure(size) {
    this->position = position;
}

void Image::setFile(std::string file) {
    path = std::move(file);
    // No resolution is negative, so the next find asks the canvas again.
    foundAt = -1;
}

const Picture* Image::find(Canvas& canvas) const {
    if (foundAt != canvas.resolution()) {
        found = canvas.picture(path);
        foundAt = canvas.resolution();
    }
    return found;
}

void Image::prepare(Canvas& canvas) const { canvas.expectPicture(path); }

void Image::draw(Canvas& canvas, const Transform& place, float opacity) const {
    if (const Picture* picture = find(canvas)) canvas.lay(*picture, place, corner(), measure, white, opacity);
}

// Fills the window around the picture by stretching its edge pixels outwards, away from the
// centre. With a picture 320 units wide in a window of 400, across is 1.25 and the strips reach
// 200 units from the middle, just to the window's edge.
void Backdrop::draw(Canvas& canvas, const Transform& place, float opacity) const {
    const Picture* picture = find(canvas);
    if (!picture) return;
    const float across = canvas.window().width / size().width, down = canvas.window().height / size().height;

    // `edge` runs from -1 to 1 both ways. Its colour comes from the middle of the last pixel.
    auto ray = [&, pixels = picture->pixels](Point edge, float reach) {
        // The share doesn't depend on reach, so the colour stays the same along a ray. With 100
        // pixels, an edge of 1 gives 0.995, the middle of pixel 99.
        return Canvas::Corner{Point{edge.x * size().width, edge.y * size().height} * (reach / 2),
                              {(1 + edge.x * (1 - 1 / pixels.width)) / 2, (1 + edge.y * (1 - 1 / pixels.height)) / 2}};
    };
    const float start = opacity < 1 ? 1 : 0.99f; // rounding leaves no gap where they overlap, but a fade would show it
    const float end = std::max(across, down);
    constexpr int strips = 64; // a picture bends within a strip, so they must be thin
    for (Point side : {Point{1, 0}, Point{-1, 0}, Point{0, 1}, Point{0, -1}}) {
        if ((side.x ? across : down) <= 1) continue;
        // Runs along the side from corner to corner: strip 0 begins at -1, strip 32 at 0, and
        // strip 63 ends at 1.
        auto along = [&](int strip) { return side + Point{side.y, side.x} * (2.0f * strip / strips - 1); };
        for (int strip = 0; strip < strips; ++strip) {
            const Point from = along(strip), to = along(strip + 1);
            canvas.lay(*picture, place, {ray(from, start), ray(to, start), ray(to, end), ray(from, end)}, white,
                       opacity);
        }
    }
    // Comes last so that it covers the strips where they overlap it.
    Image::draw(canvas, place, opacity);
}

Rectangle::Rectangle(Size size, Colour colour, Point position) : colour(colour), measure(size) {
    this->position = position;
}

void Rectangle::draw(Canvas& canvas, const Transform& place, float opacity) const {
    canvas.lay(*canvas.plain(), place, corner(), measure, colour, opacity);
}

Circle::Circle(float radius, Colour colour, Point position) : radius(radius), colour(colour) {
    this->position = position;
}

void Circle::draw(Canvas& canvas, const Transform& place, float opacity) const {
    canvas.lay(*canvas.disc(), place, corner(), size(), colour, opacity);
}

void Line::draw(Canvas& canvas, const Transform& place, float opacity) const {
    Point along = to - from;
    // Puts the origin at `from` and the x axis along the line, so the bar can be laid as an
    // upright rectangle.
    Transform turned = place.placed(from, degrees(std::atan2(along.y, along.x)), {1, 1});
    canvas.lay(*canvas.bar(), turned, {0, -width / 2}, {length(along), width}, colour, opacity);
}
