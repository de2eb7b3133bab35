/*
 * Decides what a mannequin takes into its sockets. OnCreate hooks filters onto the outfit and hand
 * sockets, which refuse characters, and a handler that sets whether clothes just received can be
 * grabbed.
 */
#include "town/characters/CharacterMannequin.h"

#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "town/characters/CharacterController.h"
#include "town/characters/Outfit.h"

namespace {

const ConditionWords<CharacterMannequin> mannequinWords{{"is_mannequin", ConditionWord::Where::Above}};

}  // namespace

void CharacterMannequin::OnCreate() {
  CharacterBase::OnCreate();
  if (Socket* outfit = socketData.outfit) {
    outfit->shouldReceiveSocketHandler += {this, &CharacterMannequin::ShouldReceiveOutfit};
    outfit->onReceivedHandlerBase += {this, &CharacterMannequin::HoldOutfit};
  }
  for (Socket* hand : {socketData.handRight, socketData.handLeft}) {
    if (hand) hand->shouldReceiveSocketHandler += {this, &CharacterMannequin::ShouldHandReceive};
  }
}

// Some are only a body on a stand.
std::vector<Socket*> CharacterMannequin::SocketsDrawnWithBody() const {
  auto sockets = CharacterBase::SocketsDrawnWithBody();
  // Callers get only sockets that this body has, without a null for one it lacks.
  std::erase(sockets, nullptr);
  return sockets;
}

bool CharacterMannequin::ShouldReceiveOutfit(SocketHandlerBase* handler) const {
  if (handler->Get<CharacterController>()) return false;
  const auto* outfit = handler->Get<OutfitBase>();
  if (!outfit) return true;
  // Each kind that the outfit claims has to be accepted: one marked as both shirt and jacket is
  // refused if either switch is off, and one without marks passes.
  return (acceptOutfitShirt || !outfit->isShirt) && (acceptOutfitJacket || !outfit->isJacket) &&
         (acceptOutfitPants || !outfit->isPants) && (acceptOutfitBabies || !outfit->IsForBabies());
}

bool CharacterMannequin::ShouldHandReceive(SocketHandlerBase* handler) const {
  return !handler->Get<CharacterController>();
}

// Whatever is taken off can be touched again.
void CharacterMannequin::HoldOutfit(SocketHandlerBase* item) {
  const auto* draggable = item->Get<Draggable>();
  // Things that are no outfit keep their collider as it is.
  if (item->Get<OutfitBase>() && draggable) draggable->draggableCollider->SetEnabled(canUndress);
}
