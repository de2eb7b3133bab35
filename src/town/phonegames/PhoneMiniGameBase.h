#pragma once

#include "engine/objects/Event.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/phone/IShareableTask.h"
#include "town/phonegames/FirstFinger.h"
#include "town/phonegames/PhoneMiniGameAnimation.h"

class PhoneMiniGameUI;

// A little game on the phone. It comes from its task file, goes below the PhoneMiniGameAnimation, and fills
// the screen until the child leaves it. A run lasts some time, or until the child has lost.
//
// Whatever a game puts off with Invoke belongs to its run, and is forgotten with it.
class PhoneMiniGameBase : public Component, public IShareableTask {
 public:
  ~PhoneMiniGameBase() override = 0;

  int gamePlayDuration = 60;             // seconds of a run; below 1 it goes on until it is lost
  Ref<SceneObject> minigameSceneObject;  // all that is seen of it
  Ref<Transform> gameTransform;          // above whatever it makes while it is played
  bool gameIsRunning = false;
  Ref<AudioClip> miniGameOpenedSound, miniGameClosedSound, startGameSound, gameOverSound;
  Ref<AudioClip> backGroundLoopingSound, highScoreDefeatedSound;
  // What it brings for the screen that all games share. Without a picture nothing is shown there.
  Ref<Sprite> progressBarBg, progressBarFill, timerIcon, scoreBg, scoreIcon;
  Ref<Sprite> playButton, playAgainPanel, playAgainButton;
  Vector2 playAgainButtonPosition{-6, -149};
  Ref<Sprite> exitButton;
  Vector2 playAgainPanelImageDimensions{380, 380};
  Vector2 playAgainScorePositon{-2, -28.1f};
  Vector2 highscorePosition{-2, -73.7f};

  Event<> OnMiniGameShowed, OnMiniGameHid;
  Event<> OnGameStarted, OnGameStopped;
  Event<> OnPlayingGame;  // in each frame of a run
  // The first finger during a run, in the world of the game. One that lies on a button does not count.
  Event<Vector2> OnPointerDown, OnPointerHold;
  Event<> OnPointerUp;

  void ShowMiniGame();
  void StartGame();
  void StopGame();      // it was lost, or the time is over
  void HideMiniGame();  // the child has had enough
  void Abort();         // the room ends: what was reached counts, and nobody hears or sees anything

  int Score() const { return _score; }
  void SetScore(int score);
  int Highscore() const;  // of all runs that are over
  float TimeLeft() const { return _timeLeft; }

  void Execute(int gameId) override;
  void Revert() override { HideMiniGame(); }
  void Stop(bool /*playSound*/) override { HideMiniGame(); }
  void End() override { HideMiniGame(); }
  const ShareableTag* TaskId() const override;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

  virtual void BeginRun() {}
  virtual void EndRun() {}

  void SetTimeLeft(float seconds) { _timeLeft = seconds; }

 private:
  void FinishRun();
  void ReadFinger();
  PhoneMiniGameUI& UI() const { return *_animation->phoneMiniGameUI; }

  Ref<PhoneMiniGameAnimation> _animation;
  LoopedSound _backgroundSound;
  FirstFinger _finger;
  float _timeLeft = 0;  // seconds
  int _score = 0;
};
