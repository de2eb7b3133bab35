#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Routine.h"
#include "engine/tween/Tween.h"
#include "framework/events/FrameworkEvent.h"

// One flight of a helicopter: where it begins and ends, how large and how loud it is meanwhile.
class MoveAnimation {
 public:
  int sortingOrder = 0;
  int sortingLayer = 0;  // the number of a SortingLayer
  Vector2 StartPosition, EndPosition;
  float MovementTime = 0;  // seconds
  Ease TransformEase = Ease::Linear;
  float StartMoveDelay = 0;  // seconds
  Vector2 StartScale{1, 1}, EndScale{1, 1};
  float ScaleTime = 0;  // seconds; it begins at once
  Ease ScaleEase = Ease::Linear;
  AnimationCurve soundCurve;  // volume, from the start of the move, 0, to its end, 1
};

// A helicopter that flies about by itself: it takes off, takes one flight after the other, and lands when it
// is asked to. Levers call its methods.
class SimpleHelicopterControl : public Component {
 public:
  enum class FlyghtStates { NONE = 0, TAKEOFF = 1, LAND = 2, FLYGHTS = 3 };

  Ref<Transform> helicopter;
  MAYBE Ref<AudioSource> helicopterAudioSource;
  MoveAnimation takeOffAnimation;  // begins where it is parked
  MoveAnimation landAnimation;
  std::vector<MoveAnimation> flyAnimations;
  FrameworkEvent onEngineStart, onEngineStop, onTakeOff, onLand, onReset;

  // What is asked for on a flight follows that.
  void TakeOff();
  void Land();
  void TurnOnEngine();
  void TurnOffEngine();

 private:
  void OnStart() override;
  void Park();
  void ExecuteAnimation();
  void DoAnimation(const MoveAnimation& move);
  void PutAtStart(const MoveAnimation& move) const;
  void ExecuteNextanimation();
  Routine UpdateVolumeOverTime(float time, AnimationCurve soundCurve, float startDelay);

  FlyghtStates flyghtStates = FlyghtStates::NONE;     // that is asked for
  FlyghtStates lastFlyghtState = FlyghtStates::NONE;  // of the present flight
  bool isAnimationOn = false;
  RoutineHandle _volume;
};
