/*
 * Mixes the colours of the food in FoodSocket and, after a time that depends on how much there is,
 * puts a sweet or a drink into what stands in FillSocket. Arrivals and the button both lead to
 * BeginWork, which checks the conditions itself and schedules Finish. StopWork ends a run, early
 * or through Finish, which then uses up the food and starts a rest of kRest seconds. _isWorking
 * and _isResting hold the stage, and PutInOrder turns them into what can be touched.
 */
#include "sights/cookers/SweetDispenser.h"

#include "engine/physics/Collider2D.h"
#include "engine/time/Time.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/Zone.h"
#include "framework/utility/space/SpriteColor.h"
#include "town/components/SimpleSpawner.h"
#include "town/kitchen/LiquidPouringMachine.h"
#include "town/things/UseUp.h"

namespace {

constexpr float kRest = 1.5f;                 // seconds
constexpr Color kWithoutColor{1, 0, 1, 1};    // of food that has none: a designer sees it at once
constexpr float kShortest = 2, kForEach = 1;  // seconds

}  // namespace

void SweetDispenser::OnStart() {
  LiquidPouringMachine* taps = isLiquid ? Taps() : nullptr;
  // Has to come before the loop, which subscribes to the socket that FillSocket names at that
  // moment.
  if (taps && !taps->juiceTaps.empty()) FillSocket = taps->juiceTaps.front().socket;
  for (Socket* place : {FoodSocket.Get(), FillSocket.Get()}) {
    if (!place) continue;
    // Mix goes first, since BeginWork relies on the gotJuce and currentColor that it sets. Taking
    // something out only mixes anew.
    place->onReceivedHandlerBase += {this, [this] { Mix(), BeginWork(); }};
    place->onRemovedHandlerBase += {this, &SweetDispenser::Mix};
  }
  if (isHoldToMake) {
    StartProcess->onPointerDown += {this, &SweetDispenser::BeginWork};
    StartProcess->onPointerUp += {this, &SweetDispenser::StopWork};
  } else {
    StartProcess->onPointerTap += {this, &SweetDispenser::BeginWork};
  }
  GoOn();
}

// Work that was under way when the child left is not finished: the food waits for the button.
void SweetDispenser::GoOn() {
  if (isLiquid && Taps()) Taps()->StopTap(0);
  Switch(FoodSocketTransform, false);
  if (FoodMakingAnimation) FoodMakingAnimation->Pause();
  if (ActionAudioStart && ActionAudioStart->IsOn()) ActionAudioStart->Revert();
  Mix();
}

void SweetDispenser::PutInOrder() {
  _isWorking ? FoodSocket->DisableAllElements() : FoodSocket->EnableAllElements();
  Switch(FoodSocket->zone, !_isWorking);
  // The button stays open during work, or a held one could not report that it was let go; only the
  // rest closes it.
  Switch(StartProcess->clickableCollider, !_isResting);
  if (NotificationLight && NotificationLight->IsOn() != gotJuce) NotificationLight->ExecuteRevert();
}

void SweetDispenser::Mix() {
  std::vector<Color> colors;
  for (SocketHandlerBase* food : GuestsOf(*FoodSocket)) {
    auto* color = food->object->GetBelow<DataHolderColor>();
    colors.push_back(color ? color->GetValue() : kWithoutColor);
  }
  gotJuce = !colors.empty();
  // The colour is frozen while it works, and it also stays when the last food is gone.
  if (gotJuce && !_isWorking) currentColor = Mixed(colors);
  PutInOrder();
}

// --- work ---

LiquidPouringMachine* SweetDispenser::Taps() const { return object->GetBelow<LiquidPouringMachine>(); }

float SweetDispenser::Duration() const {
  const auto count = float(GuestsOf(*FoodSocket).size());
  // No food or one takes 2 seconds, two take 2 + 1 * 2 = 4, and three take 5.
  return count < 2 ? kShortest : kShortest + kForEach * count;
}

void SweetDispenser::BeginWork() {
  if (_isWorking || _isResting || !gotJuce || !FillSocket || GuestsOf(*FillSocket).empty()) return;
  _isWorking = true;
  _began = Time::Now();
  PutInOrder();
  Switch(FoodSocketTransform, true);
  if (LiquidPouringMachine* taps = isLiquid ? Taps() : nullptr) {
    taps->juiceTaps.front().color = currentColor;
    taps->SetJuiceTapColor(0, currentColor);
    taps->workDuration = Duration();
    taps->fillingSpeed = fillSpeed;
    taps->StartTap(0);
  }
  Switch(FoodMakingAnimation, true);
  Switch(ActionAudioStart, true);
  OnActionStart.Invoke();
  // Time from earlier presses counts: of 4 seconds with 1.5 worked, 2.5 are left.
  Invoke(&SweetDispenser::Finish, Duration() - _worked);
}

void SweetDispenser::StopWork() {
  if (!_isWorking) return;
  _isWorking = false;
  _worked += float(Time::Now() - _began);
  // Without this, a button let go early would still be followed by Finish, which uses up the food.
  CancelInvoke(&SweetDispenser::Finish);
  isLiquid&& Taps() ? Taps()->StopTap(0) : MakeSweet();
  if (FoodMakingAnimation) FoodMakingAnimation->Pause();
  Switch(ActionAudioStart, false);
  Switch(ActionAudioStop, true);
  OnActionStop.Invoke();
  PutInOrder();
}

void SweetDispenser::Finish() {
  StopWork();
  // Only after StopWork, which has just added the time of this run; the next portion would
  // otherwise begin with it.
  _worked = 0;
  // Set before Mix, whose PutInOrder then closes the button until EnableButton; it also keeps
  // BeginWork from starting during the rest.
  _isResting = true;
  for (SocketHandlerBase* food : GuestsOf(*FoodSocket)) UseUp(food->Get<Draggable>(), this, true);
  Switch(FoodSocketTransform, false);
  Mix();
  Invoke(&SweetDispenser::EnableButton, kRest);
}

void SweetDispenser::EnableButton() {
  _isResting = false;
  PutInOrder();
}

// Into the box, unless a sweet lies there already.
void SweetDispenser::MakeSweet() {
  const std::vector<SocketHandlerBase*> boxes = GuestsOf(*FillSocket);
  // The guest of FillSocket is only the box; the sweet goes into the socket below it.
  auto* box = boxes.empty() ? nullptr : boxes.front()->object->GetBelow<Socket>();
  auto* spawner = object->GetBelow<SimpleSpawner>();
  if (!box || !spawner || !GuestsOf(*box).empty()) return;
  spawner->SpawnItem();
  SceneObject* sweet = spawner->LastSpawned;
  if (!sweet) return;
  if (auto* picture = sweet->GetBelow<SpriteRenderer>()) SetSpriteColor(picture, currentColor);
  box->TryToReceive(sweet);
}
