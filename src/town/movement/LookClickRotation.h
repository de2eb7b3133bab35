#pragma once

#include "engine/tween/Tween.h"
#include "framework/interaction/Clickable.h"

// Turns to whichever of its buttons is tapped: a weather vane, a telescope.
class LookClickRotation : public Component {
 public:
  MAYBE Ref<Transform> target;  // its own object unless set. Its upper end points there
  std::vector<Ref<Clickable>> clickables;
  float rotationTime = 1;             // seconds
  bool deactivateClickables = false;  // while it turns
  bool constantStartAngle = true;     // otherwise it starts as it is
  float startAngle = 30;              // degrees
  FrameworkEvent onRotationStart, onRotationStop;

  void ResetRotation() { TurnTo(_initialAngle); }
  void EnableClicks() { SwitchClicks(true); }
  void DisableClicks() { SwitchClicks(false); }

 private:
  void OnStart() override;
  void SwitchClicks(bool on);
  void TurnTowards(UpInputData tap);
  void TurnTo(float angle);
  void CallStopRotationEvent();

  float _initialAngle = 0;
  TweenHandle _turn;
};
