#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/SceneObject.h"

class PhoneMiniGameBase;

// The screen that all little games share: a button to begin, points and time, and a board at the end.
class PhoneMiniGameUI : public Component {
 public:
  enum class TimeLeftFormat { WithInt = 0, WithProgressBar = 1, Both = 2 };

  Ref<Image> progressBarBg;
  MAYBE Ref<Image> progressBarFill;  // filled as far as there is time left
  Ref<Image> timerIcon, scoreBg, scoreIcon;
  Ref<Button> playButton;
  Ref<Image> playAgainPanel;
  Ref<Button> playAgainButton, exitButton;
  Ref<RectTransform> playAgainScoreRectTransform, highscoreRectRectTransform;
  MAYBE Ref<RectTransform> playAgainPanelImageRectTransform;  // that of playAgainPanel unless set
  std::vector<Ref<Text>> scoreTexts;
  MAYBE Ref<Text> highscoreText;
  TimeLeftFormat timeLeftFormat = TimeLeftFormat::WithInt;
  MAYBE Ref<Text> timeLeftText;  // in seconds
  Ref<SceneObject> startUI, retryUI;

  void Initialize(PhoneMiniGameBase* game);  // as it looks before the first run
  void CleanScreenForGamePlay();
  void ShowRetryScreen() { retryUI->SetActive(true); }

  void SetScoreText(int score);
  void SetHighscoreText(int highscore);
  void UpdateTimeLeft(float timeLeft);

 private:
  void Dress();
  void ResetTimerUI();

  Ref<PhoneMiniGameBase> _game;
};
