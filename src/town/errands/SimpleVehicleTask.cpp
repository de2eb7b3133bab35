/*
 * Supplies the doors and their sounds to the shared drive; with no seats, Bring gets a null seat.
 */
#include "town/errands/SimpleVehicleTask.h"

ShareableVehicleTask::Parts SimpleVehicleTask::GetParts() const {
  return {{doorAnimators.begin(), doorAnimators.end()}, doorOpenSound, doorCloseSound};
}

void SimpleVehicleTask::PrepareExecute() {
  if (hasDefaultCharacter) Bring(characterTag, sockets.empty() ? nullptr : sockets.front().Get());
}
