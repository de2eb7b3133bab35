#pragma once

#include "engine/objects/DataAsset.h"

// How colliders slide and bounce.
class PhysicsMaterial2D : public DataAsset {
 public:
  float bounciness = 0;  // 1 bounces back as high as it fell
  float friction = 0.4f;
};
