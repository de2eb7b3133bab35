/*
 * Runs each switch in a fixed order: start events, the change itself, the new state, end events,
 * and then AfterSwitch.
 */
#include "framework/actions/ActionSwitch.h"

void ActionSwitch::Switch(bool isOn) {
  if (!IsEnabled() || !CanSwitch()) return;
  isOn ? Tell(ExecuteStart, OnExecuteStart) : Tell(RevertStart, OnRevertStart);
  Show(isOn);
  SetIsOn(isOn);
  isOn ? Tell(ExecuteEnd, OnExecuteEnd) : Tell(RevertEnd, OnRevertEnd);
  AfterSwitch();
}

// If ShowOther calls Execute or Revert, their events come between the two toggle events, and
// AfterSwitch runs twice.
void ActionSwitch::Toggle() {
  if (!IsEnabled()) return;
  Tell(ToggleStart, OnToggleStart);
  ShowOther();
  Tell(ToggleEnd, OnToggleEnd);
  AfterSwitch();
}
