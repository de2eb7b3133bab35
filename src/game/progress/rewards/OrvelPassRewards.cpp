/*
 * Pays out prizes of the season pass. Currencies, packs and VIP go to the manager that Claim looks
 * up, and nothing happens when it is not there. A prize made of several passes the call on to its
 * parts in order and reports the currencies among them through the functions at the end.
 */
#include "game/progress/rewards/OrvelPassRewards.h"

#include "game/progress/rewards/NewFeaturesManager.h"

void OrvelPassCurrencyRewardData::Claim() {
  auto* currencies = Find<CurrencyManager>();
  if (!currencies) return;
  for (const CurrencyReward& reward : currencyRewards) {
    currencies->AddCurrency(reward.currenyType, reward.value);
  }
}

void OrvelPassPackRewardData::Claim() {
  auto* features = Find<NewFeaturesManager>();
  if (!features) return;
  for (const PackReward& reward : packRewards) features->AddPack(reward.RarityPack, reward.Quantity);
}

void OrvelPassVipReward::Claim() {
  if (auto* features = Find<NewFeaturesManager>()) features->StartVipNow();
}

bool OrvelPassRewardMultipleReward::IsToy() const {
  // Asks nested prizes in turn and skips empty slots; an empty list is no toy.
  return std::ranges::any_of(Rewards, [](const OrvelPassRewardData* one) { return one && one->IsToy(); });
}

void OrvelPassRewardMultipleReward::CheckContent() const {
  // Walks through all nested prizes, level by level. The list grows during the loop, hence the
  // index instead of an iterator. If A holds B and B holds A, B is added first, and A is then
  // found among its prizes. Without such a check Claim would call itself for ever.
  std::vector<const OrvelPassRewardMultipleReward*> within{this};
  for (std::size_t i = 0; i < within.size(); ++i) {
    for (const OrvelPassRewardData* prize : within[i]->Rewards) {
      if (prize == this) {
        throw std::invalid_argument("nobody can win a prize that is among its own \"Rewards\"");
      }
      const auto* several = As<const OrvelPassRewardMultipleReward>(prize);
      // Visits each prize once, so the walk also ends when nested prizes hold each other but not
      // this one.
      if (several && !Contains(within, several)) within.push_back(several);
    }
  }
}

void OrvelPassRewardMultipleReward::Claim() {
  for (OrvelPassRewardData* reward : Rewards) {
    reward->Claim();
    // Does nothing for a nested prize of several: that one has already reported its own currencies
    // within its Claim.
    ReportCurrencies(_analytics, reward, "roboVacuum");
  }
}

void ReportEarned(AnalyticsEventPipe& analytics, Currency currency, int value, const std::string& source) {
  analytics.InvokeCustomEvent("currency_earned",
                              {{"currency_name", currency}, {"value", value}, {"source", source}});
}
void ReportSpent(AnalyticsEventPipe& analytics, Currency currency, int value, const std::string& source) {
  analytics.InvokeCustomEvent("currency_spent",
                              {{"currency_name", currency}, {"value", value}, {"source", source}});
}

void ReportCurrencies(AnalyticsEventPipe& analytics, const OrvelPassRewardData* reward, const char* source) {
  const auto* currencies = As<const OrvelPassCurrencyRewardData>(reward);
  if (!currencies) return;
  for (const auto& [type, value] : currencies->currencyRewards) ReportEarned(analytics, type, value, source);
}
