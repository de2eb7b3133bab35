#pragma once

#include "engine/animation/Animator.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Clickable.h"

// A billiards table with shots that were drawn beforehand. Each tap on the cue ball shows the next shot of a
// sequence, and the first one chooses a sequence. Animations call what moves the table on, through a
// PoolEventTransmitter.
class PoolTable : public Component {
 public:
  // One entry for each shot.
  struct PoolAnimation {
    std::vector<Vector2> cueRodPositions;
    std::vector<float> cueRodRotations;  // degrees
    std::vector<std::string> animationTriggers;
  };

  float waitTimeBetweenTapAndCueRodMovement = 0.5f;  // seconds
  float waitBeforeResetingPool = 3;                  // seconds without balls after the last shot
  Ref<Clickable> cueBallClickable;
  Ref<Transform> cueRodParent;     // is placed for each shot
  Ref<Transform> cueRodTransform;  // strokes: its ActionTransform comes back by itself
  Ref<Animator> animator;
  MAYBE Ref<ActionAudioControl> breakBallsSound, ballsHitSound, ballInPocketSound, mouseThrowBallSound,
      mouseNotThrowBallSound;
  std::vector<Ref<SpriteRenderer>> balls;
  std::vector<int> defaultBallSorting;
  std::vector<PoolAnimation> poolAnimations;

  // --- for animations ---
  void SetColliderEnabled();     // the shot is over
  void CurrentAnimationEnded();  // it was the last one
  void SetDefaultBallSorting();
  void SetSortingForBall(int ballIndex, int sorting);
  void PlayBreakBallsSound() { Switch(breakBallsSound, true); }
  void PlayBallsHitSound() { Switch(ballsHitSound, true); }
  void PlayBallInPocketSound() { Switch(ballInPocketSound, true); }
  void PlayMouseThrowBackSound() { Switch(mouseThrowBallSound, true); }
  void PlayMouseNotThrowBackSound() { Switch(mouseNotThrowBallSound, true); }

 private:
  void OnStart() override;
  void Shoot();
  Routine MoveCueRod();
  void CueBallHit();
  void SetUp();
  void EnableDisableBalls(bool enable);
  void SetTappable(bool isTappable) const;

  const PoolAnimation* _current = nullptr;  // none between two sequences
  std::size_t _shot = 0;
};

// Beside the animator of a PoolTable.
class PoolEventTransmitter : public Component {
 public:
  Ref<PoolTable> mainScript;

  void CallMethod(const std::string& methodName);  // of the table, when the animation has moved on
  void SetSorting(int sorting) { _sorting = sorting; }
  void SetSortingBall(int ballIndex);  // the balls named next are drawn in that order

 private:
  void MakeCalls();

  std::vector<std::string> _calls;
  int _sorting = 0;
};
