#pragma once

#include <string>
#include <vector>

#include "engine/animation/AnimatedProperty.h"
#include "engine/animation/AnimatorController.h"
#include "engine/objects/Component.h"
#include "engine/reflection/Hash.h"

// Plays the states of a controller on its object and on those below.
//
// What a state does not change goes back to how it was before the first one, and is then left alone.
class Animator : public Component {
 public:
  enum class UpdateMode { Normal, AnimatePhysics, UnscaledTime };
  enum class CullingMode { AlwaysAnimate, CullUpdateTransforms, CullCompletely };

  NOT_STORED Ref<AnimatorController> controller;
  NOT_STORED float speed = 1;
  NOT_STORED bool fireEvents = true;
  NOT_STORED bool logWarnings = true;

  // Kept for files; they change nothing.
  NOT_STORED Vector3 rootPosition;
  NOT_STORED Quaternion rootRotation;
  NOT_STORED bool applyRootMotion = false;
  NOT_STORED bool layersAffectMassCenter = false;
  NOT_STORED float feetPivotActive = 0;
  NOT_STORED float recorderStartTime = -1;
  NOT_STORED float recorderStopTime = -1;
  NOT_STORED UpdateMode updateMode = UpdateMode::Normal;
  NOT_STORED CullingMode cullingMode = CullingMode::AlwaysAnimate;

  // From its beginning, at once.
  void Play(const std::string& state);
  const std::string& StateName() const;  // empty without a controller
  // At the very start of a state, and nothing fades. A state without length never leaves it.
  bool IsAtStart() const { return _time == 0 && _sinceEntry >= _fade; }

  // Parameters by name, or by the hash of it. What the controller does not have is ignored.
  void SetTrigger(const std::string& trigger) { SetTrigger(GetInt32Hash(trigger)); }
  void SetTrigger(int trigger) { SetFloat(trigger, 1); }
  void ResetTrigger(const std::string& trigger) { ResetTrigger(GetInt32Hash(trigger)); }
  void ResetTrigger(int trigger) { SetFloat(trigger, 0); }
  void SetBool(const std::string& parameter, bool value) { SetBool(GetInt32Hash(parameter), value); }
  void SetBool(int parameter, bool value) { SetFloat(parameter, value); }
  void SetFloat(const std::string& parameter, float value) { SetFloat(GetInt32Hash(parameter), value); }
  void SetFloat(int parameter, float value);

 private:
  friend struct Animators;

  // What one of the states changes.
  struct Channel {
    AnimatedProperty property;
    float rest = 0;  // before the first state
    Ref<Object> restObject;
    float from = 0;                                    // when the present state began
    const AnimatorController::Track* track = nullptr;  // of the present state, if that changes it
    float shown = 0;                                   // while it stands at rest
    Ref<Object> shownObject;
  };

  void OnCreate() override { Prepare(); }
  void OnEnable() override;
  void OnDisable() override;

  bool Prepare();  // false when there is nothing to play
  int FindChannel(const AnimatorController::Track& track);
  void Enter(int state, float fade);
  void Advance(float seconds);
  // These answer false when another state began meanwhile, or nothing is played any more.
  bool MoveOn(const AnimatorController::State& state, float seconds);
  bool FireEvents(const AnimatorController::State& state, float upTo);
  void Call(const AnimatorController::TimelineEvent& event);
  void Show();
  void TakePose();
  void PlayOn();

  Ref<AnimatorController> _prepared;
  std::vector<Channel> _channels;
  std::vector<int> _channelOfTrack;  // of all states' tracks, one after the other; -1 when nothing is there
  std::vector<float> _parameters;
  int _state = 0;
  int _entries = 0;  // how often a state began
  float _time = 0;
  bool _hasEnded = false;  // at least once, when it loops
  float _firedUpTo = 0;
  float _fade = 0;
  float _sinceEntry = 0;
  bool _isSettling = false;  // what the state does not change is still on its way back
};
