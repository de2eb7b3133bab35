/*
 * Drives leg by leg: the end of each movement starts the next, until the points run out and a last
 * leg leads to the initial point. isOn holds while there is a point to drive to, _isAway also on
 * the way home.
 */
#include "sights/appliances/CleaningRobot.h"

#include "framework/rooms/BeforeSave.h"

void CleaningRobot::OnStart() {
  PathFollow::OnStart();
  _killer = object->GetBelow<DraggableKiller>();
  if (_killer) _killer->StopKilling();
  BeforeSave({this, &CleaningRobot::Rest});
}

void CleaningRobot::StartSetup() {
  PathFollow::StartSetup();
  pathPoints = polygonCollider->Points();
  currentPositionIndex = 0;
  ResetTimer();
}

Vector3 CleaningRobot::CurrentPoint() const {
  const Vector2 point = pathPoints[currentPositionIndex];
  return polygonCollider->transform->ToWorld(Vector3(point));
}

void CleaningRobot::SetPathPoint(Vector3 from, Vector3 to) {
  startPoint = from;
  endPoint = to;
}

void CleaningRobot::StartMovement() {
  if (!target) return;
  _isAway = true;
  if (_killer) _killer->StartKilling();
  // Counted before use, so point 0 is skipped. Of three points it visits 1 and 2; at 3 HasPoint
  // fails and it turns home.
  ++currentPositionIndex;
  isOn = HasPoint();
  SetPathPoint(target->Position(), isOn ? CurrentPoint() : initialPoint);
  ResetTimer();
  PlayLoopSound();
  PathFollow::StartMovement();
}

void CleaningRobot::MovementEnded() {
  if (isOn) return StartMovement();
  ResetPosition();
}

void CleaningRobot::ResetPosition() {
  isOn = _isAway = false;
  StopMovement();
  ResetTimer();
  if (_killer) _killer->StopKilling();
  StopLoopSound();
  currentPositionIndex = 0;
  if (target) target->SetPosition(initialPoint);
}

void CleaningRobot::Rest() {
  if (_isAway) ResetPosition();
}
