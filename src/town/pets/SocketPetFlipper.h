#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Socket;
class SocketHandlerBase;

// Turns the pets that come into a socket to one side, so that none looks at the back of its chair.
class SocketPetFlipper : public Component {
 public:
  enum class FacingDirection { Left = 0, Right = 1 };

  MAYBE Ref<Socket> petSocket;  // the one on its own object unless set
  FacingDirection desiredFacingDirection = FacingDirection::Left;

 private:
  void OnStart() override;
  void Turn(SocketHandlerBase* item) const;
};
