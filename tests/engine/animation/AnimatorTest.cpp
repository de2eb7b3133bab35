/*
 * Feeds an Animator controllers written as JSON and checks what it does to a small tree of
 * objects. A test hands the text to Animate, steps the frame loop at ten frames a second, so that
 * a step is 0.1 s of animation, and then reads transforms, the fields of the Bell, the state name
 * or the log. The fixture gathers log lines in one list, with which a test demands either silence
 * or an exact series of complaints.
 */
#include "engine/animation/Animator.h"

#include <gmock/gmock.h>

#include "engine/json/JsonReader.h"
#include "engine/log/Log.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "tests/engine/animation/props/Bell.h"
#include "tests/support/Allocations.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

constexpr float kPrecision = 1e-3f;

// As content does, but pictures are made of nothing and known by their first letter.
struct ControllerReader : JsonReader {
  // The key is the whole text of the JSON value. The same text gives the same sprite again, so a
  // test can look it up in the map afterwards and compare pointers.
  void ReadReference(const Json& json, void* reference, const ClassInfo& wanted) override {
    auto& sprite = sprites[json.text];
    if (!sprite) sprite = MakeObject<Sprite>();
    References::Set(reference, wanted, sprite);
  }
  void OnUnknownField(const Json& json, const ClassInfo&) override { Refuse(json, "unknown"); }
  std::map<std::string, Sprite*> sprites;
};

// Builds the tree that the paths in the tests refer to: "bell" carries the Bell and the Animator,
// "inside" is its child and "clapper" the child of that. A path such as "inside/clapper" starts
// below the object with the Animator.
class AnimatorTest : public testing::Test {
 public:
  void SetUp() override {
    FrameLoop::SetFrameRate(10);
    // The former listener is kept because TearDown has to put it back: this one captures the
    // fixture, which is gone after the test.
    _listener = Log::SetListener([this](const Log::Entry& entry) { logged.push_back(entry.text); });
    object = SceneObject::Create("bell");
    // The inner Create runs first, since its transform is the parent of the clapper.
    SceneObject::Create("clapper", SceneObject::Create("inside", object->transform)->transform);
    clapper = object->transform->Child(0)->Child(0);
    bell = object->Add<Bell>();
  }
  void TearDown() override {
    // Ends the game before the listener changes, so what objects log at their end still lands in
    // the list of this test.
    EndGame();
    Log::SetListener(_listener);
  }

  // The controller is read completely before the Animator gets it, and it is assigned before the
  // next frame runs. What is wrong in the text may already be logged here or later, so tests
  // compare the log at their end.
  Animator* Animate(const char* text) {
    auto* controller = MakeAsset<AnimatorController>("bell");
    reader.ReadFields(Json::Parse(text), controller, controller->Class());
    animator = object->Add<Animator>();
    animator->controller = controller;
    return animator;
  }
  static void Frames(int count) {
    for (int i = 0; i < count; ++i) FrameLoop::Step();
  }

  SceneObject* object;
  Transform* clapper;
  Bell* bell;
  // Holds no usable value until Animate, or the test itself, has set it.
  Animator* animator;
  ControllerReader reader;
  std::vector<std::string> logged;

 private:
  Log::Listener _listener;
};

TEST_F(AnimatorTest, MovesWhatTheStateNames) {
  // Starts away from the values of the track: the 10 expected below shows that tracks set angles
  // and do not add to them, which would give 0.
  clapper->SetLocalAngle(350);
  Animate(R"({"states": [{"name": "Swing", "loop": true, "length": 0.4, "tracks": [
    {"path": "inside/clapper", "property": "angle", "ease": "Linear", "times": [0, 0.2, 0.4], "values": [0, 20, 0]},
    {"property": "scaleX", "ease": "OutQuad", "times": [0.1, 0.3], "values": [1, 2]},
    {"property": "Bell.tint.a", "ease": "Linear", "times": [0, 0.4], "values": [0, 1]},
    {"property": "Bell.rings", "times": [0, 0.2], "values": [1, 5]},
    {"property": "Bell.isLit", "times": [0, 0.3], "values": [1, 0]},
    {"path": "inside", "property": "active", "times": [0, 0.3], "values": [1, 0]},
    {"property": "Bell.picture", "sprites": ["a", "b"]}
  ]}]})");
  // At 0.1 s the angle is half way from 0 to 20, and the alpha has done 0.1 of 0.4 s, a quarter.
  Frames(1);
  EXPECT_EQ(animator->StateName(), "Swing");
  EXPECT_NEAR(clapper->LocalAngle(), 10, kPrecision);
  EXPECT_NEAR(object->transform->LocalScale().x, 1, kPrecision) << "the first value holds until its time";
  EXPECT_NEAR(bell->tint.a, 0.25f, kPrecision);
  EXPECT_EQ(bell->tint.r, 1);
  EXPECT_EQ(bell->rings, 1) << "whole numbers know nothing in between";
  EXPECT_TRUE(bell->isLit);
  EXPECT_EQ(bell->picture, reader.sprites["a"]);
  // At 0.3 s the angle is half way back from 20 to 0, while the keys at 0.2 and 0.3 have been
  // reached.
  Frames(2);
  EXPECT_NEAR(clapper->LocalAngle(), 10, kPrecision);
  EXPECT_NEAR(object->transform->LocalScale().x, 2, kPrecision);
  EXPECT_EQ(bell->rings, 5);
  EXPECT_FALSE(bell->isLit);
  // The track switches off the parent, so the clapper has to be asked about the whole hierarchy.
  EXPECT_FALSE(clapper->object->IsActiveInHierarchy());
  EXPECT_EQ(bell->picture, reader.sprites["b"]);
  // 0.5 s in a loop of 0.4 s is 0.1 s into the next round, hence the same angle as after the first
  // frame.
  Frames(2);
  EXPECT_NEAR(clapper->LocalAngle(), 10, kPrecision) << "in the second round";
  EXPECT_THAT(logged, IsEmpty());
}

