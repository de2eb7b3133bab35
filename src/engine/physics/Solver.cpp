// Rigid body dynamics, solved by Box2D: bodies fall, collide and rest, whatever values saves hold.
// Assumes fixed steps, and colliders that are convex pieces already.
// Steps: take in what has changed, set masses, apply forces, solve, hand places and velocities back.
// The solver's world owns bodies, fixtures and joints; components hold pointers to theirs, `_bodies` and
// `_joints` list the components. A body whose numbers overflow begins anew.

#include "engine/physics/Solver.h"

#include <box2d/box2d.h>

#include <algorithm>

#include "engine/objects/World.h"
#include "engine/physics/AnchoredJoint2D.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Contacts.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/physics/Sane.h"

namespace {

PerGame<Solver> solver;

constexpr float kSamePlace = 1e-3f;     // what moves less inside its body stays where it was
constexpr float kFarthestCenter = 100;  // of mass, from the body's place
constexpr float kMostMass = 1e6f;
constexpr float kLeastMass = 1e-4f;
constexpr float kShortestSide = 1e-3f;  // corners closer to each other are one

constexpr float kSameAngle = 2e-4f;   // radians that are lost on the way through a transform
constexpr float kMostTurn = 2 * kPi;  // in one step
constexpr float kWhirl = 40;          // radians a second
constexpr int kCrowd = 128;           // contacts of one body
constexpr float kFriction = 0.4f;     // of what has no material

constexpr int kFreezeX = 1, kFreezeY = 2, kFreezeRotation = 4;

b2Vec2 ToSolver(Vector2 v) { return {v.x, v.y}; }
Vector2 FromSolver(b2Vec2 v) { return {v.x, v.y}; }

bool IsSane(const ConvexPiece& piece) { return IsSane(piece.min) && IsSane(piece.max); }

bool AreClose(Vector2 a, Vector2 b) { return (a - b).SquaredLength() < kSamePlace * kSamePlace; }

b2BodyType TypeOf(const Rigidbody2D& body) {
  switch (body.bodyType) {
    case BodyType::Dynamic:
      return b2_dynamicBody;
    case BodyType::Kinematic:
      return b2_kinematicBody;
    default:
      return b2_staticBody;
  }
}

// Where the search for first impacts would be busy for seconds, or forever: with very many pieces inside each
// other, and with joints that contradict each other and wind their bodies up.
bool IsChaos(const b2Body* body) {
  if (!body || body->GetType() != b2_dynamicBody) return false;
  if (body->GetJointList() && std::abs(body->GetAngularVelocity()) > kWhirl) return true;
  int contacts = 0;
  for (const b2ContactEdge* edge = body->GetContactList(); edge; edge = edge->next) ++contacts;
  return contacts > kCrowd;
}

bool IsLost(const b2Body& body) {
  const b2Vec2 sum = body.GetPosition() + body.GetLinearVelocity();
  return !std::isfinite(sum.x + sum.y + body.GetAngle() + body.GetAngularVelocity());
}

Collider2D* ColliderOf(b2Fixture* fixture) {
  return reinterpret_cast<Collider2D*>(fixture->GetUserData().pointer);
}

// Finds the sides between the corners. Of several in one line the library would see only one, and let fall
// through what lies on the others.
void SetSides(b2PolygonShape& shape) {
  b2Vec2* const corners = shape.m_vertices;
  for (int i = 0; i < shape.m_count && shape.m_count > 2; ++i) {
    const b2Vec2 before = corners[(i + shape.m_count - 1) % shape.m_count];
    const b2Vec2 after = corners[(i + 1) % shape.m_count];
    const bool isTip = b2Dot(corners[i] - before, after - corners[i]) < 0;
    const float area = b2Cross(corners[i] - before, after - before);
    if (isTip || area > kShortestSide * b2Distance(before, after)) continue;
    std::copy(corners + i + 1, corners + shape.m_count, corners + i);
    --shape.m_count;
    i = -1;  // others may lie in one line now
  }
  for (int i = 0; i < shape.m_count; ++i) {
    shape.m_normals[i] = b2Cross(corners[(i + 1) % shape.m_count] - corners[i], 1.0f);
    shape.m_normals[i].Normalize();
  }
}

// The library keeps bodies a skin apart. So that they don't hover, outlines are made smaller by that skin,
// unless nothing would be left.
void TakeOffSkin(b2PolygonShape& shape) {
  b2Vec2 inner[b2_maxPolygonVertices];
  const int count = shape.m_count;
  for (int i = 0; i < count; ++i) {
    const b2Vec2 sides = shape.m_normals[i] + shape.m_normals[(i + count - 1) % count];
    inner[i] = shape.m_vertices[i] - shape.m_radius / std::max(b2Dot(sides, sides) / 2, 0.2f) * sides;
  }
  for (int i = 0; i < count; ++i) {
    const b2Vec2 side = inner[(i + 1) % count] - inner[i];
    if (b2Cross(shape.m_normals[i], side) < kShortestSide) return;
  }
  std::copy_n(inner, count, shape.m_vertices);
  SetSides(shape);
}

// One or two points, or a convex outline, as seen from the body. The library's own way of making polygons
// ends the process when they are thin.
b2PolygonShape MakePolygon(const ConvexPiece& piece, const b2Transform& body) {
  b2PolygonShape shape;
  const auto isNear = [](b2Vec2 a, b2Vec2 b) {
    return b2DistanceSquared(a, b) < kShortestSide * kShortestSide;
  };
  for (const Vector2 corner : piece.Points()) {
    const b2Vec2 point = b2MulT(body, ToSolver(corner));
    if (shape.m_count > 0 && isNear(point, shape.m_vertices[shape.m_count - 1])) continue;
    shape.m_vertices[shape.m_count++] = point;
  }
  if (shape.m_count > 1 && isNear(shape.m_vertices[0], shape.m_vertices[shape.m_count - 1])) --shape.m_count;
  SetSides(shape);
  if (piece.radius > shape.m_radius) {
    shape.m_radius = piece.radius;
  } else if (shape.m_count > 2) {
    TakeOffSkin(shape);
  }
  return shape;
}

// Around z alone where the object is not tilted, so that no error adds up.
Quaternion TurnedTo(float angle, float turned, const Quaternion& before) {
  const auto aroundZ = [](float radians) {
    return Quaternion{0, 0, std::sin(radians / 2), std::cos(radians / 2)};
  };
  return before.x == 0 && before.y == 0 ? aroundZ(angle) : aroundZ(turned) * before;
}

// What a shape adds to its body's mass, with 1 for each square unit.
struct Weight {
  float mass = 0;
  Vector2 moment;     // mass * place
  float inertia = 0;  // around the body's origin

