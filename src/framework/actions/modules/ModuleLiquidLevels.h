#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/utility/NotCopied.h"

// Keeps the surface of what is in a container in step with it, a little tilted.
class ModuleLiquidLevels {
 public:
  Ref<Transform> target;  // the surface
  float amount = 0;       // from 0, empty, to 1
  float height = 0;       // world units in depth between empty and full
  float orientation = 0;  // which way it tilts, in half turns
  Vector2 scale, move;    // notes for designers

  void Update(float angle);  // the container's, in each frame
  void Tint(const Color& color);

  static Vector3 CalculateRotation(float orientation, float angle);  // in degrees about each axis

 private:
  struct Found {
    std::vector<Ref<SpriteRenderer>> sprites;  // hidden ones too
    bool isReady = false;
  };
  NotCopied<Found> _found;
};
