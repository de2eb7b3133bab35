// What holds bodies together, and what pushes them.

#include "engine/physics/AreaEffector2D.h"
#include "engine/physics/DistanceJoint2D.h"
#include "engine/physics/HingeJoint2D.h"
#include "engine/physics/SpringJoint2D.h"
#include "tests/engine/physics/Playground.h"

namespace {

// Bodies are set up through the components and then run in real frames; the results are read from
// transforms and velocities.
class JointTest : public Playground {
 protected:
  // The box comes first and the Rigidbody2D joins it on the same object, so further joints and
  // colliders can be added through the body's object.
  static Rigidbody2D* AddBody(std::string name, Vector2 position) {
    return AddBox(std::move(name), position, {0.2f, 0.2f})->object->Add<Rigidbody2D>();
  }
  static Vector2 PlaceOf(const Component* component) { return component->transform->Position().XY(); }
};

TEST_F(JointTest, ARopeHoldsOnlyWhenItIsTight) {
  Rigidbody2D* hook = AddBody("hook", {0, 5});
  // Gravity does not move a kinematic body, so the rope has a fixed point to hang from.
  hook->bodyType = BodyType::Kinematic;
  Rigidbody2D* lamp = AddBody("lamp", {0, 4});
  auto* rope = lamp->object->Add<DistanceJoint2D>();
  rope->connectedBody = hook;
  rope->autoConfigureConnectedAnchor = false;
  rope->autoConfigureDistance = false;
  rope->maxDistanceOnly = true;
  rope->distance = 2;
  Run(0.2f);
  // The lamp starts 1 below the hook on a rope of length 2, so it falls freely at first. After 0.2
  // s its speed is near -9.81 * 0.2 = -1.96, and it has dropped only about 0.2, so the rope is
  // still slack.
  EXPECT_LT(lamp->velocity.y, -1);
  Run(2);
  EXPECT_NEAR(Distance(PlaceOf(lamp), PlaceOf(hook)), 2, 0.02f);
  rope->distance = 1;  // it is pulled in
  Run(2);
  EXPECT_NEAR(Distance(PlaceOf(lamp), PlaceOf(hook)), 1, 0.02f);

  rope->breakForce = 5;
  Run(0.1f);
  // A joint that breaks removes its own component from the object.
  EXPECT_FALSE(lamp->Get<DistanceJoint2D>());
  Run(1);
  // The lamp hung near y = 5 - 1 = 4. A free fall of one second covers almost 5, so y below 2
  // shows that nothing holds it any more.
  EXPECT_LT(PlaceOf(lamp).y, 2);
}

TEST_F(JointTest, AHingeSwingsAroundItsAnchorWithinItsLimits) {
  auto* door = AddBox("door", {1, 0}, {2, 0.2f})->object->Add<Rigidbody2D>();
  auto* hinge = door->object->Add<HingeJoint2D>();
  // The door is 2 wide with its middle at x = 1, so this anchor lies at the world's origin. The
  // length of the door's position is therefore its distance from the hinge.
  hinge->anchor = {-1, 0};
  hinge->useLimits = true;
  hinge->limits = {-45, 45};
  Run(4);
  EXPECT_NEAR(PlaceOf(door).Length(), 1, 0.02f);
  EXPECT_NEAR(SignedAngle(Vector2::kRight, PlaceOf(door)), -45, 3);
  // The limits must still count from the door's first angle after this pause. Counted from where
  // it hangs now, -45, the upper limit would stop it at 0.
  door->simulated = false;  // held for a moment
  Run(0.1f);
  door->simulated = true;
  hinge->useMotor = true;
  // At 90 degrees a second the door could turn 180 in two seconds, so it is the limit that stops
  // it at 45.
  hinge->motor.speed = 90;
  Run(2);
  EXPECT_NEAR(SignedAngle(Vector2::kRight, PlaceOf(door)), 45, 3);
}

// A body carries what lies below it, but not another body that falls by itself.
TEST_F(JointTest, AChainSwingsAlikeHoweverItIsNested) {
  enum class Nested { No, FirstMadeOnTop, LastMadeOnTop };
  // Returns where the last link is after 0.8 s. Everything hangs below root, so destroying root
  // clears the world for the next chain.
  const auto swing = [](Nested nested, const Quaternion& turned) {
    constexpr int kLinks = 4;
    Transform* root = SceneObject::Create("chain")->transform;
    root->SetRotation(turned);
    std::vector<Rigidbody2D*> links;
    for (int i = 0; i < kLinks; ++i) {
      // LastMadeOnTop makes the far link first: i = 0 stands at x = 3 and i = 3 at x = 0.
      // Reversing the list afterwards puts links[i] at x = i again, with only the order of making
      // changed.
      const auto x = float(nested == Nested::LastMadeOnTop ? kLinks - 1 - i : i);
      links.push_back(AddBox("link", {x, 0}, {1, 0.2f})->object->Add<Rigidbody2D>());
      links[i]->transform->SetParent(root);
    }
    if (nested == Nested::LastMadeOnTop) std::ranges::reverse(links);
    for (int i = 0; i < kLinks; ++i) {
      if (i > 0 && nested != Nested::No) links[i]->transform->SetParent(links[i - 1]->transform);
      auto* hinge = links[i]->object->Add<HingeJoint2D>();
      // The left end of a link one wide, where it meets the link before it. The first link has no
      // connected body and hangs from the world.
      hinge->anchor = {-0.5f, 0};
      if (i > 0) hinge->connectedBody = links[i - 1];
    }
    links.back()->constraints = 4;
    Run(0.8f);
    const Placement end = links.back()->transform->World();
    DestroyNow(root->object);
    return end;
  };
  for (const Quaternion& turned : {Quaternion(), Quaternion{0, 1, 0, 0}}) {
    // The chain whose links are mere siblings is the measure for both nested ones under the same
    // turn.
    const Placement expected = swing(Nested::No, turned);
    for (const Nested nested : {Nested::FirstMadeOnTop, Nested::LastMadeOnTop}) {
      const Placement end = swing(nested, turned);
      EXPECT_LT(Distance(end.origin.XY(), expected.origin.XY()), 0.001f) << int(nested);
      EXPECT_LT(Distance(end.x.XY(), expected.x.XY()), 0.001f) << int(nested);
    }
  }
}

TEST_F(JointTest, ASpringGivesWayByItsFrequency) {
  const auto sag = [](float frequency) {
    Rigidbody2D* toy = AddBody("toy", {0, 0});
    auto* spring = toy->object->Add<SpringJoint2D>();
    spring->autoConfigureConnectedAnchor = false;
    spring->connectedAnchor = {0, 1};
    // Critical damping lets the toy come to rest without swinging, so its place after 5 s is the
    // sag.
    spring->dampingRatio = 1;
    spring->frequency = frequency;
    Run(5);
    return -PlaceOf(toy).y;
  };
  // Gravity divided by the squared angular frequency.
  EXPECT_NEAR(sag(1), 9.81f / (4 * kPi * kPi), 0.02f);
  // Twice the frequency gives a quarter of the sag: about 0.062 instead of 0.248.
  EXPECT_NEAR(sag(2), 9.81f / (16 * kPi * kPi), 0.02f);
}

TEST_F(JointTest, AJointOutlivesThatItsBodyIsHeld) {
  Rigidbody2D* dog = AddBody("dog", {0, 0});
  Rigidbody2D* child = AddBody("child", {1, 0});
  child->bodyType = BodyType::Kinematic;
  dog->object->Add<DistanceJoint2D>()->connectedBody = child;
  Run(0.5f);
  dog->simulated = false;
  // The bodies were 1 apart when they were joined. The joint has to keep that length and not take
  // the 0.5 of this moment for its new one.
  dog->transform->SetPosition({0.5f, 0});
  Run(0.5f);
  dog->simulated = true;
  Run(3);
  EXPECT_NEAR(Distance(PlaceOf(dog), PlaceOf(child)), 1, 0.05f);
  DestroyNow(child->object);
  Run(1);
  // The dog hangs at most 1 below the child's height, and a second of free fall takes it well past
  // -3.
  EXPECT_LT(PlaceOf(dog).y, -3);
}

TEST_F(JointTest, WindPushesABodyOnce) {
  BoxCollider2D* wind = AddBox("wind", {0, 0}, {4, 4});
  wind->isTrigger = true;
  wind->usedByEffector = true;
  auto* effector = wind->object->Add<AreaEffector2D>();
  effector->forceMagnitude = 3;
  effector->forceAngle = 90;
  Rigidbody2D* leaf = AddBody("leaf", {0, 0});
  // A second collider on the same body: wind that pushed once for each collider would give twice
  // the speed.
  leaf->object->Add<BoxCollider2D>()->isTrigger = true;
  leaf->gravityScale = 0;
  for (const int rate : {30, 60}) {
    FrameLoop::SetFrameRate(rate);
    leaf->transform->SetPosition({});
    // One frame goes by before the velocity is cleared, so exactly one second of wind is measured.
    // The leaf drifts about 1.5 in that time and stays inside the wind, which reaches 2 upwards.
    FrameLoop::Step();
    leaf->velocity = {};
    for (int frame = 0; frame < rate; ++frame) FrameLoop::Step();
    EXPECT_NEAR(leaf->velocity.y, 3, 0.01f) << rate << " frames a second";
    EXPECT_NEAR(leaf->velocity.x, 0, 0.01f);
  }
  // The rate outlasts the test, and Run counts on 30 frames a second.
  FrameLoop::SetFrameRate(30);
}

}  // namespace