  void Add(float added, Vector2 center, float inertiaAroundCenter) {
    mass += added;
    moment += center * added;
    inertia += inertiaAroundCenter + added * center.SquaredLength();
  }
  void Add(const ConvexPiece& piece, const b2Transform& body) {
    const auto at = [&](std::size_t i) { return FromSolver(b2MulT(body, ToSolver(piece.points[i]))); };
    const float r = piece.radius;
    const Vector2 first = at(0);
    if (piece.count < 3) {  // a disc, or a bar with round ends
      const Vector2 last = at(std::size_t(piece.count) - 1);
      const float length = Distance(first, last);
      const float mass = kPi * r * r + 2 * r * length;
      Add(mass, (first + last) / 2, mass * (r * r / 2 + length * length / 12));
      return;
    }
    for (std::size_t i = 2; i < piece.Points().size(); ++i) {
      const Vector2 a = at(i - 1) - first, b = at(i) - first;
      const float area = std::abs(Cross(a, b)) / 2;
      const Vector2 middle = (a + b) / 3;
      const float around = (Dot(a, a) + Dot(a, b) + Dot(b, b)) / 6 - middle.SquaredLength();
      Add(area, first + middle, area * around);
    }
  }
};

}  // namespace

class Solver::Listener final : public b2ContactListener,
                               public b2ContactFilter,
                               public b2DestructionListener {
 private:
  void BeginContact(b2Contact* contact) override {
    Contacts::Get().BeginTouch(ColliderOf(contact->GetFixtureA()), ColliderOf(contact->GetFixtureB()));
  }
  void EndContact(b2Contact* contact) override {
    Contacts::Get().EndTouch(ColliderOf(contact->GetFixtureA()), ColliderOf(contact->GetFixtureB()));
  }
  bool ShouldCollide(b2Fixture* a, b2Fixture* b) override {
    return Contacts::Get().CanMeet(*ColliderOf(a), *ColliderOf(b));
  }
  // Joints go with either of their bodies.
  void SayGoodbye(b2Joint* joint) override {
    reinterpret_cast<AnchoredJoint2D*>(joint->GetUserData().pointer)->_solved = nullptr;
  }
  void SayGoodbye(b2Fixture*) override {}
};

