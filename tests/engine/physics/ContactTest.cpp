// Who hears of whom, and what falls where.

#include "engine/objects/Layers.h"
#include "engine/physics/CapsuleCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/physics/EdgeCollider2D.h"
#include "engine/physics/PolygonCollider2D.h"
#include "tests/engine/physics/Playground.h"
#include "tests/engine/physics/ears/Ear.h"
#include "tests/support/Allocations.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

class ContactTest : public Playground {
 protected:
  // The reports are shared by all ears and outlive a test, so whatever an earlier one left is
  // thrown away first.
  ContactTest() { Ear::Take(); }

  // A trigger of one by one unit that writes down what it meets and loses. It has no body of its
  // own until AddBody gives it one.
  static BoxCollider2D* AddTrigger(std::string name, Vector2 position) {
    BoxCollider2D* box = AddBox(std::move(name), position, {1, 1});
    box->isTrigger = true;
    box->object->Add<Ear>();
    return box;
  }
  static Rigidbody2D* AddBody(Collider2D* collider, BodyType type) {
    auto* body = collider->object->Add<Rigidbody2D>();
    body->bodyType = type;
    return body;
  }
};

TEST_F(ContactTest, TriggersMeetWhateverTheirBodies) {
  for (const BodyType type : {BodyType::Kinematic, BodyType::Static, BodyType::Dynamic}) {
    BoxCollider2D* hand = AddTrigger("hand", {0, 0});
    AddBody(hand, BodyType::Kinematic);
    BoxCollider2D* cup = AddTrigger("cup", {5, 0});
    // Without gravity a dynamic cup stays at 5, as the other two types do, so the same positions
    // serve all three.
    AddBody(cup, type)->gravityScale = 0;
    // One trigger of the two is enough: the cup is solid, and both sides still hear of the
    // meeting.
    cup->isTrigger = false;
    Run(0.1f);
    EXPECT_THAT(Ear::Take(), IsEmpty());
    hand->transform->SetPosition({4.5f, 0});
    FrameLoop::Step();
    EXPECT_THAT(Ear::Take(), UnorderedElementsAre("hand meets cup", "cup meets hand"));
    Run(0.1f);
    EXPECT_THAT(Ear::Take(), IsEmpty());
    // Staying together is counted on the ear but adds nothing to the reports, which is why the
    // list above is empty.
    EXPECT_EQ(hand->Get<Ear>()->stays, 3);
    hand->transform->SetPosition({0, 0});
    FrameLoop::Step();
    EXPECT_THAT(Ear::Take(), UnorderedElementsAre("hand loses cup", "cup loses hand"));
    DestroyNow(hand->object);
    DestroyNow(cup->object);
  }
}

// A report goes to the object of the collider and also to the object of its body. The cat
// therefore hears of the basket twice, once for each part, while the basket hears the names of the
// parts. Head and tail overlap but share a body, so they don't meet.
TEST_F(ContactTest, ABodysObjectHearsForItsColliders) {
  SceneObject* cat = SceneObject::Create("cat");
  cat->Add<Rigidbody2D>()->bodyType = BodyType::Kinematic;
  cat->Add<Ear>();
  for (const char* name : {"head", "tail"}) {
    SceneObject* part = SceneObject::Create(name, cat->transform);
    part->Add<BoxCollider2D>()->isTrigger = true;
    part->Add<Ear>();
  }
  AddTrigger("basket", {0, 0});
  FrameLoop::Step();
  EXPECT_THAT(Ear::Take(),
              UnorderedElementsAre("cat meets basket", "cat meets basket", "head meets basket",
                                   "tail meets basket", "basket meets head", "basket meets tail"));
}

