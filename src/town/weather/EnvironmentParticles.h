#pragma once

#include "engine/maths/Gradient.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Tween.h"

// Rain or snow above one piece of a room: all particle systems on its object and below, which come and go
// softly.
class EnvironmentParticles : public Component {
 public:
  struct Settings {
    float velocityRange = 10;
  };
  NOT_STORED Gradient originalGradient;  // of the particles' colours over their life
  NOT_STORED Gradient fadeOutGradient;   // the same when nothing can be seen of them

  bool IsOn() const { return _isOn; }
  void Play();
  void Stop();
  void Clear();
  void FadeIn(float seconds);
  void FadeOut(float seconds);  // and clears the air

  void RecalculateXShapeScale();  // as wide as the room

 private:
  template <class Act>
  void ForAll(Act&& act);
  void Fade(float strength, float seconds);
  void Show(float strength);
  void End();

  bool _isOn = false;
  float _strength = 0;  // 1 is the original gradient
  TweenHandle _fade;

 public:
  // Kept for files.
  KEPT_BEFORE(originalGradient) Settings settings;
};
