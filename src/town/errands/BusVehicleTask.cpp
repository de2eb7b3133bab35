/*
 * Adds a map-defined stop, engine sounds and a door that sends the bus off to the shared course of
 * a vehicle. Execute needs the stop before the bus comes, because the camera is moved there first.
 */
#include "town/errands/BusVehicleTask.h"

#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "town/errands/IStreetBusMap.h"

ShareableVehicleTask::Parts BusVehicleTask::GetParts() const {
  return {frontDoorAnimators, doorOpenSound, doorCloseSound};
}

void BusVehicleTask::OnStart() {
  ShareableVehicleTask::OnStart();
  if (doorClickable) doorClickable->onPointerTap += {this, &BusVehicleTask::SendBusOff};
  if (vehicleState == State::Wait) PlayLoop(busEngineIdleSound);
}

float BusVehicleTask::StopPosition() const {
  const auto* map = Scenes::Get<IStreetBusMap>();
  // Without a map in the scene the usual stop of a vehicle applies.
  return map ? map->XPosition() : ShareableVehicleTask::StopPosition();
}

void BusVehicleTask::Execute(int newGameId) {
  CloseCharacterMenu();
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  camera.MoveCamera({StopPosition(), camera.WorldPosition().y}, true, false);
  ShareableVehicleTask::Execute(newGameId);
}

void BusVehicleTask::ArriveInStreet() {
  ShareableVehicleTask::ArriveInStreet();
  PlayLoop(busEngineIdleSound);
}

void BusVehicleTask::LeaveScene() {
  PlayLoop(busLeaveSound);
  ShareableVehicleTask::LeaveScene();
}

void BusVehicleTask::SendBusOff() {
  // Reading the flag also clears it, so a second tap on the door does not start the departure
  // again.
  if (std::exchange(CalledFromStation, false)) StartLeaveTheSceneProcess();
}
