#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/actions/ModuleAction.h"
#include "framework/actions/modules/ActionModuleTransformCurves.h"

// Moves, turns and scales its target along curves, and back.
class ActionTransformCurves : public ModuleAction<ActionBase> {
 public:
  using AnimationType = ActionModuleTransformCurves::AnimationType;

  ActionModuleTransformCurves curves;

  ActionModuleTransformCurves::Module* GetModule(AnimationType type);  // the first one, or nullptr

  // For the next run of the first module of that kind, if there is one.
  void SetPositionValues(float x, float y) { SetValues(AnimationType::Position, {x, y}); }
  void SetLocalPositionValues(float x, float y) { SetValues(AnimationType::LocalPosition, {x, y}); }
  void SetFreeScaleValues(float x, float y) { SetValues(AnimationType::FreeScale, {x, y}); }
  void SetRotationValues(float rotation) { SetValue(AnimationType::Rotation, rotation); }
  void SetLocalRotationValues(float rotation) { SetValue(AnimationType::LocalRotation, rotation); }
  void SetUniformScaleValues(float scale) { SetValue(AnimationType::UniformScale, scale); }
  void SetValueForModule(int index, float x, float y);

 private:
  ActionModule& Module() override { return curves; }
  void SetValues(AnimationType type, Vector2 value);
  void SetValue(AnimationType type, float x);
};
