#pragma once

#include "engine/objects/Transform.h"

// Makes something larger on wide screens.
class ScreenRatioBehaviour : public Component {
 public:
  float minimum = 0, maximum = 0;  // on a tablet, and on a long phone
  bool scaleParent = false;        // its own object, whatever the name says

  float GetScreenScaleNormalizedValue() const;

 private:
  void OnStart() override;
};
