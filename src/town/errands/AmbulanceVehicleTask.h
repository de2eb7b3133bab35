#pragma once

#include "town/errands/ShareableVehicleTask.h"

class Socket;

// With a seat, a place to lie, and lights that blink as long as it is here.
class AmbulanceVehicleTask : public ShareableVehicleTask {
 public:
  MAYBE Ref<ActionBase> frontDoorAnimator, rearDoorAnimator;
  MAYBE Ref<Socket> chairSocket, sleepingSocket;
  MAYBE Ref<SceneObject> beacons;  // all actions in it are done and taken back by turns
  Ref<AudioClip> doorOpenSound, doorCloseSound, beaconSound;

 private:
  Parts GetParts() const override;
  bool TakesPlayerAlong() const override { return true; }
  void OnStart() override;
  void PrepareExecute() override;
  void ArriveInStreet() override;
  void LeaveScene() override;
  void LeaveStreet() override;
  void StartBeaconAnimations();
  void PlayBeaconAnimations();
};
