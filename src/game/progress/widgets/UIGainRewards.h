#pragma once

#include "engine/controls/Image.h"
#include "engine/maths/AnimationCurve.h"
#include "framework/actions/ActionAudioControl.h"

// Lets icons of what the player has won fly to where that is counted.
class UIGainRewards : public Component {
 public:
  Ref<Sprite> rewardSprite;
  int rewardCount = 0;
  Ref<Image> rewardTemplate;
  Ref<RectTransform> startPoint, endPoint;
  AnimationCurve xCurve, yCurve, scaleCurve;
  float delayBetweenRewards = 0.3f;  // seconds
  float duration = 1;                // seconds, of each
  MAYBE Ref<ActionAudioControl> gainSound;

  Event<> OnFlyComplet;  // the last icon has arrived

  void Settings(int rewardAmount, float delay, float seconds);
  void SetStartGatherPosition(const Vector3& position);  // in the world, as the next one
  void SetEndGatherPosition(const Vector3& position);
  void StartFlying();
  void Reset();  // nothing flies any more

 private:
  void OnCreate() override { CreateRewards(); }
  void CreateRewards();
  void DestroyRewards();
  void Fly(Image* reward, float delay);

  std::vector<Ref<Image>> _rewards;
};
