#pragma once

#include "engine/controls/RectTransform.h"
#include "engine/objects/Task.h"
#include "engine/tween/Tween.h"

// A bar that fills up to so many percent.
class ProgressBar : public Component {
 public:
  MAYBE Ref<RectTransform> progressBarFill;
  float duration = 1;  // seconds for the whole bar

  Event<> OnPercentBarFilled;

  void SetProgressBar(float value);       // at once
  Task<> UpdateProgressBar(float value);  // in its time, and never backwards
  void FillProgressBar(float value) { UpdateProgressBar(value); }

 private:
  void UpdateProgressBarVisually(float value);

  float _percent = 0, _shown = 0;
  TweenHandle _filling;
};
