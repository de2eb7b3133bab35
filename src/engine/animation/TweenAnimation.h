#pragma once

#include <optional>
#include <string>

#include "engine/maths/Color.h"
#include "engine/maths/Rect.h"
#include "engine/objects/EngineEvent.h"
#include "engine/objects/SceneObject.h"
#include "engine/tween/Tweens.h"

// When a described tween moves, and what happens then. An event counts only if its flag is set. What has no
// comment is kept for files and changes nothing.
class TweenAnimationBase : public Component {
 public:
  TweenPhase updateType = TweenPhase::Normal;
  bool isSpeedBased = false;  // the duration is a speed instead, in units per second
  bool hasOnStart = false, hasOnPlay = false, hasOnUpdate = false, hasOnStepComplete = false;
  bool hasOnComplete = false, hasOnTweenCreated = false, hasOnRewind = false;
  EngineEvent onStart;
  EngineEvent onPlay;    // each time it begins
  EngineEvent onUpdate;  // after each step
  EngineEvent onStepComplete;
  EngineEvent onComplete;  // after the last loop
  EngineEvent onTweenCreated;
  EngineEvent onRewind;
};

// A tween as designers describe it. Here too, what has no comment changes nothing.
class TweenAnimation : public TweenAnimationBase {
 public:
  enum class AnimationType { None, Move, LocalMove, Rotate, LocalRotate, Scale, Color, Fade };
  enum class TargetType { Unset };
  enum class ScrambleMode { None };

  bool targetIsSelf = true;
  Ref<SceneObject> targetGO;  // what it changes when that is not its own object
  bool tweenTargetIsTargetGO = true;
  float delay = 0;     // seconds
  float duration = 1;  // seconds
  Ease easeType = Ease::OutQuad;
  AnimationCurve easeCurve;  // takes the place of the ease
  LoopMode loopType = LoopMode::Restart;
  int loops = 1;  // or kEndless
  std::string id;
  bool isRelative = false;  // the end is counted from the start
  bool isFrom = false;      // it leads from the end value to what is there
  bool isIndependentUpdate = false;
  bool autoKill = true;
  bool autoGenerate = true;
  bool isActive = true;  // false: it never plays
  bool isValid = true;
  Ref<Component> target;
  AnimationType animationType = AnimationType::None;
  TargetType targetType = TargetType::Unset;
  TargetType forcedTargetType = TargetType::Unset;
  bool autoPlay = true;  // at the start of its object
  bool useTargetAsV3 = false;
  float endValueFloat = 0;  // the alpha to fade to, or the scale of all axes
  Vector3 endValueV3;       // the place, the scale, or the angle as z
  Vector2 endValueV2;
  Color endValueColor = Color::kWhite;
  std::string endValueString;
  Rect endValueRect;
  Ref<Transform> endValueTransform;
  bool optionalBool0 = false;  // scales all axes alike
  bool optionalBool1 = false;
  float optionalFloat0 = 0;
  int optionalInt0 = 0;
  RotateMode optionalRotationMode = RotateMode::Shortest;
  ScrambleMode optionalScrambleMode = ScrambleMode::None;
  std::string optionalString;

  Tween* Play();  // from its beginning; nullptr when there is nothing to change

 private:
  struct Change {
    TweenProperty property;
    Vector4 end;
  };

  void OnStart() override;
  std::optional<Change> FindChange(SceneObject& changed) const;

  TweenHandle _tween;
};
