#include "town/errands/BusVehicleTask.h"

ShareableVehicleTask::Parts BusVehicleTask::GetParts() const {
  return {{firstRowChair, secondRowChair, thirdRowChair}, frontDoorAnimators, doorOpenSound, doorCloseSound};
}

void BusVehicleTask::OnStart() {
  ShareableVehicleTask::OnStart();
  if (doorClickable) doorClickable->onPointerTap += {this, &BusVehicleTask::DoorClickable_onPointerTap};
  if (vehicleState == State::Wait) PlayLoop(busEngineIdleSound);
}

void BusVehicleTask::Tweener_ExecuteTaskComplete() {
  ShareableVehicleTask::Tweener_ExecuteTaskComplete();
  PlayLoop(busEngineIdleSound);
}

void BusVehicleTask::LeaveScene() {
  PlayLoop(busLeaveSound);
  ShareableVehicleTask::LeaveScene();
}

void BusVehicleTask::DoorClickable_onPointerTap() {
  if (std::exchange(CalledFromStation, false)) StartLeaveTheSceneProcess();
}
