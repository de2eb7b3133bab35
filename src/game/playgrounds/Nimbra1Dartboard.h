#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "town/places/SocketLimiter.h"

class Draggable;
class Socket;

// A dart that is thrown at it sticks there. One that only falls does not.
class Nimbra1Dartboard : public Component {
 public:
  bool leftSide = false;  // it takes those that fly to the left
  Ref<Socket> socket;
  Ref<SocketLimiter> limiter;  // its stringList: what the DataHolderString of a dart says

 private:
  // A dart may be let go in front of the board: then it never enters it.
  void OnTriggerStay(const ContactReport& contact) override;
  bool FliesHere(const Draggable* dart) const;
  bool IsDart(const Draggable* thing) const;
};