Solver& Solver::Get() { return *solver; }

Solver::Solver() : _listener(std::make_unique<Listener>()), _world(std::make_unique<b2World>(b2Vec2{0, 0})) {
  _world->SetContactListener(_listener.get());
  _world->SetContactFilter(_listener.get());
  _world->SetDestructionListener(_listener.get());
  MakeGround();
  Contacts::Get();
  FrameLoop::Add(Phase::Physics, [] { solver->Step(); });
}

Solver::~Solver() = default;

void Solver::MakeGround() {
  const b2BodyDef definition;
  _ground = _world->CreateBody(&definition);
}

void Solver::Step() {
  const Physics::Settings& settings = *Physics::settings;
  SortBodies();
  for (Rigidbody2D* body : _bodies) TakeIn(*body);
  for (Collider2D* collider : ColliderTree::Get().Colliders()) TakeIn(*collider);
  for (Rigidbody2D* body : _bodies) {
    if (!body->_solved) continue;
    if (std::exchange(body->_isMassOld, false)) SetMass(*body);
    Push(*body);
  }
  for (AnchoredJoint2D* joint : _joints) joint->TakeIn(*_world, _ground);
  _world->SetContinuousPhysics(std::ranges::none_of(_bodies, IsChaos, &Rigidbody2D::_solved));
  _world->SetGravity(ToSolver(Sane(settings.gravity)));
  const auto rate = float(FrameLoop::FrameRate());
  _world->Step(1 / rate, settings.velocityIterations, settings.positionIterations);
  const auto isLost = [](const Rigidbody2D* body) { return body->_solved && IsLost(*body->_solved); };
  if (std::ranges::any_of(_bodies, isLost)) DropLost();
  for (Rigidbody2D* body : _bodies) {
    if (body->_solved) GiveBack(*body);
  }
  for (AnchoredJoint2D* joint : _joints) {
    if (joint->IsBroken(rate)) Destroy(joint);
  }
  Contacts::Get().UpdateTriggers();
}

// --- bodies ---

void Solver::Add(Rigidbody2D* body) { _bodies.push_back(body); }

// A body carries all that lies below it, and those that move by themselves are put in their own place after.
void Solver::SortBodies() {
  const auto depth = [](const Rigidbody2D* body) { return body->transform->Depth(); };
  if (!std::ranges::is_sorted(_bodies, {}, depth)) std::ranges::stable_sort(_bodies, {}, depth);
}

void Solver::Remove(Rigidbody2D* body) {
  std::erase(_bodies, body);
  DestroyBody(*body);
}

void Solver::DestroyBody(Rigidbody2D& body) {
  if (!body._solved) return;
  for (Collider2D* collider : std::exchange(body._solids, {})) {
    collider->_parts.fixtures.clear();
    collider->_parts.body = nullptr;
  }
  _world->DestroyBody(std::exchange(body._solved, nullptr));
}

