#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "town/errands/ShareableVehicleTask.h"

class Socket;

// A car that turns to where it drives. Called in its garage, which is no street, it drives about there, and
// from there into the street.
class GarageVehicleTask : public ShareableVehicleTask {
 public:
  static constexpr float kDefaultYPositionOnStreet = 1.961f;

  float garageXPositionOnStreet = 0;
  float garageXStartPosition = 0, garageXGoToPosition = 0;  // in its garage
  std::vector<std::string> garageStreetBundleIds;           // the games whose street has a garage
  MAYBE std::vector<Ref<ActionBaseAnimator>> doorAnimators;
  MAYBE std::vector<Ref<Socket>> sockets;
  Ref<AudioClip> doorOpenSound, doorCloseSound;

  void MakeReady();  // closed, and not under way, whatever it was doing when it was saved

 private:
  Parts GetParts() const override;
  bool TakesPlayerAlong() const override { return true; }
  float InitialPosition() const override;
  float StopPosition() const override;
  float FinalPosition() const override;
  void OnStart() override;
  void PrepareExecute() override;
  void Drive(float gotoX, Ease ease, Arrival arrived) override;
  void LeaveStreet() override;
};
