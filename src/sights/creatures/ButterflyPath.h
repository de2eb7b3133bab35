#pragma once

#include "engine/physics/PolygonCollider2D.h"
#include "town/movement/PathFollow.h"

// A butterfly that flies from corner to corner of an outline for ever, and rests at some of them. Its picture
// looks left.
class ButterflyPath : public PathFollow {
 public:
  Ref<PolygonCollider2D> polygonCollider;
  Vector2 speedIntervals{1, 1};      // lowest and highest, drawn for each leg
  Vector2 pauseTimeIntervals{1, 1};  // shortest and longest, seconds
  std::vector<int> pausePositionsIndex;
  bool flip = true;

  RUNTIME std::vector<Vector2> pathPoints;  // as seen from the collider
  RUNTIME int currentPathPointIndex = -1;   // to which it flies

  void StartSetup() override;
  void StartMovement() override;
  void MovementEnded() override;

  void SetPath();
  void SetCurrentPathPoint(Vector2 start, Vector2 end);
  void IncrementPathIndex();
  void FlipSprite();
  bool CheckIfMovementCanBePaused() const;

 private:
  void OnStart() override;
};
