#include "game/progress/rewards/MenuOrvelPass.h"

#include "engine/controls/Text.h"
#include "engine/device/Settings.h"
#include "engine/json/Json.h"
#include "engine/maths/Lists.h"
#include "engine/objects/NamedCopy.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/texts/Localization.h"
#include "framework/utility/Days.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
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
// begin in the future. One that begins only because the clock was set back goes on with what there is.
void MenuOrvelPass::FollowClock() {
  const Date now = Date::Local();
  PassHistory history = History();
  const auto present = StoredDates::Load(kPassStart);
  if (present && !First(history.starts, &PassStart::ticks, present->ticks)) {
    history.starts.push_back({present->ticks, history.present});
  }
  const PassStart* latest = nullptr;
  for (const PassStart& start : history.starts) {
    if (!Days::IsFarAhead({start.ticks}, now) && (!latest || start.ticks > latest->ticks)) latest = &start;
  }
  StoredDates::Save(latest ? Date{latest->ticks} : now + kFirstWait, kPassStart);
  if (latest && latest->progress != history.present) ReturnTo(latest->progress, history);
  Settings::SetText(kHistory, Json::Write(history));
}

void MenuOrvelPass::Leave(PassHistory& history) {
  constexpr int kMostKept = 8;
  history.progress.resize(std::max(history.progress.size(), std::size_t(history.present) + 1));
  history.progress[history.present] = Find<NewFeaturesManager>()->PassProgress();
  if (std::string* old = At(history.progress, Count(history.progress) - 1 - kMostKept)) old->clear();
}

// With what was earned since another one began to count.
void MenuOrvelPass::ReturnTo(int progress, PassHistory& history) {
  Leave(history);
  auto* money = Find<CurrencyManager>();
  money->AddDiamonds(-std::min(money->GetDiamonds(), history.diamonds));
  Find<NewFeaturesManager>()->ReturnToPass(history.progress[progress]);
  history.diamonds = money->GetDiamonds();
  history.present = progress;
}

void MenuOrvelPass::BeginAnew() {
  PassHistory history = History();
  Leave(history);
  Find<NewFeaturesManager>()->ResetPassProgress();
  history.present = Count(history.progress);
  history.progress.emplace_back();
  history.diamonds = 0;
  // A second ago, or the new pass would still have all of its ten days, as one that waits for its start.
  StoredDates::Save(Date::Local() - seconds(1), kPassStart);
  history.starts.push_back({StoredDates::Load(kPassStart)->ticks, history.present});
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
