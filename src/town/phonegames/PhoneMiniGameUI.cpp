/*
 * Dresses the shared screen for one game and shows its points and time. Initialize ties the
 * buttons to the game, takes over its pictures and sizes, and shows the start. From then on the
 * buttons call the game, and the game calls back to clear the screen for a run, to update the
 * readings and to bring up the retry board.
 */
#include "town/phonegames/PhoneMiniGameUI.h"

#include "engine/time/Time.h"
#include "framework/utility/Debug.h"
#include "town/phonegames/PhoneMiniGameBase.h"

namespace {

void SetSprite(Image* image, Sprite* sprite) {
  if (!image) return;
  image->sprite = sprite;
  // An image for which the game brings no picture is switched off, and switched on again for a
  // game that has one.
  image->SetEnabled(sprite);
}

void Place(Transform* control, Vector2 position) {
  // Only a RectTransform has an anchored position; another kind of control stays where it is.
  if (auto* rectangle = As<RectTransform>(control)) rectangle->SetAnchoredPosition(position);
}

void SetCall(Button* button, PhoneMiniGameBase* game, void (PhoneMiniGameBase::*call)()) {
  // The screen passes from game to game. Without this, a click would still carry the call of the
  // game before.
  button->onClick.RemoveAll();
  button->onClick += {game, call};
}

}  // namespace

void PhoneMiniGameUI::Initialize(PhoneMiniGameBase* game) {
  _game = game;
  if (!game) return Debug::LogWarning("phoneMiniGameBase not found");
  SetCall(playButton, game, &PhoneMiniGameBase::StartGame);
  SetCall(playAgainButton, game, &PhoneMiniGameBase::StartGame);
  SetCall(exitButton, game, &PhoneMiniGameBase::HideMiniGame);
  Dress();
  startUI->SetActive(true);
  retryUI->SetActive(false);
  ResetTimerUI();
  SetScoreText(0);
  SetHighscoreText(game->Highscore());
}

void PhoneMiniGameUI::Dress() {
  SetSprite(progressBarBg, _game->progressBarBg);
  SetSprite(progressBarFill, _game->progressBarFill);
  SetSprite(timerIcon, _game->timerIcon);
  SetSprite(scoreBg, _game->scoreBg);
  SetSprite(scoreIcon, _game->scoreIcon);
  SetSprite(playAgainPanel, _game->playAgainPanel);
  SetSprite(playButton->Get<Image>(), _game->playButton);
  SetSprite(playAgainButton->Get<Image>(), _game->playAgainButton);
  exitButton->Get<Image>()->sprite = _game->exitButton;
  exitButton->SetEnabled(_game->exitButton);

  // Looked up once and then kept; one that was set beforehand is used instead.
  if (!playAgainPanelImageRectTransform) playAgainPanelImageRectTransform = playAgainPanel->Rectangle();
  playAgainPanelImageRectTransform->SetSizeDelta(_game->playAgainPanelImageDimensions);
  Place(playAgainButton->transform, _game->playAgainButtonPosition);
  Place(playAgainScoreRectTransform, _game->playAgainScorePositon);
  Place(highscoreRectRectTransform, _game->highscorePosition);
}

void PhoneMiniGameUI::CleanScreenForGamePlay() {
  startUI->SetActive(false);
  retryUI->SetActive(false);
  ResetTimerUI();
}

void PhoneMiniGameUI::ResetTimerUI() {
  // Shows the full time before the clock runs: a run of 60 seconds reads 60, with the whole bar
  // filled.
  if (timeLeftText) timeLeftText->text = std::to_string(_game->gamePlayDuration);
  if (progressBarFill) progressBarFill->fillAmount = 1;
}

void PhoneMiniGameUI::SetScoreText(int score) {
  for (Text* text : scoreTexts) text->text = std::to_string(score);
}

void PhoneMiniGameUI::SetHighscoreText(int highscore) {
  if (highscoreText) highscoreText->text = std::to_string(highscore);
}

void PhoneMiniGameUI::UpdateTimeLeft(float timeLeft) {
  // The base class calls this only when the duration is above 0, so the divisions below have a
  // divisor.
  const float whole = float(_game->gamePlayDuration);
  if (timeLeftFormat != TimeLeftFormat::WithProgressBar && timeLeftText) {
    // Rounded up, so that 0.2 seconds still read as 1, and 0 appears only when the time is over.
    timeLeftText->text = std::to_string(int(std::ceil(timeLeft)));
  }
  if (timeLeftFormat == TimeLeftFormat::WithInt || !progressBarFill) return;
  // Time that a game adds is not seen in the bar when there is a text for it.
  const bool hasText = timeLeftFormat == TimeLeftFormat::Both;
  // Beside a text the bar loses the share of one frame, starting from the 1 that ResetTimerUI has
  // set: 0.03 of 60 seconds takes away 0.0005. Alone it shows the true share, so 45 of 60 seconds
  // fill it to 0.75.
  progressBarFill->fillAmount =
      hasText ? progressBarFill->fillAmount - Time::Frame() / whole : timeLeft / whole;
}
