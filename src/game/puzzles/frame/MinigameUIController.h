#pragma once

#include "engine/controls/Text.h"
#include "game/progress/screens/UIRewardScreenCurrency.h"

class FreemiumMinigameBase;

// What stands around a puzzle: the way out, the Hearts, what is left to do, and the prize. It makes the game
// that the child has chosen.
class MinigameUIController : public Component {
 public:
  Ref<Transform> miniGameParent;
  float animationDuration = 0.5f;  // seconds in which the number of Hearts runs
  Ref<TextComponent> remainingCounterText;
  Ref<Image> checkMark;  // takes the counter's place when a level is won
  Ref<Text> heartCurrencyText;
  Ref<Transform> heartTransform;
  AnimationCurve starAnimation;  // of the heart's hops: it begins and ends at 0
  Ref<SceneObject> xButton;
  Ref<SceneObject> addMovesPanel;          // when a game is lost, with the three buttons that follow
  Ref<SceneObject> remainingCounterPanel;  // only some games need it
  Ref<Button> buttonExtraMoves, buttonExtraMovesHearts;
  NOT_STORED Ref<Button> buttonAgain;  // deals the first level anew, for nothing
  Ref<UIRewardScreenCurrency> rewardScreenCurrency;

  Event<> OnExtraMovesAddWatched;  // or paid in Hearts

  static MinigameUIController* Instance();  // nullptr outside of puzzles
  FreemiumMinigameBase* Game() const;

  void ShowRemaining(int count);   // moves, or whatever the game counts down
  void ActivateExtraMovesPanel();  // offers more moves
  Task<> MiniGameFinished(int score, int multiplier);
  void GoBackToLastRoom();

 private:
  void OnCreate() override;
  void OnStart() override;
  void InstantiateCurrentMiniGame();
  Task<> WatchForMoves();
  void BuyMoves();
  void BeginAnew();
  void HideOffers() { addMovesPanel->SetActive(false); }
  void UpdateHearts();
  void ShowXButton() { xButton->SetActive(true); }

 public:
  // Kept for files.
  KEPT_BEFORE(animationDuration) MAYBE Ref<BackgroundFader> fader;
};

// Keeps the view where it is.
class MinigameSliderHandler : public Component {
  void OnStart() override;
  void HoldCamera();
};
