// The physics library ends the process over what it doesn't like. Nothing that content or code does to a
// collider may come that far.

#include <random>

#include "engine/physics/CapsuleCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/physics/DistanceJoint2D.h"
#include "engine/physics/EdgeCollider2D.h"
#include "engine/physics/HingeJoint2D.h"
#include "engine/physics/PolygonCollider2D.h"
#include "engine/physics/SpringJoint2D.h"
#include "tests/engine/physics/Playground.h"
#include "tests/engine/physics/ears/Ear.h"

namespace {

// The one source of chance for the whole test. Its seed is fixed, so a failing run can be repeated
// with the same build, but a single draw more or less anywhere changes everything that comes after
// it.
class Chaos {
 public:
  // From 0 to count - 1, so count must be at least 1.
  int Below(int count) { return std::uniform_int_distribution(0, count - 1)(_random); }
  bool Chance(int oneIn) { return Below(oneIn) == 0; }

  float Number() {
    constexpr float kOdd[] = {0,
                              1e-30f,
                              1e-6f,
                              -1e-3f,
                              0.005f,
                              -1,
                              1,
                              1e5f,
                              1e7f,
                              1e30f,
                              -1e38f,
                              kInfinity,
                              std::numeric_limits<float>::quiet_NaN()};
    // One number in twelve is an odd one: zero, tiny, huge, negative, infinite or not a number.
    // The rest lie between -4 and 4, so that most colliders stay close enough to touch.
    if (Chance(12)) return kOdd[Below(std::size(kOdd))];
    return std::uniform_real_distribution(-4.0f, 4.0f)(_random);
  }
  Vector2 Point() { return {Number(), Number()}; }
  std::vector<Vector2> Points() {
    std::vector<Vector2> points(std::size_t(Below(14)));
    // One point in six repeats the first, which gives polygons and edges with duplicates or closed
    // ends. Lists have 0 to 13 points, so some are too short to form anything.
    for (Vector2& point : points) point = !points.empty() && Chance(6) ? points[0] : Point();
    return points;
  }

