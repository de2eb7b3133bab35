#pragma once

#include "framework/rooms/CurrencyManager.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/cards/OrvelPassRewardData.h"
#include "game/progress/cards/PackInfoData.h"

class OrvelPassCurrencyRewardData : public OrvelPassRewardData {
 public:
  struct CurrencyReward {
    CurrencyManager::CurrenyType currenyType = CurrencyManager::CurrenyType::Heart;
    int value = 0;
  };

  std::vector<CurrencyReward> currencyRewards;

  void Claim() override;
};

// Packs of cards.
class OrvelPassPackRewardData : public OrvelPassRewardData {
 public:
  struct PackReward {
    Ref<PackInfoData> RarityPack;
    int Quantity = 0;
  };

  std::vector<PackReward> packRewards;

  void Claim() override;
};

// A day of VIP.
class OrvelPassVipReward : public OrvelPassRewardData {
 public:
  void Claim() override;
};

// Several prizes in one.
class OrvelPassRewardMultipleReward : public OrvelPassRewardData {
 public:
  std::vector<Ref<OrvelPassRewardData>> Rewards;

  bool IsToy() const override;
  void Claim() override;
  void CheckContent() const;

 private:
  AnalyticsEventPipe _analytics;
};

// Reports which currency has come from somewhere, or went for something.
using Currency = CurrencyManager::CurrenyType;
void ReportEarned(AnalyticsEventPipe& analytics, Currency currency, int value, const std::string& source);
void ReportSpent(AnalyticsEventPipe& analytics, Currency currency, int value, const std::string& source);
// The same for all that a prize has given.
void ReportCurrencies(AnalyticsEventPipe& analytics, const OrvelPassRewardData* reward, const char* source);
