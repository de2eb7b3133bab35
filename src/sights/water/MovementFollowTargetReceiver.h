#pragma once

#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "sights/water/FishMovement.h"

// Fish follow what is held over a socket, as far as it would take it.
class MovementFollowTargetReceiver : public Component {
 public:
  bool repeatFollowOrder = false;     // for as long as it is held there
  float followOrderIntervall = 0.5f;  // seconds
  Vector3 followOffset;
  std::vector<Ref<FishMovement>> items;
  bool goToConstantOffset = false;  // they go to that place instead
  Vector2 goToConstantOffsetWorld;

  void StartFollowTarget(Transform* target);
  void StopFollowTarget() { StopRoutines(); }
  void FollowTarget(Transform* target);

 private:
  void OnStart() override;
  Routine FollowTargetLoop(Ref<Transform> target);
  void Socket_onEnteringOverSocket(Socket*, SocketHandlerBase* handler) {
    StartFollowTarget(handler->transform);
  }

  Ref<Socket> socket;
};
