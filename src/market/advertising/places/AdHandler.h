#pragma once

#include "engine/objects/Component.h"

// Decides when the game shows one kind of ads.
class AdHandler : public Component {
 protected:
  virtual bool CanShow() const { return true; }
};
