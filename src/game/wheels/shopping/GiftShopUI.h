#pragma once

#include "engine/controls/CanvasGroup.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/screens/UIManualRewardScreen.h"
#include "game/progress/widgets/BackgroundFader.h"
#include "game/wheels/shopping/GiftShopBagHandler.h"
#include "game/wheels/shopping/GiftShopConveyorBelt.h"

// A visit to the gift store: it takes a canister of Fuel, and gives the prizes of five bags.
class GiftShopUI : public Component {
 public:
  NOT_STORED Ref<CanvasGroup> _canvasGroup;  // the panel of a prize, which covers the whole screen
  NOT_STORED Ref<RectTransform> _target;     // where a prize flies that has been seen
  NOT_STORED Ref<Button> _button;
  NOT_STORED Ref<NotificationPopup> popup;
  NOT_STORED Ref<BackgroundFader> fader;
  NOT_STORED Ref<UIManualRewardScreen> rewardScreen;  // for all prizes
  NOT_STORED Ref<GiftShopConveyorBelt> conveyorBelt;
  NOT_STORED Ref<GiftShopBagHandler> giftShopBagHandler;
  NOT_STORED Ref<GiftRewardDataHolder> consumableGiftReward;  // what can be won again and again

  void Close();  // back to where the child came from

 private:
  void OnStart() override;
  void OnDestroy() override;
  std::vector<GiftRewardDataHolder::GiftRewards> GetRewards() const;
  void ShowPrize(OrvelPassRewardData* reward);
  void RewardClaim(OrvelPassRewardData* reward);
  Task<> HidePrize();
  Task<> FadeToReward();

  std::vector<Ref<OrvelPassRewardData>> _wonRewards;
  int _prizeCount = 0;  // that have been seen
  AnalyticsEventPipe _analytics;
};
