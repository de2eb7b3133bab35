#pragma once

#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/Zone.h"

class Draggable;
class Socket;
class SocketHandlerBase;
class SocketTag;

// Base of what lets actions happen to the item that a place deals with. An event is told only when an action
// is among its listeners, and the first one is aimed at the item.
class ActionTransmitter : public Component {
 public:
  ~ActionTransmitter() override = 0;

 protected:
  static void Send(FrameworkEvent& event, const Component* item);
};

inline ActionTransmitter::~ActionTransmitter() = default;

// For the items of a socket. Tags are the socket's: without them it is any.
class SocketActionTransmiter : public ActionTransmitter {
 public:
  Ref<Socket> socket;  // on its own object unless set
  std::vector<Ref<SocketTag>> tags;
  FrameworkEvent OnSocketReceiving, OnSocketReceived, OnSocketRemoved;

 private:
  void OnStart() override;
  void Tell(FrameworkEvent& event, const SocketHandlerBase* item);
};

// For the items that are held over a zone. Tags are the item's: without them it is any.
class ZoneActionTransmiter : public ActionTransmitter {
 public:
  Ref<Zone> zone;  // on its own object unless set
  std::vector<Ref<SocketTag>> tags;
  // Whoever touches an item that lies in a socket there does not bring it.
  bool ignoreAfterRemovedFromSocket = true;
  FrameworkEvent OnZoneEnter, OnZoneExit;

 private:
  void OnStart() override;
  void Enter(ZoneEventData*, DraggableEventData* item);
  void Tell(FrameworkEvent& event, const Draggable* thing);
};
