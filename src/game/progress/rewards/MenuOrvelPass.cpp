#include "game/progress/rewards/MenuOrvelPass.h"

#include "engine/controls/Text.h"
#include "engine/device/Settings.h"
#include "engine/objects/NamedCopy.h"
#include "framework/utility/Days.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

using std::chrono::days;
using std::chrono::duration_cast;
using std::chrono::hours;
using std::chrono::minutes;
using std::chrono::seconds;

// Stored dates: of this pass, and of one that has to wait. Beside that stands what was earned in it, or
// nothing as long as this one goes on with it.
constexpr const char *kPassStart = "orvelPass", *kWaitingStart = "waitingPass";
constexpr const char* kWaitingProgress = "waitingPassProgress";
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

std::optional<Date> WaitingStart() {
  return Settings::Has(kWaitingProgress) ? NewFeaturesManager::LoadDate(kWaitingStart) : std::nullopt;
}

void LetWait(Date start, const std::string& progress) {
  NewFeaturesManager::SaveDate(start, kWaitingStart);
  Settings::SetText(kWaitingProgress, progress);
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

std::optional<Date::Ticks> MenuOrvelPass::TimeLeft() {
  const Date now = Date::Local();
  const std::optional<Date> start = NewFeaturesManager::LoadDate(kPassStart);
  if (!start || Days::IsFarAhead(*start, now)) return {};
  return *start + kPassLength - now;
}

// While the clock is wrong, a pass whose start lies far ahead has to wait, and so has one that seems to be
// long over. Another one takes its place until the clock is right again, or has gone on for a day: then it
// was right.
void MenuOrvelPass::FollowClock() {
  const Date now = Date::Local();
  const auto start = NewFeaturesManager::LoadDate(kPassStart), waiting = WaitingStart();
  const bool isAhead = !start || Days::IsFarAhead(*start, now);
  if (waiting && !Days::IsFarAhead(*waiting, now) && (isAhead || *waiting > *start)) {
    const std::string progress = Settings::GetText(kWaitingProgress);
    Settings::Delete(kWaitingProgress);
    NewFeaturesManager::SaveDate(*waiting, kPassStart);
    if (!progress.empty()) Find<NewFeaturesManager>()->ReturnToPass(progress);
  } else if (isAhead) {
    if (start && !waiting) LetWait(*start, "");
    NewFeaturesManager::SaveDate(now + kFirstWait, kPassStart);
  } else if (waiting && *waiting < *start && now > *start + kFirstWait) {
    Settings::Delete(kWaitingProgress);
  }
}

void MenuOrvelPass::BeginAnew() {
  auto* features = Find<NewFeaturesManager>();
  if (Settings::GetText(kWaitingProgress).empty()) {
    const auto start = NewFeaturesManager::LoadDate(kPassStart);
    LetWait(WaitingStart().value_or(*start), features->PassProgress());
  }
  features->ResetPassProgress();
  // A second ago, or the new pass would still have all of its ten days, as one that waits for its start.
  NewFeaturesManager::SaveDate(Date::Local() - seconds(1), kPassStart);
}

void MenuOrvelPass::SetPassTimer() {
  FollowClock();
  if (duration_cast<days>(*TimeLeft()) <= kLongOver) BeginAnew();
  const Date::Ticks left = *TimeLeft();
  const std::string text = left < kPassLength ? Written(left) : "";
  _cloneButton->object->SetActive(!text.empty());
  CancelInvoke(&MenuOrvelPass::ShowTutorial);
  if (text.empty()) return;
  if (auto* label = _cloneButton->object->GetBelow<Text>(Inactive::Include)) label->text = text;
  Invoke(&MenuOrvelPass::ShowTutorial, kBeforeTutorial);
}
