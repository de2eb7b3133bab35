#pragma once

#include <optional>

#include "engine/objects/Routine.h"
#include "framework/interaction/SocketHandlerBase.h"

// Creatures follow what is held over a socket below it, as far as that would take it. Derived classes know
// them.
class FollowReceiverBase : public Component {
 public:
  ~FollowReceiverBase() override = 0;

  void StartFollowTarget(Transform* target);
  void StopFollowTarget() { StopRoutines(); }
  virtual void FollowTarget(Transform* target) = 0;

 protected:
  void OnStart() override;
  // Between two orders to go there, in seconds. None: there is only one.
  virtual std::optional<float> OrderInterval() const = 0;

  template <class Creature>
  static void Send(const std::vector<Ref<Creature>>& creatures, const Vector3& place) {
    for (Creature* creature : Existing(creatures)) creature->MoveTo(place, 0);
  }

 private:
  Routine FollowTargetLoop(Ref<Transform> target);
  void FollowHeldItem(SocketHandlerBase* handler) { StartFollowTarget(handler->transform); }
};
