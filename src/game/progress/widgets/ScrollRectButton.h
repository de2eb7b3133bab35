#pragma once

#include "engine/controls/ScrollViewControl.h"
#include "framework/screens/ButtonEffect.h"

// Moves a scroll view as long as it is held. A finger that slides away on it drags the view that the button
// lies in, as with any button.
class ScrollRectButton : public ButtonEffect {
 public:
  MAYBE Ref<ScrollViewControl> scrollRect;
  float scrollValue = 0;      // of the way, in each thirtieth of a second
  bool scrollOnHold = false;  // twice as fast

 private:
  void OnUpdate() override;
};
