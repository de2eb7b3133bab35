#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Socket;
class SocketHandlerBase;

// Moves what comes into the socket beside it, so that the opening of a jug, its own socket, is in the middle.
class SocketLiquidItemOffset : public Component {
 private:
  void OnStart() override;
  void SetDraggableOffset(SocketHandlerBase* handler);

  Ref<Socket> _socket;
};
