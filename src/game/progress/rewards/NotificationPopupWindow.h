#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Task.h"
#include "engine/tween/Tween.h"

// A window over the dimmed screen.
class NotificationPopupWindow : public Component {
 public:
  float scaleFrom = 0, scaleTo = 1;  // its size while it is closed and open
  MAYBE Ref<Button> closeButton;
  MAYBE Ref<Button> oKButton;  // closes it only after Setup

  void Setup();  // until it closes
  void Setup(const Handler<void()>& onClick);
  Task<> Open();
  Task<> Close();

 private:
  void OnStart() override;
  Task<> DoScale(float size);

  TweenHandle _currentTween;
  bool _isOpen = false;
};
