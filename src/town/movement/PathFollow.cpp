#include "town/movement/PathFollow.h"

#include "engine/time/Time.h"
#include "framework/utility/space/SortingGroupExtensions.h"

void PathFollow::StartSetup() {
  if (!target) target = transform;
  initialPoint = target->Position();
  _sortingGroup = target->Get<SortingGroup>();
}

void PathFollow::SetMovementFromToPositions(Transform* from, Transform* to) {
  startPoint = from->Position();
  endPoint = to->Position();
}

void PathFollow::StartMovement() {
  _leg.Stop();
  moveTime = GetDistanceToNextPoint();
  if (currentMoveTime >= moveTime) {
    EndLeg();
  } else {
    _leg = Start(MoveToNextPoint());
  }
}

Vector3 PathFollow::GetNewPositionInTime(float t) const {
  return startPoint + (endPoint - startPoint) * Clamp01(t);
}

Routine PathFollow::MoveToNextPoint() {
  do {
    currentMoveTime += Time::Frame() * moveSpeed;
    co_await EndOfFrame{};
    if (_sortingGroup) _sortingGroup->sortingOrder = GetOrderByY(target->Position().y + sortingOrderOffset);
    SetNewPositionInTime();
  } while (currentMoveTime < moveTime);
  EndLeg();
}

void PathFollow::EndLeg() {
  ResetTimer();
  MovementEnded();
}
