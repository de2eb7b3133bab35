/*
 * Drags a puppet with two hands about and reads how far the hands swing, lag behind and come to
 * rest. The fixture sets it far from the origin and steps twice before a test begins, so that its
 * position is not taken for a movement. Move shifts it a little in each frame, since the swing
 * depends on how it travels between frames.
 */
#include "town/components/Limbs.h"

#include <gmock/gmock.h>

#include "engine/maths/Maths.h"
#include "engine/objects/Copy.h"
#include "tests/TestGame.h"

namespace {

class LimbsTest : public testing::Test {
 protected:
  // Far from the middle of the world, with a hand on each side.
  LimbsTest() {
    SceneObject* puppet = SceneObject::CreateTemplate("puppet");
    puppet->transform->SetPosition({20, 5, 0});
    limbs = puppet->Add<Limbs>();
    for (const float side : {-1.0f, 1.0f}) {
      SceneObject* hand = SceneObject::CreateTemplate("hand", puppet->transform);
      hand->transform->SetLocalPosition({side, 0, 0});
      Limbs::Module module;
      module.transform = hand->transform;
      // The hands rest at -10 and 10 degrees, each turned to its own side.
      module.defaultRotation = side * 10;
      module.horizontalBalance = side;
      limbs->limbs.push_back(module);
    }
    BringToLife(puppet);
    game.Step(2);
  }
  // Gives a signed angle, so that 350 degrees reads as -10.
  float Angle(int index) const { return DeltaAngle(0, limbs->limbs[index].transform->Angle()); }
  void Move(Vector3 step, int frames) {
    for (int i = 0; i < frames; ++i) {
      limbs->transform->Move(step);
      game.Step();
    }
  }

  TestGame game;
  Limbs* limbs;
};

TEST_F(LimbsTest, StayBehindAndSwingBack) {
  EXPECT_NEAR(Angle(0), -10, 0.1f) << "where it stands is no movement";
  Move({0.5f, 0, 0}, 30);
  EXPECT_NEAR(Angle(0), -45, 1);
  EXPECT_NEAR(Angle(1), -45, 1);
  Move({-0.5f, 0, 0}, 30);
  EXPECT_NEAR(Angle(0), 45, 1);
  Move({0, -0.5f, 0}, 30);
  EXPECT_NEAR(Angle(0), -45, 1) << "both go up when it falls";
  EXPECT_NEAR(Angle(1), 45, 1);
  // Eight seconds without movement are enough for both hands to settle at their resting angles.
  game.Wait(8);
  EXPECT_NEAR(Angle(0), -10, 1);
  EXPECT_NEAR(Angle(1), 10, 1);

  limbs->SetFreeze(true);
  Move({0.5f, 0, 0}, 10);
  EXPECT_NEAR(Angle(0), -10, 1);
  limbs->SetFreeze(false);
  limbs->object->SetActive(false);
  // A jump made while the puppet is inactive must not start a swing when it comes back.
  limbs->transform->SetPosition({-20, 0, 0});
  limbs->object->SetActive(true);
  game.Step(3);
  EXPECT_NEAR(Angle(0), -10, 1) << "nobody saw it move";
}

// As a save finds them in a swing.
TEST_F(LimbsTest, HangAgainWhateverTurnedThem) {
  limbs->limbs[1].defaultRotation = 0;
  game.Wait(8);
  // Turned from outside while nothing moves: the hand has to find its way back to 0 without a
  // push.
  limbs->limbs[1].transform->SetLocalAngle(-30);
  game.Wait(8);
  EXPECT_NEAR(Angle(1), 0, 1);
}

TEST_F(LimbsTest, GiveBackThePoseTheyHad) {
  Move({0.5f, 0, 0}, 30);
  const float before = Angle(1);
  // With true the present pose is kept before the hands are reset, which SetFromCapture then
  // needs. Both act at once, without a frame between.
  limbs->SetToDefaults(true);
  EXPECT_NEAR(Angle(1), 10, 1e-3f);
  limbs->SetFromCapture();
  EXPECT_NEAR(Angle(1), before, 1e-3f);
  limbs->transform->SetLocalScale({-1, 1, 1});
  EXPECT_TRUE(limbs->IsModuleGlobalyFlipped(limbs->limbs[1]));
}

}  // namespace
