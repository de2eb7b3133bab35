/*
 * Keeps no amounts of its own: AmountOf turns a currency into a pointer into the SaveManager's
 * freemium record, and reading and adding both go through it. HandleAwake has to bring the
 * SaveManager before either. What is read is clamped too, so a record with a wrong number does no
 * harm until the next addition puts it right.
 */
#include "framework/rooms/CurrencyManager.h"

#include "framework/rooms/RecordEntries.h"
#include "framework/shell/ManagerRunner.h"

namespace {

// nullptr for a currency that this game does not know.
int* AmountOf(SaveManager::FreemiumFeatureData& progress, CurrencyManager::CurrenyType type) {
  switch (type) {
    case CurrencyManager::CurrenyType::Heart:
      return &progress.heartCurrency;
    case CurrencyManager::CurrenyType::Star:
      return &progress.starCurrency;
    case CurrencyManager::CurrenyType::Fuel:
      return &progress.fuelCurrency;
    case CurrencyManager::CurrenyType::Diamond:
      return &progress.diamondCurrency;
  }
  return nullptr;
}

}  // namespace

void CurrencyManager::HandleAwake(ManagerRunner* runner) { runner->FillManager(_saveManager); }

int CurrencyManager::GetCurrency(CurrenyType type) const {
  const int* amount = AmountOf(_saveManager->freemiumFeatureJsonData, type);
  return amount ? Counted(*amount) : 0;
}

// Listeners are told after the record has changed, and also when the amount stayed at its limit.
void CurrencyManager::AddCurrency(CurrenyType type, int value) {
  Add(type, value);
  if (type == CurrenyType::Heart) OnHeartCurrencyChanged();
  if (type == CurrenyType::Star) OnStarCurrencyChanged();
}

void CurrencyManager::AddStars(int value, bool eventCall) {
  eventCall ? AddCurrency(CurrenyType::Star, value) : Add(CurrenyType::Star, value);
}

// Summed in 64 bits, so that a huge value cannot overflow before it is clamped: 999,990 and 20
// make 1,000,000, 5 and -8 make 0.
void CurrencyManager::Add(CurrenyType type, int value) {
  int* amount = AmountOf(_saveManager->freemiumFeatureJsonData, type);
  if (!amount) return;
  *amount = Counted(std::int64_t{Counted(*amount)} + value);
  _saveManager->SaveFreemiumFeatureJson();
}
