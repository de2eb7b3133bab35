/*
 * Turns the angle at which the wheel stops into a pack. The field holds only a rarity; the album
 * controller chooses the pack for it. The player gets the pack before the notification is shown.
 */
#include "game/wheels/spins/WheelRewardPack.h"

#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/wheels/spins/WheelController.h"
#include "game/wheels/spins/WheelZones.h"

void WheelRewardPack::WheelPrize::CheckContent() const { CheckField(Angle); }

void WheelRewardPack::OnCreate() {
  if (auto* wheel = Get<WheelController>()) {
    wheel->OnWheelSpinEnd += {this, &WheelRewardPack::GivePrize};
  }
}

void WheelRewardPack::GivePrize(float angle) {
  const WheelPrize* prize = FieldAt(wheelPrizeZones, angle);
  PackInfoData* pack = prize ? mainStickerAlbumController->GetRarityPackData(prize->rarity) : nullptr;
  // Covers both an angle that hits no field and a rarity for which there is no pack: nothing is
  // reported or given.
  if (!pack) return;
  _analytics.InvokeCustomEvent("sticker_pack_earned", "pack_source", "stickerRoulette");
  Find<NewFeaturesManager>()->AddPack(pack);
  mainStickerAlbumController->ShowPackNotification(pack);
}
