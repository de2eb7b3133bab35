#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/utility/Framework.h"

namespace Framework::Core {

// Moves what comes into the socket beside it, so that the opening of a jug, its own socket, is in the middle.
class SocketLiquidItemOffset : public Component {
 private:
  void OnStart() override;
  void SetDraggableOffset(SocketHandlerBase* handler);

  Ref<Socket> _socket;
};

}  // namespace Framework::Core
