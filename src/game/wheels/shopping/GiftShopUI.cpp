/*
 * Runs a visit to the store, from its price to the screen with all prizes. OnStart fills the belt
 * and connects the bag handler, whose prizes arrive in ShowPrize. There they are claimed and
 * shown, and a press on the button sends them off through HidePrize. The fifth one leads on to
 * FadeToReward.
 */
#include "game/wheels/shopping/GiftShopUI.h"

#include "engine/maths/Lists.h"
#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"
#include "game/progress/rewards/FuelMiniGameButtonController.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/OrvelPassRewards.h"

namespace {

using GiftRewards = GiftRewardDataHolder::GiftRewards;

constexpr int kBags = 8, kPrizes = 5;
constexpr const char* kSource = "giftStore";  // for reports
// Seconds.
constexpr float kPrizeGrowing = 1, kPrizeFading = 0.5f, kPrizeFlying = 0.5f;
constexpr Vector3 kPrizeAtFirst{1.2f, 0.7f, 1};  // its size

}  // namespace

void GiftShopUI::OnStart() {
  if (!Find<NewFeaturesManager>()) return;
  _canvasGroup->object->SetActive(false);
  _button->onClick += {this, &GiftShopUI::HidePrize};
  conveyorBelt->CreateBags(GetRewards());
  // Has to follow CreateBags, because Init connects only the hooks that exist by then.
  giftShopBagHandler->Init(conveyorBelt->Gifts());
  giftShopBagHandler->OnPrize += {this, &GiftShopUI::ShowPrize};
  _analytics.InvokeCustomEvent("store_enter");
  // The negative amount is the price of the visit, taken on entering.
  Find<CurrencyManager>()->AddFuel(-FuelMiniGameButtonController::kCanister);
}

void GiftShopUI::OnDestroy() { _analytics.InvokeCustomEvent("store_exit"); }

void GiftShopUI::Close() { Find<NewFeaturesManager>()->ReturnToGame(); }

// Every second one is special, as long as there are any that the player has not got yet.
std::vector<GiftRewards> GiftShopUI::GetRewards() const {
  const auto* features = Find<NewFeaturesManager>();
  std::vector<GiftRewards> special;
  const auto& all = features->giftStoreRewardData->Rewards;
  for (int i = 0; i < Count(all); ++i) {
    if (!features->IsBagClaimed(i)) special.push_back(all[i]);
  }
  std::vector<GiftRewards> bags;
  // Two special bags give consumable, special, consumable, special, and then four more
  // consumables. While special ones last, each round adds a pair, so the count reaches eight
  // without passing it.
  for (auto next = special.begin(); Count(bags) < kBags;) {
    const GiftRewards* consumable = Random::Pick(consumableGiftReward->Rewards);
    if (consumable) bags.push_back(*consumable);
    if (next != special.end()) {
      bags.push_back(*next++);
    } else if (!consumable) {
      // With no consumables and no special bags left, nothing more could be added and the loop
      // would never end.
      break;
    }
  }
  return bags;
}

// --- a prize ---

void GiftShopUI::ShowPrize(OrvelPassRewardData* reward) {
  _canvasGroup->object->SetActive(true);
  // Stays off until the panel has faded in, so that an early press cannot send the prize away
  // while it is still appearing.
  _button->interactable = false;
  // HidePrize has moved this parent to the target, so it must come back before the next prize is
  // shown.
  static_cast<RectTransform*>(popup->transform->Parent())->SetAnchoredPosition({});
  popup->transform->SetLocalScale(kPrizeAtFirst);
  Tweens::Scale(popup->transform, 1, kPrizeGrowing)->SetEase(Ease::OutElastic);
  _canvasGroup->alpha = 0;
  Tweens::Change(_canvasGroup.Get(), &CanvasGroup::alpha, 1, kPrizeFading)->onComplete +=
      {this, [this] { _button->interactable = true; }};
  _wonRewards.push_back(reward);
  RewardClaim(reward);
}

void GiftShopUI::RewardClaim(OrvelPassRewardData* reward) {
  popup->SetIcon(reward->Icon);
  // Claimed as soon as it is shown, without waiting for the press that puts it away.
  reward->Claim();
  if (As<OrvelPassPackRewardData>(reward)) {
    _analytics.InvokeCustomEvent("sticker_pack_earned", "pack_source", kSource);
  }
  ReportCurrencies(_analytics, reward, kSource);
  using Type = OrvelPassRewardData::Type;
  // Only these two types mark their bags as claimed, after which GetRewards leaves them out. Other
  // rewards can come up again on a later visit.
  if (reward->RewardType != Type::DRAGGABLE && reward->RewardType != Type::SKIN) return;
  auto* features = Find<NewFeaturesManager>();
  const auto& bags = features->giftStoreRewardData->Rewards;
  for (int i = 0; i < Count(bags); ++i) {
    // Does not stop at the first match, so each bag that holds this same reward is marked.
    if (bags[i].Reward == reward) features->ClaimBag(i);
  }
}

Task<> GiftShopUI::HidePrize() {
  // A second press during the flight would count the same prize twice.
  _button->interactable = false;
  co_await Over(
      Tweens::Move(popup->transform->Parent(), _target->Position(), kPrizeFlying)->SetEase(Ease::InBack));
  co_await Over(Tweens::Change(_canvasGroup.Get(), &CanvasGroup::alpha, 0, kPrizeFading));
  // Counts prizes that have been put away, not those won, so the last one is seen in full before
  // the reward screen comes.
  if (++_prizeCount == kPrizes) {
    FadeToReward();
  } else {
    _canvasGroup->object->SetActive(false);
  }
}

Task<> GiftShopUI::FadeToReward() {
  co_await fader->Fade(true);
  // The screen is shown and filled between the two fades, so the fader opens only when the prizes
  // are set.
  co_await rewardScreen->Show();
  rewardScreen->SetRewards(_wonRewards);
  co_await fader->Fade(false);
}
