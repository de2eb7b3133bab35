#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/actions/ModuleAction.h"
#include "framework/actions/modules/ActionModuleParticleSystemControl.h"

// Plays and stops the particles of its target. Those that end by themselves are never on: each ExecuteRevert
// plays them again.
class ActionParticleSystemControl : public ModuleAction<ActionBase> {
 public:
  ActionModuleParticleSystemControl control;

  void Execute() override;
  void Revert() override;
  void Halt();
  void Clear() { control.Clear(); }

 private:
  void OnStart() override;
  ActionModule& Module() override { return control; }
  bool IsPutAway() const;

  bool _wasCalled = false;
};
