/*
 * Adds blinking lights and a beacon sound to the shared course of a vehicle. The sound loops on
 * the way in and out, while the lights keep blinking through the stop until LeaveStreet cancels
 * them.
 */
#include "town/errands/AmbulanceVehicleTask.h"

namespace {

constexpr float kBlink = 0.1f;  // seconds
constexpr float kBeaconVolume = 0.5f;

}  // namespace

ShareableVehicleTask::Parts AmbulanceVehicleTask::GetParts() const {
  return {{rearDoorAnimator, frontDoorAnimator}, doorOpenSound, doorCloseSound};
}

void AmbulanceVehicleTask::OnStart() {
  ShareableVehicleTask::OnStart();
  // A vehicle that starts out waiting needs its lights started here.
  if (vehicleState == State::Wait) StartBeaconAnimations();
}

void AmbulanceVehicleTask::PrepareExecute() {
  StartBeaconAnimations();
  PlayLoop(beaconSound, kBeaconVolume);
}

void AmbulanceVehicleTask::ArriveInStreet() {
  ShareableVehicleTask::ArriveInStreet();
  PlayLoop(nullptr);
}

void AmbulanceVehicleTask::LeaveScene() {
  PlayLoop(beaconSound, kBeaconVolume);
  ShareableVehicleTask::LeaveScene();
}

void AmbulanceVehicleTask::LeaveStreet() {
  CancelInvoke(&AmbulanceVehicleTask::PlayBeaconAnimations);
  ShareableVehicleTask::LeaveStreet();
}

void AmbulanceVehicleTask::StartBeaconAnimations() {
  // Without this a second start would add another repeating call, and the lights would switch too
  // often.
  CancelInvoke(&AmbulanceVehicleTask::PlayBeaconAnimations);
  Invoke(&AmbulanceVehicleTask::PlayBeaconAnimations, kBlink, kBlink);
}

void AmbulanceVehicleTask::PlayBeaconAnimations() {
  if (!beacons) return;
  for (auto* beacon : beacons->AllBelow<ActionBase>()) beacon->ExecuteRevert();
}