// Whatever ends the contact, and even if it does so in the middle of the report that began it, the
// tray hears one meeting and one loss. A case added here has to separate the two colliders by
// itself.
TEST_F(ContactTest, WhateverEndsATriggerIsTold) {
  const struct {
    const char* name;
    void (*end)(BoxCollider2D* collider);
  } cases[] = {
      {"moved",
       [](BoxCollider2D* cup) {
         cup->transform->SetPosition({9, 0});
       }},
      {"disabled", [](BoxCollider2D* cup) { cup->SetEnabled(false); }},
      {"deactivated", [](BoxCollider2D* cup) { cup->object->SetActive(false); }},
      {"resized",
       [](BoxCollider2D* cup) {
         // The cup's centre is 0.9 away and the tray reaches to 0.5. At size 1 they overlap by
         // 0.1, but at 0.1 the cup begins at 0.85 and is clear.
         cup->SetSize({0.1f, 0.1f});
       }},
      {"scaled to nothing", [](BoxCollider2D* cup) { cup->transform->SetLocalScale({}); }},
      {"picked up", [](BoxCollider2D* cup) { cup->Get<Rigidbody2D>()->simulated = false; }},
      {"ignored", [](BoxCollider2D* cup) { cup->Ignore(Scenes::FindObject("tray")->Get<BoxCollider2D>()); }},
      {"destroyed", [](BoxCollider2D* cup) { DestroyNow(cup->object); }},
      {"destroyed later", [](BoxCollider2D* cup) { Destroy(cup); }},
  };
  for (const auto& [name, end] : cases) {
    BoxCollider2D* tray = AddTrigger("tray", {0, 0});
    BoxCollider2D* cup = AddTrigger("cup", {0.9f, 0});
    AddBody(cup, BodyType::Kinematic);
    // Some cases destroy the cup's collider or its whole object, so the object is kept by a
    // reference that notices, not reached through the collider later.
    const Ref<SceneObject> second = cup->object;
    tray->Get<Ear>()->react = [=] { end(cup); };  // inside the report
    Run(0.1f);
    EXPECT_THAT(Ear::Take(), testing::AllOf(testing::Contains("tray meets cup").Times(1),
                                            testing::Contains("tray loses cup").Times(1)))
        << name;
    // A second run makes sure that the loss isn't reported again and that the pair doesn't meet
    // anew.
    Run(0.1f);
    EXPECT_THAT(Ear::Take(), IsEmpty()) << name;
    DestroyNow(tray->object);
    DestroyNow(second);
    // Destroying the pair may cause reports of its own. They are brought out and dropped here, so
    // that they don't count for the next case.
    FrameLoop::Step();
    Ear::Take();
  }
}

TEST_F(ContactTest, ATriggerOutlivesTheBodyThatItBelongedTo) {
  SceneObject* box = SceneObject::Create("box");
  box->Add<Rigidbody2D>()->bodyType = BodyType::Kinematic;
  BoxCollider2D* toy = AddTrigger("toy", {0, 0});
  // Below the box the toy's collider belongs to the box's body. The reaction takes it out again
  // and destroys that body while the meeting is still being reported.
  toy->transform->SetParent(box->transform);
  toy->Get<Ear>()->react = [=] {
    toy->transform->SetParent(nullptr);
    Destroy(box);
  };
  AddTrigger("tray", {0, 0});
  FrameLoop::Step();
  Ear::Take();
  // The contact began under a body that is gone by now, and its end must still reach both sides.
  toy->transform->SetPosition({5, 0});
  FrameLoop::Step();
  EXPECT_THAT(Ear::Take(), UnorderedElementsAre("toy loses tray", "tray loses toy"));
}

TEST_F(ContactTest, NobodyHearsBeforeItHasStarted) {
  AddTrigger("tray", {0, 0})->Get<Ear>()->react = [] {
    SceneObject* cup = Scenes::FindObject("cup");
    // Adds a collider and an ear to the cup while the reports are going out. Neither may add to
    // this frame's reports. The check keeps a second report from adding them twice.
    if (!cup->Get<CircleCollider2D>()) cup->Add<CircleCollider2D>()->object->Add<Ear>();
  };
  // Creates the cup within the frame, in the physics phase, instead of before it. The check for
  // its name keeps it to one cup.
  FrameLoop::Add(Phase::PhysicsHooks, [] {
    if (!Scenes::FindObject("cup")) AddTrigger("cup", {0, 0});
  });
  FrameLoop::Step();
  EXPECT_THAT(Ear::Take(), UnorderedElementsAre("tray meets cup", "cup meets tray"));
}

