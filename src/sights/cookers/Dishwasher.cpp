/*
 * Reacts to what its socket takes in and gives back: a guest that is no dish is discarded at once,
 * and the sockets on a guest stay closed until it leaves. Cleaning is a separate call that goes
 * through the draggables below this object, empties the liquids and uses up the loose food.
 */
#include "sights/cookers/Dishwasher.h"

#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/Zone.h"
#include "framework/utility/TextExtensions.h"
#include "town/kitchen/FoodItem.h"
#include "town/kitchen/LiquidItem.h"
#include "town/things/DraggableStackable.h"
#include "town/things/UseUp.h"

namespace {

// Nothing is put onto a plate in the machine.
void OpenPlaces(const SocketHandlerBase* dish, bool open) {
  // Inactive sockets are switched too, so a place that is hidden now does not turn up open later.
  for (const Socket* place : dish->object->AllBelow<Socket>(Inactive::Include)) {
    Switch(place->zone, open);
  }
}

}  // namespace

void Dishwasher::OnStart() {
  socket->onReceivedHandlerBase += {this, &Dishwasher::Receive};
  socket->onRemovedHandlerBase += {this, &Dishwasher::Lose};
}

void Dishwasher::Receive(SocketHandlerBase* item) {
  OpenPlaces(item, false);
  if (!IsDish(item)) item->DiscardFromCurrentSocket(true);
}

void Dishwasher::Lose(SocketHandlerBase* item) { OpenPlaces(item, true); }

bool Dishwasher::IsDish(const SocketHandlerBase* item) const {
  auto* pile = item->Get<DraggableStackable>();
  // The tag may be the plate's own or any that is named exactly "FoodTray"; a pile with another
  // tag can still pass by its name below.
  if (pile && pile->KeyTag && (pile->KeyTag == plateKeyTag || pile->KeyTag->name == "FoodTray")) return true;
  return HasText(item->object->name, "cup");
}

void Dishwasher::CleanPlates() {
  for (Draggable* thing : object->AllBelow<Draggable>()) {
    if (auto* liquid = thing->Get<LiquidItem>()) liquid->StartAutoEmpty();
    // Stackables are spared, so a plate that is a FoodItem as well is not used up.
    if (!thing->Get<DraggableStackable>() && thing->Get<FoodItem>()) UseUp(thing, this, true);
  }
}
