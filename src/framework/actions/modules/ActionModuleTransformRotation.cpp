#include "framework/actions/modules/ActionModuleTransformRotation.h"

void ActionModuleTransformRotation::UpdateByAnimateType(int steps) {
  if (animationType != AnimateType::AccumulativeOffset && animationType != AnimateType::Shifting) return;
  rotation += difference * float(steps);
  if (animationType == AnimateType::Shifting) origin += difference * float(steps);
}

float ActionModuleTransformRotation::Goal(const Run& run) const {
  if (animationType != AnimateType::ChangeBy) return run.isForward ? -rotation : origin;
  if (run.isResumed && !IsAdding()) return origin;
  const float here = type == PosRotType::World ? run.target->Angle() : run.target->LocalAngle();
  return run.isForward ? here + rotation : here - rotation;
}

void ActionModuleTransformRotation::Play(const Run& run) {
  if (run.isResumed) UpdateByAnimateType(run.isForward ? -1 : 1);  // it has gone on already
  const float goal = Goal(run);
  if (animationType == AnimateType::ChangeBy) origin = goal;  // for a run that a save interrupts
  UpdateByAnimateType(run.isForward ? 1 : -1);

  const bool isWorld = type == PosRotType::World;
  if (savedProgress != 0) isWorld ? run.target->SetAngle(goal) : run.target->SetLocalAngle(goal);
  Tween* tween = isWorld ? Tweens::Rotate(run.target, {0, 0, goal}, run.property.duration, mode)
                         : Tweens::RotateLocal(run.target, {0, 0, goal}, run.property.duration, mode);
  EndWith(tween->SetDelay(run.Delay())->SetEase(run.Easing()));
  if (savedProgress != 0) tween->GoTo(savedProgress);
}

void ActionModuleTransformRotation::BeforeSave(Room* room) {
  ActionModule::BeforeSave(room);
  if (IsAdding()) RewindForSave();
}