TEST_F(ContactTest, OffAndOnBeginsAnew) {
  BoxCollider2D* tray = AddTrigger("tray", {0, 0});
  AddTrigger("cup", {0, 0});
  FrameLoop::Step();
  Ear::Take();
  tray->SetEnabled(false);
  tray->SetEnabled(true);
  FrameLoop::Step();
  // No frame ran between off and on, yet the old contact must not simply go on: the losses come
  // first, then the new meetings, in this order.
  EXPECT_THAT(Ear::Take(),
              ElementsAre("tray loses cup", "cup loses tray", "tray meets cup", "cup meets tray"));
}

TEST_F(ContactTest, LayersDecideWhoMeetsUntilTheyHaveMet) {
  // Air names Water as the layer that it doesn't meet, and that one entry holds for both
  // directions.
  Layers::Set({{{"Air", 3, {"Water"}}, {"Water", 4, {}}}});
  BoxCollider2D* fish = AddTrigger("fish", {0, 0});
  BoxCollider2D* bird = AddTrigger("bird", {0, 0});
  fish->object->layer = 4;
  bird->object->layer = 3;
  FrameLoop::Step();
  EXPECT_THAT(Ear::Take(), IsEmpty());
  fish->object->layer = 0;
  // Goes back to the water as soon as they have met. Layers are asked when a contact begins, so
  // the change ends nothing and no loss is reported.
  fish->Get<Ear>()->react = [=] { fish->object->layer = 4; };
  Run(0.1f);
  EXPECT_THAT(Ear::Take(), UnorderedElementsAre("fish meets bird", "bird meets fish"));
}

TEST_F(ContactTest, ABodyFallsAndRests) {
  AddBox("floor", {0, -1}, {10, 2})->object->Add<Ear>();
  BoxCollider2D* crate = AddBox("crate", {0, 3}, {1, 1});
  Rigidbody2D* body = AddBody(crate, BodyType::Dynamic);
  Run(0.2f);
  // After 0.2 s gravity gives about 9.81 * 0.2 = 1.96, so -1.5 leaves room for the size of a step.
  EXPECT_LT(body->velocity.y, -1.5f);
  EXPECT_THAT(Ear::Take(), IsEmpty());
  Run(3);
  // The crate has no ear, so the floor alone reports.
  EXPECT_THAT(Ear::Take(), ElementsAre("floor hits crate"));
  EXPECT_NEAR(crate->transform->Position().y, 0.5f, 0.01f);
  EXPECT_TRUE(body->IsAsleep());
  EXPECT_TRUE(crate->Touches(Scenes::FindObject("floor")->Get<Collider2D>()));

  // The crate is asleep by now, and moving the floor away must wake it. The new top is at -2, so
  // it comes to rest at -1.5.
  Scenes::FindObject("floor")->transform->SetPosition({0, -3});  // and it notices
  Run(3);
  EXPECT_THAT(Ear::Take(), ElementsAre("floor leaves crate", "floor hits crate"));
  EXPECT_NEAR(crate->transform->Position().y, -1.5f, 0.01f);
}

// The floors differ in kind but all have their top at y = 0, so a thing at rest has its centre at
// half its own height, whatever it lies on.
TEST_F(ContactTest, LargeAndTinyThingsRestOnFloorsOfEveryKind) {
  auto* edge = Add<EdgeCollider2D>("edge", {0, 0});
  edge->SetPoints({{-1, 0}, {0, 0}, {1, 0}});
  auto* table = Add<PolygonCollider2D>("table", {5, 0});
  table->SetPoints(
      {{-1, 0}, {-1, -2}, {-0.8f, -2}, {-0.8f, -0.2f}, {0.8f, -0.2f}, {0.8f, -2}, {1, -2}, {1, 0}});
  // Mirroring also turns the order of the points round, from one sense of rotation to the other,
  // and the table must stay solid.
  table->transform->SetLocalScale({-1, 1, 1});  // mirrored
  auto* sofa = Add<CapsuleCollider2D>("sofa", {10, -0.5f});
  sofa->SetSize({3, 1});
  sofa->SetDirection(CapsuleDirection::Horizontal);
  // Half the height is 0.4, and the edge radius adds 0.1, which brings the top to 0 again.
  AddBox("cushion", {15, -0.5f}, {2, 0.8f})->SetEdgeRadius(0.1f);
  auto* shelf = Add<PolygonCollider2D>("shelf", {20, 0});
  shelf->SetPoints({{-1, -1}, {1, -1}, {1, 0}, {0.7f, 0}, {0, 0}, {-0.4f, 0}, {-1, 0}});  // some in a line

  std::vector<BoxCollider2D*> things;
  for (const float x : {0.0f, 5.0f, 10.0f, 15.0f, 20.0f}) {
    things.push_back(AddBox("crate", {x + 0.3f, 1}, {0.5f, 0.5f}));
    // A crumb is 0.02 wide, far smaller than the usual crate, and must neither sink in nor hover
    // by more than the tolerance.
    things.push_back(AddBox("crumb", {x - 0.5f, 1}, {0.02f, 0.02f}));
  }
  for (BoxCollider2D* thing : things) AddBody(thing, BodyType::Dynamic);
  Run(3);
  for (const BoxCollider2D* thing : things) {
    const Vector2 position = thing->transform->Position().XY();
    EXPECT_NEAR(position.y, thing->Size().y / 2, 0.02f) << thing->object->name << " at " << position.x;
  }
}

