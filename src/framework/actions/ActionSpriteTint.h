#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/actions/ModuleAction.h"
#include "framework/actions/modules/ActionModuleSpriteTint.h"

// Gives the sprites of its target another colour, and back.
class ActionSpriteTint : public ModuleAction<ActionBase> {
 public:
  ActionModuleSpriteTint tint;

  // For the next run.
  void SetExecuteColor(Color color) { tint.executeValue = color; }
  void SetRevertColor(Color color) { tint.revertValue = color; }

 private:
  ActionModule& Module() override { return tint; }
};
