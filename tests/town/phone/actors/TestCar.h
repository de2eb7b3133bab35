#pragma once

#include "town/phone/PhoneSystemManager.h"

// Arrives when the test wants, and leaves as soon as it is sent away.
class TestCar : public ShareableVehicleTaskBase {
 public:
  void Execute(int game) override {
    gameId = game;
    vehicleState = State::Execute;
  }
  void Arrive() {
    vehicleState = State::Wait;
    OnExecuteEnded(this);
  }
  void StartLeaveTheSceneProcess() override {
    if (vehicleState != State::Cancel) vehicleState = State::Left;
    End();
    OnTaskEnded(this);
  }
  void End() override { Find<PhoneSystemManager>()->EndActiveTask(); }
  void Revert() override {}
  void Stop(bool) override {}
  void MoveToInitialPosition() override { vehicleState = State::Start; }
};
