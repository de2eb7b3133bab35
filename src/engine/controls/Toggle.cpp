/*
 * Switches between on and off with taps and keeps the mark in step.
 */
#include "engine/controls/Toggle.h"

void Toggle::SetOn(bool on) {
  if (isOn == on) return;
  // Set before the event, so listeners that read it find the new value.
  isOn = on;
  onValueChanged(on);
}

void Toggle::OnPointerClick(const PointerEvent&) {
  if (interactable) SetOn(!isOn);
}

void Toggle::OnLateUpdate() {
  Selectable::OnLateUpdate();
  if (mark) mark->SetEnabled(isOn);
}
