#include "framework/actions/modules/ActionModuleTransformPosition.h"

void ActionModuleTransformPosition::CalculateOffset(int steps) {
  if (animationType != AnimateType::AccumulativeOffset && animationType != AnimateType::Shifting) return;
  offset += difference * float(steps);
  if (animationType == AnimateType::Shifting) origin += difference * float(steps);
}

Vector2 ActionModuleTransformPosition::Goal(const Run& run) const {
  if (animationType != AnimateType::ChangeBy) return run.isForward ? offset : origin;
  if (run.isResumed) return origin;
  const Vector2 here =
      (type == PosRotType::World ? run.target->Position() : run.target->LocalPosition()).XY();
  return run.isForward ? here + offset : here - offset;
}

void ActionModuleTransformPosition::Play(const Run& run) {
  if (run.isResumed) CalculateOffset(run.isForward ? -1 : 1);  // it has gone on already
  const Vector3 goal = Goal(run);
  if (animationType == AnimateType::ChangeBy) origin = goal.XY();  // for a run that a save interrupts
  CalculateOffset(run.isForward ? 1 : -1);

  const bool isWorld = type == PosRotType::World;
  if (savedProgress != 0) isWorld ? run.target->SetPosition(goal) : run.target->SetLocalPosition(goal);
  Tween* tween = isWorld ? Tweens::Move(run.target, goal, run.property.duration)
                         : Tweens::MoveLocal(run.target, goal, run.property.duration);
  EndWith(tween->SetDelay(run.Delay())->SetEase(run.Easing()));
  if (savedProgress != 0) tween->GoTo(savedProgress);
}
