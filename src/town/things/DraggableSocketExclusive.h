#pragma once

#include "framework/identity/KeyTag.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/SocketHandlerBase.h"

class Socket;

// Limits how many things of a kind go into one socket: one hat to a head. A thing may also act on a socket
// without staying in it.
class DraggableSocketExclusive : public Component {
 public:
  FrameworkEventTransform Received, Removed;  // with the socket's transform
  std::vector<Ref<SocketTag>> socketTags;     // the kinds of socket that this is about
  std::vector<Ref<KeyTag>> keyTags;           // the kinds of thing that this is
  int limit = 1;                              // 0 fits no socket at all, below 0 there is no limit
  bool outOfSocket = false;                   // it leaves the socket as soon as it is received
  RawConditions::Block conditions;            // of the thing as source and the socket as target

  Event<DraggableSocketExclusive*, Socket*> onReceived, onRemoved;

  void CheckContent() const;
  int CheckForExclusives(const Socket* socket) const;  // how many of its kinds are there
  bool CheckForKeyTags(std::span<const Ref<KeyTag>> tags) const;

 private:
  void OnCreate() override;
  bool ShouldBeReceived(Socket* socket);
  void BeforeReceivingTry(Socket* socket);
  void AfterReceivingTry(Socket* socket);
  void AfterReceived(Socket* socket);
  void AfterRemoved(Socket* socket);
  bool IsAbout(const Socket* socket) const;

  STORED int overridenSocketMax = 0;  // the socket's own limit, while it is lifted
  Ref<SocketHandlerBase> _handler;
};
