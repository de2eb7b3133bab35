#include "town/pets/SocketPetFlipper.h"

#include "town/pets/Pet.h"

namespace Framework::Core {

void SocketPetFlipper::OnStart() {
  if (!petSocket) petSocket = Get<Socket>();
  if (petSocket) petSocket->onReceivedHandlerBase += {this, &SocketPetFlipper::Turn};
}

void SocketPetFlipper::Turn(Socket*, SocketHandlerBase* item) const {
  auto* pet = item->Get<Pet>();
  auto* movement = pet ? pet->GetPetMovementBehaviour() : nullptr;
  if (!movement) return;
  desiredFacingDirection == FacingDirection::Left ? movement->FlipLeft() : movement->FlipRight();
}

}  // namespace Framework::Core