TEST_F(AnimatorTest, ParametersLeadFromStateToState) {
  // The last transition stands beside the states and leads to Ring without Rest naming it. The one
  // from Ring has no condition and is taken when its 0.2 s are over. Conditions are written with
  // and without spaces on purpose of both being read.
  Animate(R"({"triggers": ["Ring", "Stop"], "booleans": ["isNight"], "floats": ["wind"],
    "states": [
      {"name": "Rest", "transitions": [{"to": "Sway", "when": ["wind > 0.5", "!isNight"]}]},
      {"name": "Ring", "length": 0.2, "transitions": [{"to": "Rest"}]},
      {"name": "Sway", "loop": true, "length": 1, "transitions": [{"to": "Rest", "when": ["wind<0.5"]}]}],
    "transitions": [{"to": "Ring", "when": ["Ring", "!isNight"]}]})");
  const auto after = [&](int frames) {
    Frames(frames);
    return animator->StateName();
  };
  EXPECT_EQ(after(3), "Rest");
  // Speaks of the state and not of the time: it still holds after three frames in Rest.
  EXPECT_TRUE(animator->IsAtStart());
  animator->SetTrigger("Ring");
  EXPECT_EQ(after(1), "Ring");
  EXPECT_FALSE(animator->IsAtStart());
  EXPECT_EQ(after(1), "Ring");
  EXPECT_EQ(after(1), "Rest") << "at the end of the animation";
  EXPECT_EQ(after(3), "Rest") << "the trigger is used up";

  // A condition that fails leaves the trigger set, so Ring begins as soon as the night is over.
  animator->SetBool("isNight", true);
  // The hash of a name does the same as the name.
  animator->SetTrigger(GetInt32Hash("Ring"));
  EXPECT_EQ(after(2), "Rest");
  animator->SetBool("isNight", false);
  EXPECT_EQ(after(1), "Ring") << "the trigger waited";
  animator->SetTrigger("Ring");
  animator->ResetTrigger("Ring");
  // These two frames finish the 0.2 s of Ring; a trigger that was still set could start it again.
  EXPECT_EQ(after(2), "Rest");

  animator->SetFloat("wind", 0.6f);
  // Longer than the one second of Sway, which loops and stays because its condition is not met.
  EXPECT_EQ(after(15), "Sway");
  animator->SetFloat("wind", 0.4f);
  // With a condition, a transition does not wait for the end of the animation.
  EXPECT_EQ(after(1), "Rest");
  // Unknown parameters are passed over in silence, by name or by hash, whereas an unknown state
  // given to Play is logged and leaves the current one playing.
  animator->SetTrigger("Sing");
  animator->SetFloat(12345, 1);
  animator->Play("Ring");
  EXPECT_EQ(animator->StateName(), "Ring") << "at once";
  EXPECT_THAT(logged, IsEmpty());
  animator->Play("Sing");
  EXPECT_EQ(animator->StateName(), "Ring");
  EXPECT_THAT(logged, ElementsAre("there is no animation \"Sing\""));
}

TEST_F(AnimatorTest, WhatAStateDoesNotChangeGoesBack) {
  clapper->SetLocalPosition({1, 2, 0});
  clapper->SetLocalAngle(10);
  Animate(
      R"({"states": [{"name": "Rest"}, {"name": "Out", "transitions": [{"to": "Rest", "fade": 0.2}], "tracks": [
    {"path": "inside/clapper", "property": "y", "times": [0, 0.1], "values": [4, 4]},
    {"path": "inside/clapper", "property": "angle", "times": [0], "values": [350]}]}]})");
  Frames(1);
  animator->Play("Out");
  // Play applies the first values without waiting for a frame. Only y has a track, so x keeps its
  // 1.
  EXPECT_EQ(clapper->LocalPosition(), (Vector3{1, 4, 0}));
  Frames(1);
  EXPECT_NEAR(clapper->LocalAngle(), 350, kPrecision);
  Frames(1);
  // Out ends at 0.1 s, its last key, and one frame later 0.1 of the 0.2 s of fading are over: y is
  // half way from 4 back to 2. The angle goes from 350 to 10 through 0 and not through 180.
  EXPECT_EQ(clapper->LocalPosition(), (Vector3{1, 3, 0})) << "half of the fade";
  EXPECT_NEAR(DeltaAngle(clapper->LocalAngle(), 0), 0, kPrecision) << "the shorter way";
  Frames(1);
  EXPECT_EQ(clapper->LocalPosition(), (Vector3{1, 2, 0}));
  // Rest has no tracks, so once the fade is over a position set by hand must stay.
  clapper->SetLocalPosition({5, 5, 0});
  Frames(1);
  EXPECT_EQ(clapper->LocalPosition(), (Vector3{5, 5, 0})) << "and is then left alone";
}

