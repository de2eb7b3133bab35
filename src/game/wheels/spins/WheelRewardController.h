#pragma once

#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/pass/WheelBases.h"

// Gives what the wheel beside it has won.
class WheelRewardController : public WheelRewardControllerBase {
 public:
  struct WheelPrize {
    MAYBE Ref<OrvelPassRewardData> rewardData;
    Vector2 Angle;  // see FieldAt

    void CheckContent() const;
  };

  int rewardMultiplier = 1;  // how many times it is given
  std::string rewardSource;  // for reports
  NOT_STORED std::vector<WheelPrize> wheelPrizeZones;

  void ChangePrize(int index, OrvelPassRewardData* data);

 private:
  void OnCreate() override;
  void GivePrize(float angle);

  AnalyticsEventPipe _analytics;
};
