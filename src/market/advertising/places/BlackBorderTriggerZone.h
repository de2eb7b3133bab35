#pragma once

#include "framework/input/IInput.h"
#include "framework/interaction/Zone.h"

// Keeps what a child holds below the band. The zone reaches further down than the band does, or things that
// are pushed down would leave the zone, and jump up again in the next frame.
class BlackBorderTriggerZone : public Component {
 public:
  Ref<Zone> zone;
  Ref<Transform> minLimit, maxLimit;  // corners of the area that is left to things

 private:
  void OnStart() override;
  void Limit(const HoldInputData& hold);
};
