#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "platform/geometry.h"
#include "platform/touch.h"

class Canvas;
class Group;
struct Picture;

// Something that shows: it has a place, a turn, a size and an opacity within its group.
class Node : public std::enable_shared_from_this<Node> {
public:
    virtual ~Node() = default;

    Point position;         // of the anchor, in the group's units
    float rotation = 0;     // degrees, clockwise, about the anchor
    Point scale{1, 1};      // negative mirrors
    float alpha = 1;
    bool visible = true;
    Point anchor{0.5, 0.5}; // the point of the picture that lies at `position`, as shares of its size

    // Called for touches on the node while it shows. True takes the touch, false lets it pass to what lies behind.
    std::function<bool(const Touch&)> onTouch;

    Group* parent() const { return group; }
    bool shows() const { return visible && alpha > 0; }
    void toFront();
    void toBack();
    void remove(); // takes the node off the display for good

    void setScale(float both) { scale = {both, both}; }

    virtual Size size() const { return {}; }
    virtual void draw(Canvas& canvas, const Transform& place, float opacity) const = 0;
    virtual void prepare(Canvas&) const {} // loads what drawing needs, so that its first sight costs nothing
    virtual bool covers(Point own) const;  // in units from the anchor

    Transform within(const Transform& outer) const { return outer.placed(position, rotation, scale); }

protected:
    Point corner() const { return {-anchor.x * size().width, -anchor.y * size().height}; }

private:
    friend class Group;
    Group* group = nullptr;
};

// Nodes in the order in which they are drawn: the last one lies in front.
class Group : public Node {
public:
    template <class Kind, class... Arguments>
    Kind& add(Arguments&&... arguments) {
        auto node = std::make_shared<Kind>(std::forward<Arguments>(arguments)...);
        insert(node);
        return *node;
    }

    void insert(std::shared_ptr<Node> node); // moves it here, in front, from wherever it was
    void clear();
    const std::vector<std::shared_ptr<Node>>& children() const { return nodes; }

    void draw(Canvas& canvas, const Transform& place, float opacity) const override;
    void prepare(Canvas& canvas) const override;

private:
    friend class Node;
    std::vector<std::shared_ptr<Node>> nodes;
};

// A group that shows only within an upright rectangle.
class Pane : public Group {
public:
    Pane(Point from, Size opening) : from(from), opening(opening) {}
    void draw(Canvas& canvas, const Transform& place, float opacity) const override;

private:
    Point from;
    Size opening;
};

// A picture file drawn at a size in units, whatever resolution is loaded.
class Image : public Node {
public:
    Image(std::string file, Size size, Point position = {});

    void setFile(std::string file);
    const std::string& file() const { return path; }

    Size size() const override { return measure; }
    void draw(Canvas& canvas, const Transform& place, float opacity) const override;
    void prepare(Canvas& canvas) const override;

protected:
    const Picture* find(Canvas& canvas) const;

private:
    std::string path;
    Size measure;
    mutable const Picture* found = nullptr;
    mutable int foundAt = -1; // the canvas's resolution for which it was found
};

// A picture in the middle of the screen that fills a window of any shape: beyond its edges their colours run on, in
// rays from its middle.
class Backdrop : public Image {
public:
    explicit Backdrop(std::string file, Size size = backdropSize) : Image(std::move(file), size, screenCentre) {}

    void draw(Canvas& canvas, const Transform& place, float opacity) const override;
    bool covers(Point) const override { return true; }
};

class Rectangle : public Node {
public:
    Rectangle(Size size, Colour colour, Point position = {});
    Size size() const override { return measure; }
    void draw(Canvas& canvas, const Transform& place, float opacity) const override;

    Colour colour;

private:
    Size measure;
};

class Circle : public Node {
public:
    Circle(float radius, Colour colour, Point position = {});
    Size size() const override { return {2 * radius, 2 * radius}; }
    void draw(Canvas& canvas, const Transform& place, float opacity) const override;

    float radius;
    Colour colour;
};

// A straight line, in units of its group.
class Line : public Node {
public:
    Line(float width, Colour colour) : width(width), colour(colour) {}
    void draw(Canvas& canvas, const Transform& place, float opacity) const override;

    Point from, to;
    float width;
    Colour colour;
};
