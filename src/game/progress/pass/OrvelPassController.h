#pragma once

#include "game/progress/pass/EasyProgressBar.h"
#include "game/progress/pass/RewardBox.h"
#include "game/progress/pass/RewardReachPoint.h"
#include "game/progress/pass/WheelBases.h"
#include "game/progress/screens/UIScreenController.h"
#include "game/progress/widgets/UIGainRewards.h"

// The season pass: Diamonds climb its levels, and each has a prize for everybody and one for VIPs.
class OrvelPassController : public Component {
 public:
  Ref<EasyProgressBar> progressBar;
  Ref<OrvelPassRewardDataHolder> commonRewards, vipRewards;
  Ref<Transform> commonRewardHolder, vipRewardHolder;
  Ref<OrvelPassRewardReachPointController> reachPointController;
  Ref<UIScreenController> screenController;
  MAYBE Ref<UIGainRewards> gainRewards;
  FrameworkEvent OnVipOn, OnVipOff;
  TYPED("WheelController") Ref<WheelControllerBase> riggedWheel;
  MAYBE Ref<SceneObject> onlineAdWheel, heartsOffline;  // ways to a spin, with and without internet
  Ref<TextComponent> timeLeftText;
  MAYBE NOT_STORED Ref<Image> offlineHearts;  // that of heartsOffline unless set

  // Wired to the screen, and to buttons.
  void Show();
  void Hide();
  void GoToRoulette();
  void ShowInfoPopup();

 private:
  using Level = OrvelPassRewardDataHolder::Reward;
  struct RUNTIME Track {
    PassTrack prizes;
    const char* source;  // for reports
    std::vector<Ref<RewardBox>> boxes;
  };

  void OnCreate() override;
  void SpawnBoxes(Track& track, Transform* holder);

  void UpdateRewards();
  void Reach(const Track& track, int level);
  Task<> ClaimPrize(const Track* track, int level);

  void ReachNextLevel(int progress);
  void LetPrizesFly();
  void OpenToVip();
  void CheckVip();
  void UpdateVipAccess();
  void ShowBoxes(const Track& track);
  void UpdateClock();
  void CheckForInternet();

  Ref<NewFeaturesManager> _features;
  Track _common, _vip;
  int _currentRewardIndex = 0;  // levels that are reached
  AnalyticsEventPipe _analytics;
};
