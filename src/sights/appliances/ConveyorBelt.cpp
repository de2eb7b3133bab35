/*
 * Carries the things in a socket along a closed way of points. Each thing has an element that
 * names the leg it is on. Move sends it to one end of that leg with a tween; Arrive then shifts
 * the element to the next leg and lets the reached point decide whether the thing goes on, stops
 * or leaves. The socket's events add and remove elements. Since that can shift the list, elements
 * are looked up again by their thing and not kept by pointer.
 */
#include "sights/appliances/ConveyorBelt.h"

#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/ListExtensions.h"
#include "sights/appliances/BeltWay.h"

namespace {

// Things stand on the belt with their lower edge.
Vector2 HeightOnBelt(const Draggable* item) {
  // A thing at height 5 whose lowest point is at 3 gets (0, 2), and is placed 2 above the belt.
  return {0, std::abs(item->transform->Position().y - item->GetLowestPoint())};
}

}  // namespace

// --- life ---

void ConveyorBelt::OnStart() {
  if (!itemsSocket) return;  // nothing comes or goes
  BeforeSave({this, &ConveyorBelt::Halt}, {this, &ConveyorBelt::GoOn});
  // Brings the list in line with the socket: elements whose thing is gone or no longer inside are
  // dropped, and guests without an element get one below.
  std::erase_if(conveyorElements, [this](const ConveyorElement& element) {
    return !element.draggable || !itemsSocket->HasElement(element.draggable->Get<SocketHandlerBase>());
  });
  for (SocketHandlerBase* item : GuestsOf(*itemsSocket)) {
    if (auto* thing = item->Get<Draggable>(); thing && !ElementOf(thing)) Add(thing);
  }
  // Taken at the first start only, as the state that ResetConveyourElements goes back to.
  if (std::exchange(isFirstStart, false)) startConveyorElements = conveyorElements;
  for (ConveyorElement& element : conveyorElements) PutOnWay(element);
  itemsSocket->onReceivedHandlerBase += {this, &ConveyorBelt::Receive};
  itemsSocket->onRemovedHandlerBase += {this, &ConveyorBelt::Remove};
  // Move passes over elements that are marked as moving, so the marks are cleared before the belt
  // goes on.
  Halt();
  GoOn();
}

// Before a save each way would come to its end, and each thing with it.
void ConveyorBelt::Halt() {
  for (ConveyorElement& element : conveyorElements) {
    element.way->Kill();
    element.isMoving = false;
  }
}

void ConveyorBelt::GoOn() {
  if (isOn) StartConveyorMovement();
}

// --- switches ---

void ConveyorBelt::ToggleConveyour() {
  isOn = !isOn;
  ConveyorSwitchController();
}

void ConveyorBelt::ConveyorSwitchController() {
  if (isOn) {
    StartConveyorMovement();
    onConveyorOn.Invoke();
  } else {
    onConveyorOff.Invoke();
    StopConveyorMovement();
  }
}

void ConveyorBelt::StartConveyorMovement() {
  isOn = true;
  std::vector<Ref<Draggable>> items;  // a list of its own, since some leave the belt at once
  for (const ConveyorElement& element : conveyorElements) items.push_back(element.draggable);
  for (const Ref<Draggable>& item : items) {
    if (ConveyorElement* element = ElementOf(item)) Move(*element);
  }
}

void ConveyorBelt::StopConveyorMovement() {
  isOn = false;
  Halt();
}

void ConveyorBelt::ToggleDirection() {
  isReversed = !isReversed;
  // The tweens in the old direction have to end first, or Move would pass over their things and
  // leave them on their old course.
  Halt();
  GoOn();
}

void ConveyorBelt::ConveyorMoveLeft() {
  if (isReversed) ToggleDirection();
}

void ConveyorBelt::ConveyorMoveRight() {
  if (!isReversed) ToggleDirection();
}

// Puts back those starting things that are still on the belt. Things that have left are passed
// over, and things that joined later stay where they are. The belt is off afterwards.
void ConveyorBelt::ResetConveyourElements() {
  StopConveyorMovement();
  for (const ConveyorElement& start : startConveyorElements) {
    ConveyorElement* element = start.draggable ? ElementOf(start.draggable) : nullptr;
    if (!element) continue;
    element->draggable->transform->SetPosition(Vector3(start.initialPosition));
    PutOnWay(*element);
  }
}

// --- things come and go ---

void ConveyorBelt::Receive(SocketHandlerBase* item) {
  auto* thing = item->Get<Draggable>();
  if (!thing) return;
  if (!thing->isRespawning) return Join(thing);
  thing->onRespawned += {this, &ConveyorBelt::Join};  // it still grows at its old place
}

void ConveyorBelt::Join(Draggable* item) {
  item->onRespawned -= {this, &ConveyorBelt::Join};
  // By the end of its respawn the thing may have an element already, or may have left the socket.
  if (ElementOf(item) || !itemsSocket->HasElement(item->Get<SocketHandlerBase>())) return;
  Add(item);
  PutOnWay(conveyorElements.back());
  UpdateOrder();
  if (isOn) Move(conveyorElements.back());
}

