#pragma once

#include "engine/objects/Routine.h"
#include "engine/physics/Collider2D.h"

class Socket;
class SocketHandlerBase;

// Hands on to a socket whatever lands on it: a slide, a funnel. What the socket does not take falls through.
class ColliderGoToSocket : public Component {
 public:
  MAYBE Ref<Socket> socketToGoTo;
  float moveDownByThisAmount = 0.2f;           // world units, before it falls
  float waitAmountBeforeLettingItemGo = 0.1f;  // seconds

 private:
  void OnContactBegin(const ContactReport& contact) override;
  Routine HandOn(Ref<SocketHandlerBase> handler, Ref<Collider2D> landedOn);
};
