/*
 * Keeps a text at the current time from its start on; hiding the text leaves the timer running.
 */
#pragma once

#include "engine/text/TextMesh.h"

// Shows the hour.
class DigitalClock : public Component {
 public:
  MAYBE Ref<TextMesh> clockText;
  // A change counts once the timer is stopped and started again.
  int updateTimeAfter = 60;  // seconds

  void StartUpdateTime();
  void StopUpdateTime() { CancelInvoke(&DigitalClock::UpdateTime); }
  void ShowTime() { Show(true); }
  void HideTime() { Show(false); }
  void ShowHideTime();

 private:
  void OnStart() override { StartUpdateTime(); }
  void UpdateTime();
  void Show(bool isShown);
};