void Solver::TakeIn(Rigidbody2D& body) {
  if (!body.simulated || !TakePlace(body)) {
    DestroyBody(body);
    body._push = {};
    return;
  }
  b2Body& solved = *body._solved;
  const bool isTurning = !(body.constraints & kFreezeRotation);
  if (solved.GetType() != TypeOf(body) || solved.IsFixedRotation() == isTurning) {
    solved.SetType(TypeOf(body));
    solved.SetFixedRotation(!isTurning);
    solved.SetAwake(true);
    body._isMassOld = true;
    body._solvedVelocity = FromSolver(solved.GetLinearVelocity());  // it forgets that of what stands still
    body._solvedSpin = solved.GetAngularVelocity() * kDegreesPerRadian;
  }
  const std::pair<bool, float> mass(body.useAutoMass, body.mass);
  if (std::exchange(body._massTaken, mass) != mass) body._isMassOld = true;
  solved.SetLinearDamping(std::max(Sane(body.linearDrag), 0.0f));
  solved.SetAngularDamping(std::max(Sane(body.angularDrag), 0.0f));
  solved.SetGravityScale(Sane(body.gravityScale));
  solved.SetBullet(body.collisionDetection == CollisionDetection::Continuous);
  if (solved.IsSleepingAllowed() == (body.sleepMode == SleepMode::Never)) {
    solved.SetSleepingAllowed(body.sleepMode != SleepMode::Never);
  }

  // What the body got from the solver and kept goes not back: it would never sleep.
  if (body.velocity.x != body._solvedVelocity.x || body.velocity.y != body._solvedVelocity.y) {
    solved.SetLinearVelocity(ToSolver(Sane(body.velocity)));
  }
  if (isTurning && body.angularVelocity != body._solvedSpin) {
    solved.SetAngularVelocity(Sane(body.angularVelocity) * kRadiansPerDegree);
  }
}

// False when the body is nowhere.
bool Solver::TakePlace(Rigidbody2D& body) {
  const Transform& transform = *body.transform;
  if (body._solved && body._version == transform.Version()) return true;
  const Vector2 position = transform.Position().XY();
  const Quaternion rotation = transform.Rotation();
  const float angle = rotation.EulerAngles().z * kRadiansPerDegree;
  if (!IsSane(position) || !std::isfinite(angle)) return false;
  body._version = transform.Version();
  if (!body._solved) {
    b2BodyDef definition;
    definition.userData.pointer = reinterpret_cast<std::uintptr_t>(&body);
    definition.type = TypeOf(body);
    definition.position = ToSolver(position);
    definition.angle = angle;
    definition.awake = body.sleepMode != SleepMode::StartAsleep || !std::exchange(body._isNew, false);
    body._solved = _world->CreateBody(&definition);
    body._isMassOld = true;
    body._solvedVelocity = {};
    body._solvedSpin = 0;
  } else if (const float turned = std::remainder(angle - body._solvedAngle, 2 * kPi);
             std::abs(turned) > kSameAngle || position.x != body._solvedPosition.x ||
             position.y != body._solvedPosition.y) {
    body._solved->SetTransform(ToSolver(position), body._solvedAngle + turned);
    body._solved->SetAwake(true);
  }
  body._solvedPosition = position;
  body._solvedRotation = rotation;
  body._solvedAngle = body._solved->GetAngle();
  return true;
}

void Solver::SetMass(Rigidbody2D& body) {
  b2Body& solved = *body._solved;
  if (solved.GetType() != b2_dynamicBody) return;
  Weight weight;
  body.object->VisitBelow<Collider2D>([&](Collider2D* collider) {
    if (collider->Body() != &body || !collider->IsEnabled()) return false;
    for (const ConvexPiece& piece : collider->Shape().pieces) weight.Add(piece, solved.GetTransform());
    return false;
  });
  b2MassData data;
  data.mass = std::max(Sane(body.useAutoMass ? weight.mass : body.mass, kMostMass), kLeastMass);
  Vector2 center = weight.mass > 0 ? weight.moment / weight.mass : Vector2{};
  if (body._centerOfMass) center = *body._centerOfMass;
  center = {Sane(center.x, kFarthestCenter), Sane(center.y, kFarthestCenter)};
  data.center = ToSolver(center);
  // Around the origin it is always a little more than that of a mere point.
  constexpr float kLeastInertia = 1e-4f;
  const float ofPoint = data.mass * center.SquaredLength();
  const float ofForm = weight.mass > 0 ? weight.inertia * data.mass / weight.mass : 0;
  data.I = std::max(ofForm, ofPoint * 1.001f + kLeastInertia * data.mass);
  solved.SetMassData(&data);
}

void Solver::Push(Rigidbody2D& body) {
  const Rigidbody2D::Push push = std::exchange(body._push, {});
  b2Body& solved = *body._solved;
  if (push.force.x != 0 || push.force.y != 0) solved.ApplyForceToCenter(ToSolver(Sane(push.force)), true);
  if (push.torque != 0) solved.ApplyTorque(Sane(push.torque), true);
  if (push.spin != 0) solved.ApplyAngularImpulse(Sane(push.spin), true);
}

