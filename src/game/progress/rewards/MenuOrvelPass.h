#pragma once

#include "engine/controls/Button.h"
#include "engine/time/Date.h"
#include "framework/events/FrameworkEvent.h"
#include "game/progress/rewards/RoomButtons.h"

// What is known of earlier passes. Clocks are wrong now and then: after the battery was flat, or when
// somebody has set them. When the clock is right again, the pass of that time goes on as it was.
struct STORED PassHistory {
  std::vector<std::int64_t> starts;  // of all passes that may still count, in ticks
  std::int64_t begunAnew = 0;        // start of the last pass that began without progress
  std::string progress;  // what had been earned before that, until it is sure that the clock was right
};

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
