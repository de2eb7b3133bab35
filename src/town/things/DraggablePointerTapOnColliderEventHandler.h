#pragma once

#include "framework/events/FrameworkEvent.h"
#include "town/things/DraggableInsideColliderChecker.h"

// Tells when its item is tapped while it lies wholly inside its surface, and when it is taken away: the cake
// in the oven, not the one on the table.
class DraggablePointerTapOnColliderEventHandler : public DraggableInsideColliderChecker {
 public:
  FrameworkEvent Tapped;
  bool toggleColliderToTest = true;  // its object is there from a tap until the item is dragged
  FrameworkEvent LeftCollider;

  Event<> OnTapped, OnLeftCollider;

 private:
  void OnStart() override;
  void TellIfOver();
  void ItemLeft();
  void ShowColliderToTest(bool show);
};
