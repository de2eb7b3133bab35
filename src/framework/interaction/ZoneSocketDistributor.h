#pragma once

#include "framework/interaction/Zone.h"

struct DraggableEventData;
class Socket;
class SocketHandlerBase;
struct ZoneEventData;

// A zone with several places, such as the hollows of a fruit crate: it chooses one for what is dropped on it.
class ZoneSocketDistributor : public Zone {
 public:
  enum class DistributeSettings { Closest = 0, FirstFree = 1, Random = 2 };

  DistributeSettings distributeSettings = DistributeSettings::Closest;
  std::vector<Ref<Socket>> sockets;  // those below it, once it has started

  // Instead of telling others.
  void OnDraggableDrop(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData) override;

 private:
  void OnStart() override;
  void AddToFirstSocket(SocketHandlerBase* handler, ZoneEventData* zone, DraggableEventData* event);
  void AddToRandomSocket(SocketHandlerBase* handler, ZoneEventData* zone, DraggableEventData* event);
  void AddToClosestSocket(SocketHandlerBase* handler, ZoneEventData* zone, DraggableEventData* event);

  STORED bool firstStart = false;  // whether it has collected its sockets
};
