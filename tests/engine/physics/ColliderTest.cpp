// What colliders cover, and what is found where.

#include "engine/objects/Layers.h"
#include "engine/objects/Scene.h"
#include "engine/physics/CapsuleCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/physics/EdgeCollider2D.h"
#include "engine/physics/PolygonCollider2D.h"
#include "tests/engine/physics/Playground.h"

namespace {

using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;

constexpr float kExact = 0.001f;

using ColliderTest = Playground;

// The outside points are chosen where a plain bounding box would be wrong: in the notch of the L,
// beside the round end of the capsule, within the angle of the edge, and off the rounded corner of
// the box.
TEST_F(ColliderTest, EachKindCoversItsOwnForm) {
  auto* polygon = Add<PolygonCollider2D>("L", {});
  polygon->SetPoints({{0, 0}, {3, 0}, {3, 1}, {1, 1}, {1, 3}, {0, 3}});
  auto* capsule = Add<CapsuleCollider2D>("capsule", {});
  capsule->SetSize({1, 4});
  auto* edge = Add<EdgeCollider2D>("edge", {});
  edge->SetPoints({{0, 0}, {2, 0}, {2, 2}});
  edge->SetEdgeRadius(0.25f);
  auto* circle = Add<CircleCollider2D>("circle", {});
  circle->SetOffset({1, 0});
  auto* box = Add<BoxCollider2D>("box", {});
  box->SetEdgeRadius(0.5f);

  const struct {
    Collider2D* collider;
    Vector2 inside, outside;
  } cases[] = {
      {polygon, {0.5f, 2.5f}, {1.5f, 1.5f}}, {polygon, {2.5f, 0.5f}, {2.5f, 1.2f}},
      {capsule, {0, 1.9f}, {0.45f, 1.9f}},   {edge, {1.9f, 1}, {1, 1}},
      {circle, {1.4f, 0}, {1.4f, 0.4f}},     {box, {0.9f, 0}, {0.9f, 0.9f}},
  };
  for (const auto& [collider, inside, outside] : cases) {
    EXPECT_TRUE(collider->Contains(inside)) << collider->Description() << inside.x;
    EXPECT_FALSE(collider->Contains(outside)) << collider->Description() << outside.x;
  }
}

TEST_F(ColliderTest, BoundsFollowItsObjectAtOnceEvenOutOfTheSimulation) {
  SceneObject* hand = SceneObject::Create("hand");
  SceneObject* held = SceneObject::Create("held", hand->transform);
  // Without simulation no physics step can bring the collider up to date, so the bounds have to
  // come from the transforms when they are asked for.
  held->Add<Rigidbody2D>()->simulated = false;
  auto* box = held->Add<BoxCollider2D>();
  box->SetOffset({1, 0});
  box->SetSize({2, 1});
  hand->transform->SetPosition({10, 0, 3});
  // The hand is at 10, the offset of 1 puts the centre at 11, and half the width of 2 reaches to
  // either side. The depth is that of the object.
  EXPECT_EQ(box->WorldBounds(), Bounds::FromMinMax({10, -0.5f, 3}, {12, 0.5f, 3}));
  held->transform->SetLocalScale({-2, 1, 1});  // mirrored
  // A scale of -2 takes the offset to the other side and doubles the width: the centre is at 10 -
  // 2 = 8, and it spans 6 to 10.
  EXPECT_EQ(box->WorldBounds(), Bounds::FromMinMax({6, -0.5f, 3}, {10, 0.5f, 3}));
  held->transform->SetLocalScale({1, 0, 1});  // hidden
  // One axis at 0 is enough to leave nothing. The bounds shrink to the object's own position
  // rather than to a flat line, and no point is inside.
  EXPECT_EQ(box->WorldBounds(), (Bounds{{10, 0, 3}, {}}));
  EXPECT_FALSE(box->Contains({11, 0}));
  held->transform->SetLocalScale({1, 1, 1});
  box->SetEnabled(false);
  hand->transform->SetPosition({0, 0, 0});
  // Being disabled doesn't change the form: Contains still answers for the box, now from 0 to 2.
  EXPECT_TRUE(box->Contains({1.9f, 0.4f}));
}

// The rule behind the expected values: pointA + normal * distance = pointB, and moving a by normal
// * distance makes the two just touch. Distances below zero mean that they overlap, and then the
// same product points the way out.
TEST_F(ColliderTest, GapTellsHowFarToMove) {
  auto* large = Add<CircleCollider2D>("large", {});
  large->SetRadius(3);
  auto* room = AddBox("room", {}, {10, 10});
  auto* ball = Add<CircleCollider2D>("ball", {5, 0});
  auto* crate = AddBox("crate", {3, 0}, {2, 2});

  const struct {
    const char* name;
    Collider2D *a, *b;
    Gap expected;
  } cases[] = {
      {"apart", ball, large, {1.5f, {4.5f, 0}, {3, 0}, {-1, 0}}},
      {"inside a box", crate, room, {-3, {2, 0}, {5, 0}, {-1, 0}}},
      {"around a box", room, crate, {-3, {5, 0}, {2, 0}, {1, 0}}},
      {"partly inside", ball, room, {-0.5f, {4.5f, 0}, {5, 0}, {-1, 0}}},
  };
  for (const auto& [name, a, b, expected] : cases) {
    const Gap gap = *a->GapTo(b);
    EXPECT_NEAR(gap.distance, expected.distance, kExact) << name;
    EXPECT_LT(Distance(gap.pointA, expected.pointA), kExact) << name;
    EXPECT_LT(Distance(gap.pointB, expected.pointB), kExact) << name;
    EXPECT_LT(Distance(gap.normal, expected.normal), kExact) << name;
  }
  large->object->transform->SetLocalScale({});
  // A collider scaled to nothing has no surface to measure to, so there is no gap at all. The
  // result has to be tested before it is read wherever that can happen.
  EXPECT_FALSE(ball->GapTo(large));
}

// No frame is stepped in this test: each question must take in the changes made just before it.
// The crate is a trigger, and questions find it all the same.
TEST_F(ColliderTest, QuestionsSeeWhatHasJustChanged) {
  BoxCollider2D* crate = AddBox("crate", {}, {2, 2});
  crate->isTrigger = true;
  EXPECT_THAT(Names(Physics::AtPoint({0.9f, 0})), ElementsAre("crate"));
  crate->transform->SetPosition({5, 0});
  EXPECT_THAT(Physics::AtPoint({0.9f, 0}), IsEmpty());
  EXPECT_THAT(Names(Physics::AtPoint({5.9f, 0})), ElementsAre("crate"));
  crate->SetSize({1, 1});
  EXPECT_THAT(Physics::AtPoint({5.9f, 0}), IsEmpty());
  EXPECT_THAT(Names(Physics::InCircle({5.9f, 0}, 0.5f)), ElementsAre("crate"));
  EXPECT_THAT(Physics::InBox({6.2f, 0}, {1, 1}), IsEmpty());
  // The crate now ends at 5.5. Upright, the box begins at 5.7 and misses it. Turned by 45 degrees,
  // its corner reaches out by 0.707 to 5.49 and just touches.
  EXPECT_THAT(Names(Physics::InBox({6.2f, 0}, {1, 1}, 45)), ElementsAre("crate"));

  auto* body = crate->object->Add<Rigidbody2D>();
  body->simulated = false;
  EXPECT_THAT(Physics::AtPoint({5, 0}), IsEmpty());
  body->simulated = true;
  EXPECT_THAT(Names(Physics::AtPoint({5, 0})), ElementsAre("crate"));
  crate->object->layer = 3;
  EXPECT_THAT(Physics::AtPoint({5, 0}, {1 << 2}), IsEmpty());
  EXPECT_THAT(Names(Physics::AtPoint({5, 0}, {1 << 3})), ElementsAre("crate"));
  crate->SetEnabled(false);
  EXPECT_THAT(Physics::AtPoint({5, 0}), IsEmpty());
  crate->SetEnabled(true);
  EXPECT_THAT(Names(Physics::AtPoint({5, 0})), ElementsAre("crate"));
  DestroyNow(crate->object);
  EXPECT_THAT(Physics::AtPoint({5, 0}), IsEmpty());
}

TEST_F(ColliderTest, CastsTellHowFarItIsWithoutASkin) {
  AddBox("floor", {0, -1}, {20, 2});
  AddBox("shelf", {0, 2}, {2, 0.5f})->isTrigger = true;
  BoxCollider2D* cup = AddBox("cup", {0, 5}, {1, 1});
  cup->object->Add<Rigidbody2D>()->simulated = false;
  SceneObject* handle = SceneObject::Create("handle", cup->transform);
  // The handle lies in the same place as the cup and belongs to the same body, so the cup's own
  // casts and overlaps must leave it out.
  handle->Add<CircleCollider2D>();

  const Physics::Hits below = cup->Cast(Vector2::kDown);
  EXPECT_THAT(Names(below), ElementsAre("shelf", "floor"));
  // The underside of the cup is at 4.5 and the top of the shelf at 2.25. The floor's top is at 0,
  // 4.5 away.
  EXPECT_THAT(below[0].distance, FloatNear(2.25f, kExact));
  EXPECT_THAT(below[0].point.y, FloatNear(2.25f, kExact));
  EXPECT_THAT(below[1].distance, FloatNear(4.5f, kExact));
  EXPECT_THAT(Names(cup->Cast(Vector2::kDown, 3)), ElementsAre("shelf"));
  EXPECT_THAT(Names(cup->Cast(Vector2::kDown, kInfinity, {-1}, Physics::Triggers::Skip)),
              ElementsAre("floor"));
  EXPECT_THAT(cup->Overlapping(), IsEmpty());

  cup->transform->SetPosition({0, 0.2f});
  EXPECT_THAT(Names(cup->Overlapping()), ElementsAre("floor"));
  // The cup now reaches from -0.3 to 0.7, already into the floor, so the cast hits at distance 0.
  EXPECT_EQ(cup->Cast(Vector2::kDown)[0].distance, 0);

  const Physics::Hits ray = Physics::CastRay({5, 5}, {0, -3});
  ASSERT_THAT(Names(ray), ElementsAre("floor"));
  // The direction is three units long, but the distance is in world units: 5, not 5/3.
  EXPECT_THAT(ray[0].distance, FloatNear(5, kExact));
  // A ray without a direction still finds what its start lies in.
  EXPECT_THAT(Names(Physics::CastRay({5, -0.5f}, {}, 10)), ElementsAre("floor"));
  // The shelf ends at x = 1. A box of width 1 at 1.4 begins at 0.9 and hits it, while the one at
  // 1.6 below begins at 1.1 and passes.
  const Physics::Hits box = Physics::CastBox({1.4f, 5}, {1, 1}, 0, Vector2::kDown);
  ASSERT_THAT(Names(box), ElementsAre("shelf", "floor"));
  EXPECT_THAT(box[1].distance, FloatNear(4.5f, kExact));
  EXPECT_THAT(Names(Physics::CastBox({1.6f, 5}, {1, 1}, 0, Vector2::kDown)), ElementsAre("floor"));
}

TEST_F(ColliderTest, OnlyTheNearestOfTooManyAreFound) {
  // Created from the farthest to the nearest, so that taking the first 64 in order of creation
  // would fail. The hits must be the 64 nearest, sorted by distance.
  for (int i = 99; i >= 0; --i) AddBox(std::to_string(i), {float(i), 0}, {0.5f, 1});
  const Physics::Hits hits = Physics::CastRay({-1, 0}, Vector2::kRight);
  ASSERT_EQ(hits.size(), 64);
  for (int i = 0; i < hits.size(); ++i) EXPECT_EQ(hits[i].collider->object->name, std::to_string(i));
}

TEST_F(ColliderTest, OneLayerIsHiddenFromOrdinaryCasts) {
  Layers::Set({{{"Ignore Raycast", 2, {}}}});
  AddBox("air", {}, {1, 1})->object->layer = 2;
  EXPECT_THAT(Physics::AtPoint({}), IsEmpty());
  // A mask of -1 has every bit set and so includes layer 2, which the default mask leaves out.
  EXPECT_THAT(Names(Physics::AtPoint({}, {-1})), ElementsAre("air"));
}

}  // namespace
