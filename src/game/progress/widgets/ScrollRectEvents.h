#pragma once

#include "engine/controls/ScrollViewControl.h"
#include "framework/events/FrameworkEvent.h"

// Tells whether the scroll view beside it shows one of its ends. It repeats itself whenever that moves.
class ScrollRectEvents : public Component {
 public:
  FrameworkEvent onReachedLeft, onReachedRight, onInBetween;

 private:
  void OnStart() override;
  void Tell(Vector2 position);
};
