/*
 * Listens to a socket from OnStart on and turns each pet that it receives to the set side; items
 * without a Pet are left as they are.
 */
#include "town/pets/SocketPetFlipper.h"

#include "framework/interaction/Socket.h"
#include "town/pets/Pet.h"

void SocketPetFlipper::OnStart() {
  if (!petSocket) petSocket = Get<Socket>();
  if (petSocket) petSocket->onReceivedWithPreviews += {this, &SocketPetFlipper::Turn};
}

void SocketPetFlipper::Turn(SocketHandlerBase* item) const {
  auto* pet = item->Get<Pet>();
  if (!pet) return;
  auto* movement = pet->GetPetMovementBehaviour();
  desiredFacingDirection == FacingDirection::Left ? movement->FlipLeft() : movement->FlipRight();
}
