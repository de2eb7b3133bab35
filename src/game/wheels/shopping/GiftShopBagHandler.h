#pragma once

#include "framework/events/FrameworkEvent.h"
#include "game/wheels/shopping/GiftShopBag.h"

// The place in front of the belt, where one bag at a time can be opened.
class GiftShopBagHandler : public Component {
 public:
  NOT_STORED Ref<Clickable> _clickable;
  NOT_STORED FrameworkEvent BagOpened;

  Event<OrvelPassRewardData*> OnPrize;  // a bag has opened

  void Init(const std::vector<Ref<GiftShopHook>>& hooks);

 private:
  void OnCreate() override;
  void TakeBag(GiftShopHook* hook, GiftShopBag* bag);
  void LetOpen();
  void OpenBag();
  void RemoveBag(OrvelPassRewardData* reward);

  Ref<GiftShopBag> _currentBag;
};
