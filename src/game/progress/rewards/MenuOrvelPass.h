#pragma once

#include "engine/controls/Button.h"
#include "engine/time/Date.h"
#include "framework/events/FrameworkEvent.h"
#include "game/progress/rewards/RoomButtons.h"

struct STORED PassStart {
  std::int64_t ticks = 0;
  int progress = 0;  // which of PassHistory's
};

// What is known of earlier passes. Clocks are wrong now and then: after the battery was flat, or when
// somebody has set them. When the clock is right again, the pass of that time goes on as it was, however long
// the child has played meanwhile.
struct STORED PassHistory {
  std::vector<PassStart> starts;
  std::vector<std::string> progress;  // each as it was when another one began to count
  int present = 0;                    // that counts now
  int diamonds = 0;                   // the player had so many then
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
  static void Leave(PassHistory& history);
  static void ReturnTo(int progress, PassHistory& history);
  static void BeginAnew();
  void ShowTutorial() { TutorialShouldStartNow.Invoke(); }

  Ref<Button> _cloneButton;
};
