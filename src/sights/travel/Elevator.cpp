/*
 * Plays both halves of a ride between rooms, the arrival of the cabin and its departure to a
 * chosen floor. On arrival BringCabin, OpenDoors and LetOut follow one another, each later one
 * started by the end of a tween; on departure Choose, DriveOff and ChangeFloor do the same. The
 * blocker is active during both halves and doubles as the lock against a second choice. Rest cuts
 * a ride short and leaves the cabin at 0 with open doors.
 */
#include "sights/travel/Elevator.h"

#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/Shareable.h"
#include "framework/utility/Debug.h"
#include "sights/travel/Passengers.h"

void Elevator::OnCreate() {
  intergameRoomTransferHandler->OnShareableFound += {this, &Elevator::BringCabin};
  BeforeSave({this, &Elevator::Rest}, {this, &Elevator::Stay});
}

void Elevator::OnStart() {
  if (const Room* room = CurrentRoom()) SetUpButtons(room);
}

void Elevator::SetUpButtons(const Room* room) {
  for (std::size_t i = 0; i < floorButtons.size(); ++i) {
    FloorButton& floor = floorButtons[i];
    const bool isHere = floor.roomName == room->name;
    // BringCabin and DriveOff compare floors by this index. It stays 0 if no button bears the name
    // of the room.
    if (isHere) currentFloorIndex = int(i);
    floor.clickable->onPointerTap += {this, &Elevator::Choose};
    floor.clickable->object->SetActive(!isHere);
    (isHere ? floor.ButtonDisabled : floor.ButtonEnabled).Invoke();
  }
}

// --- it comes ---

void Elevator::BringCabin(SceneObject* interior) {
  auto* cabin = interior ? interior->Get<ElevatorShareable>() : nullptr;
  if (!cabin) return Debug::LogWarning("This script needs an ElevatorShareable in order to function");
  // The cabin remembers the floor it last came to, and that tells the direction. With 0 stored and
  // 2 here it went up, so it rises into view from cabinBottomYPos. If both are equal there is no
  // ride to show.
  const int before = std::exchange(cabin->lastFloorIndex, currentFloorIndex);
  if (before == currentFloorIndex) return Rest();
  const bool isGoingUp = before < currentFloorIndex;
  // Both doors are put shut without a tween. Each pair runs from the smaller x to the larger, so
  // closed is y on the left but x on the right.
  leftDoorTransform->SetLocalPosition({leftDoorMinMaxXPos.y, leftDoorTransform->LocalPosition().y});
  rightDoorTransform->SetLocalPosition({rightDoorMinMaxXPos.x, rightDoorTransform->LocalPosition().y});
  cabinTransform->SetLocalPosition(
      {cabinTransform->LocalPosition().x, isGoingUp ? cabinBottomYPos : cabinTopYPos});
  StartCabin(isGoingUp, 0, {this, &Elevator::OpenDoors});
}

void Elevator::OpenDoors() {
  _hum.Stop();
  SoundManager::Play(doorsOpeningSound, {.target = transform});
  MoveDoors(true, {this, &Elevator::LetOut});
  Stopped.Invoke();
}

void Elevator::LetOut() {
  SoundManager::Play(arrivedSound, {.target = transform});
  blockerClickable->SetActive(false);
}

// --- it goes ---

void Elevator::Choose(UpInputData tap) {
  if (blockerClickable->IsActive()) return;  // two fingers at once
  _wantedFloor = IndexOf(floorButtons, tap.target.Get(), &FloorButton::clickable);
  blockerClickable->SetActive(true);
  MoveDoors(false, {this, &Elevator::DriveOff});
}

void Elevator::DriveOff() {
  const bool isGoingUp = _wantedFloor >= currentFloorIndex;
  StartCabin(isGoingUp, isGoingUp ? cabinTopYPos : cabinBottomYPos, {this, &Elevator::ChangeFloor});
}

void Elevator::ChangeFloor() {
  _hum.Stop();
  Stopped.Invoke();
  const FloorButton& floor = floorButtons[_wantedFloor];
  auto* rooms = Find<RoomManager>();
  Room* room = rooms->FindRoom(floor.roomName);
  KeepPassengers(cabinTransform, true);  // the save before leaving would put them out
  // If the room is not found or the change is refused, Stay lets the passengers go again and opens
  // the lift.
  if (!room || !rooms->SaveUnloadAndGoToRoom(room, floor.startingPercentage)) Stay();
}

// --- it stands ---

void Elevator::Stay() {
  KeepPassengers(cabinTransform, false);
  Rest();
}

void Elevator::Rest() {
  // Running tweens have to end first, or they would move the parts away again from the places set
  // below.
  for (Transform* part : {cabinTransform.Get(), leftDoorTransform.Get(), rightDoorTransform.Get()}) {
    Tweens::Kill(part);
  }
  _hum.Stop();
  cabinTransform->SetLocalPosition({cabinTransform->LocalPosition().x, 0});
  leftDoorTransform->SetLocalPosition({leftDoorMinMaxXPos.x, leftDoorTransform->LocalPosition().y});
  rightDoorTransform->SetLocalPosition({rightDoorMinMaxXPos.y, rightDoorTransform->LocalPosition().y});
  blockerClickable->SetActive(false);
  Stopped.Invoke();
}

// --- its parts ---

void Elevator::StartCabin(bool isGoingUp, float to, const Handler<void()>& arrived) {
  blockerClickable->SetActive(true);
  (isGoingUp ? StartedGoingUp : StartedGoingDown).Invoke();
  _hum.Play(cabinMovingSound, this);
  // The time follows from the distance: with the defaults, 5 units at 2 units a second take 2.5
  // seconds.
  Tweens::MoveLocalY(cabinTransform, to, 0)->SetSpeed(cabinMovingSpeed)->onComplete += arrived;
}

void Elevator::MoveDoors(bool open, const Handler<void()>& moved) {
  const auto move = [&](Transform* door, float to) {
    return Tweens::MoveLocalX(door, to, 0)->SetSpeed(doorsMovingSpeed);
  };
  // Only the left door reports the end, so the next step runs once and not twice. By default both
  // doors travel 0.975 units at the same speed, so the right one is done by then too.
  move(leftDoorTransform, open ? leftDoorMinMaxXPos.x : leftDoorMinMaxXPos.y)->onComplete += moved;
  move(rightDoorTransform, open ? rightDoorMinMaxXPos.y : rightDoorMinMaxXPos.x);
}
