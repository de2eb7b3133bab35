#pragma once

#include "town/things/DraggableTwins.h"

class Socket;

// Gloves, socks and shoes: one on a hand or foot brings the other one, but none to a baby in her arms.
class Gloves : public DraggableTwins {
 private:
  void FindSocketAndInstantiate(Socket* socket) override;
  bool MayGetTwin(const Socket* socket) const override;
};
