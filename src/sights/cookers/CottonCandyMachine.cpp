/*
 * Candy grows when three things have come together: the machine is on, sugar is in it and an
 * ungrown stick is in the socket. Each may come first, because every change ends in PutInOrder or
 * Grow, which look at the whole state again. The sugar stays until a grown stick leaves. Turning
 * is a loop of its own, in which the end of each half circle starts the next.
 */
#include "sights/cookers/CottonCandyMachine.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Collider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/actions/ActionTransformCurves.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/kitchen/FoodItem.h"

namespace {

constexpr int kBehindRim = 101, kBeforeRim = 103;  // orders of the stick, which goes around in the bowl

bool IsSugar(const Draggable* bag) {
  auto* words = bag ? bag->Get<DataHolderString>() : nullptr;
  return words && words->ValueExists(std::string(CottonCandyMachine::stringCheck), true);
}

Transform* CandyOn(const Draggable* stick) {
  auto* animator = stick ? stick->Get<ActionBaseAnimator>() : nullptr;
  return animator ? animator->Target() : nullptr;
}

// The scale itself tells, so no flag is needed: growing ends at 1, which is above the limit of
// 0.9.
bool IsGrown(const Draggable* stick) {
  const Transform* candy = CandyOn(stick);
  return candy && candy->LocalScale().x > CottonCandyMachine::maximumCottonCandySize;
}

}  // namespace

void CottonCandyMachine::OnStart() {
  buttonClickable->onPointerTap += {this, &CottonCandyMachine::Toggle};
  sugarZone->onDraggableEnter +=
      {this, [this](ZoneEventData*, DraggableEventData* event) { HoldOver(event->draggable); }};
  sugarZone->onDraggableExit +=
      {this, [this](ZoneEventData*, DraggableEventData* event) { TakeAway(event->draggable); }};
  candySocket->onReceivedHandlerBase += {this, &CottonCandyMachine::ReceiveStick};
  candySocket->onRemovedHandlerBase += {this, &CottonCandyMachine::LoseStick};
  if (auto* turning = candySocket->Get<ActionTransformCurves>()) {
    turning->curves.OnExecuteEnd += {this, [this] { TurnAround(kBehindRim); }};
    turning->curves.OnRevertEnd += {this, [this] { TurnAround(kBeforeRim); }};
  }
  // Brings motor, bowl and stick in line with an isOn that is set from the start.
  PutInOrder();
}

void CottonCandyMachine::Toggle() {
  isOn = !isOn;
  PutInOrder();
}

void CottonCandyMachine::PutInOrder() {
  isOn ? _motor.Play(cottonCandyMachineMotor, this) : _motor.Stop();
  // This also runs when a stick arrives or is ready, and a bowl that already turns must not start
  // over.
  if (emptyRotationAnimation && isOn && !emptyRotationAnimation->IsRunning()) {
    emptyRotationAnimation->Execute();
  } else if (emptyRotationAnimation && !isOn) {
    emptyRotationAnimation->Pause();
    emptyRotationAnimation->ResetAnimation(true);
  }
  Draggable* stick = Stick();
  if (!stick) return;
  // Holds the stick while it grows and frees it on the call from EndGrowing.
  stick->HoldFast(_growing);
  if (auto* food = stick->Get<FoodItem>()) food->SetEnabled(IsGrown(stick));
  auto* turning = candySocket->Get<ActionTransformCurves>();
  // Without the flag, each call during a turn would execute the curves again.
  if (isOn && turning && !_isTurning) {
    _isTurning = true;
    turning->Execute();
  }
  Grow();
}

// The stick goes to and fro until the machine is off or the stick is gone. It comes to rest before the rim.
void CottonCandyMachine::TurnAround(int order) {
  if (auto* sorting = candySocket->Get<SortingGroup>()) sorting->sortingOrder = order;
  auto* turning = candySocket->Get<ActionTransformCurves>();
  // The way back is made even if the machine has been switched off meanwhile; whether another
  // round follows is decided in front.
  if (order == kBehindRim) return turning->Revert();
  _isTurning = isOn && Stick();
  if (_isTurning) turning->Execute();
}

// --- sugar ---

void CottonCandyMachine::HoldOver(Draggable* bag) {
  if (_hasSugar || !IsSugar(bag)) return;
  auto* fill = bag->Get<ActionBaseAnimator>();
  auto* tipping = bag->Get<ActionTransformCurves>();
  // A bag in its last state has nothing left to give. With four states, index 2 still pours, but
  // index 3 does not, as 3 + 1 reaches 4.
  if (!tipping || !fill || fill->currentIndex + 1 >= fill->AnimationStatesCount()) return;
  // Sugar counts only once the tipping has ended, not when the bag arrives.
  tipping->curves.OnExecuteEnd += {this, &CottonCandyMachine::TakeSugar};
  tipping->Execute();
}

void CottonCandyMachine::TakeAway(Draggable* bag) {
  auto* tipping = IsSugar(bag) ? bag->Get<ActionTransformCurves>() : nullptr;
  if (!tipping) return;
  // A bag taken away too early gives nothing, and one that comes back does not have the listener
  // twice.
  tipping->curves.OnExecuteEnd -= {this, &CottonCandyMachine::TakeSugar};
  if (tipping->IsOn()) tipping->Revert();
}

void CottonCandyMachine::TakeSugar() {
  // Two bags can be tipping at once, as both were let in before there was sugar; the first to
  // finish counts.
  if (_hasSugar) return;
  _hasSugar = true;
  SoundManager::Play(pourSugar);
  Grow();
}

// --- the stick ---

Draggable* CottonCandyMachine::Stick() const {
  const std::vector<SocketHandlerBase*> sticks = GuestsOf(*candySocket);
  return sticks.empty() ? nullptr : sticks.front()->Get<Draggable>();
}

void CottonCandyMachine::ReceiveStick() {
  if (IsGrown(Stick())) {
    candySocket->TryToRemoveAll(true, false);
  } else {
    PutInOrder();
  }
}

void CottonCandyMachine::LoseStick(SocketHandlerBase* stick) {
  // A stick taken out before it has grown leaves the sugar for the next one.
  if (IsGrown(stick->Get<Draggable>())) _hasSugar = false;
}

void CottonCandyMachine::Grow() {
  Draggable* stick = Stick();
  Transform* candy = CandyOn(stick);
  // The last test keeps a ready stick from growing again, since the sugar is still marked as there
  // while it stays in the socket.
  if (!isOn || !_hasSugar || _growing || !candy || IsGrown(stick)) return;
  _growing = stick;
  stick->HoldFast(true);
  if (psEntity) psEntity->Play();
  // Nothing stops this tween when the machine is switched off, so a candy once begun is finished.
  Tweens::Scale(candy, 1, kGrowing)->onComplete += {this, &CottonCandyMachine::EndGrowing};
}

void CottonCandyMachine::EndGrowing() {
  // Has to be empty before PutInOrder, which would otherwise go on holding the stick.
  _growing = nullptr;
  if (psEntity) psEntity->Stop();
  SoundManager::Play(cottonCandyReady);
  PutInOrder();
}
