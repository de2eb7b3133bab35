#include "game/progress/widgets/ProgressBar.h"

#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr float kFullBar = 380;  // layout units
constexpr float kAll = 100;      // percent

}  // namespace

void ProgressBar::SetProgressBar(float value) {
  _filling->Kill();
  _percent = value;
  UpdateProgressBarVisually(value);
}

void ProgressBar::UpdateProgressBarVisually(float value) {
  _shown = value;
  if (!progressBarFill) return;
  progressBarFill->SetOffsetMax({kFullBar * (Clamp01(value / kAll) - 1), progressBarFill->OffsetMax().y});
}

Task<> ProgressBar::UpdateProgressBar(float value) {
  if (_percent >= value) co_return;
  _percent = value;
  _filling->Kill();
  const float way = std::min(value, kAll) - _shown;
  _filling = Tweens::Change(
                 this, [this] { return _shown; }, [this](float now) { UpdateProgressBarVisually(now); },
                 value, duration * way / kAll)
                 ->SetEase(Ease::Linear);
  co_await Over(_filling);
  if (!_filling && value >= kAll) OnPercentBarFilled();
}
