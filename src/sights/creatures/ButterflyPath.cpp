#include "sights/creatures/ButterflyPath.h"

#include <algorithm>

#include "engine/maths/Lists.h"
#include "engine/time/Random.h"
#include "sights/creatures/Flight.h"

void ButterflyPath::OnStart() {
  PathFollow::OnStart();
  ResetTimer();  // the room may have been left in the middle of a leg
  StartMovement();
}

void ButterflyPath::StartSetup() {
  PathFollow::StartSetup();
  SetPath();
}

void ButterflyPath::SetPath() { pathPoints = polygonCollider->Points(); }

void ButterflyPath::StartMovement() {
  if (pathPoints.empty()) return;
  IncrementPathIndex();
  const Vector2 next = pathPoints[currentPathPointIndex];
  SetCurrentPathPoint(target->Position().XY(), polygonCollider->transform->ToWorld({next.x, next.y, 0}).XY());
  if (flip) FlipSprite();
  PathFollow::StartMovement();
}

void ButterflyPath::SetCurrentPathPoint(Vector2 start, Vector2 end) {
  startPoint = {start.x, start.y, 0};
  endPoint = {end.x, end.y, 0};
}

void ButterflyPath::MovementEnded() {
  moveSpeed = Random::Range(speedIntervals);
  const bool rests = CheckIfMovementCanBePaused();
  if (!rests && moveTime > 0) return StartMovement();
  // A leg without length waits for a frame, too: where all corners are one, legs would follow without end.
  StopMovement();
  Invoke(&ButterflyPath::StartMovement, rests ? Random::Range(pauseTimeIntervals) : 0);
}

void ButterflyPath::IncrementPathIndex() {
  const int last = Count(pathPoints) - 1;
  currentPathPointIndex = currentPathPointIndex < last ? currentPathPointIndex + 1 : 0;
}

void ButterflyPath::FlipSprite() { LookAhead(target, endPoint.x >= startPoint.x); }

bool ButterflyPath::CheckIfMovementCanBePaused() const {
  return Contains(pausePositionsIndex, currentPathPointIndex);
}
