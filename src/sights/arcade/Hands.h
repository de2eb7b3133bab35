#pragma once

#include <initializer_list>

#include "framework/interaction/Socket.h"

// Hears what comes into somebody's hands and what leaves them, as long as she sits there:
//
//   Hands _player{OfGuests(this, &Game::TakeBall), OfGuests(this, &Game::LoseBall)};
//   _player.Listen({her->socketData.handLeft});  // in place of those before; {} ends it
class Hands {
 public:
  using Heard = Socket::SocketHandlerBaseDelegate::Entry;

  explicit Hands(Heard received) : _received(std::move(received)) {}
  Hands(Heard received, Heard removed) : _received(std::move(received)), _removed(std::move(removed)) {}

  void Listen(std::initializer_list<Socket*> hands);
  const std::vector<Ref<Socket>>& All() const { return _hands; }

 private:
  void Listen(bool on);

  Heard _received;
  std::optional<Heard> _removed;
  std::vector<Ref<Socket>> _hands;
};
