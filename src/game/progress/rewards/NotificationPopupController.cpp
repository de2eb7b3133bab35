/*
 * Slides prize cards and windows in over a dimmed screen. The queue of prizes moves on by taps:
 * StartShowPrizes dims the screen, ShowNextPrize slides one card in and ends, and the card's
 * button later runs ClosePrize, which hides the card and calls ShowNextPrize again.
 * _currentSpriteIndex keeps the place between those calls; once it runs past the last picture, the
 * queue is cleared. ShowHidePrize and ShowPrizeAwaitButton leave the queue alone.
 */
#include "game/progress/rewards/NotificationPopupController.h"

#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr int kPrizeCard = 1;  // among the notifications
// Seconds.
constexpr float kNoticeTime = 1;
constexpr float kAfterPress = 0.5f;
constexpr float kBetweenPrizes = 1;

PerGame<std::vector<NotificationPopupController*>> popupControllers;

}  // namespace

NotificationPopupController* NotificationPopupController::Instance() {
  return popupControllers->empty() ? nullptr : popupControllers->back();
}

void NotificationPopupController::OnCreate() {
  if (!bgFader) bgFader = Get<BackgroundFader>();
  popupControllers->push_back(this);
}

// Erases by value, so controllers may go in any order; when the newest goes, Instance falls back
// to the one before it.
void NotificationPopupController::OnDestroy() { std::erase(*popupControllers, this); }

void NotificationPopupController::PlaySound() { SoundManager::Play(notificationSound, {.is3D = false}); }

// --- windows ---

void NotificationPopupController::SetWindowButtonAction(int windowIndex) {
  // An index outside the list and an empty slot both do nothing.
  if (auto* window = At(notificationsWindows, windowIndex); window && *window) (*window)->Setup();
}

void NotificationPopupController::ShowWindowPopup(int windowIndex) {
  if (auto* window = At(notificationsWindows, windowIndex); window && *window) (*window)->Open();
}

// --- prizes one after the other ---

void NotificationPopupController::RemoveToList(Sprite* sprite) {
  // Takes out the first equal picture only. Its action stays, so the two counts can come to
  // differ, and then no action is used.
  const auto found = std::ranges::find(_spritesToShow, sprite);
  if (found != _spritesToShow.end()) _spritesToShow.erase(found);
}

void NotificationPopupController::AddAction(const Action& action) {
  // Actions are matched to pictures by place, and an equal one moves to the end: adding A, B, A
  // leaves B, A.
  std::erase(_actionOnSprite, action);
  _actionOnSprite.push_back(action);
}

Task<> NotificationPopupController::StartShowPrizes(const Action& onEnd) {
  _onShowRewardend.Clear();
  _onShowRewardend += onEnd;
  return StartShowPrizes();
}

Task<> NotificationPopupController::StartShowPrizes() {
  co_await bgFader->Fade(true);
  co_await ShowNextPrize();
}

Task<> NotificationPopupController::ShowNextPrize() {
  co_await Delay(kBetweenPrizes);
  // Counts up before the card is shown, so the next tap finds the next place. With two pictures
  // the calls see 0, 1 and 2, and the third ends the queue.
  const int index = _currentSpriteIndex++;
  if (const auto* sprite = At(_spritesToShow, index)) {
    co_await ShowPrizeArray(kPrizeCard, *sprite);
    const bool hasActions = _actionOnSprite.size() == _spritesToShow.size();
    // Has to follow ShowPrizeArray, which sets the button: the same press then runs this action
    // and ClosePrize. Two pictures with one action use none.
    if (hasActions) notifications[kPrizeCard]->AddExtraActions(_actionOnSprite.at(index));
    co_return;
  }
  ClearSprites();
  ClearAction();
  _currentSpriteIndex = 0;
  // The queue is emptied and the handlers are moved out before they run, so that `end` may fill
  // the queue and start it again without wiping what it has just set.
  const Event<> end = std::exchange(_onShowRewardend, {});
  end();
  if (_spritesToShow.empty()) co_await bgFader->Fade(false);  // else `end` has begun the next queue
}

Task<> NotificationPopupController::ShowPrizeArray(int index, Ref<Sprite> sprite) {
  const Ref<NotificationPopup> card = notifications.at(index);
  // Without a picture the card keeps the one it had.
  if (sprite) card->SetIcon(sprite);
  card->PlayParticle();
  co_await card->Show();
  PlaySound();
  // Set after the slide, so that a tap cannot close a card that is still coming in.
  card->SetButtonAction({this, [this, card] { ClosePrize(card); }});
}

Task<> NotificationPopupController::ClosePrize(Ref<NotificationPopup> card) {
  co_await Delay(kAfterPress);
  card->StopParticle();
  co_await card->Hide();
  co_await ShowNextPrize();
}

// --- single ones ---

Task<> NotificationPopupController::ShowHidePrize(int index, Ref<Sprite> sprite) {
  const Ref<NotificationPopup> card = notifications.at(index);
  card->SetIcon(sprite);
  co_await card->Show();
  card->PlayParticle();
  PlaySound();
  co_await Delay(kNoticeTime);
  card->StopParticle();
  co_await card->Hide();
}

Task<> NotificationPopupController::ShowPrizeAwaitButton(int index, Ref<Sprite> sprite, Action action) {
  const Ref<NotificationPopup> card = notifications.at(index);
  co_await bgFader->Fade(true);
  card->SetIcon(sprite);
  // Actions add up, so one tap after the slide runs both this one and the closing set below.
  card->SetButtonAction(action);
  card->PlayParticle();
  co_await card->Show();
  PlaySound();
  card->SetButtonAction({this, [this, card] { ClosePrizeAndClear(card); }});
}

Task<> NotificationPopupController::ClosePrizeAndClear(Ref<NotificationPopup> card) {
  card->StopParticle();
  co_await card->Hide();
  co_await bgFader->Fade(false);
}

Task<> NotificationPopupController::ShowPagePopup(std::vector<Ref<OrvelPassRewardData>> pageRewardData) {
  // Leaves before the dimming, or the screen would stay dark with nothing on it.
  if (!notificationPageGiftPopup) co_return;
  co_await bgFader->Fade(true);
  notificationPageGiftPopup->Setup(pageRewardData);
  notificationPageGiftPopup->DoScaleUp();
}

Task<> NotificationPopupController::ShowPopup(int index) {
  co_await notifications.at(index)->Show();
  OnPopUpShow.Invoke();
}
Task<> NotificationPopupController::HidePopup(int index) {
  co_await notifications.at(index)->Hide();
  OnPopUpHide.Invoke();
}

// --- above the dimmed screen ---

void NotificationPopupController::PopUI(Transform* element) {
  _popupInitialParent = element->Parent();
  // Read before the move, which gives the element a new place. There is room for one element: a
  // second PopUI overwrites what the first one noted.
  _popupElementChildIndex = element->SiblingIndex();
  element->SetParent(UiPopParent);
}

void NotificationPopupController::UnpopUI(Transform* element) {
  element->SetParent(_popupInitialParent);
  // The parent comes first, since the index counts among the children of the present parent.
  element->SetSiblingIndex(std::exchange(_popupElementChildIndex, -1));
}
