#pragma once

#include "framework/actions/modules/ActionModule.h"

// Moves its target to a place, not by a distance unless told so.
class ActionModuleTransformPosition : public ActionModule {
 public:
  PosRotType type = PosRotType::Local;
  AnimateType animationType = AnimateType::Simple;
  Vector2 offset;           // where it goes; with ChangeBy, how far
  Vector2 origin;           // where it goes back to
  Vector2 difference;       // one step
  float savedProgress = 0;  // seconds of the tween that are left out

  void CalculateOffset(int steps);  // forwards, or back below 0

 private:
  void Play(const Run& run) override;
  Vector2 Goal(const Run& run) const;
};
