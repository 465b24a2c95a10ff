/*
 * Runs a Box2D world in the game's units and reports its contacts to the bodies' callbacks. Each
 * tick steps the world, copies the places of dynamic bodies to their nodes and only then calls the
 * callbacks, because Box2D locks its world during a step and can't create or destroy bodies there;
 * the listener therefore just queues events. A Body wraps a b2Body, which points back to it
 * through its user data. After removal the wrapper stays in the list with a null pointer, and its
 * methods then change nothing in the world and return zeros.
 */
#include "platform/physics.h"

#include <box2d/box2d.h>

#include <algorithm>
#include <utility>

#include "platform/misfit.h"

namespace {

constexpr float unitsPerMetre = 30;
constexpr int positionIterations = 3;
// Box2D cuts a body's movement to b2_maxTranslation in one step, so at 60 steps a second this is
// the fastest that a body can really move.
constexpr float speedLimit = 60 * b2_maxTranslation; // metres a second

b2Vec2 metres(Point units) { return {units.x / unitsPerMetre, units.y / unitsPerMetre}; }
Point units(b2Vec2 metres) { return {metres.x * unitsPerMetre, metres.y * unitsPerMetre}; }
Body* bodyOf(b2Body* body) { return reinterpret_cast<Body*>(body->GetUserData().pointer); }

// Without corners the shape is a circle. The Box2D shapes can be locals because CreateFixture
// clones the one it is given.
void addShape(b2Body& body, const Shape& shape, bool sensor) {
    b2CircleShape circle;
    b2PolygonShape polygon;
    b2FixtureDef fixture;
    if (shape.corners.empty()) {
        circle.m_radius = shape.radius / unitsPerMetre;
        fixture.shape = &circle;
    } else {
        // This must come before the copy below, as the array has room for b2_maxPolygonVertices
        // points and no more.
        mustFit(shape.corners.size() >= 3 && shape.corners.size() <= b2_maxPolygonVertices,
                "a shape needs three to eight corners; make a larger one of several");
        b2Vec2 corners[b2_maxPolygonVertices];
        std::transform(shape.corners.begin(), shape.corners.end(), corners, metres);
        polygon.Set(corners, static_cast<int32>(shape.corners.size()));
        fixture.shape = &polygon;
    }
    fixture.density = shape.surface.density;
    fixture.friction = shape.surface.friction;
    fixture.restitution = shape.surface.bounce;
    fixture.isSensor = sensor;
    body.CreateFixture(&fixture);
}

// From one of two balls on the same point no way leads to the other, so nothing would ever part them.
void partTwins(b2Contact& contact) {
    const b2Body* a = contact.GetFixtureA()->GetBody();
    b2Body* b = contact.GetFixtureB()->GetBody();
    if (a->GetPosition() == b->GetPosition()) b->SetLinearVelocity(b->GetLinearVelocity() + b2Vec2{0.01f, 0});
}

// Between two surfaces that add speed, a ball would get faster without end and shake there for ever.
void limitBounce(b2Contact& contact) {
    // A restitution once set lasts as long as the contact, so the limit from an earlier step is
    // undone first and the current speeds decide afresh.
    contact.ResetRestitution();
    if (contact.GetRestitution() <= 1) return;
    for (const b2Fixture* fixture : {contact.GetFixtureA(), contact.GetFixtureB()})
        if (fixture->GetBody()->GetLinearVelocity().Length() >= speedLimit) contact.SetRestitution(1);
}

} // namespace

// Notes what happens during a step. Only bodies that listen are told.
class Physics::Listener : public b2ContactListener {
public:
    explicit Listener(std::vector<Event>& events) : events(events) {}

    void BeginContact(b2Contact* contact) override { noteContact(contact, true); }
    void EndContact(b2Contact* contact) override { noteContact(contact, false); }

    void PreSolve(b2Contact* contact, const b2Manifold*) override {
        partTwins(*contact);
        limitBounce(*contact);
    }

    void PostSolve(b2Contact* contact, const b2ContactImpulse* impulse) override {
        // Two polygons can touch at two points, each with its own impulse. The greatest counts,
        // not the sum: 0.2 and 0.5 give a force of 0.5.
        float force = *std::max_element(impulse->normalImpulses, impulse->normalImpulses + impulse->count);
        note(contact, [&](Body* body, Body* other) {
            if (body->onHit) events.push_back({body, other, true, true, force});
        });
    }

private:
    void noteContact(b2Contact* contact, bool began) {
        note(contact, [&](Body* body, Body* other) {
            if (body->onContact) events.push_back({body, other, false, began, 0});
        });
    }

