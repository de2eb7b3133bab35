#include "game/albums/packs/MainStickerAlbumController.h"

#include "engine/device/Settings.h"
#include "framework/utility/ListExtensions.h"
#include "game/albums/packs/FixedCards.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr int kPackCard = 0;  // of the NotificationPopupController

}  // namespace

void MainStickerAlbumController::OnCreate() {
  auto* features = Find<NewFeaturesManager>();
  if (!features) return;
  // Packs are opened from the end of their list.
  const Ref<PackInfoData> first = std::exchange(features->FirstPack, nullptr);
  if (first && features->TakePack(first)) features->AddPack(first);
  if (tutorialPacks.empty() || Settings::Has(kFixedCardsLeft)) return;
  features->AddPack(tutorialPacks.front());
  Settings::SetInt(kFixedCardsLeft, kAllFixedCards);
}

int MainStickerAlbumController::GetPackCount() const {
  return Count(Find<NewFeaturesManager>()->GetSavedPackInfoDatas());
}

PackInfoData* MainStickerAlbumController::GetPackElementFromEndAt(int index) const {
  const auto packs = Find<NewFeaturesManager>()->GetSavedPackInfoDatas();
  return index < Count(packs) ? packs[packs.size() - 1 - std::size_t(index)] : nullptr;
}

PackInfoData* MainStickerAlbumController::GetRarityPackData(AlbumElement::RarityType rarity) const {
  if (rarity == AlbumElement::RarityType::NONE) return nullptr;
  return First(Find<NewFeaturesManager>()->packInfoTypes->packInfoDatas, &PackInfoData::Rarity, rarity);
}

Task<> MainStickerAlbumController::ShowPackNotification(Ref<PackInfoData> pack) {
  co_await notificationController->bgFader->Fade(true);
  co_await notificationController->ShowHidePrize(kPackCard, pack->full);
  co_await notificationController->bgFader->Fade(false);
}
