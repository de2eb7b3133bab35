/*
 * Waits until the room has loaded, then lets each kind of holder ask the player's progress what
 * has been earned. Things in sockets are left to ShowGifts on each load. Mannequins are moved into
 * the row only once, as giftsAlreadyReceived remembers them.
 */
#include "game/wheels/gifts/SceneGiftHolders.h"

#include "engine/maths/Lists.h"
#include "framework/rooms/RoomManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/wheels/gifts/GiftSockets.h"
#include "town/components/Scrollable.h"

void SceneGiftHolder::OnCreate() {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &SceneGiftHolder::LookForGifts};
}

void ScenePageGiftHolder::LookForGifts() {
  ShowGifts(giftSocket, Find<NewFeaturesManager>()->cards.AreRewardsUnlocked(rewardIndex));
}

// --- bags ---

void SceneGiftShopHolder::LookForGifts() { ShowGifts(giftSocket, IsRewardUnlocked()); }

// Finds the prize by its name. The search goes on after a match that is not claimed, so one
// claimed bag among several with the same prize is enough.
bool SceneGiftShopHolder::IsRewardUnlocked() const {
  const auto* features = Find<NewFeaturesManager>();
  const auto& bags = features->giftStoreRewardData->Rewards;
  for (int i = 0; i < Count(bags); ++i) {
    const OrvelPassRewardData* prize = bags[i].Reward;
    if (prize->name == reward->name && features->IsBagClaimed(i)) return true;
  }
  return false;
}

// --- mannequins ---

void ScenePageGiftMannequinHolder::LookForGifts() {
  const std::size_t count = std::min(rewardIndexes.size(), mannequins.size());
  // Grows the list but never shortens it, so that marks set earlier are kept; new places start as
  // false.
  giftsAlreadyReceived.resize(std::max(count, giftsAlreadyReceived.size()));
  bool hasCome = false;
  for (std::size_t i = 0; i < count; ++i) {
    if (giftsAlreadyReceived[i] || !IsEarned(rewardIndexes[i])) continue;
    // The exchange returns the old value, so the event comes once, before the first mannequin
    // moves, and not at all if none is new.
    if (!std::exchange(hasCome, true)) BeforeGiftsReceived.Invoke();
    mannequins[i]->SetParent(scrollable->transform, false);
    mannequins[i]->SetSiblingIndex(0);
    giftsAlreadyReceived[i] = true;
  }
  if (!hasCome) return;
  // The row goes back to its beginning, where the newcomers stand, and is set up again after the
  // last of them has joined.
  scrollable->current = 0;
  scrollable->Init();
  AfterGiftsReceived.Invoke();
}

bool ScenePageGiftMannequinHolder::IsEarned(int rewardIndex) const {
  const auto* features = Find<NewFeaturesManager>();
  // 0 is a page as well, so albums start at -1: a value of -2 asks for the album at place 2.
  if (rewardIndex >= 0) return features->cards.AreRewardsUnlocked(rewardIndex);
  const AlbumDataHolder& albums = *_albumDataHolder;
  return features->cards.AlbumState(&albums, -rewardIndex) == AlbumData::AlbumStates::CLAIMED;
}
