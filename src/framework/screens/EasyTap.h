#pragma once

#include "engine/controls/Pointers.h"

// A tap on it is a tap on the button. Small children do not aim at a cross: they tap the prize itself, or
// beside a window. Over the whole screen, behind a window, it is what the back key presses.
class EasyTap : public Component, public IPointerClick {
 public:
  NOT_STORED Ref<SceneObject> button;

  void Press() { Pointers::Tap(button); }
  void OnPointerClick(const PointerEvent&) override { Press(); }
  bool IsBehindWindow() const;  // that is in front of all others
};