TEST_F(ContactTest, FallsThroughAShelfThatItIgnores) {
  AddBox("floor", {0, -1}, {10, 2});
  BoxCollider2D* shelf = AddBox("shelf", {0, 2}, {2, 0.2f});
  BoxCollider2D* cup = AddBox("cup", {0, 3}, {0.5f, 0.5f});
  Rigidbody2D* body = AddBody(cup, BodyType::Dynamic);
  cup->Ignore(shelf);
  // Switching the shelf off and on and changing the type of the body must not make the two forget
  // that they ignore each other.
  shelf->SetEnabled(false);
  shelf->SetEnabled(true);
  body->bodyType = BodyType::Kinematic;
  Run(0.1f);
  body->bodyType = BodyType::Dynamic;
  // It was the cup that was told to ignore the shelf, but the agreement holds from both sides.
  EXPECT_TRUE(shelf->Ignores(cup));
  Run(2);
  EXPECT_NEAR(cup->transform->Position().y, 0.25f, 0.01f);

  cup->Ignore(shelf, false);
  cup->transform->SetPosition({0, 3});
  Run(2);
  // The shelf's top is at 2.1, and half the cup is 0.25. Before, it fell through to the floor and
  // lay at 0.25.
  EXPECT_NEAR(cup->transform->Position().y, 2.35f, 0.01f);
}

TEST_F(ContactTest, AHeldThingIsLeftAloneUntilItIsLetGo) {
  AddBox("floor", {0, -1}, {10, 2});
  BoxCollider2D* cup = AddBox("cup", {0, 3}, {0.5f, 0.5f});
  cup->object->Add<Ear>();
  Rigidbody2D* body = AddBody(cup, BodyType::Dynamic);
  body->simulated = false;
  Run(1);
  EXPECT_EQ(cup->transform->Position(), (Vector3{0, 3, 0}));
  // Puts the cup inside the floor. While it isn't simulated it is neither pushed out nor reported,
  // though it still answers when asked what it overlaps.
  cup->transform->SetPosition({2, -1});
  Run(0.1f);
  EXPECT_THAT(Ear::Take(), IsEmpty());
  EXPECT_THAT(Names(cup->Overlapping()), ElementsAre("floor"));
  // Clear of the floor before it is let go, so that it falls and isn't pushed out of the floor.
  cup->transform->SetPosition({2, 1});
  body->simulated = true;
  Run(1);
  EXPECT_NEAR(cup->transform->Position().y, 0.25f, 0.01f);
}

TEST_F(ContactTest, ARoomAtRestTakesNothingFromTheHeap) {
  AddBox("floor", {0, -1}, {20, 2});
  for (int i = 0; i < 5; ++i) {
    const auto x = float(i);
    AddBody(AddBox("crate", {x, 0.5f}, {0.9f, 0.9f}), BodyType::Dynamic);
    AddTrigger("zone", {x, 0.5f});
  }
  BoxCollider2D* held = AddTrigger("held", {0, 3});
  AddBody(held, BodyType::Kinematic)->simulated = false;
  // Lets the crates settle and the zones meet them, since new contacts may need memory. Counting
  // starts after that.
  Run(2);
  const Allocations allocations;
  FrameLoop::Step();
  held->transform->SetPosition({2, 0.5f});
  const int found = held->Overlapping().size();
  EXPECT_EQ(allocations.Count(), 0u);
  // The held box spans 1.5 to 2.5. The crate at 2 is in it, its neighbours end at 1.45 and begin
  // at 2.55, and the zones at 1 and 3 touch its sides.
  EXPECT_EQ(found, 5);  // a crate, the floor and three zones
}

