#pragma once

#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/identity/GuidComponent.h"

class Draggable;
class Socket;

// The other end of a chute: what has come down waits behind a hatch, and lies on the trolley once that has
// been opened.
class DraggableTransferOut : public Component {
 public:
  GuidReference roomSpawnPointReference;  // the spawn points are below that object
  Ref<Socket> behindDoorSocket, trolleySocket;
  MAYBE Ref<ActionSpriteAnimator> actionSpriteAnimator;  // of the hatch

 private:
  void OnCreate() override;
  void PutBehindDoor(Draggable* draggable);
  void LoadTrolley();
};
