#pragma once

#include "engine/objects/Component.h"

// Knows how fast the last thing fell that came into its trigger, for conditions.
class Nimbra15CheckDraggableVelocity : public Component {
 public:
  float yVelocity = 0;  // units a second

 private:
  void OnTriggerEnter(const ContactReport& contact) override;
};
