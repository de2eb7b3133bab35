/*
 * Listens to an oven and turns the dough in it into a pizza. BeginBaking checks the first guest
 * and keeps it in _dough, StopCooking then halts the oven's own cooking, and PlaySound ends the
 * bake after kBaking seconds: it shows the slices, picks their pictures by Kind, uses up the
 * toppings and plays the oven's sound. The delayed steps check _dough again, as it may be gone by
 * then.
 */
#include "sights/cookers/PizzaMaker.h"

#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/utility/ListExtensions.h"
#include "town/places/SocketCustomDisplay.h"
#include "town/things/UseUp.h"

// Not in OnStart: the oven may begin to cook in its own.
void PizzaMaker::OnCreate() { oven->OnBeginCook += {this, &PizzaMaker::BeginBaking}; }

void PizzaMaker::BeginBaking() {
  const std::vector<SocketHandlerBase*> inside = GuestsOf(*oven->ovenSocket);
  if (inside.empty()) return;
  auto* words = inside.front()->object->GetBelow<DataHolderString>();
  // Anything but dough with a socket below it is left to the oven, and _dough keeps its old value.
  if (!words || words->GetValue(0) != "dough" || !inside.front()->object->GetBelow<Socket>()) return;
  _dough = inside.front()->Get<Draggable>();
  Invoke(&PizzaMaker::StopCooking, 0);  // the oven starts to cook right after this
  // A bake that begins anew restarts the clock, so the earlier call cannot end it too soon.
  CancelInvoke(&PizzaMaker::PlaySound);
  Invoke(&PizzaMaker::PlaySound, kBaking);
}

// The toppings, too, or the oven rings when these are done.
void PizzaMaker::StopCooking() {
  if (!_dough) return;
  for (FoodItem* food : _dough->object->AllBelow<FoodItem>(Inactive::Include)) food->StopCooking();
}

void PizzaMaker::PlaySound() {
  // Dough that was taken out before the time was up stays dough.
  if (!_dough || !oven->ovenSocket->IsHoldingMe(_dough->object)) return;
  auto* slices = _dough->object->GetBelow<SocketCustomDisplay>(Inactive::Include);
  if (!slices || slices->object->IsActiveInHierarchy()) return;  // it is a pizza already
  slices->transform->Parent()->object->SetActive(true);
  // Kind reads the toppings, so this has to come before ClearToppings. A kind without an entry in
  // pizzaSets keeps the pictures that the slices have.
  if (const PizzaSets* set = At(pizzaSets, Kind())) ShowPizza(*set);
  ClearToppings();
  _dough->CalculateColliders(true, true);
  SoundManager::Play(oven->finnishedSound, {.target = transform});
}

int PizzaMaker::Kind() const {
  std::vector<int> kinds;
  for (DataHolderInt* topping : _dough->object->AllBelow<DataHolderInt>()) {
    kinds.push_back(topping->GetValue(0));
  }
  const auto has = [&](int kind) { return Contains(kinds, kind); };
  // The order of these questions is the priority: toppings 5 and 2 together give kind 1, since 2
  // is asked first. Topping 6 decides only if none of 0 to 5 and 7 is there, and bare dough gives
  // 5.
  if (has(0)) return 0;
  if (has(2)) return 1;
  if (has(5)) return 2;
  if (has(1) || has(3) || has(4) || has(7)) return 3;
  return has(6) ? 4 : 5;
}

void PizzaMaker::ShowPizza(const PizzaSets& set) {
  for (auto* slice : _dough->object->AllBelow<ActionSpriteAnimator>(Inactive::Include)) {
    if (slice->Get<DataHolderInt>()) continue;  // a topping
    // The animator's list keeps its length: with 4 sprites there and 3 in the set, the first 3 are
    // replaced and the fourth stays.
    const std::size_t count = std::min(slice->sprites.size(), set.sliceSprites.size());
    std::copy_n(set.sliceSprites.begin(), count, slice->sprites.begin());
    slice->Display(0, 1);
  }
  auto* slices = _dough->object->GetBelow<SocketCustomDisplay>(Inactive::Include);
  auto* tray = slices->Get<ActionSceneObjectAnimator>();
  if (!tray) return;
  for (std::size_t i = 0; i < std::min(tray->sceneObjects.size(), set.traySprites.size()); ++i) {
    auto* picture = tray->sceneObjects[i] ? tray->sceneObjects[i]->Get<SpriteRenderer>() : nullptr;
    if (picture) picture->sprite = set.traySprites[i];
  }
}

void PizzaMaker::ClearToppings() {
  const Transform* picture = _dough->transform->FirstChild();
  Transform* holder = picture && picture->ChildCount() > 1 ? picture->Child(1) : nullptr;
  if (!holder) return;
  for (Draggable* topping : holder->object->AllBelow<Draggable>()) {
    topping->draggableCollider->SetEnabled(true);
    UseUp(topping, this, false);
  }
  holder->SetLocalScale({0.001f, 0.001f, 0.001f});
}
