/*
 * Declares a component that listens to one socket, turns away what is no dish, and empties or uses
 * up what it holds when CleanPlates is called.
 */
#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/identity/KeyTag.h"

class Socket;
class SocketHandlerBase;

// Keeps plates, trays and cups, and cleans them.
class Dishwasher : public Component {
 public:
  Ref<Socket> socket;
  Ref<KeyTag> plateKeyTag;

  void CleanPlates();

 private:
  void OnStart() override;
  void Receive(SocketHandlerBase* item);
  void Lose(SocketHandlerBase* item);
  bool IsDish(const SocketHandlerBase* item) const;
};
