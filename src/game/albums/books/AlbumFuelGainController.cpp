/*
 * Connects placed stickers with the flying icons; without a NewFeaturesManager it does nothing.
 */
#include "game/albums/books/AlbumFuelGainController.h"

#include "game/progress/rewards/NewFeaturesManager.h"

void AlbumFuelGainController::OnCreate() {
  auto* features = Find<NewFeaturesManager>();
  if (features) features->cards.OnStickerPlaced += {uIGainRewards.Get(), &UIGainRewards::StartFlying};
}
