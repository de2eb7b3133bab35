#pragma once

#include "framework/events/FrameworkEvent.h"

// Stands on an item and lets designers react to what happens to it. Presses, releases and taps they find on
// the item itself.
class DraggableEvents : public Component {
 public:
  FrameworkEvent pointerHold;
  FrameworkEvent pointerDrag;
  FrameworkEvent pointerMoved;
  FrameworkEvent zoneDrag;
  FrameworkEvent zoneDrop;
  FrameworkEvent zoneEnter;
  FrameworkEvent zoneExit;
  FrameworkEvent zoneStay;
  FrameworkEvent fell;
  FrameworkEvent placed;
  FrameworkEvent droppedInAir;
  FrameworkEvent inAir;
  FrameworkEvent inAirEnd;
  FrameworkEvent destroyed;
  FrameworkEvent beforeRespawned;
  FrameworkEvent respawned;

 private:
  void OnStart() override;
};
