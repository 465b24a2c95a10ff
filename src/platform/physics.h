#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "platform/display.h"
#include "platform/surface.h"

class b2Body;
class b2World;

// A circle, or a convex polygon of 3 to 8 corners, in units from the body's centre.
struct Shape {
    Surface surface;
    float radius = 0;
    std::vector<Point> corners;
};

enum class BodyKind { Static, Dynamic };

struct BodyPlan {
    BodyKind kind = BodyKind::Dynamic;
    std::vector<Shape> shapes;
    bool sensor = false; // reports contacts and stops nothing
    bool bullet = false; // never passes through another moving body
    float linearDamping = 0;
    float angularDamping = 0;
};

// A solid thing. It carries its node along, and knows the game's own piece that it belongs to.
// Mass is density times area in square metres; 30 units are one metre.
class Body {
public:
    // Called at the begin and at the end of each contact; also when a body is moved away or removed.
    std::function<void(Body& other, bool began)> onContact;
    // Called after a collision with a solid body; `force` is its impulse in newton seconds.
    std::function<void(Body& other, float force)> onHit;
    void* owner = nullptr;

    Point position() const;
    Point velocity() const; // units a second
    float rotation() const; // degrees
    void moveTo(Point position);
    void turnTo(float degrees);
    void stop(); // no velocity, no spin
    void setVelocity(Point unitsASecond);
    void push(Point newtons); // acts for one tick
    void kick(Point newtonSeconds);
    void spin(float newtonMetreSeconds);

private:
    friend class Physics;
    void carry(); // puts the node where the body is

    b2Body* body = nullptr; // null once it is removed
    std::weak_ptr<Node> node;
};

// A world without gravity, seen from above.
class Physics {
public:
    Physics();
    ~Physics();

    // The body starts where the node stands, and from then on the node goes with it.
    Body& add(Node& node, const BodyPlan& plan);
    Body& add(Point at, float degrees, const BodyPlan& plan); // without a picture
    void remove(Body& body); // safe within any listener; the body's last contacts still end

    bool paused = false;

    // Steps the world and then hands out what happened, so a listener may move, make and remove bodies.
    void tick();

    b2World& box2d() { return *world; } // for measuring

    // More of them push overlapping bodies apart better and cost more.
    static constexpr int velocityIterations = 3;

private:
    struct Event {
        Body* body;
        Body* other;
        bool hit;
        bool began;
        float force;
    };
    class Listener;

    void handOut();

    std::unique_ptr<Listener> listener;
    std::unique_ptr<b2World> world;
    std::vector<std::unique_ptr<Body>> bodies; // removed ones too: an event may still name them
    std::vector<Event> events, handing;
};
