#pragma once

#include <span>
#include <string_view>

#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/events/Interogation.h"
#include "framework/interaction/Refusal.h"
#include "framework/interaction/SocketHandlerTagData.h"

struct DraggableEventData;
struct ReceiveData;
class Socket;
class Zone;
struct ZoneEventData;

// The item's side of lying in a socket: which kinds of place it fits, in which it is, and what happens to it
// there.
class SocketHandlerBase : public Component {
 public:
  class FrameworkSocketDelegate : public FrameworkEventOf<Socket*> {};

  std::vector<SocketHandlerTagData> tagData;
  FrameworkSocketDelegate socketEnter, socketExit;  // it is held over one that would take it
  FrameworkSocketDelegate socketReceiving, socketReceived, socketRemove;
  FrameworkEventTransform SendEnterExitTarget;  // with the socket's transform
  FrameworkEventTransform SendReceiveRemoveTarget;

  // --- what happens ---

  using SocketDelegate = Event<Socket*>;
  SocketDelegate onBeforeRecevingTry, onAfterRecevingTry;  // around every attempt, refused ones too
  SocketDelegate onReceivingBySocket;                      // accepted, and on its way
  SocketDelegate onReceivedBySocket;                       // in its place
  SocketDelegate onRemovedFromSocket;

  using SocketFullEventDelegate = Event<Socket*, ZoneEventData*, DraggableEventData*>;
  SocketFullEventDelegate onOverSocketEnter, onOverSocketExit, onOverSocketStay, onOverSocketDrag;

  // To another item of the same socket.
  using SocketEventDelegate = Event<SocketHandlerBase*>;
  SocketEventDelegate onSocketReceivingAction, onSocketReceivedAction;
  SocketEventDelegate onSocketRemovingAction, onSocketRemovedAction;

  // --- what others may refuse ---

  Interogation<Socket*, ZoneEventData*, DraggableEventData*> shouldBeReceivedBySocket;
  Interogation<Socket*> shouldBeRemovedFromSocket;

  // --- where it is ---

  NAMED("_currentSocket") Ref<Socket> CurrentSocket;
  bool InSocket() const { return CurrentSocket != nullptr; }
  RUNTIME bool takesRoom = true;  // false for one that only shows where another would go
  virtual bool DiscardFromCurrentSocket(bool drop) = 0;  // false when the socket keeps it
  virtual void DropInFront(Zone* zone) = 0;              // it falls past what stands behind the zone

  // --- what it fits: the first that does, or nullptr ---

  bool Fits(const Socket* socket);                         // by an enabled one
  SocketHandlerTagData* GetTagData(const Socket* socket);  // disabled ones too
  SocketHandlerTagData* GetTagData(const SocketTag* socketTag);
  SocketHandlerTagData* HasTag(const SocketTag* socketTag, bool includeDisabled = false);
  SocketHandlerTagData* HasTag(std::span<const Ref<SocketTag>> socketTags);  // in their order
  // A part of the name will do unless it has to be exact; only small letters find any.
  SocketHandlerTagData* HasTag(std::string_view socketTagName, bool exactComparison);
  void SetActiveTagData(SocketTag* tag, bool active);

  // --- what sockets ask and tell ---

  virtual bool OnlyHoverAndDontReceive(Socket* socket) = 0;
  virtual Refusal WhyNotInto(Socket* socket, ZoneEventData* zone, DraggableEventData* event) = 0;
  bool ShouldBeReceivedBySocket(Socket* socket, ZoneEventData* zone, DraggableEventData* event) {
    return !WhyNotInto(socket, zone, event);
  }
  bool ShouldBeRemovedFromSocket(Socket* socket) const { return shouldBeRemovedFromSocket.AllTrue(socket); }

  void ReceivingBySocket(Socket* socket);
  // Brings it to its place; the socket hears when it is there.
  virtual void ReceivedBySocket(Socket* socket, ZoneEventData* zone, const ReceiveData& data) = 0;
  virtual void RemovingFromSocket() = 0;
  virtual void RemovedFromSocket(Socket* socket, bool setNullParent);

  virtual void OnOverSocketEnter(Socket* socket, ZoneEventData* zone, DraggableEventData* event);
  virtual void OnOverSocketExit(Socket* socket, ZoneEventData* zone, DraggableEventData* event);
  virtual void OnOverSocketStay(Socket* socket, ZoneEventData* zone, DraggableEventData* event);
  void OnOverSocketDrag(Socket* socket, ZoneEventData* zone, DraggableEventData* event) {
    onOverSocketDrag(socket, zone, event);
  }

 private:
  template <class Predicate>
  SocketHandlerTagData* FirstTagData(Predicate&& fits);
};
