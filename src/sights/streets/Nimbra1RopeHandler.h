#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/Clickable.h"

// A winch that is turned by hand: counter-clockwise its basket goes up.
class Nimbra1RopeHandler : public Component {
 public:
  Ref<Clickable> clickable;  // the crank
  Ref<Transform> rope;       // hangs from its pivot
  Ref<Transform> lever;      // what turns
  Ref<Transform> basket;
  bool goingRight = false;  // it was turned clockwise last
  MAYBE Ref<ActionAudioControl> soundAc;

 private:
  void OnStart() override;
  void PointerHold(HoldInputData finger);
  void MoveBasket();
  void StopSound();

  double _nextSound = 0;  // game time; before that the last one still plays
};