void Solver::GiveBack(Rigidbody2D& body) {
  b2Body& solved = *body._solved;
  if (solved.GetType() == b2_staticBody) return;
  Vector2 velocity = FromSolver(solved.GetLinearVelocity());
  Vector2 position = FromSolver(solved.GetPosition());
  const float turned = solved.GetAngle() - body._solvedAngle;
  Transform& transform = *body.transform;
  if (body.constraints & (kFreezeX | kFreezeY)) {
    if (body.constraints & kFreezeX) velocity.x = 0, position.x = body._solvedPosition.x;
    if (body.constraints & kFreezeY) velocity.y = 0, position.y = body._solvedPosition.y;
    solved.SetLinearVelocity(ToSolver(velocity));
    solved.SetTransform(ToSolver(position), solved.GetAngle());
  }
  body.velocity = body._solvedVelocity = velocity;
  body.angularVelocity = body._solvedSpin = solved.GetAngularVelocity() * kDegreesPerRadian;

  const bool isCarried = solved.GetType() == b2_dynamicBody && body._version != transform.Version();
  const bool hasMoved = position.x != body._solvedPosition.x || position.y != body._solvedPosition.y;
  if (!hasMoved && turned == 0 && !isCarried) return;
  body._solvedPosition = position;
  body._solvedAngle = solved.GetAngle();
  transform.SetPosition({position.x, position.y, transform.Position().z});
  if (turned != 0) body._solvedRotation = TurnedTo(solved.GetAngle(), turned, body._solvedRotation);
  if (turned != 0 || isCarried) transform.SetRotation(body._solvedRotation);
  transform.World();  // or the next change would not count
  body._version = transform.Version();
  if (std::abs(turned) > kMostTurn) BeginAnew(body);
}

// Joints that contradict each other wind their bodies up until numbers overflow, and those spread to all that
// they touch.
void Solver::DropLost() {
  for (Rigidbody2D* body : _bodies) {
    if (body->_solved && IsLost(*body->_solved)) BeginAnew(*body);
  }
  for (Collider2D* collider : ColliderTree::Get().Colliders()) {
    if (collider->_parts.body && IsLost(*collider->_parts.body)) Remove(collider);
  }
  if (!IsLost(*_ground)) return;
  _world->DestroyBody(_ground);
  MakeGround();
}

void Solver::BeginAnew(Rigidbody2D& body) {
  body.velocity = {};
  body.angularVelocity = 0;
  DestroyBody(body);
}

// --- joints ---

void Solver::Add(AnchoredJoint2D* joint) { _joints.push_back(joint); }

void Solver::Remove(AnchoredJoint2D* joint) {
  std::erase(_joints, joint);
  joint->Remove(*_world);
}

// --- colliders ---

void Solver::Remove(Collider2D* collider) {
  SolidParts& parts = collider->_parts;
  if (!parts.body) return;
  if (parts.isBodyOwn) {
    _world->DestroyBody(parts.body);
  } else {
    for (b2Fixture* fixture : parts.fixtures) parts.body->DestroyFixture(fixture);
    std::erase(reinterpret_cast<Rigidbody2D*>(parts.body->GetUserData().pointer)->_solids, collider);
  }
  parts.fixtures.clear();
  parts.body = nullptr;
}

void Solver::Refilter(Collider2D* collider) {
  for (b2Fixture* fixture : collider->_parts.fixtures) fixture->Refilter();
}

void Solver::TakeIn(Collider2D& collider) {
  Rigidbody2D* body = collider.Body();
  const bool isIn = !body || body->_solved;
  SolidParts& parts = collider._parts;
  const SolidParts::Role role{body, isIn, collider.isTrigger, collider.object->layer};
  if (const SolidParts::Role before = std::exchange(parts.role, role); before != role) {
    collider._isNews = true;
    if (before.isTrigger != role.isTrigger) ColliderTree::Get().Update(&collider);
    if (body) body->_isMassOld = true;
    if (before.layer != role.layer) Refilter(&collider);
  }
  if (!isIn || collider.isTrigger) return Remove(&collider);

  b2Body* wanted = body ? body->_solved : parts.isBodyOwn ? parts.body : nullptr;
  if (!wanted || parts.body != wanted) {
    Remove(&collider);
    parts.isBodyOwn = !body;
    parts.body = body ? wanted : MakeStill(*collider.transform);
    if (body) body->_solids.push_back(&collider);
    parts.isFormOld = true;
  }
  const unsigned version = collider.transform->Version();
  if (parts.isFormOld || parts.version != version) {
    parts.version = version;
    Place(collider);
  }
  SetMaterial(collider);
}

