#pragma once

#include "framework/actions/modules/ActionModuleTransformPosition.h"
#include "framework/actions/modules/ActionModuleTransformRotation.h"
#include "framework/actions/modules/ActionModuleTransformScale.h"

class Room;

// Moves, turns and scales its target in one effect. The first of the three that takes part leads: its end is
// the end of all, and the others tell nothing of theirs.
class ActionModuleTransform : public ActionModule {
 public:
  bool doPosition = false;
  ActionModuleTransformPosition position;
  bool doRotation = false;
  ActionModuleTransformRotation rotation;
  bool doScale = false;
  ActionModuleTransformScale scale;

 private:
  void Play(const Run& run) override;
  void OnIntroduced(Component* owner) override;
  void MarkHalted() override;
  void BeforeSave(Room* room) override;
  void PlayOn() override;

  std::array<ActionModule*, 3> Members() { return {&position, &rotation, &scale}; }
};
