/*
 * Checks that a TweenAnimation does what its fields say, without any other code that builds the
 * tween. The fixture makes one object with the component and steps ten frames a second; the tests
 * set the fields before the first step or before calling Play.
 */
#include "engine/animation/TweenAnimation.h"

#include <gtest/gtest.h>

#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"

namespace {

class TweenAnimationTest : public testing::Test {
 protected:
  TweenAnimationTest() { FrameLoop::SetFrameRate(10); }
  ~TweenAnimationTest() override { EndGame(); }

  static void Frames(int count) {
    while (count-- > 0) FrameLoop::Step();
  }

  TweenAnimation* animation = SceneObject::Create("sign")->Add<TweenAnimation>();
  // Has to stay below the animation, from which it is initialised.
  Transform* sign = animation->transform;
};

TEST_F(TweenAnimationTest, DoesWhatItsFieldsSay) {
  animation->animationType = TweenAnimation::AnimationType::LocalMove;
  animation->endValueV3 = {4, 0, 0};
  animation->easeType = Ease::Linear;
  // Five frames pass in the delay, and five more bring x to 2 of 4, so the duration left at its
  // default is one second.
  animation->delay = 0.5f;
  animation->hasOnComplete = true;
  bool isComplete = false;
  animation->onComplete += {animation, [&] { isComplete = true; }};
  Frames(5);
  EXPECT_NEAR(sign->LocalPosition().x, 0, 1e-3);
  Frames(5);
  EXPECT_NEAR(sign->LocalPosition().x, 2, 1e-3);
  EXPECT_FALSE(isComplete);
  Frames(6);
  EXPECT_NEAR(sign->LocalPosition().x, 4, 1e-3);
  EXPECT_TRUE(isComplete);
}

TEST_F(TweenAnimationTest, LeadsFromARelativeValueAndBack) {
  animation->autoPlay = false;
  animation->animationType = TweenAnimation::AnimationType::Scale;
  animation->optionalBool0 = true;
  animation->endValueFloat = 1;
  // Together these make the start 1 + 1 = 2, from which the scale returns to the 1 it had. Play
  // jumps to the 2 at once.
  animation->isRelative = animation->isFrom = true;
  Frames(2);
  EXPECT_EQ(sign->LocalScale().x, 1);
  animation->Play();
  EXPECT_EQ(sign->LocalScale().x, 2);
  Frames(11);
  EXPECT_EQ(sign->LocalScale().x, 1);

  animation->isActive = false;
  EXPECT_EQ(animation->Play(), nullptr);
}

}  // namespace
