#pragma once

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Routine.h"

// Travels in straight legs from point to point. Derived classes know the points: they set where a leg leads
// before it starts, and choose the next one when it has ended.
class PathFollow : public Component {
 public:
  STORED_LAST float sortingOrderOffset = 0;  // added to its height, which decides what is in front
  float currentMoveTime = 0;                 // how far the leg has come, of moveTime

  RUNTIME Ref<Transform> target;  // what travels: its own object unless set
  RUNTIME Vector3 initialPoint;   // where it was at first
  RUNTIME Vector3 startPoint, endPoint;
  RUNTIME bool isOn = false;       // for ToggleMovement; derived classes set it
  RUNTIME float moveSpeed = 1.2f;  // world units per second
  RUNTIME float moveTime = 1;      // the length of the leg

  virtual void StartSetup();
  virtual void SetMovementFromToPositions(Transform* from, Transform* to);
  virtual void StartMovement();  // in place of the leg that it is on
  virtual void StopMovement() { _leg.Stop(); }
  virtual void MovementEnded() { StopMovement(); }
  virtual Vector3 GetNewPositionInTime(float t) const;

  void ToggleMovement() { isOn ? StopMovement() : StartMovement(); }
  void SetNewPositionInTime() { target->SetPosition(GetNewPositionInTime(NormalizeCurrentTime())); }
  float GetDistanceToNextPoint() const { return (endPoint - transform->Position()).Length(); }
  float NormalizeCurrentTime() const { return currentMoveTime / moveTime; }
  void ResetTimer() { currentMoveTime = 0; }
  void CalculateMoveTimeOverDistance(float distance) { moveTime = distance; }

 protected:
  void OnStart() override { StartSetup(); }

 private:
  Routine MoveToNextPoint();
  void EndLeg();

  Ref<SortingGroup> _sortingGroup;
  RoutineHandle _leg;
};
