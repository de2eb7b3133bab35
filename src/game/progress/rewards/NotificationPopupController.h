#pragma once

#include "engine/audio/AudioClip.h"
#include "framework/events/FrameworkEvent.h"
#include "game/progress/rewards/NotificationPageGiftPopupBase.h"
#include "game/progress/rewards/NotificationPopup.h"
#include "game/progress/rewards/NotificationPopupWindow.h"
#include "game/progress/widgets/BackgroundFader.h"

// Shows prizes and windows above all screens, and dims those meanwhile. Prizes that wait for a tap each:
//
//   auto* popups = NotificationPopupController::Instance();
//   for (const auto* prize : prizes) popups->AddToList(prize->Icon);
//   popups->StartShowPrizes({this, &Album::GoOn});
class NotificationPopupController : public Component {
 public:
  using Action = NotificationPopup::Action;

  MAYBE Ref<BackgroundFader> bgFader;                 // beside it unless set
  std::vector<Ref<NotificationPopup>> notifications;  // 0: a pack has come, 1: a prize with a button
  MAYBE std::vector<Ref<NotificationPopupWindow>> notificationsWindows;  // 1: about the pass, 3: no internet
  MAYBE TYPED("NotificationPageGiftPopup") Ref<NotificationPageGiftPopupBase> notificationPageGiftPopup;
  MAYBE Ref<Transform> UiPopParent;  // above the dimmed screen
  Ref<AudioClip> notificationSound;
  FrameworkEvent OnPopUpShow, OnPopUpHide;

  static NotificationPopupController* Instance();  // the last one created that still lives, or nullptr

  // --- windows ---
  void SetWindowButtonAction(int windowIndex);  // its OK button closes it, this once
  void ShowWindowPopup(int windowIndex);

  // --- prizes one after the other. Actions only count when there are as many as pictures ---
  void AddToList(Sprite* sprite) { _spritesToShow.push_back(sprite); }
  void RemoveToList(Sprite* sprite);
  void ClearSprites() { _spritesToShow.clear(); }
  void AddAction(const Action& action);  // in place of an equal one
  void ClearAction() { _actionOnSprite.clear(); }
  Task<> StartShowPrizes();
  Task<> StartShowPrizes(const Action& onEnd);

  // --- a single prize ---
  Task<> ShowHidePrize(int index, Ref<Sprite> sprite);  // leaves by itself; dimming is up to the caller
  // Over when the card has slid in. Its button goes on to the next prize, or clears the screen.
  Task<> ShowPrizeArray(int index, Ref<Sprite> sprite);
  Task<> ShowPrizeAwaitButton(int index, Ref<Sprite> sprite, Action action);  // dims the screen, too
  Task<> ShowPagePopup(std::vector<Ref<OrvelPassRewardData>> pageRewardData);

  Task<> ShowPopup(int index);
  Task<> HidePopup(int index);

  // Lifts one thing above the dimmed screen, and puts it back.
  void PopUI(Transform* element);
  void UnpopUI(Transform* element);

 private:
  void OnCreate() override;
  void OnDestroy() override;
  Task<> ShowNextPrize();
  Task<> ClosePrize(Ref<NotificationPopup> card);
  Task<> ClosePrizeAndClear(Ref<NotificationPopup> card);
  void PlaySound();

  std::vector<Ref<Sprite>> _spritesToShow;
  std::vector<Action> _actionOnSprite;
  int _currentSpriteIndex = 0;
  Event<> _onShowRewardend;
  Ref<Transform> _popupInitialParent;
  int _popupElementChildIndex = -1;
};
