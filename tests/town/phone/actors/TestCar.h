#pragma once

#include "town/phone/PhoneSystemManager.h"

// Arrives as soon as it is called, and leaves as soon as it is sent away.
class TestCar : public ShareableVehicleTaskBase {
 public:
  void Execute(int game) override {
    gameId = game;
    vehicleState = State::Wait;
    OnExecuteEnded(this);
  }
  void StartLeaveTheSceneProcess() override {
    vehicleState = State::Left;
    End();
    OnTaskEnded(this);
  }
  void End() override { Find<PhoneSystemManager>()->EndActiveTask(); }
  void Revert() override {}
  void Stop(bool) override {}
  void MoveToInitialPosition() override { vehicleState = State::Start; }
};