    template <class Tell>
    void note(b2Contact* contact, Tell tell) {
        Body* a = bodyOf(contact->GetFixtureA()->GetBody());
        Body* b = bodyOf(contact->GetFixtureB()->GetBody());
        // Both sides are told, each with itself first, so one contact can queue two events, one or
        // none, depending on which callbacks are set.
        tell(a, b);
        tell(b, a);
    }

    std::vector<Event>& events;
};

Physics::Physics() : listener(std::make_unique<Listener>(events)), world(std::make_unique<b2World>(b2Vec2{0, 0})) {
    // The world keeps a bare pointer to the listener. Members are destroyed in reverse order, so
    // the world, declared after it, goes first.
    world->SetContactListener(listener.get());
    world->SetAllowSleeping(false); // a sleeping body doesn't feel walls and sensors that are moved onto it or away
}

Physics::~Physics() = default;

Body& Physics::add(Node& node, const BodyPlan& plan) {
    Body& body = add(node.position, node.rotation, plan);
    // Held weakly: the body doesn't keep its node alive, and once the node is gone it moves on
    // without one.
    body.node = node.weak_from_this();
    return body;
}

Body& Physics::add(Point at, float degrees, const BodyPlan& plan) {
    // Each Body has its own allocation, so its address holds when the list grows; the user data
    // and queued events rely on that.
    Body& body = *bodies.emplace_back(std::make_unique<Body>());
    b2BodyDef definition;
    definition.type = plan.kind == BodyKind::Static ? b2_staticBody : b2_dynamicBody;
    definition.position = metres(at);
    definition.angle = radians(degrees);
    definition.bullet = plan.bullet;
    definition.linearDamping = plan.linearDamping;
    definition.angularDamping = plan.angularDamping;
    definition.userData.pointer = reinterpret_cast<uintptr_t>(&body);
    body.body = world->CreateBody(&definition);
    for (const Shape& shape : plan.shapes) addShape(*body.body, shape, plan.sensor);
    return body;
}

void Physics::remove(Body& body) {
    // The exchange makes a second removal do nothing. DestroyBody reports the end of touching
    // contacts at once, through the listener, so those events are queued here.
    if (b2Body* gone = std::exchange(body.body, nullptr)) world->DestroyBody(gone);
}

void Physics::tick() {
    if (paused) return;
    world->Step(1.0f / 60, velocityIterations, positionIterations);
    // Static bodies are left out because a step doesn't move them; their nodes follow in moveTo
    // and turnTo.
    for (b2Body* moved = world->GetBodyList(); moved; moved = moved->GetNext())
        if (moved->GetType() == b2_dynamicBody) bodyOf(moved)->carry();
    handOut();
}

void Physics::handOut() {
    std::swap(events, handing); // removals while these are handed out are told in the next tick
    for (const Event& event : handing) {
        // An earlier callback may have removed this body, which then hears nothing more. Others
        // are still told of it as the other side, since its Body object remains.
        if (!event.body->body) continue;
        if (event.hit) event.body->onHit(*event.other, event.force);
        else event.body->onContact(*event.other, event.began);
    }
    handing.clear();
}

void Body::carry() {
    auto carried = node.lock();
    if (!carried || !body) return;
    carried->position = position();
    carried->rotation = rotation();
}

Point Body::position() const { return body ? units(body->GetPosition()) : Point{}; }
Point Body::velocity() const { return body ? units(body->GetLinearVelocity()) : Point{}; }
float Body::rotation() const { return body ? degrees(body->GetAngle()) : 0; }

void Body::moveTo(Point position) {
    if (!body) return;
    // Only the place changes: angle and velocity are kept, so a moving body travels on from here
    // unless it is stopped too.
    body->SetTransform(metres(position), body->GetAngle());
    carry();
}

void Body::turnTo(float degrees) {
    if (!body) return;
    body->SetTransform(body->GetPosition(), radians(degrees));
    carry();
}

void Body::stop() {
    setVelocity({});
    if (body) body->SetAngularVelocity(0);
}

void Body::setVelocity(Point unitsASecond) {
    if (body) body->SetLinearVelocity(metres(unitsASecond));
}

void Body::push(Point newtons) {
    if (body) body->ApplyForceToCenter({newtons.x, newtons.y}, true);
}

void Body::kick(Point newtonSeconds) {
    if (body) body->ApplyLinearImpulseToCenter({newtonSeconds.x, newtonSeconds.y}, true);
}

void Body::spin(float newtonMetreSeconds) {
    if (body) body->ApplyAngularImpulse(newtonMetreSeconds, true);
}
