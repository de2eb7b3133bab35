#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/screens/UIScreenController.h"
#include "game/wheels/spins/UIRewardScreenRoboWheel.h"

class WheelRewardController;

// A prize that may come on the robot's wheel.
struct MinigameWheelElement {
  Ref<OrvelPassRewardData> miniGameRewardData;
  Ref<Sprite> TextureOnWheel;

  void CheckContent() const { OrvelPassRewardData::RefuseToy(miniGameRewardData); }
};

// Puts other prizes on the robot's wheel each time that it is made, and shows what it has given.
class RoboVacumRewardReceiveController : public Component {
 public:
  Ref<ParticleSystem> ps;                                // for the special ones
  std::vector<Ref<OrvelPassRewardData>> specialRewards;  // celebrated before they are shown
  Ref<UIScreenController> uIScreenController;
  Ref<UIRewardScreenRoboWheel> rewardScreen2;
  std::vector<MinigameWheelElement> minigameRewards;                        // from which it draws
  std::vector<int> indexToChange;                                           // the fields that get them
  TYPED("Image[]") std::vector<Ref<SpriteRenderer>> minigameRewardSprites;  // the pictures on those fields

  void CheckContent() const;

 private:
  void OnCreate() override;
  void ChangeWheelRewardsForMinigames(WheelRewardController& wheel);
  void ShowReward(const OrvelPassRewardData* reward);
  Task<> LoadRewardScreen();
  std::vector<Ref<Sprite>> Pictures(const OrvelPassRewardData& reward);

  AnalyticsEventPipe _analytics;
};
