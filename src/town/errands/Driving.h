#pragma once

#include <vector>

#include "engine/tween/Tween.h"
#include "framework/shell/sound/LoopedSound.h"

// How all that drives along the street looks and sounds: its body shakes, its wheels turn, its engine hums.
class RUNTIME Driving {
 public:
  void Shake(Transform* body, float strength);  // by at most so many world units up and down
  void Turn(Transform* wheel, bool isGoingLeft = false);
  void Hum(AudioClip* engine, Transform* vehicle);
  void End();

 private:
  TweenHandle _shaking;
  std::vector<TweenHandle> _turning;
  LoopedSound _engine;
};
