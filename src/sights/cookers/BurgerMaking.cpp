/*
 * Builds a burger in steps driven by the events of two sockets, the board's and the bun's own. A
 * bun on the board is held fast while its socket takes a filling and then a top. With both there,
 * the bun itself becomes the burger: it takes over a template's pictures, the top and the filling
 * go, and it is put back on the board. Receive must then tell it from a fresh bun, or the building
 * would begin again.
 */
#include "sights/cookers/BurgerMaking.h"

#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/Zone.h"
#include "town/kitchen/FoodItem.h"
#include "town/things/DraggableStackable.h"
#include "town/things/UseUp.h"

void BurgerMaking::OnStart() {
  auto* board = Get<Socket>();
  if (!board) return;
  board->onReceivedHandlerBase += {this, &BurgerMaking::Receive};
  board->onRemovedHandlerBase += {this, &BurgerMaking::Lose};
  // A bun that lies there already has sent no event to these listeners, so it is handed over by
  // hand.
  for (SocketHandlerBase* bun : GuestsOf(*board)) Receive(bun);
}

void BurgerMaking::Receive(SocketHandlerBase* bun) {
  burgerBottomDraggable = bun->Get<Draggable>();
  socketDraggable = bun->object->GetBelow<Socket>();
  if (!socketDraggable) return;
  auto* food = bun->Get<FoodItem>();
  // A FoodItem that is on marks a finished burger. Only a bun without a FoodItem relies on
  // ignoreEvent, which holds for a single arrival.
  const bool isBurger = food ? food->IsEnabled() : ignoreEvent;
  ignoreEvent = false;
  if (isBurger) return;
  socketDraggable->onReceivedHandlerBase += {this, &BurgerMaking::ReceiveFilling};
  SetupBurger(true);
}

// Undoes what Receive set up, so that a bun taken elsewhere can be dragged and adds nothing to
// this board's burger.
void BurgerMaking::Lose(SocketHandlerBase*) {
  if (!socketDraggable) return;
  SetupBurger(false);
  socketDraggable->onReceivedHandlerBase -= {this, &BurgerMaking::ReceiveFilling};
}

// On the board a finger takes what is on the bun, and elsewhere the bun.
void BurgerMaking::SetupBurger(bool receive) {
  burgerBottomDraggable->HoldFast(receive);
  Switch(socketDraggable->zone, receive);
}

// --- what comes onto the bun ---

void BurgerMaking::ReceiveFilling(SocketHandlerBase* item) {
  const std::vector<SocketHandlerBase*> layers = GuestsOf(*socketDraggable);
  auto* key = item->Get<DataHolderKeyTag>();
  if (!key) {
    // The layers include the item just received, so two of them mean that a filling was there
    // before, and the new one has to go.
    if (layers.size() == 2) socketDraggable->TryToRemove(item, true, false);
    return;
  }
  // A top needs a filling below it, and an item with some other key changes nothing.
  if (layers.size() < 2 || !key->ValueExists(topBreadKeyTag)) return;
  burgerTopDraggable = item->Get<Draggable>();
  if (SceneObject* burger = FindBurger(layers.front())) MakeBurger(burger, layers.front());
}

SceneObject* BurgerMaking::FindBurger(const SocketHandlerBase* filling) const {
  auto* pile = filling->Get<DraggableStackable>();
  auto* kind = filling->Get<DataHolderInt>();
  auto* burgers = burgerBottomDraggable->Get<DataHolderTransform>();
  if (!burgers) return nullptr;
  // A lone filling whose number is 2 picks template 2. One with others stacked on it, or without a
  // number, picks template 0.
  const int index = (pile && pile->HasItemInStack()) || !kind ? 0 : kind->GetValue(0);
  Transform* burger = burgers->GetValue(index);
  return burger ? burger->object : nullptr;
}

void BurgerMaking::MakeBurger(SceneObject* burger, SocketHandlerBase* filling) {
  if (psEntity) psEntity->Play();
  Switch(burgerReadyAudioControl, true);

  SceneObject* bun = burgerBottomDraggable->object;
  auto* looks = bun->Get<ActionSpriteAnimator>();
  auto* newLooks = burger->Get<ActionSpriteAnimator>();
  if (looks && newLooks) {
    looks->sprites = newLooks->sprites;
    looks->SetEnabled(true);
    looks->Display(0, 1);
  }
  if (auto* top = burgerTopDraggable->Get<SocketHandlerBase>()) top->DiscardFromCurrentSocket(false);
  burgerTopDraggable->DestroyMe(true, false, true);
  for (Draggable* layer : filling->object->AllBelow<Draggable>()) UseUp(layer, this, false);

  // Has to be on before the bun returns to the board, because Receive goes by it.
  if (auto* food = bun->Get<FoodItem>()) food->SetEnabled(true);
  auto* board = Get<Socket>();
  board->TryToRemoveAll(false, false);
  burgerBottomDraggable->CalculateColliders(true, true);
  // Set right before the return, for a bun that has no FoodItem.
  ignoreEvent = true;
  board->TryToReceive(bun);
  // Comes after the board has received the burger, since without this tag it is not taken again.
  if (auto* handler = bun->Get<SocketHandlerBase>()) handler->SetActiveTagData(socketTagToDisable, false);
  if (auto* isReady = bun->Get<DataHolderBool>()) isReady->SetValue(true, 0, false);
}
