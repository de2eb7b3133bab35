/*
 * Puts position, rotation and scale of one transform module behind plain setters, and leaves the
 * running to ModuleAction, which reaches that module through Module(). The setters only store
 * numbers in the module and start nothing.
 */
#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/actions/ModuleAction.h"
#include "framework/actions/modules/ActionModuleTransform.h"

// Moves, turns and scales its target, and back.
template <class Base>
class TransformAction : public ModuleAction<Base> {
 public:
  // Pure, so that the template itself can't be created although it overrides Module(). The
  // definition below is still needed, because the destructor of a derived class calls this one.
  ~TransformAction() override = 0;

  ActionModuleTransform m_transform;

  // For the next run. Scales are uniform with a single number.
  void SetExecutePositionValue(Vector2 amount) { m_transform.position.offset = amount; }
  void SetRevertPositionValue(Vector2 amount) { m_transform.position.origin = amount; }
  void SetExecuteRotationValue(float amount) { m_transform.rotation.rotation = amount; }
  void SetRevertRotationValue(float amount) { m_transform.rotation.origin = amount; }
  // A single number fills both axes: 2 becomes {2, 2}.
  void SetExecuteScaleValue(float amount) { SetExecuteScaleValue(Vector2{amount, amount}); }
  void SetRevertScaleValue(float amount) { SetRevertScaleValue(Vector2{amount, amount}); }
  void SetExecuteScaleValue(Vector2 amount) { m_transform.scale.scale = amount; }
  void SetRevertScaleValue(Vector2 amount) { m_transform.scale.origin = amount; }

 private:
  ActionModule& Module() override { return m_transform; }
};

template <class Base>
TransformAction<Base>::~TransformAction() = default;

class ActionTransform : public TransformAction<ActionBase> {};
