#include "town/kitchen/Stove.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/utility/Debug.h"

void Stove::OnCreate() {
  if (!stoveSocket) return Debug::LogWarningCat(Class().name, " without a socket the stove will not work");
  stoveSocket->onReceivedHandlerBase += {this, &Stove::ReceivePan};
  stoveSocket->onRemovedHandlerBase += {this, &Stove::LosePan};
  ListenToPan(true);
}

// The child may have left while it was on.
void Stove::OnStart() {
  if (!stoveSocket) return;
  if (!foodItem) CheckKettle(stoveSocket->object->GetBelow<SocketHandlerBase>());
  if (isOn) StartStove();
}

// --- the knob ---

void Stove::StartStove() {
  isOn = true;
  const std::vector<FoodItem*> foods = FoodInPan();
  for (FoodItem* food : foods) StartCook(food);
  if (foods.empty() && _kettleParticleControl) StartBoilingWater();
}

void Stove::StopStove() {
  isOn = false;
  for (FoodItem* food : FoodInPan()) StopCook(food);
  StopBoilingWater();
}

// --- food in the pan ---

std::vector<FoodItem*> Stove::FoodInPan() const {
  std::vector<FoodItem*> foods;
  for (const SocketHandlerBase* item : GuestsOf({fryingPanSocket})) {
    if (auto* food = item->Get<FoodItem>()) foods.push_back(food);
  }
  return foods;
}

void Stove::StartCook(FoodItem* food) {
  food->foodTintModule.executeValue = food->cookTint;
  food->foodTintModule.recursive = true;
  food->StartCooking();
  Tell(BeginCook, OnBeginCook);
}

void Stove::StopCook(FoodItem* food) {
  food->StopCooking();
  Tell(EndCook, OnEndCook);
}

void Stove::ReceiveFood(SocketHandlerBase* item) {
  foodItem = item->Get<FoodItem>();
  if (foodItem && isOn) StartCook(foodItem);
}

void Stove::LoseFood(SocketHandlerBase* item) {
  auto* food = item ? item->Get<FoodItem>() : nullptr;
  if (food && isOn) StopCook(food);
  const std::vector<FoodItem*> others = FoodInPan();
  foodItem = others.empty() ? nullptr : others.back();
}

// --- what stands on it ---

void Stove::ReceivePan(const SocketHandlerBase* pan) {
  fryingPanSocket = pan->object->GetBelow<Socket>();
  if (!fryingPanSocket) return Debug::LogWarningCat(Class().name, " The Frying Pan doesn't have a socket");
  ListenToPan(true);
  for (SocketHandlerBase* item : GuestsOf({fryingPanSocket})) {
    ReceiveFood(item);
    if (!foodItem) CheckKettle(pan);
  }
}

void Stove::LosePan() {
  for (FoodItem* food : FoodInPan()) {
    if (isOn) StopCook(food);
  }
  ListenToPan(false);
  StopBoilingWater();
  fryingPanSocket = nullptr;
  foodItem = nullptr;
  _kettleParticleControl = nullptr;
}

void Stove::ListenToPan(bool listen) {
  if (!fryingPanSocket) return;
  fryingPanSocket->onReceivedHandlerBase.Listen(listen, {this, &Stove::ReceiveFood});
  fryingPanSocket->onRemovedHandlerBase.Listen(listen, {this, &Stove::LoseFood});
}

// --- a kettle ---

void Stove::CheckKettle(const SocketHandlerBase* item) {
  auto* words = item ? item->Get<DataHolderString>() : nullptr;
  if (!words || !words->ValueExists(std::string(KettleDataHolderStringValue))) return;
  _kettleParticleControl = item->Get<ActionParticleSystemControl>();
  if (_kettleParticleControl && isOn) StartBoilingWater();
}

void Stove::StartBoilingWater() {
  StopBoilingWater();
  Invoke(&Stove::Steam, KettleBoilDelay);
}

void Stove::StopBoilingWater() { CancelInvoke(&Stove::Steam); }

void Stove::Steam() {
  if (_kettleParticleControl) _kettleParticleControl->Execute();
}
