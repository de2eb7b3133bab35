/*
 * Sells one item for each coin. The coin glides to its end and is used up, which clears
 * canInsertCoin; a tap then moves the first item of a slot sideways and down, and HandOver passes
 * it to endSocket, allows the next coin and schedules Refill. canInsertCoin, coinTransform and
 * isAnimating hold the stage, and PutInOrder turns them into which zone and buttons answer. Rest
 * brings whatever is under way to its end at once.
 */
#include "sights/cookers/VendingMachine.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"
#include "town/things/UseUp.h"

void VendingMachine::OnStart() {
  BeforeSave({this, &VendingMachine::Rest});
  coinSocket->onReceivedHandlerBase += {this, &VendingMachine::TakeCoin};
  for (int i = 0; i < Count(machineItems); ++i) {
    // The index is captured by value, because the loop variable is gone by the time of a tap.
    machineItems[i].buttonClickable->onPointerTap += {this, [this, i] { Choose(i); }};
  }
  GoOn();
}

// A room that an older game has written may have been left in the middle of a sale.
void VendingMachine::GoOn() {
  for (const MachineItems& slot : machineItems) slot.socket->DisableAllElements();
  // Has to come before HandOutStrays: the item being sold has left its slot's list too, so it
  // would be handed out as a stray, and HandOver would no longer find it in the slot and order no
  // refill.
  if (isAnimating) HandOver();
  HandOutStrays();
  PutInOrder();
  for (SocketHandlerBase* coin : GuestsOf(*coinSocket)) TakeCoin(coin);
}

// What two fingers once bought together has left the list, but not the machine.
void VendingMachine::HandOutStrays() {
  for (const MachineItems& slot : machineItems) {
    if (!slot.socket || !endSocket) continue;
    for (SocketHandlerBase* item : GuestsOf(*slot.socket)) {
      if (Contains(slot.items, item->transform)) continue;
      slot.socket->TryToRemove(item, false, true);
      endSocket->TryToReceive(item->object);
    }
  }
}

// Only who has paid can choose, and nobody pays twice.
void VendingMachine::PutInOrder() {
  // While a coin glides, canInsertCoin is still true; coinTransform is what keeps a second one
  // out.
  Switch(coinSocket->zone, canInsertCoin && !coinTransform);
  for (SceneObject* lamp : sceneObjectsToEnableWhenOn) lamp->SetActive(!canInsertCoin);
  const bool canChoose = !canInsertCoin && !isAnimating;
  for (const MachineItems& slot : machineItems) {
    Switch(slot.buttonClickable->clickableCollider, canChoose);
  }
}

// The order matters: finishing the first item tween runs DropItem, which sets the second, so the
// loop goes round again. That one runs HandOver, which schedules the Refill that is finished last.
void VendingMachine::Rest() {
  _coinTween->Kill(true);
  while (_itemTween) _itemTween->Kill(true);  // sideways, then down
  FinishInvoke(&VendingMachine::Refill);
}

// --- paying ---

void VendingMachine::TakeCoin(SocketHandlerBase* coin) {
  coinTransform = coin->transform;
  if (auto* draggable = coin->Get<Draggable>()) draggable->HoldFast(true);
  _coinTween = Tweens::Move(coinTransform, coinEndPosition, coinAnimationDuration);
  _coinTween->onComplete += {this, &VendingMachine::SwallowCoin};
  PutInOrder();
}

void VendingMachine::SwallowCoin() {
  _coinTween = {};
  // A coin that is no longer in the socket pays for nothing, and the zone opens again.
  if (coinTransform && coinSocket->IsHoldingMe(coinTransform->object)) {
    UseUp(coinTransform->Get<Draggable>(), this, false);
    canInsertCoin = false;
  }
  coinTransform = nullptr;
  PutInOrder();
}

// --- selling ---

void VendingMachine::Choose(int index) {
  if (isAnimating) return;  // another finger has just bought something
  machineItemIndex = index;
  MachineItems& slot = machineItems[index];
  // Empty references go first, so that Sell can use the front item without a check.
  std::erase(slot.items, nullptr);
  if (slot.items.empty()) {
    // An empty slot costs nothing: canInsertCoin stays false, and another slot can still be
    // chosen.
    Switch(deniedAudioControl, true);
  } else if (!canInsertCoin) {
    Sell(slot);
  }
}

void VendingMachine::Sell(MachineItems& slot) {
  isAnimating = true;
  PutInOrder();
  boughtItem = slot.items.front();
  slot.items.erase(slot.items.begin());
  // Kept before the item moves, so that Refill can put the new one in the same place.
  itemDefaultPosition = {boughtItem->Position().x, boughtItem->Position().y};
  // One step up for the time of the fall; HandOver takes it back.
  if (auto* sorting = slot.socket->Get<SortingGroup>()) ++sorting->sortingOrder;
  Switch(pushItemAudioControl, true);
  _itemTween = Tweens::MoveX(boughtItem, itemFallEndPosition.x, itemsAnimationDuration);
  _itemTween->onComplete += {this, &VendingMachine::DropItem};
}

void VendingMachine::DropItem() {
  SoundManager::Play(machineItems[machineItemIndex].dropSound, {.target = transform});
  _itemTween = Tweens::MoveY(boughtItem, itemFallEndPosition.y, itemsAnimationDuration);
  _itemTween->onComplete += {this, &VendingMachine::HandOver};
}

void VendingMachine::HandOver() {
  _itemTween = {};
  isAnimating = false;
  canInsertCoin = true;
  MachineItems* slot = At(machineItems, machineItemIndex);
  // Checked because GoOn also gets here, for a sale that was cut short, where the item may be
  // gone.
  if (slot && boughtItem && slot->socket->IsHoldingMe(boughtItem->object)) {
    if (auto* sorting = slot->socket->Get<SortingGroup>()) --sorting->sortingOrder;
    slot->socket->TryToRemove(boughtItem->object, false, true);
    // The slot gets a new one, so this one has nowhere to come back to.
    if (auto* item = boughtItem->object->Get<Draggable>()) item->destroyForever = true;
    endSocket->TryToReceive(boughtItem);
    // Slot and place travel with the call, since the next sale may overwrite both fields before it
    // runs.
    Invoke(&VendingMachine::Refill, waitForInstantiate, {machineItemIndex, itemDefaultPosition});
  }
  PutInOrder();
}

void VendingMachine::Refill(Restock restock) {
  MachineItems& slot = machineItems[restock.machineIndex];
  SceneObject* item = CopyAsTemplate(slot.itemTemplate);
  BringToLife(item, slot.socket->transform);
  slot.items.emplace_back(item->transform);
  slot.socket->HoldMe(item);
  // The call in GoOn came before this item existed, so it is repeated for the newcomer.
  slot.socket->DisableAllElements();
  item->transform->SetPosition(restock.defaultPosition);
}
