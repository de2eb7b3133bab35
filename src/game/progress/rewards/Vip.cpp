/*
 * Keeps the moment when VIP ends. Load only reads it, so Check must follow before IsOn can tell;
 * Start switches VIP on and saves at once.
 */
#include "game/progress/rewards/Vip.h"

#include "framework/utility/Days.h"
#include "game/progress/rewards/StoredDates.h"

namespace {

constexpr const char* kEnd = "vip";
constexpr const char* kOldEnd = "";  // what games once stored it under
constexpr std::chrono::days kLength{1};

}  // namespace

void Vip::Load() {
  _end = StoredDates::Load(kEnd);
  if (!_end) _end = StoredDates::Load(kOldEnd);
}

void Vip::Start() {
  _end = Date::Local() + kLength;
  _isOn = true;
  StoredDates::Save(*_end, kEnd);
}

void Vip::Check() {
  const Date now = Date::Local();
  // An end too far ahead, as after the clock was set back, counts as off.
  _isOn = _end && now < *_end && !Days::IsFarAhead(*_end, now);
}