void ConveyorBelt::Add(Draggable* item) {
  // Both indices begin at -1, for no leg yet. PutOnWay replaces them, or leaves them so when the
  // thing is too far from the belt.
  conveyorElements.push_back(
      {false, item, -1, -1, item->transform->Position().XY(), item->Get<SortingGroup>(), {}});
}

void ConveyorBelt::Remove(SocketHandlerBase* item) {
  ConveyorElement* element = ElementOf(item->Get<Draggable>());
  if (!element) return;
  element->way->Kill();
  conveyorElements.erase(conveyorElements.begin() + (element - conveyorElements.data()));
}

// Without toExit the removal from the socket is all that happens. With it the thing goes to the
// exit socket, or is dropped in front of this one's zone if there is no exit or it does not take
// the thing.
void ConveyorBelt::TakeOff(Draggable* item, bool toExit) {
  auto* handler = item->Get<SocketHandlerBase>();
  if (!handler || !itemsSocket->TryToRemove(handler, !toExit, true) || !toExit) return;
  item->transform->SetParent(nullptr);
  if (!exitSocket || !exitSocket->TryToReceive(handler)) handler->DropInFront(itemsSocket->zone);
}

// --- on the way ---

ConveyorBelt::ConveyorElement* ConveyorBelt::ElementOf(const Draggable* item) {
  return item ? First(conveyorElements, &ConveyorElement::draggable, item) : nullptr;
}

// Between points at one place, things would arrive again and again without end.
bool ConveyorBelt::CanMove() const {
  const auto isElsewhere = [this](const MovementPoint& point) {
    return point.transform->Position() != movementPoints.front().transform->Position();
  };
  // On an empty list the check is not called, so front() is not read there.
  return speed > 0 && std::ranges::any_of(movementPoints, isElsewhere);
}

void ConveyorBelt::PutOnWay(ConveyorElement& element) {
  std::vector<Vector2> points;
  for (const MovementPoint& point : movementPoints) points.push_back(point.transform->Position().XY());
  Transform* thing = element.draggable->transform;
  const Vector2 height = HeightOnBelt(element.draggable);
  // The search uses the lower edge, which touches the belt; the height is added again when the
  // thing is placed.
  const auto place = BeltWay::Find(points, thing->Position().XY() - height);
  if (!place) return;
  element.previousIndex = place->previous;
  element.nextIndex = place->next;
  thing->SetPosition(Vector3(place->point + height));
  if (element.sortingGroup)
    element.sortingGroup->sortingOrder = movementPoints[place->orderedAs].sortingIndex;
}

void ConveyorBelt::Move(ConveyorElement& element) {
  const int goal = isReversed ? element.previousIndex : element.nextIndex;
  if (element.isMoving || !element.draggable || !CanMove()) return;
  const MovementPoint* point = At(movementPoints, goal);
  if (!point) return;
  // The callback keeps the thing and not the element, which may have shifted in the list or been
  // erased before the tween completes.
  const Ref<Draggable> item = element.draggable;
  const Vector2 end = point->transform->Position().XY() + HeightOnBelt(item);
  Tween* way = Tweens::Move(item->transform, Vector3(end), 1)->SetSpeed(speed)->SetEase(point->movementEase);
  way->onComplete += {this, [this, item] { Arrive(item); }};
  element.way = way;
  element.isMoving = true;
}

void ConveyorBelt::Arrive(const Ref<Draggable>& item) {
  ConveyorElement* element = ElementOf(item);
  if (!element) return;
  // Read before the indices shift. With four points, a thing on the leg from 3 to 0 reaches 0 and
  // gets the leg from 0 to 1; in reverse it reaches 3 and gets the leg from 2 to 3.
  const int reached = isReversed ? element->previousIndex : element->nextIndex;
  for (int* index : {&element->previousIndex, &element->nextIndex}) {
    *index = Around(*index + (isReversed ? -1 : 1), movementPoints.size());
  }
  // Cleared before the switch, or Move would refuse to send the thing on.
  element->isMoving = false;
  if (element->sortingGroup) element->sortingGroup->sortingOrder = movementPoints[reached].sortingIndex;
  switch (movementPoints[reached].conveyorEndBehaviour) {
    case ConveyorEndBehaviour::CONTINUE:
      Move(*element);
      break;
    case ConveyorEndBehaviour::STOP:
      break;
    case ConveyorEndBehaviour::DROP:
      TakeOff(item, false);
      break;
    case ConveyorEndBehaviour::RECEIVE:
      TakeOff(item, true);
      break;
  }
  // The element may be erased by now, so only the item and the index are used here.
  if (item) movementPoints[reached].onDraggableReachPoint.Invoke(item->transform);
}

void ConveyorBelt::UpdateOrder() {
  for (const ConveyorElement& element : conveyorElements) {
    // Each thing takes the order of the point it heads for; those without a leg have -1 and keep
    // theirs.
    const int goal = isReversed ? element.previousIndex : element.nextIndex;
    if (element.sortingGroup && goal >= 0) {
      element.sortingGroup->sortingOrder = movementPoints[goal].sortingIndex;
    }
  }
}
