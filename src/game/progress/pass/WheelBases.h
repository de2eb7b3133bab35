#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "game/progress/cards/OrvelPassRewardData.h"

// The wheels, as the pass knows them.

class WheelControllerBase : public Component {
 public:
  virtual void LetVipWin() = 0;  // with every spin from now on
};

// Gives what a wheel has won.
class WheelRewardControllerBase : public Component {
 public:
  Event<const OrvelPassRewardData*, int> OnReceiveReward;  // a prize, claimed already, and how often

  ~WheelRewardControllerBase() override = 0;
};
inline WheelRewardControllerBase::~WheelRewardControllerBase() = default;
