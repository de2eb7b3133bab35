#pragma once

#include "engine/controls/Pointers.h"

// A tap on it is a tap on the button. Small children do not aim at a cross: they tap the prize itself, or
// beside a window. The back key presses the button, too, if this lies behind the window in front, or else on
// the button itself.
class EasyTap : public Component, public IPointerClick {
 public:
  NOT_STORED Ref<SceneObject> button;  // what stands above it unless set

  void FillReferences() {
    if (const Transform* above = transform->Parent(); above && !button) button = above->object;
  }
  void Press() { Pointers::Tap(button); }
  void OnPointerClick(const PointerEvent&) override;
  bool IsBehindWindow() const;  // that is in front of all others
  bool IsOnButton() const;      // that a finger would meet
};
