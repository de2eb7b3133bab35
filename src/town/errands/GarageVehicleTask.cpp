/*
 * Swaps the start, stop and end of the base class's drive for garage places while the room is no
 * street, so that one sequence serves both. When the car has left the garage for the current game,
 * LeaveStreet queues its task, saves the room and goes to the street.
 */
#include "town/errands/GarageVehicleTask.h"

#include "framework/interaction/Socket.h"
#include "framework/rooms/RoomManager.h"
#include "town/characters/CharacterController.h"

ShareableVehicleTask::Parts GarageVehicleTask::GetParts() const {
  return {{doorAnimators.begin(), doorAnimators.end()}, doorOpenSound, doorCloseSound};
}

// In the garage this is the final place too: with a start of 2 and a stop of 9 it drives from 2 to
// 9, and later back to 2.
float GarageVehicleTask::InitialPosition() const {
  return IsInStreet() ? ShareableVehicleTask::InitialPosition() : garageXStartPosition;
}
float GarageVehicleTask::StopPosition() const {
  return IsInStreet() ? ShareableVehicleTask::StopPosition() : garageXGoToPosition;
}
float GarageVehicleTask::FinalPosition() const {
  return IsInStreet() ? ShareableVehicleTask::FinalPosition() : garageXStartPosition;
}

// Who sits in it keeps her arms in.
void GarageVehicleTask::OnStart() {
  ShareableVehicleTask::OnStart();
  const auto freeze = [](SocketHandlerBase* item) {
    if (auto* person = item->Get<CharacterController>()) person->FreezeLimbs();
  };
  const auto unfreeze = [](SocketHandlerBase* item) {
    if (auto* person = item->Get<CharacterController>()) person->UnfreezeLimbs();
  };
  for (Socket* seat : Existing(sockets)) {
    seat->onReceivedWithPreviews += {this, freeze};
    seat->onRemovedWithPreviews += {this, unfreeze};
  }
}

void GarageVehicleTask::MakeReady() {
  SetOpen(false);
  vehicleState = State::Start;
}

void GarageVehicleTask::PrepareExecute() {
  const float height = IsInStreet() ? kDefaultYPositionOnStreet : transform->LocalPosition().y;
  transform->SetLocalPosition({InitialPosition(), height, 0});
}

void GarageVehicleTask::Drive(float gotoX, Ease ease, Arrival arrived) {
  // Compared before the drive begins: going from 9 to 2 mirrors the car, going from 2 to 9 does
  // not.
  transform->SetLocalScale({gotoX < transform->LocalPosition().x ? -1.0f : 1.0f, 1, 1});
  ShareableVehicleTask::Drive(gotoX, ease, arrived);
}

// Out of the garage it comes into the street, and the child with it.
void GarageVehicleTask::LeaveStreet() {
  // A car bound for another game takes the base class's way even from the garage.
  if (IsInStreet() || vehicleState != State::Left) {
    return ShareableVehicleTask::LeaveStreet();
  }
  Stop(false);
  vehicleState = State::Start;
  AddTaskToJson();
  Find<RoomManager>()->SaveUnloadAndGoToEntrance();
}
