/*
 * A component with a plain field, a property behind a getter and setter, and a setter that throws,
 * for tweens to change.
 */
#pragma once

#include <stdexcept>

#include "engine/maths/Color.h"
#include "engine/objects/Component.h"
#include "engine/tween/Tween.h"

class Lamp : public Component {
 public:
  Color color = Color::kWhite;
  TweenHandle glow;

  float Brightness() const { return _brightness; }
  void SetBrightness(float brightness) {
    if (brightness > 1) throw std::runtime_error("too bright");
    _brightness = brightness;
  }

 private:
  float _brightness = 0;
};
