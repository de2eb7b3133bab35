/*
 * Keeps the food in the socket and the sound of the fire in step with isGrillOn. A tap and
 * arriving food both go through Switch, which raises the start or stop event, sets the flag and
 * lets PutInOrder start or stop the food.
 */
#include "sights/cookers/Grill.h"

#include "framework/interaction/SocketGuests.h"

void Grill::OnStart() {
  grillSwitch->onPointerTap += {this, &Grill::Toggle};
  foodSocket->onReceivedHandlerBase += {this, &Grill::Receive};
  foodSocket->onRemovedHandlerBase += {this, &Grill::Lose};
  PutInOrder();
}

// Food that cooks already must not begin anew.
void Grill::PutInOrder() {
  isGrillOn ? _fire.Play(fireAudioClip, this) : _fire.Stop();
  for (SocketHandlerBase* item : GuestsOf(*foodSocket)) {
    auto* food = item->Get<FoodItem>();
    if (!food || food->IsCooking() == isGrillOn) continue;
    isGrillOn ? food->StartCooking() : food->StopCooking();
  }
}

void Grill::Switch(bool on) {
  (on ? OnStartGrill : OnStopGrill).Invoke();
  isGrillOn = on;
  PutInOrder();
  TellWhetherEmpty();
}

void Grill::Receive(SocketHandlerBase*) {
  TellWhetherEmpty();
  // Called even when the grill is on already, because PutInOrder has to start the newcomer;
  // OnStartGrill is raised again then.
  Switch(true);
}

void Grill::Lose(SocketHandlerBase* item) {
  // PutInOrder reaches only the guests of the socket, so food that leaves has to be stopped here.
  if (auto* food = item->Get<FoodItem>()) food->StopCooking();
  TellWhetherEmpty();
}

void Grill::TellWhetherEmpty() {
  const bool isCooking = isGrillOn && !GuestsOf(*foodSocket).empty();
  (isCooking ? OnGrillNotEmpty : OnGrillEmpty).Invoke();
}
