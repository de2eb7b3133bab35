#pragma once

#include "framework/services/AnalyticsEventPipe.h"
#include "game/albums/packs/MainStickerAlbumController.h"

// Gives a pack of cards. How rare it is, the wheel beside it decides.
class WheelRewardPack : public Component {
 public:
  struct WheelPrize {
    AlbumElement::RarityType rarity = AlbumElement::RarityType::NONE;
    Vector2 Angle;  // see FieldAt

    void CheckContent() const;
  };

  Ref<MainStickerAlbumController> mainStickerAlbumController;
  NOT_STORED std::vector<WheelPrize> wheelPrizeZones;

 private:
  void OnCreate() override;
  void GivePrize(float angle);

  AnalyticsEventPipe _analytics;
};
