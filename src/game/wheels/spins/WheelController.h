#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Routine.h"
#include "engine/physics/SpringJoint2D.h"
#include "engine/tween/Tween.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/shell/sound/AudioController.h"
#include "game/progress/pass/WheelBases.h"

// A wheel of prizes. It turns slowly until somebody spins it: then it is pushed and comes to rest wherever it
// does, or it is told where to land. A spin that has begun gives its prize, whatever comes in between.
class WheelController : public WheelControllerBase {
 public:
  enum class WheelStates { OFF = 0, RELAX = 1, IDLE = 2, SPIN = 3 };
  // Where it may land: whole degrees that the wheel has turned.
  struct WheelElement {
    std::string elementName = "common";  // for designers
    int startAngle = 0, endAngle = 10;
  };

  Event<float> OnWheelSpinEnd;  // once for each spin, with the degrees that it has turned, 0..360

  AnimationCurve animationCurve;  // of a push: how strong it is, from its start to its end
  Ref<Rigidbody2D> wheelBody;
  float idleRotationSpeed = 5;  // degrees a second, as the next one
  float spinTorque = 50;        // at the full strength of a push
  float spinDuration = 3;       // seconds, a little more or less
  Ref<AudioClip> spinShotSound, stopSpinSound;
  FrameworkEvent OnSpinStart;
  FrameworkEvent OnSpinEnd;  // the wheel can be spun: at first, after each spin, and when it is shown again
  WheelStates wheelStates = WheelStates::IDLE;
  bool shouldWinVip = false;  // it always lands on the first element
  Ease fakeSpinEase = Ease::Default;
  MAYBE Ref<SpringJoint2D> springJoint2D;            // holds the pointer
  float springSpinValue = 0.3f, springEndValue = 6;  // its frequency, while the wheel spins and afterwards
  // A wheel that is told where to land draws one of these, but neither the first one nor the last.
  std::vector<WheelElement> wheelElements;
  bool doesHaveFakeSpin = false;  // it is told where to land

  void SpinWheel();  // nothing while it spins
  void SetWheelState(WheelStates state);
  void LetVipWin() override { shouldWinVip = true; }
  void PlaySpinSound();

 private:
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

  bool IsSpinning() const { return wheelStates == WheelStates::SPIN || wheelStates == WheelStates::RELAX; }
  void UpdateWheelStates();
  Routine Idle();
  Routine Push();
  Routine TurnToElement();
  Routine Relax();
  void BeginSpin();
  float DrawAngle() const;
  void StandStill();
  void TellResult();
  void EndSpin();

  RoutineHandle _playing;
  TweenHandle _turning;  // towards where it is told to land
  bool _isResultOwed = false;
  Ref<AudioController> _sounds;

 public:
  // Kept for files.
  KEPT_BEFORE(idleRotationSpeed) MAYBE Ref<Transform> pointer;
  KEPT_BEFORE(wheelElements) float fakeSpringValueTime = 0.3f;
};

// Flaps at the rim of the wheel above it, and ticks.
class WheelPointer : public Component {
 public:
  Ref<Rigidbody2D> pointerRigidbody;
  Vector2 centerOfMass;

 private:
  void OnCreate() override;
  void OnContactBegin(const ContactReport& contact) override;

  Ref<WheelController> _wheel;
};
