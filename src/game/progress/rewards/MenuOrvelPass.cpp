#include "game/progress/rewards/MenuOrvelPass.h"

#include "engine/controls/Text.h"
#include "engine/objects/NamedCopy.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

using std::chrono::days;
using std::chrono::duration_cast;
using std::chrono::hours;
using std::chrono::minutes;
using std::chrono::seconds;

constexpr const char* kPassStart = "orvelPass";  // a stored date
constexpr days kPassLength{10}, kFirstWait{1}, kLongOver{-5};
constexpr float kPassShrinking = 0.1f;  // seconds, as the next ones
constexpr float kPassDelay = 1;
constexpr float kBeforeTutorial = 2;

// In its largest unit; empty when less than a minute is left.
std::string Written(Date::Ticks left) {
  if (left >= days(1)) return std::to_string(duration_cast<days>(left).count()) + " d";
  if (left >= hours(1)) return std::to_string(duration_cast<hours>(left).count()) + " h";
  if (left >= minutes(1)) return std::to_string(duration_cast<minutes>(left).count()) + " m";
  return {};
}

}  // namespace

void MenuOrvelPass::OnCreate() {
  if (auto* features = Find<NewFeaturesManager>()) features->orvelPassMenu = this;
  if (!OrvelPassButton) return;
  _cloneButton = NamedCopy(OrvelPassButton.Get(), transform);
  _cloneButton->onClick += {this, &MenuOrvelPass::SwitchToPass};
  HideButtons();
}

void MenuOrvelPass::SwitchToPass() { Find<NewFeaturesManager>()->LoadOrvelPass(); }

void MenuOrvelPass::HideButtons() {
  CancelInvoke(&MenuOrvelPass::ShowTutorial);
  if (_cloneButton) Shrink(_cloneButton->transform, kPassShrinking);
}

void MenuOrvelPass::ShowButtons(bool isInstant) {
  if (!_cloneButton) return;
  Tween* growing = Grow(_cloneButton->transform, kPassDelay);
  if (isInstant) growing->Kill(true);
  SetPassTimer();
}

// A start that lies too far ahead comes from a clock that was wrong.
std::optional<Date::Ticks> MenuOrvelPass::TimeLeft() {
  const Date now = Date::Local();
  const std::optional<Date> start = NewFeaturesManager::LoadDate(kPassStart);
  if (!start || *start > now + kFirstWait) return {};
  return *start + kPassLength - now;
}

void MenuOrvelPass::SetPassTimer() {
  std::optional<Date::Ticks> left = TimeLeft();
  if (!left) {
    NewFeaturesManager::SaveDate(Date::Local() + kFirstWait, kPassStart);
    left = TimeLeft();
  } else if (duration_cast<days>(*left) <= kLongOver) {
    Find<NewFeaturesManager>()->ResetPassProgress();
    // A second ago, or the new pass would still have all of its ten days, as one that waits for its start.
    NewFeaturesManager::SaveDate(Date::Local() - seconds(1), kPassStart);
    left = TimeLeft();
  }
  const std::string text = left < kPassLength ? Written(*left) : "";
  _cloneButton->object->SetActive(!text.empty());
  CancelInvoke(&MenuOrvelPass::ShowTutorial);
  if (text.empty()) return;
  if (auto* label = _cloneButton->object->GetBelow<Text>(Inactive::Include)) label->text = text;
  Invoke(&MenuOrvelPass::ShowTutorial, kBeforeTutorial);
}
