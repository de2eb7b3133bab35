#include "sights/streets/CarServiceSendToStreet.h"

#include "engine/device/Device.h"
#include "framework/services/GamesData.h"
#include "framework/utility/Debug.h"
#include "town/phone/PhoneSystemManager.h"

namespace {

constexpr float kPlatformDuration = 1;  // seconds, until the car is down

}  // namespace

void CarServiceSendToStreet::OnStart() {
  sendVehicleToStreetClickable->onPointerTap += {this, &CarServiceSendToStreet::LeaveGarage};
}

void CarServiceSendToStreet::OpenGarageDoor() { Switch(garageDoorAnimator, true); }
void CarServiceSendToStreet::ShowGoToStreetButton() { sendToStreetButtonAnimator->Execute(); }
void CarServiceSendToStreet::HideGoToStreetButton() { sendToStreetButtonAnimator->Revert(); }

SceneObject* CarServiceSendToStreet::StartPhoneSystemManagerTask(const std::string& taskId,
                                                                 ::CarService* carService) {
  CarService = carService;
  OpenGarageDoor();
  auto* phone = Find<PhoneSystemManager>();
  IShareableTask* task = phone->CurrentlyStartedTask ? nullptr : phone->StartTask(taskId, Device::Get().app);
  _garageVehicleTask = dynamic_cast<GarageVehicleTask*>(task);
  if (_garageVehicleTask) return _garageVehicleTask->object;
  Debug::LogWarning("Could not start task with id " + taskId);
  return nullptr;
}

void CarServiceSendToStreet::LeaveGarage() {
  HideGoToStreetButton();
  if (!CarService || !_garageVehicleTask || IsInvoking(&CarServiceSendToStreet::SendVehicleToStreet)) return;
  CarService->LowerPlatform();
  Invoke(&CarServiceSendToStreet::SendVehicleToStreet, kPlatformDuration);
}

void CarServiceSendToStreet::SendVehicleToStreet() {
  if (!_garageVehicleTask) return;  // the phone has sent it away meanwhile
  _garageVehicleTask->GoToEndPosition(GamesData::Start()->GetGameIdFromIdentifier(Device::Get().app));
}
