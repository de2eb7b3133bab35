#pragma once

#include "engine/controls/Button.h"
#include "town/phone/ShareableVehicleTaskBase.h"

class PhoneSystemManager;

// Two buttons on the screen while a vehicle waits in the entrance room: one sends it on, the other one away.
class VehicleNavigatorUIButton : public Component {
 public:
  Ref<Button> goToPhoneInstalledAppsScreenButton;
  Ref<Button> cancelVehicleTaskButton;
  Ref<AudioClip> navigateSound, cancelSound;

  void Show(bool showNavigation);  // whether it can be sent on
  void Hide() { object->SetActive(false); }
  static ShareableVehicleTaskBase* FindWaitingVehicleOnScene();

 private:
  void OnStart() override;
  void PhoneUI_OnTaskStarted(IShareableTask* task);
  void Vehicle_OnExecuteEnded(ShareableVehicleTaskBase* vehicle);
  void GoToPhoneInstalledAppsScreenButton_OnClick();
  void CancelVehicleTaskButton_OnClick();
  void ListenForEnd(ShareableVehicleTaskBase* vehicle);
  void CurrentTask_OnTaskEnded(ShareableVehicleTaskBase* vehicle);

  Ref<PhoneSystemManager> _phoneSystemManager;
};
