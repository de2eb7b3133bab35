#pragma once

#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"

class Socket;
class SocketHandlerBase;

// A crane that people hang from. Each pull of its lever takes them a step down, from the lowest one up again.
class CraneRopeHandler : public Component {
 public:
  MAYBE Ref<Clickable> leverClickable;
  Ref<Transform> rope;
  Ref<Transform> hook;
  Ref<Transform> ropePos;             // the end of the rope, which the hook follows
  std::vector<float> leverRotations;  // degrees, from the lowest step to the highest
  MAYBE Ref<Socket> characterSocket;  // at the hook
  Ref<Transform> harnessTransform;    // fits itself to whoever hangs there
  Vector2 harnessDefaultPos;          // below the hook, while nobody does
  Ref<AudioClip> audioClip;
  int position = 4;    // from 0, the lowest, to 4
  int direction = 0;   // down; 1 is up
  bool canTap = true;  // the rope is at rest

 private:
  void OnStart() override;
  void Pull();
  void SetLeverRotation();
  void SetRope();
  void FollowRope();
  void RopeStopped();
  void SocketReceive(SocketHandlerBase* guest);
  void SocketRemove();

  LoopedSound _winch;
};
