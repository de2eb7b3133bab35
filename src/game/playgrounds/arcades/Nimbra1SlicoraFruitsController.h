#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/rooms/Room.h"
#include "framework/shell/MiniGameBase.h"

// Fruits fly up, and the child slices them for a minute. A bomb ends the game at once.
class Nimbra1SlicoraFruitsController : public MiniGameBase {
 public:
  float minRandomX = 0, maxRandomX = 0;  // in the world, where they come from
  float yValue = 4.184f;
  float middleLimit = 0;                       // they fly towards it
  std::vector<Ref<SceneObject>> fruits;        // templates with a Nimbra1SlicoraFruit
  MAYBE std::vector<Ref<SceneObject>> clones;  // all that flies
  Ref<SceneObject> canvas;
  // Objects with the texts and buttons of the game, which the controller finds there.
  Ref<Transform> scoreTransform, highScoreTransform, timeTransform;
  MAYBE Ref<Transform> replayTransform;  // the play button does as well
  Ref<Transform> exitButtonTransform, playButtonTransform, replayScoreTransform;
  Ref<SceneObject> playPanel;  // shown between two games
  int score = 0, highScore = 0;
  float timeLeft = 60;  // seconds of a game; old saves say 0
  MAYBE Ref<Text> scoreText, highScoreText, replayScoreText;
  Ref<SceneObject> playOnStart;     // on the panel before the first game
  Ref<SceneObject> playAfterFirst;  // ... after it
  bool playing = false;
  MAYBE Ref<ActionAudioControl> sliceSound;
  Ref<ActionAudioControl> bombSound;
  Ref<ActionAudioControl> runningOutSound, lastSecondsSound;  // again and again, the second one instead
  MAYBE Ref<ActionAudioControl> buttonSound;
  Ref<ActionAudioControl> loopSound, endGameSound, highScoreSound;
  Ref<Room> living, kidsRoom;  // from which the child may have come

  void StartGame() override;
  void StopGame(int score, int highScore) override { MiniGameBase::StopGame(score, highScore); }
  void ExitGame();
  void GameOver(bool playAgainScreen);  // at once when true, else after the explosion
  void AddScore(int points);
  void Spawn();
  void ClearList();

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;

  void OpenCabinet();
  void FindControls();
  void StartMiniGame();
  float Length() const;
  void ShowScore();
  void Warn();
  void EndRound();
  void PlayHighScoreSound();

  Ref<Image> _progressBar;
  float _secondsLeft = 0;
};
