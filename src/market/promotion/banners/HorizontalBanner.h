#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "market/promotion/banners/BaseBanner.h"
#include "market/promotion/catalogue/GameCycle.h"
#include "market/promotion/catalogue/HostedPicture.h"

// A strip with a wide picture of one game after the other, which leads to the one that is seen.
class HorizontalBanner : public BaseBanner {
 public:
  NOT_STORED Ref<RawImage> rawImageBanner;
  NOT_STORED Ref<Image> backgroundImage;
  NOT_STORED Ref<Button> smallBannerButton;  // has to be a part of backgroundImage, or it can be tapped while
                                             // the banner is hidden

 private:
  void OnStart() override;
  bool ShouldShowGame(const ResolvedGameInfo& game) override;
  void UseShownGames() override;
  void Activate() override;
  void Deactivate() override;
  void SetImagesActive(bool active);
  void OpenGame();

  GameCycle _cycle;
  HostedPicture _picture;
};
