#pragma once

#include "sights/water/FishMovement.h"
#include "sights/water/FollowReceiverBase.h"

// An animal that walks about by itself.
class Nimbra1Movement : public FishMovement {};

// Animals come to what is held over a socket.
class Nimbra1MovementFollowTargetReceiver : public FollowReceiverBase {
 public:
  bool repeatFollowOrder = false;     // for as long as it is held there
  float followOrderIntervall = 0.5f;  // seconds
  Vector3 followOffset;
  MAYBE std::vector<Ref<Nimbra1Movement>> items;

  void FollowTarget(Transform* target) override {
    if (target) Send(items, target->Position() + followOffset);
  }

 private:
  std::optional<float> OrderInterval() const override {
    return repeatFollowOrder ? std::optional(followOrderIntervall) : std::nullopt;
  }
};
