#include "game/progress/rewards/RoomRewards.h"

#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

// A reward screen shows the prize, and leads to where it can be tried.
void Announce(OrvelPassRewardData* reward, Room* room) {
  auto* features = Find<NewFeaturesManager>();
  if (!features) return;
  features->RewardIcons.push_back(reward);
  features->SetCurrentRewardRoom(room);
}

}  // namespace

void MiniGamePowerUpRewardData::Claim() {
  _analytics.InvokeCustomEvent("powerup_acquired",
                               {{"powerup_name", name}, {"powerup_source", "robovacuum"}});
  if (auto* saves = Find<SaveManager>()) saves->AddPowerUp(powerupType, value);
}

void MiniGameRewardData::Claim() {
  const auto* rooms = Find<RoomManager>();
  Announce(this, rooms ? rooms->LastInhabitedRoom() : nullptr);
  auto* games = Find<MiniGameManagerBase>();
  if (!games) return;
  games->CurrentMiniGameData = miniGameData;
  games->UnlockMiniGame(miniGameData);
}

void SkinRewardData::Claim() {
  if (auto* saves = Find<SaveManager>()) saves->AddClaimedSkinTags(SkinTags);
  Announce(this, Room);
}

void DraggableRewardData::Claim() { Announce(this, Room); }
