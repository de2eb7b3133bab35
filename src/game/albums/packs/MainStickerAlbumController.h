#pragma once

#include "game/progress/cards/PackInfoData.h"
#include "game/progress/rewards/NotificationPopupController.h"

// The packs that wait to be opened, as screens need them. NewFeaturesManager keeps them.
class MainStickerAlbumController : public Component {
 public:
  Ref<NotificationPopupController> notificationController;
  std::vector<Ref<PackInfoData>> tutorialPacks;  // the first one is the first pack of every player

  int GetPackCount() const;
  PackInfoData* GetPackElementFromEndAt(int index) const;  // 0 is opened next; nullptr when there is none
  PackInfoData* GetRarityPackData(AlbumElement::RarityType rarity) const;  // the first kind that has it
  Task<> ShowPackNotification(Ref<PackInfoData> pack);                     // one has been won

 private:
  void OnCreate() override;
};
