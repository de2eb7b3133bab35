/*
 * Puts a copy of the chosen pizza box in the courier's left hand before the drive, lets him out on
 * arrival and seats him again for the way back. Without a courier, a choice or a left hand the
 * vehicle still drives, but with no new box.
 */
#include "town/errands/PizzaVehicleTask.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "framework/interaction/Socket.h"
#include "town/characters/CharacterController.h"
#include "town/phone/PhoneButtons.h"
#include "town/phone/PhoneUI.h"

// nullptr when the phone's last button was none of a pizza, or of one that does not exist.
const SceneObject* PizzaVehicleTask::ChosenBox() const {
  const PhoneUI* phone = Find<PhoneSystemManager>()->phoneUI;
  const auto* button = phone ? As<PizzaSelectUIButton>(phone->LastPressedTaskButton()) : nullptr;
  const bool isThere = button && button->index >= 0 && button->index < Count(pizzaBoxes);
  return isThere ? pizzaBoxes[button->index].Get() : nullptr;
}

void PizzaVehicleTask::PrepareExecute() {
  CharacterController* courier = Bring(characterTag, chairSocket);
  const SceneObject* chosen = ChosenBox();
  if (!courier || !chosen) return;
  Socket* hand = courier->socketData.handLeft;
  if (!hand) return;
  hand->TryToRemoveAll(true, true);
  SceneObject* box = Copy(chosen, hand->transform);
  box->name = chosen->name;
  hand->TryToReceive(box, nullptr, nullptr, ReceivingSetting::DisableTweens());
}

void PizzaVehicleTask::ArriveInStreet() {
  ShareableVehicleTask::ArriveInStreet();
  DiscardSockets();
}

void PizzaVehicleTask::LeaveScene() {
  // Bring gives nullptr when somebody else holds the seat, so it is emptied first.
  DiscardSockets();  // whoever has taken his seat
  if (auto* courier = Bring(characterTag, chairSocket)) courier->DiscardElementsFromHands(true, true);
  // Set before the base class runs: DriveOut keeps Cancel, and the base LeaveStreet then ends the
  // task instead of passing it on to another game.
  vehicleState = State::Cancel;
  ShareableVehicleTask::LeaveScene();
}

void PizzaVehicleTask::LeaveStreet() {
  ShareableVehicleTask::LeaveStreet();
  vehicleState = State::Start;
}
