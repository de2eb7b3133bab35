#pragma once

#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/screens/UITransition.h"

// Shows one screen of the feature room at a time, and changes them behind a white cover.
class UIScreenController : public Component {
 public:
  using ScreenIndex = NewFeaturesManager::ScreenIndex;
  struct ScreenElemenst {
    std::string Name;  // for designers
    MAYBE Ref<UIScreen> UiScreens;
  };

  std::vector<ScreenElemenst> screenElements;  // at the places that ScreenIndex names; some may be empty
  Ref<UITransition> transition;
  int screenTestIndex = 0;
  int currentLoadedPage = 999;  // the screen that was shown last; 999 before the first one

  // Does nothing while another change is under way, or where there is no such screen.
  Task<> ShowScreen(int index, bool dotransition);
  void ShowScreen() { ShowScreen(screenTestIndex, true); }

  void ShowStickerBook() { Change(ScreenIndex::StickerBook); }
  void ShowCardOppening() { Change(ScreenIndex::PackOpening); }
  void ShowFortuneWheel() { Change(ScreenIndex::StickerWheel); }
  void ShowRewardScreen() { Change(ScreenIndex::Reward); }
  void ShowOrvelPass() { Change(ScreenIndex::OrvelPass); }
  void ShowOrvelPassWheel();
  void ShowRoboWheel() { Change(ScreenIndex::RoboWheel); }
  void ShowOrvelPassRewardScreen() { Change(ScreenIndex::OrvelPassReward); }
  void ShowRoboWheelRewardScreen() { Change(ScreenIndex::RoboWheelReward); }

  Task<> DoCustomTransition(Handler<void()> action);  // runs the action behind the white cover
  void StartFadeOut();                                // from white
  void GoBackToInitialRoom();

 private:
  void OnStart() override;
  Task<> Open();
  Task<> Attempt(Task<> step);
  void Change(ScreenIndex index) { ShowScreen(int(index), true); }
  UIScreen* ScreenAt(int index) const;

  bool _isTransitioning = false;
};