 private:
  std::mt19937 _random{7};
};

// Gives a collider a random form through its own setters. The casts give null for any other kind,
// so one branch at most applies.
void Shape(Collider2D* collider, Chaos& chaos) {
  collider->SetOffset(chaos.Point());
  collider->isTrigger = chaos.Chance(2);
  if (auto* box = As<BoxCollider2D>(collider)) {
    box->SetSize(chaos.Point());
    if (chaos.Chance(3)) box->SetEdgeRadius(chaos.Number());
  } else if (auto* circle = As<CircleCollider2D>(collider)) {
    circle->SetRadius(chaos.Number());
  } else if (auto* capsule = As<CapsuleCollider2D>(collider)) {
    capsule->SetSize(chaos.Point());
  } else if (auto* edge = As<EdgeCollider2D>(collider)) {
    edge->SetPoints(chaos.Points());
  } else if (auto* polygon = As<PolygonCollider2D>(collider)) {
    polygon->SetPoints(chaos.Points());
  }
}

// Makes one random change. It is called between frames and also from inside contact reports, so
// anything added here must bear being done in the middle of a step.
void Change(Collider2D* collider, Chaos& chaos) {
  Transform* transform = collider->transform;
  switch (chaos.Below(10)) {
    case 0:
      return transform->SetLocalScale({chaos.Number(), chaos.Number(), 1});
    case 1:
      return transform->SetPosition({chaos.Number(), chaos.Number(), chaos.Number()});
    case 2:
      return transform->SetAngle(chaos.Number() * 90);
    case 3:
      return collider->SetEnabled(!collider->IsEnabled());
    case 4:
      return collider->object->SetActive(!collider->object->IsActive());
    case 5:
      collider->object->layer = chaos.Below(32);
      return;
    // Sets everything on a body at once, adding the body if there is none. Mass and drag may turn
    // out negative, infinite or not a number.
    case 6:
      if (auto* body = collider->object->GetOrAdd<Rigidbody2D>()) {
        body->bodyType = static_cast<BodyType>(chaos.Below(3));
        body->simulated = !chaos.Chance(4);
        body->velocity = chaos.Point();
        body->angularVelocity = chaos.Number() * 100;
        body->mass = chaos.Number();
        body->useAutoMass = chaos.Chance(2);
        body->gravityScale = chaos.Number();
        body->linearDrag = chaos.Number();
        body->angularDrag = chaos.Number();
        // Any mix of the three lowest bits, from none to all.
        body->constraints = std::uint8_t(chaos.Below(8));
        body->AddForce(chaos.Point(), static_cast<ForceMode>(chaos.Below(2)));
        body->AddTorque(chaos.Number(), static_cast<ForceMode>(chaos.Below(2)));
        if (chaos.Chance(3)) body->SetCenterOfMass(chaos.Point());
      }
      return;
    case 7:
      // Kept rare, one in eight of these, so that bodies live long enough to gather contacts and
      // joints.
      if (chaos.Chance(8)) Destroy(collider->object->Get<Rigidbody2D>());
      return;
    case 8:
      return transform->SetParent(nullptr);
    default:
      return Shape(collider, chaos);
  }
}

// Ties a to the body of b with a random joint in place of its old one, so this function leaves no
// more than one joint on an object. Both are drawn independently, so a may be tied to itself, and
// b may have no body at all.
void Tie(const Collider2D* a, const Collider2D* b, Chaos& chaos) {
  const ClassInfo* kinds[] = {&ClassOf<DistanceJoint2D>::info, &ClassOf<HingeJoint2D>::info,
                              &ClassOf<SpringJoint2D>::info};
  if (auto* old = a->Get<AnchoredJoint2D>()) DestroyNow(old);
  // The cast holds because the list has nothing but anchored joints in it; another kind added
  // there must be one too.
  auto* joint = static_cast<AnchoredJoint2D*>(a->object->Add(*kinds[chaos.Below(std::size(kinds))]));
  joint->connectedBody = b->Get<Rigidbody2D>();
  joint->anchor = chaos.Point();
  joint->connectedAnchor = chaos.Point();
  joint->autoConfigureConnectedAnchor = chaos.Chance(2);
  if (chaos.Chance(2)) joint->breakForce = chaos.Number();
  if (auto* rod = As<DistanceJoint2D>(joint)) {
    rod->distance = chaos.Number();
    rod->autoConfigureDistance = rod->maxDistanceOnly = chaos.Chance(2);
  } else if (auto* hinge = As<HingeJoint2D>(joint)) {
    hinge->useLimits = hinge->useMotor = true;
    // Drawn apart from each other, so the first limit can be larger than the second.
    hinge->limits = {chaos.Number() * 90, chaos.Number() * 90};
    hinge->motor = {chaos.Number() * 90, chaos.Number()};
  } else if (auto* spring = As<SpringJoint2D>(joint)) {
    spring->distance = chaos.Number();
    spring->frequency = chaos.Number();
    spring->dampingRatio = chaos.Number();
    spring->autoConfigureDistance = chaos.Chance(2);
  }
}

// The answers are thrown away. What counts is that no question ends the process, whatever state
// the two colliders are in.
void Ask(const Collider2D* a, const Collider2D* b, Chaos& chaos) {
  a->Cast(chaos.Point(), chaos.Number());
  a->Touches(b);
  a->GapTo(b);
  a->Contains(chaos.Point());
  a->WorldBounds();
  Physics::AtPoint(chaos.Point());
  Physics::InBox(chaos.Point(), chaos.Point(), chaos.Number());
  Physics::CastRay(chaos.Point(), chaos.Point(), chaos.Number());
}

using FuzzTest = Playground;

TEST_F(FuzzTest, NothingEndsTheProcess) {
  Chaos chaos;
  const ClassInfo* kinds[] = {&ClassOf<BoxCollider2D>::info, &ClassOf<CircleCollider2D>::info,
                              &ClassOf<CapsuleCollider2D>::info, &ClassOf<EdgeCollider2D>::info,
                              &ClassOf<PolygonCollider2D>::info};
  std::vector<Collider2D*> colliders;
  for (int i = 0; i < 10'000; ++i) {
    // Keeps between 60 and 90 colliders: below 60 one is made every time, above that one time in
    // ten, and beyond 90 the newest goes.
    if (colliders.size() < 60 || chaos.Chance(10)) {
      // One in four hangs below the first collider, so that changes to the first reach many
      // others. The newest is the one destroyed, so in this loop the common parent stays.
      Transform* parent = colliders.empty() || !chaos.Chance(4) ? nullptr : colliders[0]->transform;
      auto* made = static_cast<Collider2D*>(
          SceneObject::Create("thing", parent)->Add(*kinds[chaos.Below(std::size(kinds))]));
      Shape(made, chaos);
      // The ear sits on the same object as the collider that it changes, so the pointer doesn't
      // outlast it there. Both are reached while contacts are being reported.
      made->object->Add<Ear>()->react = [made, &chaos] {
        if (chaos.Chance(20)) Change(made, chaos);
      };
      colliders.push_back(made);
    }
    if (colliders.size() > 90) {
      DestroyNow(colliders.back()->object);
      colliders.pop_back();
    }
    const int count = int(colliders.size());
    Change(colliders[chaos.Below(count)], chaos);
    if (chaos.Chance(2)) Ask(colliders[chaos.Below(count)], colliders[chaos.Below(count)], chaos);
    if (chaos.Chance(10)) Tie(colliders[chaos.Below(count)], colliders[chaos.Below(count)], chaos);
    // One step in about four rounds, so several changes pile up before physics sees them together.
    if (chaos.Chance(4)) FrameLoop::Step();
    // Empties the shared list, which would otherwise grow through all the rounds.
    Ear::Take();
  }
  for (Collider2D* collider : colliders) DestroyNow(collider->object);

  // Having survived isn't enough: the world must still work, so a plain crate has to fall from 2
  // and rest on the floor at half its height.
  AddBox("floor", {0, -1}, {10, 2});
  BoxCollider2D* crate = AddBox("crate", {0, 2}, {1, 1});
  crate->object->Add<Rigidbody2D>();
  Run(2);
  EXPECT_NEAR(crate->transform->Position().y, 0.5f, 0.01f);
}

}  // namespace
