/*
 * Takes coins into a credit and drops copies of its samples in return. A coin in moneySocket
 * starts the slot's tween, and CheckCoin at its end either sends the slot back with the coin or
 * turns the coin into credit. A tap leads through GiveItem and Release to a falling copy, which
 * HandOver puts into itemSocket. _spawnedItem is set from Release to HandOver and bars a second
 * sale; the buttons are off for the same time.
 */
#include "sights/cookers/VendingMachineNew.h"

#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"
#include "town/things/UseUp.h"

void VendingMachineNew::OnStart() {
  BeforeSave({this, &VendingMachineNew::Rest});
  _slotHome = moneySocket->transform->LocalPosition();
  moneySocket->onReceivedHandlerBase += {this, &VendingMachineNew::TakeCoin};
  for (int i = 0; i < Count(items); ++i) {
    items[i].clickable->onPointerTap += {this, [this, i] { GiveItem(i); }};
    // A slot that is already marked as sold out at the start has no timer running, so it is filled
    // at once.
    if (items[i].refill) Refill(i);
  }
  EnableButtons(true);
}

void VendingMachineNew::Rest() {
  if (!_spawnedItem) return;
  Tweens::Kill(_spawnedItem->transform);
  _landing = nullptr;  // it lands before a save, unheard
  HandOver();
}

void VendingMachineNew::EnableButtons(bool enable) {
  for (const VendingItem& product : items) Switch(product.clickable->clickableCollider, enable);
}

void VendingMachineNew::TellWhatCanBeBought() {
  for (VendingItem& product : items) {
    (machineCredit < product.cost ? product.onCantBuyItem : product.onCanBuyItem).Invoke();
  }
}

void VendingMachineNew::AddCredit(int val) {
  // With maxCredit 200, a coin of 10 lifts 190 to 200; after that, coins add nothing until credit
  // is spent.
  if (machineCredit < maxCredit) machineCredit += val;
}

// --- coins ---

void VendingMachineNew::TakeCoin(SocketHandlerBase* coin) {
  coin->transform->SetLocalRotation(Quaternion::Euler(0, 0, rotateSocketElement));
  Tween* way = Tweens::MoveLocal(moneySocket->transform, Vector3{}, socketMoveDuration);
  way->SetEase(socketTransformExecuteEase);
  way->onComplete += {this, &VendingMachineNew::CheckCoin};
}

void VendingMachineNew::CheckCoin() {
  const std::vector<SocketHandlerBase*> coins = GuestsOf(*moneySocket);
  // At 10 percent, a draw below 0.1 sends the coin back, and no credit is given.
  if (!coins.empty() && Random::Range(0.0f, 1.0f) < returnCashChance / 100) {
    Tweens::MoveLocal(moneySocket->transform, _slotHome, socketMoveDuration)
        ->SetEase(socketTransformRevertEase);
    return;
  }
  moneySocket->transform->SetLocalPosition(_slotHome);
  if (coins.empty()) return;  // the child has taken the coin out again
  UseUp(coins.front()->Get<Draggable>(), this, true);
  AddCredit(moneyValue);
  TellWhatCanBeBought();
}

// --- selling ---

void VendingMachineNew::GiveItem(int index) {
  if (_spawnedItem) return;  // another finger has just bought something
  VendingItem* product = At(items, index);
  if (!product || product->amount <= 0 || machineCredit < product->cost) return;
  if (!product->itemSample) return;  // a child has carried it off
  EnableButtons(false);
  Release(*product);
  SoundManager::Play(workingSound, {.target = transform});
  RemoveCredit(product->cost);
  // Selling the last one, 1 to 0, marks the slot and starts the timer; the check above refuses
  // further sales until Refill.
  if (--product->amount <= 0) {
    product->onOutOfItems.Invoke();
    product->refill = true;
    Invoke(&VendingMachineNew::Refill, respawnTime, index);
  }
  TellWhatCanBeBought();
}

void VendingMachineNew::Release(const VendingItem& product) {
  const Vector3 from = product.itemSample->transform->Position();
  const Vector3 to = itemSocket->transform->Position();
  _spawnedItem = Copy(product.itemSample.Get(), itemSocket->transform, true);
  _spawnedItem->SetActive(true);
  _landing = product.dropSound;
  if (auto* item = _spawnedItem->Get<Draggable>()) item->destroyForever = true;
  const float distance = (to - from).XY().Length();
  // Straight down from the sample; the way across is left to the socket. The time still counts the
  // slanted distance: 3 across and 4 down make 5 units, so 2 seconds at speed 2.5.
  Tween* fall = Tweens::Move(_spawnedItem->transform, Vector3{from.x, to.y, 0}, distance / itemFallSpeed);
  fall->SetEase(dropItemEase);
  fall->onComplete += {this, &VendingMachineNew::HandOver};
}

void VendingMachineNew::HandOver() {
  EnableButtons(true);
  SoundManager::Play(_landing, {.target = transform});
  if (_spawnedItem) itemSocket->TryToReceive(_spawnedItem);
  _spawnedItem = nullptr;
}

void VendingMachineNew::Refill(int index) {
  VendingItem& product = items[index];
  product.amount = VendingItem().amount;
  product.refill = false;
  product.onItemRefill.Invoke();
}
