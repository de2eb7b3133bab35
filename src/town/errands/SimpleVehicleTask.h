#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "town/errands/ShareableVehicleTask.h"

class Socket;

// A car with as many doors and seats as it has. It can bring somebody along, in the first seat.
class SimpleVehicleTask : public ShareableVehicleTask {
 public:
  std::vector<Ref<ActionBaseAnimator>> doorAnimators;
  bool hasDefaultCharacter = true;
  MAYBE std::vector<Ref<Socket>> sockets;
  MAYBE Ref<CharacterTag> characterTag;
  Ref<AudioClip> doorOpenSound, doorCloseSound;

 private:
  Parts GetParts() const override;
  void PrepareExecute() override;
};
