#include "game/progress/rewards/MenuOrvelPass.h"

#include "engine/controls/Text.h"
#include "engine/device/Settings.h"
#include "engine/json/Json.h"
#include "engine/maths/Lists.h"
#include "engine/objects/NamedCopy.h"
#include "framework/texts/Localization.h"
#include "framework/utility/Days.h"
#include "framework/utility/Debug.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/StoredDates.h"

namespace {

using std::chrono::days;
using std::chrono::duration_cast;
using std::chrono::hours;
using std::chrono::minutes;
using std::chrono::seconds;

constexpr const char* kPassStart = "orvelPass";  // a stored date
constexpr const char* kHistory = "orvelPassHistory";
constexpr days kPassLength{10}, kFirstWait{1}, kLongOver{-5};
constexpr float kPassShrinking = 0.1f;  // seconds, as the next ones
constexpr float kPassDelay = 1;
constexpr float kBeforeTutorial = 2;

// In its largest unit; empty when less than a minute is left.
std::string Written(Date::Ticks left) {
  if (left >= days(1)) return Debug::Format(Localization::Get("days_left"), {left / days(1)});
  if (left >= hours(1)) return Debug::Format(Localization::Get("hours_left"), {left / hours(1)});
  if (left >= minutes(1)) return Debug::Format(Localization::Get("minutes_left"), {left / minutes(1)});
  return {};
}

PassHistory History() {
  PassHistory history;
  Json::Read(Settings::GetText(kHistory), history);
  return history;
}

}  // namespace

void MenuOrvelPass::OnCreate() {
  if (auto* features = Find<NewFeaturesManager>()) features->orvelPassMenu = this;
  _cloneButton = NamedCopy(OrvelPassButton.Get(), transform);
  _cloneButton->onClick += {this, &MenuOrvelPass::SwitchToPass};
  HideButtons();
}

void MenuOrvelPass::SwitchToPass() { Find<NewFeaturesManager>()->LoadOrvelPass(); }

void MenuOrvelPass::HideButtons() {
  CancelInvoke(&MenuOrvelPass::ShowTutorial);
  Shrink(_cloneButton->transform, kPassShrinking);
}

void MenuOrvelPass::ShowButtons(bool isInstant) {
  Tween* growing = Grow(_cloneButton->transform, kPassDelay);
  if (isInstant) growing->Kill(true);
  SetPassTimer();
}

std::optional<Date::Ticks> MenuOrvelPass::TimeLeft() {
  const Date now = Date::Local();
  const std::optional<Date> start = StoredDates::Load(kPassStart);
  if (!start || Days::IsFarAhead(*start, now)) return {};
  return *start + kPassLength - now;
}

// The clock may have been wrong before. Of all passes that ever began, the latest one counts that does not
// begin in the future.
void MenuOrvelPass::FollowClock() {
  const Date now = Date::Local();
  const auto present = StoredDates::Load(kPassStart);
  PassHistory history = History();
  if (present && !Contains(history.starts, present->ticks)) history.starts.push_back(present->ticks);
  if (present && now > *present + kFirstWait && now < *present + kPassLength) {
    // This pass has been on for more than a day, so the clock is right, and earlier ones are forgotten.
    std::erase_if(history.starts, [&](std::int64_t start) { return start < present->ticks; });
    history.progress.clear();
  }
  std::optional<Date> latest;
  for (const std::int64_t start : history.starts) {
    if (!Days::IsFarAhead({start}, now)) latest = std::max(latest, std::optional(Date{start}));
  }
  const bool isBack = latest && latest != present && latest->ticks != history.begunAnew;
  const std::string progress = isBack ? std::exchange(history.progress, {}) : "";
  StoredDates::Save(latest.value_or(now + kFirstWait), kPassStart);
  Settings::SetText(kHistory, Json::Write(history));
  if (!progress.empty()) Find<NewFeaturesManager>()->ReturnToPass(progress);
}

void MenuOrvelPass::BeginAnew() {
  auto* features = Find<NewFeaturesManager>();
  PassHistory history = History();
  if (history.progress.empty()) history.progress = features->PassProgress();
  features->ResetPassProgress();
  // A second ago, or the new pass would still have all of its ten days, as one that waits for its start.
  StoredDates::Save(Date::Local() - seconds(1), kPassStart);
  history.begunAnew = StoredDates::Load(kPassStart)->ticks;
  Settings::SetText(kHistory, Json::Write(history));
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
