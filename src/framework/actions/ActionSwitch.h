#pragma once

#include "engine/objects/Event.h"
#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"

// Base of what changes something at once, and tells before and after it.
class ActionSwitch : public ActionBase {
 public:
  Event<> ExecuteStart, ExecuteEnd, RevertStart, RevertEnd, ToggleStart, ToggleEnd;
  FrameworkEvent OnExecuteStart, OnExecuteEnd, OnRevertStart, OnRevertEnd, OnToggleStart, OnToggleEnd;

  void Execute() override { Switch(true); }
  void Revert() override { Switch(false); }
  virtual void Toggle();

 private:
  virtual bool CanSwitch() { return true; }
  virtual void Show(bool isOn) = 0;
  virtual void ShowOther() = 0;        // of what is shown now
  virtual void AfterSwitch() const {}  // when all have been told
  void Switch(bool isOn);
};
