#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/AnimationCurve.h"
#include "framework/utility/NotCopied.h"

// Lets what is in a container rise, grow and fade in by how full that is.
class ModuleLiquidTransform {
 public:
  Ref<Transform> target;
  Vector2 minPosition, maxPosition;                           // local, when it is empty and when it is full
  AnimationCurve scale = AnimationCurve::Linear();            // by the amount
  AnimationCurve alpha = AnimationCurve::Linear(0, 1, 1, 1);  // part of the sprites' own, by the amount
  float amount = 0;                                           // from 0, empty, to 1

  void Update();  // in each frame
  void Tint(const Color& color);

 private:
  struct Found {
    std::vector<std::pair<Ref<SpriteRenderer>, float>> sprites;  // with their own alphas
    bool isReady = false;
  };
  void FindSprites();

  NotCopied<Found> _found;
};
