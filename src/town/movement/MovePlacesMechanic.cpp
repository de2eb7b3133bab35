#include "town/movement/MovePlacesMechanic.h"

#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"

void MovePlacesMechanic::OnStart() {
  for (int i = 0; i < Count(places); ++i) {
    if (target->Parent() == places[i].position) currentPositionIndex = i;
  }
  if (std::exchange(isMoving, false)) MoveToRandomPosition();
  BeforeSave({this, &MovePlacesMechanic::Rest}, {this, &MovePlacesMechanic::GoOn});
}

// Whoever would move on by itself does so after a load, too.
void MovePlacesMechanic::Rest() {
  _isNextDue = !isMoving && (IsInvoking(&MovePlacesMechanic::MoveToRandomPosition) ||
                             IsInvoking(&MovePlacesMechanic::MoveToNextPosition));
  isMoving |= _isNextDue;
}

void MovePlacesMechanic::GoOn() {
  if (std::exchange(_isNextDue, false)) isMoving = false;
}

// --- which place ---

void MovePlacesMechanic::SetUsability(int index, Place::Usability usability) {
  if (Place* place = At(places, index)) place->usability = usability;
}

bool MovePlacesMechanic::CanMove() {
  usablePlacesCount = int(std::ranges::count_if(
      places, [](const Place& place) { return place.usability != Place::Usability::Never; }));
  return !isMoving && usablePlacesCount > 1;
}

bool MovePlacesMechanic::Choose(int index) {
  Place* place = At(places, index);
  if (!place || place->usability == Place::Usability::Never) return false;
  if (place->usability == Place::Usability::Once) place->usability = Place::Usability::Never;
  return true;
}

void MovePlacesMechanic::MoveToRandomPosition() {
  if (!CanMove()) return;
  std::vector<int> open;
  for (int i = 0; i < Count(places); ++i) {
    if (i != currentPositionIndex && places[i].usability != Place::Usability::Never) open.push_back(i);
  }
  const int index = *Random::Pick(open);
  if (Choose(index)) TravelTo(index);
}

void MovePlacesMechanic::MoveToNextPosition() {
  if (!CanMove()) return;
  const int next = currentPositionIndex + 1 < Count(places) ? currentPositionIndex + 1 : 0;
  if (Choose(next)) TravelTo(next);
}

void MovePlacesMechanic::MoveToPosition(int index) {
  if (!CanMove() || !Choose(index) || index == currentPositionIndex) return;
  Leave(index);
  Begin();
}

void MovePlacesMechanic::ForceMoveToPosition(int index) {
  if (!At(places, index)) return;
  Tweens::Kill(target);
  Leave(index);
  Begin();
}

// --- the way there ---

void MovePlacesMechanic::Leave(int index) {
  if (Place* left = At(places, currentPositionIndex)) left->onLeftPoint.Invoke();
  currentPositionIndex = index;
}

void MovePlacesMechanic::TravelTo(int index) {
  Leave(index);
  const Place& place = places[index];
  target->SetParent(place.setParent ? place.position.Get() : transform);
  Begin();
}

void MovePlacesMechanic::Begin() {
  const Place& place = places[currentPositionIndex];
  isMoving = true;
  onMovementStart.Invoke();
  const Vector2 goal = place.PositionOffset();
  const float seconds = place.moveToThisPointDuration;
  Tweens::MoveX(target, goal.x, seconds)->SetEase(place.moveCurveX);
  Tweens::MoveY(target, goal.y, seconds)->SetEase(place.moveCurveY)->onComplete +=
      {this, &MovePlacesMechanic::Arrive};
  const bool isLeftOfIt = target->Position().x < place.position->Position().x;
  target->SetLocalScale({isLeftOfIt ? -1.0f : 1.0f, 1, 1});
}

void MovePlacesMechanic::Arrive() {
  onMovementFinish.Invoke();
  if (Place* place = At(places, currentPositionIndex)) {
    place->onArrivedAtPoint.Invoke();
    if (autoMove || !place->isStay) {
      Invoke(nextPositionIsRandom ? &MovePlacesMechanic::MoveToRandomPosition
                                  : &MovePlacesMechanic::MoveToNextPosition,
             place->stayDuration);
    }
  }
  isMoving = false;
}
