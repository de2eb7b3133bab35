#pragma once

#include "framework/navigation/RoomNavigator.h"

// A door behind which the camera begins at a place of its own.
class RoomNavigatorWithPosition : public RoomNavigator {
 public:
  float startLocationXPosition = 0;  // in the world of that room

 private:
  void Navigate() override;
};