b2Body* Solver::MakeStill(const Transform& place) {
  b2BodyDef definition;
  definition.position = ToSolver(Sane(place.Position().XY()));
  definition.angle = Sane(place.Angle()) * kRadiansPerDegree;
  return _world->CreateBody(&definition);
}

// Bodies move without new fixtures: those are made when the collider changes its form or its place in the
// body.
void Solver::Place(Collider2D& collider) {
  SolidParts& parts = collider._parts;
  if (parts.isBodyOwn) {
    parts.body->SetTransform(ToSolver(Sane(collider.transform->Position().XY())),
                             Sane(collider.transform->Angle()) * kRadiansPerDegree);
  }
  if (parts.body->GetType() == b2_staticBody) WakeAround(collider);

  const Placement& world = collider.transform->World();
  const b2Transform& frame = parts.body->GetTransform();
  const Vector2 x = FromSolver(b2MulT(frame.q, ToSolver(world.x.XY())));
  const Vector2 y = FromSolver(b2MulT(frame.q, ToSolver(world.y.XY())));
  const Vector2 origin = FromSolver(b2MulT(frame, ToSolver(world.origin.XY())));
  if (!parts.isFormOld && AreClose(x, parts.x) && AreClose(y, parts.y) && AreClose(origin, parts.origin))
    return;
  parts.x = x;
  parts.y = y;
  parts.origin = origin;
  parts.isFormOld = false;
  if (Rigidbody2D* body = collider.Body()) body->_isMassOld = true;
  MakeFixtures(collider);
}

void Solver::MakeFixtures(Collider2D& collider) {
  SolidParts& parts = collider._parts;
  for (b2Fixture* fixture : parts.fixtures) parts.body->DestroyFixture(fixture);
  parts.fixtures.clear();
  b2FixtureDef definition;
  definition.userData.pointer = reinterpret_cast<std::uintptr_t>(&collider);
  definition.friction = parts.friction;
  definition.restitution = parts.bounciness;
  for (const ConvexPiece& piece : collider.Shape().pieces) {
    if (!IsSane(piece)) continue;
    const b2PolygonShape polygon = MakePolygon(piece, parts.body->GetTransform());
    b2CircleShape circle;
    circle.m_p = polygon.m_vertices[0];
    circle.m_radius = std::max(piece.radius, kShortestSide);
    definition.shape = polygon.m_count > 1 ? static_cast<const b2Shape*>(&polygon) : &circle;
    parts.fixtures.push_back(parts.body->CreateFixture(&definition));
  }
}

// What rests on something that moves or goes has to notice.
void Solver::WakeAround(Collider2D& collider) {
  for (b2ContactEdge* edge = collider._parts.body->GetContactList(); edge; edge = edge->next) {
    edge->other->SetAwake(true);
  }
  ColliderTree::Get().VisitOverlapping(collider.Shape(), ColliderTree::Among::All, [](Collider2D* other) {
    if (other->_parts.body) other->_parts.body->SetAwake(true);
  });
}

void Solver::SetMaterial(Collider2D& collider) {
  SolidParts& parts = collider._parts;
  const Rigidbody2D* body = collider.Body();
  const PhysicsMaterial2D* material = collider.material;
  if (!material && body) material = body->material;
  const float friction = std::max(Sane(material ? material->friction : kFriction), 0.0f);
  const float bounciness = Clamp01(Sane(material ? material->bounciness : 0));
  if (friction == parts.friction && bounciness == parts.bounciness) return;
  parts.friction = friction;
  parts.bounciness = bounciness;
  for (b2Fixture* fixture : parts.fixtures) {
    fixture->SetFriction(friction);
    fixture->SetRestitution(bounciness);
  }
  for (b2ContactEdge* edge = parts.body->GetContactList(); edge; edge = edge->next) {
    edge->contact->ResetFriction();
    edge->contact->ResetRestitution();
  }
}
