#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Task.h"

class IBannerAd;

// Shows how ads are used: a button for each kind, as long as there is one.
class AdsUseExamples : public Component {
 public:
  NOT_STORED Ref<Button> _showRewardedAdButton, _showBannerButton, _hideBannerButton, _showInterstitialButton;

  void RefreshState();

 private:
  void OnStart() override;
  void OnDestroy() override;
  void ShowBanner();
  void HideBanner();
  Task<> ShowInterstitial();
  Task<> ShowRewarded();

  IBannerAd* _bannerAd = nullptr;
};
