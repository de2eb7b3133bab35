#pragma once

#include "engine/controls/Button.h"
#include "engine/maths/AnimationCurve.h"
#include "framework/events/FrameworkEvent.h"

// Changes the size of the button beside it when that is tapped. The button can be tapped again when the
// effect is over; without doScale, never.
class UIButtonPressEffect : public Component {
 public:
  bool doScale = false;
  AnimationCurve xScaleEffect, yScaleEffect;
  float duration = 0.5f;  // seconds
  float xScale = 0, yScale = 0;
  FrameworkEvent onStart, onEnd;

 private:
  void OnCreate() override;
  void Press();
  void Release();

  Ref<Button> _button;
  bool _wasInteractable = true;
};
