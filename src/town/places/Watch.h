#pragma once

#include "framework/interaction/Socket.h"

// Hears what comes into some places and what leaves them: into somebody's hands, as long as she sits there.
//
//   Watch _hands{{this, &Game::TakeBall}, {this, &Game::LoseBall}};
//   _hands.Over({her->socketData.handLeft});  // in place of those before; {} ends it
class Watch {
 public:
  using Heard = Socket::SocketHandlerBaseDelegate::Entry;

  explicit Watch(Heard received) : _received(std::move(received)) {}
  Watch(Heard received, Heard removed) : _received(std::move(received)), _removed(std::move(removed)) {}

  void Over(const std::vector<Socket*>& places);
  const std::vector<Ref<Socket>>& Places() const { return _places; }

 private:
  void Listen(bool on);

  Heard _received;
  std::optional<Heard> _removed;
  std::vector<Ref<Socket>> _places;
};
