/*
 * Two actions of the same build, each handing its own module to ModuleAction and adding a Revert
 * that takes a speed.
 */
#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/actions/ModuleAction.h"
#include "framework/actions/modules/ActionModulePunch.h"

// Lets its target swing, and goes back to the pose that content sets.
class ActionTransformPunch : public ModuleAction<ActionBase> {
 public:
  ActionModulePunch m_punch;

  using ModuleAction<ActionBase>::Revert;
  // The speed stays in the module, so a later Revert() without one uses it too. It is stored even
  // while the action is disabled.
  void Revert(float revertSpeed) {
    m_punch.revertSpeed = revertSpeed;
    Revert();
  }

 private:
  ActionModule& Module() override { return m_punch; }
};

class ActionTransformShake : public ModuleAction<ActionBase> {
 public:
  ActionModuleShake m_shake;

  using ModuleAction<ActionBase>::Revert;
  void Revert(float revertSpeed) {
    m_shake.revertSpeed = revertSpeed;
    Revert();
  }

 private:
  ActionModule& Module() override { return m_shake; }
};