TEST_F(AnimatorTest, EventsCallMethodsByName) {
  Animate(R"({"states": [{"name": "Ring", "loop": true, "length": 0.2, "events": [
    {"time": 0.15, "method": "Say", "text": "dong"},
    {"time": 0, "method": "Ring"},
    {"time": 0.2, "method": "Ring", "number": 3}]}, {"name": "End", "events": [
    {"method": "Leave"}, {"method": "Ring"}]}]})");
  Frames(1);
  // The exchange empties the list, so the next check sees just what is new.
  EXPECT_THAT(std::exchange(bell->heard, {}), ElementsAre("ring"));
  Frames(1);
  // From 0.1 to 0.2 s come the events at 0.15 and at the very end, then the one at 0 of the next
  // round: they go by time, not by their order in the text. The one with a number reaches the
  // overload that takes an int.
  EXPECT_THAT(std::exchange(bell->heard, {}), ElementsAre("dong", "ring 3", "ring"))
      << "the next round has begun";
  animator->fireEvents = false;
  Frames(4);
  EXPECT_THAT(bell->heard, IsEmpty());
  animator->fireEvents = true;
  animator->Play("End");
  // Leave destroys the object in the middle of the list of events, with the Animator that is
  // calling them. The Ring after it has nobody left to hear it, and that must not be logged.
  Ref<SceneObject> left = object;
  Frames(1);
  EXPECT_FALSE(left) << "it may end itself";
  EXPECT_THAT(logged, IsEmpty());
}

TEST_F(AnimatorTest, RestsWhileInactiveAndGoesOn) {
  Animate(R"({"states": [{"name": "Move", "length": 1, "tracks": [
    {"property": "x", "ease": "Linear", "times": [0, 1], "values": [0, 10]}]}]})");
  // One frame runs before the counting, so what the start allocates is not counted.
  Frames(1);
  const Allocations allocations;
  Frames(1);
  EXPECT_EQ(allocations.Count(), 0u);
  object->SetActive(false);
  Frames(5);
  object->SetActive(true);
  animator->speed = 2;
  Frames(1);
  // Two frames bring x to 2, the five inactive ones add nothing, and the last at double speed adds
  // 2 more.
  EXPECT_NEAR(object->transform->Position().x, 4, kPrecision);
}

TEST_F(AnimatorTest, TellsWhatIsWrongAndPlaysTheRest) {
  Animate(
      R"({"triggers": ["Go"], "states": [{"name": "Move", "length": 1, "events": [{"method": "Fly"}], "tracks": [
    {"path": "inside/heart", "property": "x", "times": [0], "values": [1]},
    {"property": "Bell.heard", "times": [0], "values": [1]},
    {"property": "Bell.picture", "times": [0], "values": [1]},
    {"property": "Gong.rings", "times": [0], "values": [1]},
    {"property": "y", "times": [0, 1], "values": [1]},
    {"property": "x", "times": [0], "values": [7]}]}],
    "transitions": [{"to": "Nowhere"}, {"to": "Move", "when": ["went"]}, {"to": "Move", "when": ["Go > x"]}]})");
  // The lone value of the y track still applies, and the last track works although others before
  // it are refused.
  Frames(2);
  EXPECT_EQ(object->transform->Position(), (Vector3{7, 1, 0}));
  // The exact list also shows that two frames do not repeat a complaint. Mistakes within the
  // controller come first, then those that show when its tracks meet the object, then the missing
  // method.
  EXPECT_THAT(logged,
              ElementsAre(HasSubstr("2 times for 1 values"), HasSubstr("\"Nowhere\""), HasSubstr("\"went\""),
                          HasSubstr("no number"), HasSubstr("\"heart\" is not below it"),
                          HasSubstr("\"heard\" is no public field"), HasSubstr("other values"),
                          HasSubstr("has no Gong"), HasSubstr("\"Fly\"")));
}

TEST_F(AnimatorTest, WithoutAControllerItDoesNothing) {
  animator = object->Add<Animator>();
  animator->SetTrigger("Ring");
  animator->Play("Ring");
  Frames(2);
  EXPECT_EQ(animator->StateName(), "");
}

}  // namespace
