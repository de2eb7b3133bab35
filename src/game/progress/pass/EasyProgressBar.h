#pragma once

#include "engine/controls/LayoutElementControl.h"
#include "engine/objects/Routine.h"

// A bar that is as long as the number that it shows.
class EasyProgressBar : public Component {
 public:
  Ref<LayoutElementControl> layoutElement;

  Event<int> OnProgressBarUpdate, OnProgressBarUpdated;  // on the way, and at its end
  Event<> OnProgressBarStartUpdate;

  void UpdateProgressBar(int reachValue, bool isInstant);  // only an instant one goes back
  void StopUpdateBar() { _filling.Stop(); }

 private:
  Routine Fill();
  void Show(int value);

  int _currentProgress = 0, _progressReachValue = 0;
  RoutineHandle _filling;
};
