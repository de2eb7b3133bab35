#pragma once

#include "framework/actions/modules/ActionModule.h"

class Room;

// Turns its target to an angle: clockwise by `rotation`, and back to `origin`, which counts anticlockwise.
class ActionModuleTransformRotation : public ActionModule {
 public:
  PosRotType type = PosRotType::Local;
  RotateMode mode = RotateMode::Shortest;
  AnimateType animationType = AnimateType::Simple;
  float rotation = 90;  // degrees; with ChangeBy by how much, anticlockwise
  float origin = 0;
  float difference = 0;     // one step
  float savedProgress = 0;  // seconds of the tween that are left out

  void UpdateByAnimateType(int steps);  // forwards, or back below 0

 private:
  void Play(const Run& run) override;
  void BeforeSave(Room* room) override;
  void PlayOn() override { PlayOnFromRewind(); }
  float Goal(const Run& run) const;
  bool IsAdding() const { return mode == RotateMode::AddToWorld || mode == RotateMode::AddToOwn; }
};
