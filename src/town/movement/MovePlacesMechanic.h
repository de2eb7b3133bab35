#pragma once

#include "engine/maths/AnimationCurve.h"
#include "framework/events/FrameworkEvent.h"

// One stop on the way of a MovePlacesMechanic.
struct Place {
  enum class Usability { Always = 0, Once = 1, Never = 2 };

  Ref<Transform> position;
  Vector2 offset;
  float stayDuration = 1;             // seconds, before it moves on by itself
  float moveToThisPointDuration = 2;  // seconds
  AnimationCurve moveCurveX, moveCurveY;
  bool setParent = false;  // whoever comes belongs to it
  bool isStay = true;      // it does not move on by itself, unless it always does
  Usability usability = Usability::Always;
  FrameworkEvent onArrivedAtPoint, onLeftPoint;

  Vector2 PositionOffset() const { return position->Position().XY() + offset; }
};

// Sends something from place to place, in their order or as chance will have it: a squirrel, a ferry.
class MovePlacesMechanic : public Component {
 public:
  std::vector<Place> places;
  int currentPositionIndex = 0;  // where it is, or goes
  Ref<Transform> target;
  bool autoMove = false;
  bool nextPositionIsRandom = true;
  bool isMoving = false;
  int usablePlacesCount = 0;  // as last counted
  FrameworkEvent onMovementStart, onMovementFinish;

  int CurrentIndex() const { return currentPositionIndex; }
  void SetIndex(INDEX_OF(places) int index) { currentPositionIndex = index; }
  void SetUsability(INDEX_OF(places) int index, Place::Usability usability);

  void MoveToRandomPosition();
  void MoveToNextPosition();
  void MoveToPosition(INDEX_OF(places) int index);
  void ForceMoveToPosition(INDEX_OF(places) int index);  // asks nobody

 private:
  void OnStart() override;
  bool CanMove();
  bool Choose(int index);
  void Leave(int index);
  void TravelTo(int index);
  void Begin();
  void Arrive();
  void Rest();
  void GoOn();

  bool _isNextDue = false;
};
