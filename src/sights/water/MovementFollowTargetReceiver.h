#pragma once

#include "sights/water/FishMovement.h"
#include "sights/water/FollowReceiverBase.h"

// Fish follow what is held over the water.
class MovementFollowTargetReceiver : public FollowReceiverBase {
 public:
  bool repeatFollowOrder = false;     // for as long as it is held there
  float followOrderIntervall = 0.5f;  // seconds
  Vector3 followOffset;
  MAYBE std::vector<Ref<FishMovement>> items;
  bool goToConstantOffset = false;  // they go to that place instead
  Vector2 goToConstantOffsetWorld;

  void FollowTarget(Transform* target) override;

 private:
  std::optional<float> OrderInterval() const override {
    return repeatFollowOrder ? std::optional(followOrderIntervall) : std::nullopt;
  }
};
