/*
 * A bus stop whose x position is 8, wherever its object stands.
 */
#pragma once

#include "engine/objects/Component.h"
#include "town/errands/IStreetBusMap.h"

class BusStop : public Component, public IStreetBusMap {
 public:
  static constexpr float kPlace = 8;
  float XPosition() const override { return kPlace; }
};
