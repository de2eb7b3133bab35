#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/maths/Gradient.h"
#include "engine/objects/DataAsset.h"

// What the light looks like from day, 0, to night, 1.
class FlatLightManagerData : public DataAsset {
 public:
  NOT_STORED Gradient outside;
  NOT_STORED Gradient inside;
  // For what is always outdoors or always indoors, wherever the child is: the sky behind a window.
  NOT_STORED Gradient overrideOutside;
  NOT_STORED Gradient overrideInside;
  AnimationCurve defaultFalloff = AnimationCurve::Linear(0, 1, 1, 0);  // of lamps that have none
};
