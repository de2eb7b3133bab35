#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/objects/Component.h"
#include "engine/objects/Event.h"

// A board with buttons to pop.
class MiniGamePopItLevel : public Component {
 public:
  Ref<Sprite> defaultBackground, rainbowBackground;

  Event<int> OnSolved;  // the last of so many buttons has popped

  void ShowRainbow(bool isShown);

 private:
  void OnCreate() override;
  void CountPop();

  int _buttons = 0, _remainingPops = 0;
};
