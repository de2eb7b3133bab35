#include "town/plants/Seed.h"

#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "town/plants/SeedPlant.h"

void Seed::OnStart() {
  auto* handler = Get<DraggableSocketHandler>();
  if (!handler) return;
  handler->onReceivedBySocket += {this, &Seed::PlantIn};
  // One that a room was furnished with lies in its place already.
  if (handler->InSocket() && !seedPlant) PlantIn(handler->CurrentSocket);
}

void Seed::PlantIn(Socket* socket) {
  if (!socket->HasTag(SocketTagValues::MISC_SEED())) return;
  auto* plant = socket->Get<SeedPlant>();
  if (!plant || plant->isGrowing || plant->grown) {
    socket->TryToRemove(object, true, false);
    return;
  }
  seedPlant = plant;
  SetupPlant();
  if (hideOnReceive) object->SetActive(false);
  Get<Draggable>()->draggableRigidbody2D->simulated = canTakeOut;
  Tell(OnPlanted, Planted);
}

void Seed::GoHome() {
  seedPlant = nullptr;      // home may be this very place, where it grows anew
  object->SetActive(true);  // hidden since a load, it has never been awake
  auto* item = Get<Draggable>();
  if (auto* handler = Get<DraggableSocketHandler>()) handler->DiscardFromCurrentSocket(false);
  transform->SetParent(nullptr);
  item->DestroyMe(false, true, true);
  Tell(OnPlantDestroyed, PlantDestroyed);
}
