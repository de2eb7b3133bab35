/*
 * Hands over power-ups, puzzles, looks and toys. Power-ups go straight into the save; the others
 * also, or only, join RewardIcons for a reward screen to show later.
 */
#include "game/progress/rewards/RoomRewards.h"

#include "game/progress/rewards/NewFeaturesManager.h"
#include "town/gifts/SkinsManager.h"

namespace {

// A reward screen shows the prize, and leads to where it can be tried.
void Announce(OrvelPassRewardData* reward) {
  if (auto* features = Find<NewFeaturesManager>()) features->RewardIcons.push_back(reward);
}

}  // namespace

void MiniGamePowerUpRewardData::Claim() {
  _analytics.InvokeCustomEvent("powerup_acquired",
                               {{"powerup_name", name}, {"powerup_source", "robovacuum"}});
  if (auto* saves = Find<SaveManager>()) saves->AddPowerUp(powerupType, value);
}

void MiniGameRewardData::Claim() {
  // Comes before the search for the manager, so the prize is shown even when there is none.
  Announce(this);
  auto* games = Find<MiniGameManagerBase>();
  if (!games) return;
  // The won puzzle becomes the current one as well as unlocked.
  games->CurrentMiniGameData = miniGameData;
  games->UnlockMiniGame(miniGameData);
}

Room* MiniGameRewardData::WhereToTry() const {
  const auto* rooms = Find<RoomManager>();
  return rooms ? rooms->LastInhabitedRoom() : nullptr;
}

void SkinRewardData::CheckContent() const {
  for (const SkinTag* tag : SkinTags) SkinsManager::CheckLook(tag);
}

void SkinRewardData::Claim() {
  // Without a save the looks are not recorded, but the prize is still announced.
  if (auto* saves = Find<SaveManager>()) saves->AddClaimedSkinTags(SkinTags);
  Announce(this);
}

void DraggableRewardData::Claim() { Announce(this); }
