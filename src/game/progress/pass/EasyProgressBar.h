#pragma once

#include "engine/controls/LayoutElementControl.h"
#include "engine/objects/Routine.h"

// A bar that is as long as the number that it shows.
class EasyProgressBar : public Component {
 public:
  Ref<LayoutElementControl> layoutElement;

  Event<int> OnProgressBarUpdate;  // on the way
  Event<> OnProgressBarStartUpdate;

  void UpdateProgressBar(int reachValue, bool isInstant);  // only with isInstant the bar can get shorter
  void StopUpdateBar() { _filling.Stop(); }

 private:
  Routine Fill();
  void Show(int value);

  int _currentProgress = 0, _progressReachValue = 0;
  RoutineHandle _filling;
};
