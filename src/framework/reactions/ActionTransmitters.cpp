#include "framework/reactions/ActionTransmitters.h"

#include "framework/actions/ActionBase.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/Debug.h"

void ActionTransmitter::Send(FrameworkEvent& event, const Component* item) {
  for (const auto& listener : event.listeners) {
    auto* action = As<ActionBase>(listener.targetObject.Get());
    if (!action) continue;
    action->target = item->transform;
    return event.Invoke();
  }
}

// --- sockets ---

void SocketActionTransmiter::OnStart() {
  if (!socket) socket = Get<Socket>();
  if (!socket) {
    return Debug::LogErrorCat(Class().name, " required socket missing from ", object->name);
  }
  socket->onReceivingHandlerBase +=
      {this, [this](const SocketHandlerBase* item) { Tell(OnSocketReceiving, item); }};
  socket->onReceivedHandlerBase +=
      {this, [this](const SocketHandlerBase* item) { Tell(OnSocketReceived, item); }};
  socket->onRemovedHandlerBase +=
      {this, [this](const SocketHandlerBase* item) { Tell(OnSocketRemoved, item); }};
}

void SocketActionTransmiter::Tell(FrameworkEvent& event, const SocketHandlerBase* item) {
  if (IsEnabled() && (tags.empty() || socket->HasTag(tags))) Send(event, item);
}

// --- zones ---

void ZoneActionTransmiter::OnStart() {
  if (!zone) zone = Get<Zone>();
  if (!zone) return Debug::LogErrorCat(Class().name, " required zone missing from ", object->name);
  zone->onDraggableEnter += {this, &ZoneActionTransmiter::Enter};
  zone->onDraggableExit +=
      {this, [this](ZoneEventData*, DraggableEventData* item) { Tell(OnZoneExit, item->draggable); }};
}

void ZoneActionTransmiter::Enter(ZoneEventData*, DraggableEventData* item) {
  const auto* handler = item->draggable->Get<SocketHandlerBase>();
  const bool wasThere = handler && handler->InSocket();
  if (!wasThere || !ignoreAfterRemovedFromSocket) Tell(OnZoneEnter, item->draggable);
}

void ZoneActionTransmiter::Tell(FrameworkEvent& event, const Draggable* thing) {
  auto* item = thing->Get<SocketHandlerBase>();
  if (IsEnabled() && item && (tags.empty() || item->HasTag(tags))) Send(event, item);
}
