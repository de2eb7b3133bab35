#pragma once

#include "engine/objects/Component.h"

// Fades all controls on its object and below it.
class CanvasGroup : public Component {
 public:
  NOT_STORED float alpha = 1;
};
