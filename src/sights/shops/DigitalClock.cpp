/*
 * Writes the local hours and minutes into a text on a repeating timer.
 */
#include "sights/shops/DigitalClock.h"

#include "engine/objects/SceneObject.h"
#include "engine/time/Date.h"

void DigitalClock::StartUpdateTime() {
  // Starting twice must not set up a second timer.
  if (IsInvoking(&DigitalClock::UpdateTime)) return;
  Invoke(&DigitalClock::UpdateTime, 1, float(updateTimeAfter));
}

void DigitalClock::UpdateTime() {
  if (clockText) clockText->text = Date::Local().Format("%H:%M");
}

void DigitalClock::Show(bool isShown) {
  if (clockText) clockText->object->SetActive(isShown);
}

void DigitalClock::ShowHideTime() { Show(clockText && !clockText->object->IsActive()); }
