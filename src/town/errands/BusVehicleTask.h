#pragma once

#include "framework/interaction/Clickable.h"
#include "town/errands/ShareableVehicleTask.h"

class Socket;

// It goes to the stop of the street, or else to where the child is. Its engine hums all the time.
class BusVehicleTask : public ShareableVehicleTask {
 public:
  std::vector<Ref<ActionBase>> frontDoorAnimators;
  MAYBE Ref<Clickable> doorClickable;
  MAYBE Ref<Socket> firstRowChair, secondRowChair, thirdRowChair;
  Ref<AudioClip> doorOpenSound, doorCloseSound;
  Ref<AudioClip> busEngineIdleSound, busLeaveSound;

  RUNTIME bool CalledFromStation = false;  // a tap on its door sends it on

  void Execute(int newGameId) override;

 private:
  Parts GetParts() const override;
  float StopPosition() const override;
  bool TakesPlayerAlong() const override { return true; }
  void OnStart() override;
  void ArriveInStreet() override;
  void LeaveScene() override;
  void SendBusOff();
};
