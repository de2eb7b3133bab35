#pragma once

#include "engine/objects/Component.h"
#include "engine/tween/Tween.h"
#include "framework/shell/ManagerRunner.h"

// A way out of the room: a sign that sways until somebody takes it. The sign is the first child, the arrow on
// it the sign's first child; a door needs neither.
class NavigatorBase : public Component {
 public:
  bool doIdleTween = true;
  AnimationCurve idleCurve;

  void TapAnimation();

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  virtual void Navigate() = 0;

  void BeginIdleLoop();

  Ref<ManagerRunner> managerRunner;

 private:
  void KillTweens();
  void PutInMiddle();

  Ref<Transform> _circleTransform;
  Ref<Transform> _arrowTransform;
};
