/*
 * Fills a fixed row of cards with prizes, matched by place. SetReward dresses a card and, unless
 * the prize is of the default type, gives it a button that opens packs or leads to a room. The
 * buttons and CloseButton leave the change of rooms to NewFeaturesManager.
 */
#include "game/progress/screens/UIManualRewardScreen.h"

#include "framework/texts/Localization.h"
#include "framework/utility/ListExtensions.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/OrvelPassRewards.h"

namespace {

void OfferToOpen(NotificationPopup* card, const OrvelPassPackRewardData* packs) {
  auto* features = Find<NewFeaturesManager>();
  card->SetButtonText(Localization::Get("prize_open"));
  card->SetButtonAction({features, [features, packs] {
                           // Read at the tap, not when the card is set up. With no packs FirstPack
                           // stays as it was, and the opening is still loaded.
                           if (!packs->packRewards.empty()) {
                             features->FirstPack = packs->packRewards.front().RarityPack;
                           }
                           features->LoadOpenPack();
                         }});
}

void OfferToTry(NotificationPopup* card, Room* room) {
  auto* features = Find<NewFeaturesManager>();
  card->SetButtonText(Localization::Get("prize_try"));
  card->SetButtonAction({features, [features, room] { features->LoadCustomRoom(room); }});
}

}  // namespace

void UIManualRewardScreen::SetRewards(const std::vector<Ref<OrvelPassRewardData>>& rewards) {
  for (int i = 0; i < Count(notificationPopups); ++i) {
    const auto* reward = At(rewards, i);
    // With three cards and two prizes the third card is switched off. Prizes beyond the last card
    // are not shown.
    notificationPopups[i]->object->SetActive(reward);
    if (reward) SetReward(notificationPopups[i], *reward);
  }
}

void UIManualRewardScreen::SetReward(NotificationPopup* card, const OrvelPassRewardData* reward) {
  card->SetIcon(reward->Icon);
  card->PlayParticle();
  const bool hasButton = reward->RewardType != OrvelPassRewardData::Type::DEFAULT;
  card->ToggleButton(hasButton);
  if (!hasButton) return;
  if (const auto* packs = As<const OrvelPassPackRewardData>(reward)) OfferToOpen(card, packs);
  // The prize itself names its room; without one, no offer to try it is made.
  if (Room* room = reward->WhereToTry()) OfferToTry(card, room);
}

void UIManualRewardScreen::CloseButton() { Find<NewFeaturesManager>()->ReturnToGame(); }
