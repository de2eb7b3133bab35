#pragma once

#include "engine/controls/Pointers.h"

// A tap on it is a tap on the button. Small children do not aim at a cross: they tap the prize itself, or
// beside a window. Over the whole screen, behind a window, it is what the back key presses.
// Many open a window with two taps: what has just come up takes no tap yet.
class EasyTap : public Component, public IPointerClick {
 public:
  NOT_STORED Ref<SceneObject> button;

  void Press() { Pointers::Tap(button); }
  void OnPointerClick(const PointerEvent&) override;
  bool IsBehindWindow() const;  // that is in front of all others

 private:
  void OnEnable() override { _secondsSeen = 0; }
  void OnUpdate() override;

  float _secondsSeen = 0;
};
