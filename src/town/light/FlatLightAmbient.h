#pragma once

#include "town/light/FlatLightPrimitive.h"

// Makes it darker or lighter indoors, all over the room.
class FlatLightAmbient : public FlatLightPrimitive {
 public:
  float amount = 0;  // below 0 it gets darker: -1 makes a night of each day

  void Toggle() { SetEnabled(!IsEnabled()); }

  void OnBeforeSerialize() { wasEnabled = IsEnabled(); }

 private:
  STORED bool wasEnabled = false;  // for other games of the family

  void OnEnable() override;
  void OnDisable() override;
};
