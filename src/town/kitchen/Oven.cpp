/*
 * Cooks the food below a socket and rings when some is done or burnt. The button, or the door
 * where there is no button, starts and stops the work; with a button, food put into the socket
 * starts it too. _cooking lists the food that the oven listens to, so that a later start adds only
 * what is new, and listening ends when food is taken out or the oven stops.
 */
#include "town/kitchen/Oven.h"

#include "engine/maths/Lists.h"
#include "framework/interaction/Socket.h"

void Oven::OnStart() {
  // The button takes precedence: where both are set, taps on the door are not handled here.
  if (toggleButton) {
    toggleButton->onPointerTap += {this, &Oven::TapButton};
    ovenSocket->onReceivedHandlerBase += {this, &Oven::StartCooking};
    ovenSocket->onRemovedHandlerBase += {this, &Oven::Lose};
  } else if (doorClickable) {
    doorClickable->onPointerTap += {this, &Oven::TapDoor};
  }
  // StopCooking clears foodItem, so one that is still set here tells that the oven was working.
  if (foodItem) FoodItemInside() ? StartCooking() : StopCooking();  // the child left while it was on
}

void Oven::TapButton() {
  if (_isOn) return StopCooking();
  if (DoorIsClosed()) StartCooking();
}

void Oven::TapDoor() {
  // Asked before the animator moves: a door that is shut now is about to open, so the cooking
  // stops.
  DoorIsClosed() ? StopCooking() : StartCooking();
  if (doorAnimator) doorAnimator->ExecuteRevert();
}

// --- baking ---

std::vector<FoodItem*> Oven::FoodInside() const {
  return ovenSocket->object->AllBelow<FoodItem>(getInactiveFoodItems ? Inactive::Include : Inactive::Skip);
}

bool Oven::FoodItemInside() {
  const std::vector<FoodItem*> inside = FoodInside();
  foodItem = inside.empty() ? nullptr : inside.front();
  return foodItem != nullptr;
}

void Oven::StartCooking() {
  if (!FoodItemInside()) return Tell(FailedToBegin, OnFailedToBegin);
  Tell(BeginCook, OnBeginCook);
  _isOn = true;
  for (FoodItem* food : FoodInside()) Cook(food);
  _working.Play(workingSound, this);
}

// One more pie does not begin the others anew.
void Oven::Cook(FoodItem* food) {
  if (Contains(_cooking, food)) return;
  _cooking.emplace_back(food);
  Listen(food, true);
  // Food that already cooks, such as a pie taken out and put back, is only listened to again.
  if (!food->IsCooking()) food->StartCooking();
}

void Oven::StopCooking() {
  // The list is emptied before any food is stopped, so whatever reacts to the stop finds no old
  // entries.
  for (FoodItem* food : Existing(std::exchange(_cooking, {}))) {
    // Listening ends first, so that stopping the food cannot ring the bell.
    Listen(food, false);
    food->StopCooking();
  }
  foodItem = nullptr;
  Tell(EndCook, OnEndCook);
  _isOn = false;
  _working.Stop();
  if (_indicatorAc) _indicatorAc->Stop();
}

// What is taken out goes on by itself.
void Oven::Lose(const SocketHandlerBase* item) {
  auto* food = item ? item->Get<FoodItem>() : nullptr;
  if (food && std::erase(_cooking, Ref<FoodItem>(food)) > 0) Listen(food, false);
}

// --- ringing ---

void Oven::Listen(FoodItem* food, bool listen) {
  food->OnCookingEnded.Listen(listen, {this, &Oven::TellCooked});
  food->OnOvercooked.Listen(listen, {this, &Oven::TellBurnt});
}

void Oven::TellCooked() {
  Tell(NormalCookEnded, OnNormalCookEnded);
  Ring(finnishedSound);
}

void Oven::TellBurnt() {
  Tell(OverCookEnded, OnOverCookEnded);
  Ring(drasticFinnishedSound);
}

// With a player of its own, which ends together with the oven's work.
void Oven::Ring(AudioClip* bell) {
  if (!bell) return;
  // Allocated for the first bell and kept, so the bell for burnt food uses the same player as the
  // one for done food.
  if (!_indicatorAc) _indicatorAc = SoundManager::Allocate(bell, true, true, transform);
  if (_indicatorAc) _indicatorAc->Play(bell, 0);
}
