#pragma once

#include "engine/controls/AspectRatioControl.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/particles/ParticleSystem.h"
#include "game/progress/rewards/NotificationPageGiftPopupBase.h"

// Shows beforehand what a page of an album will give.
class NotificationPageGiftPopup : public NotificationPageGiftPopupBase {
 public:
  struct ImageShow {
    Ref<::Image> Image;
    Ref<AspectRatioControl> AspectRatioFitter;
  };

  Ref<ParticleSystem> ps;
  std::vector<ImageShow> ImagesShow;  // one for each gift that there may be
  float scaleFrom = 0, scaleTo = 1;   // its size while it is closed and open
  MAYBE Ref<Button> CloseButton, watchAddButton;
  Ref<Image> containerBackground, glowContainerBackground;
  std::vector<Ref<Text>> popupTexts;

  void Setup(const std::vector<Ref<OrvelPassRewardData>>& pageRewardData) override;
  void DoScaleUp() override;
  void DoScaleDown();

 private:
  void OnStart() override;
  void Fade(float alpha) const;
  void ClearScreen();
};
