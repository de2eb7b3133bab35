/*
 * Counts the free spins of each wheel in the settings, and sells more for Hearts. Buying takes the
 * price in PaySpin first and adds spins only if that succeeded.
 */
#include "game/progress/rewards/FreeSpins.h"

#include "engine/device/Settings.h"
#include "engine/maths/Lists.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/RecordEntries.h"
#include "framework/utility/Debug.h"
#include "game/progress/rewards/OrvelPassRewards.h"

namespace {

constexpr const char* kWheels[] = {"Robo", "Sticker", "Pass"};
constexpr int kSpinPrice = 100;  // Hearts

bool PaySpin() {
  if (!FreeSpins::CanBuySpin()) return false;
  Find<CurrencyManager>()->AddHearts(-kSpinPrice);
  AnalyticsEventPipe analytics;
  ReportSpent(analytics, Currency::Heart, kSpinPrice, "purchase_free_spin");
  return true;
}

}  // namespace

void FreeSpins::GiveFirstSpins() {
  for (const char* wheel : kWheels) {
    // Asks whether the setting exists, not whether it is 0, so a wheel whose spins are used up
    // gets no new one.
    if (!Settings::Has(wheel)) Settings::SetInt(wheel, 1);
  }
}

bool FreeSpins::HasFreeSpin(const std::string& wheel) { return Settings::GetInt(wheel) != 0; }

void FreeSpins::AddFreeSpin(const std::string& wheel) {
  if (!Contains(kWheels, wheel)) {
    return Debug::LogError("Please use one of the default strings when adding free spins");
  }
  // Added in 64 bits, as the largest int plus 1 would overflow before Counted gets it.
  Settings::SetInt(wheel, Counted(std::int64_t{Settings::GetInt(wheel)} + 1));
}
void FreeSpins::AddFreeSpin() {
  for (const char* wheel : kWheels) AddFreeSpin(wheel);
}
void FreeSpins::UseFreeSpin(const std::string& wheel) {
  // Nothing here checks that there is a spin to use, so ask HasFreeSpin first.
  Settings::SetInt(wheel, Counted(std::int64_t{Settings::GetInt(wheel)} - 1));
}

bool FreeSpins::CanBuySpin() { return Find<CurrencyManager>()->GetHearts() >= kSpinPrice; }

void FreeSpins::BuyFreeSpin(const std::string& wheel) {
  if (PaySpin()) AddFreeSpin(wheel);
}
void FreeSpins::BuyFreeSpin() {
  // The price of 100 Hearts is paid once and gives a spin on each wheel.
  if (PaySpin()) AddFreeSpin();
}
