#include "game/progress/pass/EasyProgressBar.h"

#include "engine/time/Time.h"

namespace {

constexpr float kBeforeFilling = 0.5f;  // seconds
constexpr float kPerThirtieth = 2;      // how much the bar grows in a thirtieth of a second

}  // namespace

void EasyProgressBar::UpdateProgressBar(int reachValue, bool isInstant) {
  if (reachValue == _currentProgress) return;
  _progressReachValue = reachValue;
  if (_filling.IsRunning()) return;
  if (isInstant) return Show(reachValue);
  _filling = Start(Fill());
}

void EasyProgressBar::Show(int value) {
  _currentProgress = value;
  layoutElement->preferredWidth = float(value);
}

Routine EasyProgressBar::Fill() {
  OnProgressBarStartUpdate();
  co_await Seconds(kBeforeFilling);
  while (_currentProgress < _progressReachValue) {
    Show(_currentProgress + std::max(RoundToInt(kPerThirtieth * Time::Thirtieths()), 1));
    co_await NextFrame();
    OnProgressBarUpdate(_currentProgress);
  }
}
