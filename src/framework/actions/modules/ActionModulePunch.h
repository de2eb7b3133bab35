#pragma once

#include "framework/actions/modules/ActionModule.h"

class Room;

// Swings around where its target is, and ends there. The way back leads to a pose that content sets.
class ActionModuleSwing : public ActionModule {
 public:
  enum class PoseType { position = 0, scale = 1, rotation = 2 };  // of the world; the scale is its own

 protected:
  void PlayForward(const Run& run, Tween* tween, bool loop);
  void PlayBack(const Run& run, PoseType pose, const Vector3& origin, float speed);
  // A rotation has a single number.
  static Vector3 Strength(PoseType pose, Vector2 strength) {
    return pose == PoseType::rotation ? Vector3{0, 0, strength.x} : Vector3(strength);
  }

 private:
  void Stop(bool) override { ActionModule::Stop(false); }
  void BeforeSave(Room* room) override;
  void PlayOn() override { PlayOnFromRewind(); }
};

class ActionModulePunch : public ActionModuleSwing {
 public:
  using PunchType = PoseType;

  PunchType punchType = PunchType::position;
  bool loop = false;  // without end
  Vector2 strength{1, 1};
  int vibrato = 10;      // how often it swings
  float elasticity = 1;  // 0 to 1: how far to the other side
  Vector3 origin;
  float revertSpeed = 1;  // units or degrees per second

 private:
  void Play(const Run& run) override;
};

// The same at random.
class ActionModuleShake : public ActionModuleSwing {
 public:
  using ShakeType = PoseType;

  ShakeType shakeType = ShakeType::position;
  bool loop = false;
  Vector2 strength{1, 1};
  int vibrato = 10;
  float randomness = 90;  // up to 180 degrees by which it may miss the direction
  bool fadeOut = true;
  Vector3 origin;
  float revertSpeed = 1;

 private:
  void Play(const Run& run) override;
};