TEST_F(ContactTest, AChangeOfTypeKeepsTheVelocity) {
  Rigidbody2D* ball = Add<Rigidbody2D>("ball", {});
  ball->gravityScale = 0;
  ball->velocity = {3, 0};
  for (const BodyType type : {BodyType::Kinematic, BodyType::Static, BodyType::Dynamic}) {
    ball->bodyType = type;
    const float before = ball->transform->Position().x;
    Run(1);
    // A static body doesn't move but keeps its velocity, so it goes on at 3 when it becomes
    // dynamic.
    EXPECT_EQ(ball->velocity, (Vector2{3, 0}));
    EXPECT_NEAR(ball->transform->Position().x - before, type == BodyType::Static ? 0 : 3, 0.001f);
  }
}

TEST_F(ContactTest, ForcesCountByModeAndMass) {
  const auto add = [](float mass) {
    Rigidbody2D* body = Add<Rigidbody2D>("ball", {});
    // All three are made in the same place. As triggers they don't push each other apart, which
    // would spoil the velocities.
    body->object->Add<CircleCollider2D>()->isTrigger = true;
    body->mass = mass;
    body->gravityScale = 0;
    body->angularDrag = 0;
    return body;
  };
  Rigidbody2D* light = add(1);
  Rigidbody2D* heavy = add(4);
  Rigidbody2D* automatic = add(1);
  automatic->useAutoMass = true;
  // A plain force acts for one physics step: 30 on a mass of 1 gives a velocity of 1 with a step
  // of 1/30 s, and the later steps add nothing.
  light->AddForce({30, 0});
  heavy->AddForce({4, 0}, ForceMode::Impulse);
  // The automatic mass is that of a disc of radius 0.5 at density 1, which is pi / 4, so this
  // impulse gives a velocity of 1 too.
  automatic->AddForce({kPi / 4, 0}, ForceMode::Impulse);
  light->AddTorque(0.125f, ForceMode::Impulse);  // a disc turns with half of mass * radius²
  Run(0.1f);
  EXPECT_NEAR(light->velocity.x, 1, 0.001f);
  EXPECT_NEAR(heavy->velocity.x, 1, 0.001f);
  EXPECT_NEAR(automatic->velocity.x, 1, 0.001f);
  // Half of 1 * 0.5² is 0.125, so the impulse gives 1 radian a second. The property counts in
  // degrees.
  EXPECT_NEAR(light->angularVelocity, kDegreesPerRadian, 0.1f);
  // These bits hold x and the rotation, as the checks below show: y alone still follows the
  // velocity.
  light->constraints = 1 | 4;
  light->velocity = {1, 1};
  const Vector3 before = light->transform->Position();
  Run(1);
  EXPECT_NEAR(light->transform->Position().x, before.x, 0.001f);
  EXPECT_NEAR(light->transform->Position().y, 1, 0.001f);
  EXPECT_EQ(light->angularVelocity, 0);
}

TEST_F(ContactTest, AnImpulseCountsAtOnceAndNoLongerThanTheVelocityThatItGave) {
  Rigidbody2D* ball = Add<Rigidbody2D>("ball", {});
  ball->gravityScale = 0;
  ball->mass = 2;
  ball->AddForce({6, 0}, ForceMode::Impulse);
  // No step has run yet: 6 / 2 = 3 can be read at once. The velocity set next replaces it, and the
  // impulse must not be added again in the step.
  EXPECT_EQ(ball->velocity, (Vector2{3, 0}));
  ball->velocity = {0, 1};
  Run(1);
  EXPECT_NEAR(ball->transform->Position().x, 0, 0.001f);
  EXPECT_NEAR(ball->transform->Position().y, 1, 0.001f);
}

}  // namespace
