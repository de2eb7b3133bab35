#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

struct DraggableEventData;
class Socket;
class SocketHandlerBase;
struct ZoneEventData;

// What lies on a tray comes along over other places, and hears of them as if it were held there itself: food
// is eaten from its plate.
//
// One that is switched off in the beginning never tells anything.
class SocketEventTransmiter : public Component {
 private:
  using Operation = void (SocketHandlerBase::*)(Socket*, ZoneEventData*, DraggableEventData*);

  void OnCreate() override { _isUsed = IsEnabled(); }
  void OnStart() override;
  template <Operation operation>
  void Tell(Socket* socket, ZoneEventData* zone, DraggableEventData* event);

  Ref<Socket> _targetSocket;
  bool _isUsed = false;
};
