/*
 * Turns a tap on the sign into a phone task, provided that each vehicle found is in the state
 * Start or Left.
 */
#include "sights/streets/StreetBusMap.h"

#include "engine/device/Device.h"
#include "town/errands/ShareableVehicleTask.h"
#include "town/phone/PhoneSystemManager.h"

void StreetBusMap::OnStart() { openClickable->onPointerTap += {this, &StreetBusMap::CallBus}; }

// Nothing comes while another vehicle is under way, or waits.
void StreetBusMap::CallBus() {
  using State = ShareableVehicleTaskBase::State;
  const std::vector<ShareableVehicleTask*> vehicles = Scenes::All<ShareableVehicleTask>();
  const auto isAway = [](const ShareableVehicleTask* vehicle) {
    return vehicle->VehicleState() == State::Start || vehicle->VehicleState() == State::Left;
  };
  // With no vehicles at all the condition holds too, so the bus is called.
  if (std::ranges::all_of(vehicles, isAway)) Find<PhoneSystemManager>()->StartTask(taskId, Device::Get().app);
}
