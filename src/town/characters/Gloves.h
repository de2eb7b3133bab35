#pragma once

#include "town/things/DraggableTwins.h"

class Socket;
class SpriteRenderer;

// Gloves, socks and shoes: one on a hand or foot brings the other one, but none to a baby in her arms. Off,
// they lie beside her, and are seen as a pair if there is an "other" below their picture.
class Gloves : public DraggableTwins {
 public:
  void FillReferences();  // both look the same

 private:
  void OnCreate() override;
  void FindSocketAndInstantiate(Socket* socket) override;
  bool MayGetTwin(const Socket* socket) const override;

  SpriteRenderer* Other() const;
  void ShowPair(const Socket* socket, bool isShown);
  void StepAside(const Socket* socket);
};
