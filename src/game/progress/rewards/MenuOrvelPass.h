#pragma once

#include "engine/controls/Button.h"
#include "engine/time/Date.h"
#include "framework/events/FrameworkEvent.h"
#include "game/progress/rewards/RoomButtons.h"

// The way to the season pass, with the time that is left of it. A pass takes ten days. The first one begins a
// day after the game was first played, each other one when a child comes back long after the end of the last.
class MenuOrvelPass : public RoomButtons {
 public:
  Ref<Button> OrvelPassButton;            // template
  FrameworkEvent TutorialShouldStartNow;  // the button has been there for a moment

  static std::optional<Date::Ticks> TimeLeft();  // of the pass; more than ten days before it begins

  void ShowButtons(bool isInstant) override;
  void HideButtons() override;
  void SwitchToPass();

 private:
  void OnCreate() override;
  void SetPassTimer();
  static void FollowClock();
  static void BeginAnew();
  void ShowTutorial() { TutorialShouldStartNow.Invoke(); }

  Ref<Button> _cloneButton;
};
