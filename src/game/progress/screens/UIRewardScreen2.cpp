/*
 * SetRewad fills the cards with one picture, text and action. Show then slides the holder to x =
 * 0, and when that slide ends ExpandRewards reads the stored amount and lets the copies part, so
 * SetRewad belongs before Show. Show and Hide both go through Stack, which lets the same screen be
 * used again.
 */
#include "game/progress/screens/UIRewardScreen2.h"

#include "engine/tween/Tweens.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr float kStacked = -514;  // layout units between copies that lie on each other
// Seconds.
constexpr float kRowDelay = 0.5f, kRowSliding = 0.5f, kExpanding = 1;

}  // namespace

// Read before the first slide, since Stack needs the place from which each slide starts.
void UIRewardScreen2::OnCreate() { _initialPosition = holder->transform->LocalPosition(); }

void UIRewardScreen2::SetRewad(Sprite* sprite, const std::string& text, const Handler<void()>& onClick,
                               int showRewardsAmouint) {
  _showRewardsAmount = showRewardsAmouint;
  for (NotificationPopup* card : notificaitonPopups) {
    card->SetIcon(sprite);
    card->SetAmount(text);
    card->SetButtonAction(onClick);
  }
}

// Earlier actions go first, or a press would also run the one set for a previous prize.
void UIRewardScreen2::SetCloseButton(const Handler<void()>& action) {
  closeButton->onClick.RemoveAll();
  closeButton->onClick += action;
}

Task<> UIRewardScreen2::Show() {
  co_await UIContentScreen::Show();
  ShowPopups();
  vipIcon->SetActive(Find<NewFeaturesManager>()->IsVip());
}

Task<> UIRewardScreen2::Hide() {
  co_await UIContentScreen::Hide();
  Stack();
  for (NotificationPopup* card : notificaitonPopups) card->StopParticle();
}

void UIRewardScreen2::ShowPopups() {
  Stack();
  Tweens::MoveLocalX(holder->transform, 0, kRowSliding)->SetDelay(kRowDelay)->onComplete +=
      {this, &UIRewardScreen2::ExpandRewards};
  for (NotificationPopup* card : notificaitonPopups) card->PlayParticle();
}

void UIRewardScreen2::ExpandRewards() {
  if (_showRewardsAmount == 1) return;
  Tweens::Change(holder.Get(), &HorizontalLayoutGroup::spacing, 0, kExpanding)->SetEase(Ease::Linear);
}

// The spacing tween belongs to the holder and the slide to its transform, so both are killed; one
// left running would overwrite the values set here.
void UIRewardScreen2::Stack() {
  Tweens::Kill(holder);
  Tweens::Kill(holder->transform);
  holder->spacing = kStacked;
  holder->transform->SetLocalPosition(_initialPosition);
}
