#pragma once

#include "engine/controls/Button.h"
#include "town/phone/ShareableVehicleTaskBase.h"

class PhoneSystemManager;

// Two buttons on the screen while a vehicle waits in the entrance room: one sends it on, the other one away.
class VehicleNavigatorUIButton : public Component {
 public:
  MAYBE Ref<Button> goToPhoneInstalledAppsScreenButton;
  MAYBE Ref<Button> cancelVehicleTaskButton;
  Ref<AudioClip> navigateSound, cancelSound;

  void Show(bool showNavigation);  // whether it can be sent on
  void Hide() { object->SetActive(false); }
  static ShareableVehicleTaskBase* FindWaitingVehicleOnScene();

 private:
  void OnStart() override;
  void WatchVehicle(IShareableTask* task);
  void OfferTrip(ShareableVehicleTaskBase* vehicle);
  void Travel();
  void CancelTrip();
  void ListenForEnd(ShareableVehicleTaskBase* vehicle);
  void EndTrip(ShareableVehicleTaskBase* vehicle);

  Ref<PhoneSystemManager> _phoneSystemManager;
};
