#pragma once

#include "engine/audio/AudioSource.h"
#include "game/puzzles/balls/BallCustomLevel.h"
#include "game/puzzles/balls/MinigameEprubette.h"
#include "game/puzzles/frame/FreemiumMinigameBase.h"

// Coloured balls in tubes. A level is won when each tube is empty or has four balls of one colour.
class MinigameBallController : public FreemiumMinigameBase {
 public:
  Ref<MinigameEprubette> eprubeteTemplate;
  std::vector<Ref<MinigameBall>> ballTypes;         // templates, one of each colour
  std::vector<Ref<BallCustomLevel>> levelList;      // the last one comes again and again
  Ref<MinigameUnmovableBall> _unmovableBall, bomb;  // templates
  float eprubbettMaxX = 10, eprubbettMinX = 2.5f;   // of the tubes on a tablet
  bool isBallMoving = false;                        // or a bomb
  int movesLeft = 0;
  MAYBE Ref<BallCustomLevel> levelholder;  // that is played
  MAYBE Ref<MinigameBallBase> topBall;     // that was lifted
  std::vector<Ref<MinigameEprubette>> eprubetes;
  Ref<AudioClip> boombExplodeSoundEmpty, boombExplodeSoundBreak, riseBallSound, jumpBallSound, placeBallSound,
      cannotMoveSound, starsSwapPowerup, rainbowSwapPowerup;
  Ref<AudioSource> audioSource;  // for one sound at a time

  // Called by power-ups.
  void MakeStars();
  void ColorRainbow();
  Task<> GetBomb();

 private:
  void OnCreate() override;
  void SetupLevel();
  void SetupEprubetesForLevel();
  void SpawnRandomBalls();
  void ChangeMovesLeft(int count);
  void AddExtra5Moves();
  void SetupNextLevel();
  bool CanGetBomb() const;
  void CheckForLevelComplete();

  void MoveOrRaise(MinigameEprubette* tube);
  void RaiseBallUp(MinigameEprubette* tube);
  void TryToMoveBallHere(MinigameEprubette* tube);
  void PutBallInside(MinigameEprubette* tube);
  MinigameEprubette* FindTubeForBomb() const;
  void ExplodeBomb(MinigameEprubette* tube, MinigameUnmovableBall* thrown);
  void Refuse(MinigameBallBase* ball);
  void PlaySound(AudioClip* clip, float volume);
  std::vector<MinigameBall*> Balls() const;  // that can be moved

 public:
  // Kept for files.
  KEPT_BEFORE(isBallMoving) bool isBallUp = false;
};
