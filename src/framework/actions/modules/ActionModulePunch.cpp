/*
 * Swings the target by punch or shake tweens, and leads it back to a set origin at a set speed.
 * Both kinds pick the tween for their pose and leave delay, loop and end to the shared base.
 * Around a save the swing is rewound and then sent on, so that the room is stored with the target
 * where the swing began.
 */
#include "framework/actions/modules/ActionModulePunch.h"

#include "framework/utility/Debug.h"

void ActionModuleSwing::PlayForward(const Run& run, Tween* tween, bool loop) {
  tween->SetDelay(run.Delay());
  // An endless tween has no completion to wait for, so it is just kept: a halt or the next run
  // stops it.
  loop ? Keep(tween->SetLoops(kEndless)) : EndWith(tween);
}

void ActionModuleSwing::PlayBack(const Run& run, PoseType pose, const Vector3& origin, float speed) {
  if (speed <= 0) {
    return Debug::LogWarning(TypeName() + " revert speed can not be 0! Please set an appropiate value.",
                             debugGO.Get());
  }
  Tween* tween = pose == PoseType::position ? Tweens::Move(run.target, origin, 0)
                 : pose == PoseType::scale  ? Tweens::Scale(run.target, origin, 0)
                                            : Tweens::Rotate(run.target, origin, 0);
  // The speed sets the time in place of the 0 above: 6 units at speed 2 take 3 seconds. Duration
  // and delay of the run do not count here.
  EndWith(tween->SetSpeed(speed));
}

void ActionModuleSwing::BeforeSave(Room* room) {
  ActionModule::BeforeSave(room);
  // A way back needs no rewinding, as its goal does not depend on where it begins.
  if (tweenStartTime > 0) RewindForSave();
}

void ActionModulePunch::Play(const Run& run) {
  if (!run.isForward) return PlayBack(run, punchType, origin, revertSpeed);
  const auto punch = punchType == PunchType::position ? Tweens::PunchPosition
                     : punchType == PunchType::scale  ? Tweens::PunchScale
                                                      : Tweens::PunchRotation;
  PlayForward(run,
              punch(run.target, Strength(punchType, strength), run.property.duration, vibrato, elasticity),
              loop);
}

// Goes the same two ways as the punch, with randomness and fadeOut in place of elasticity.
void ActionModuleShake::Play(const Run& run) {
  if (!run.isForward) return PlayBack(run, shakeType, origin, revertSpeed);
  const auto shake = shakeType == ShakeType::position ? Tweens::ShakePosition
                     : shakeType == ShakeType::scale  ? Tweens::ShakeScale
                                                      : Tweens::ShakeRotation;
  PlayForward(
      run,
      shake(run.target, Strength(shakeType, strength), run.property.duration, vibrato, randomness, fadeOut),
      loop);
}
