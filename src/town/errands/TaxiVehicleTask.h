/*
 * A vehicle with a single door, at the rear. It overrides TakesPlayerAlong, so unlike the default
 * it takes the player into the other game.
 */
#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "town/errands/ShareableVehicleTask.h"

class Socket;

class TaxiVehicleTask : public ShareableVehicleTask {
 public:
  Ref<ActionBaseAnimator> rearDoorAnimator;
  std::vector<Ref<Socket>> sockets;
  Ref<AudioClip> doorOpenSound, doorCloseSound;

 private:
  Parts GetParts() const override { return {{rearDoorAnimator}, doorOpenSound, doorCloseSound}; }
  bool TakesPlayerAlong() const override { return true; }
};
