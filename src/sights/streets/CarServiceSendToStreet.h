#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Clickable.h"
#include "sights/streets/CarService.h"
#include "town/errands/GarageVehicleTask.h"

// The door of a garage: cars come in through it, and its button sends them out into the street.
class CarServiceSendToStreet : public Component {
  STORED Ref<GarageVehicleTask> _garageVehicleTask;  // that has come in

 public:
  MAYBE Ref<ActionBaseAnimator> garageDoorAnimator;
  Ref<ActionTransform> sendToStreetButtonAnimator;  // shows the button
  Ref<Clickable> sendVehicleToStreetClickable;

  // nullptr when it cannot be had.
  SceneObject* StartPhoneSystemManagerTask(const std::string& taskId, CarService* carService);
  void OpenGarageDoor();
  void ShowGoToStreetButton();
  void HideGoToStreetButton();
  void ForgetVehicle() { _garageVehicleTask = nullptr; }

 private:
  STORED Ref<::CarService> CarService;

  void OnStart() override;
  void LeaveGarage();
  void SendVehicleToStreet();
};
