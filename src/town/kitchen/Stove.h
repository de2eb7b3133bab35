#pragma once

#include "framework/actions/ActionParticleSystemControl.h"
#include "town/kitchen/FoodItem.h"

class Socket;

// Fries all food in the pan that stands on it, and lets a kettle steam.
class Stove : public Component {
 public:
  static constexpr std::string_view KettleDataHolderStringValue = "kettle";
  static constexpr float KettleBoilDelay = 3;  // seconds

  MAYBE Ref<Socket> stoveSocket;  // for the pan
  FrameworkEvent BeginCook, EndCook;
  bool isOn = false;
  MAYBE Ref<Socket> fryingPanSocket;  // in the pan that stands on it
  MAYBE Ref<FoodItem> foodItem;       // the last one that came into the pan

  Event<> OnBeginCook, OnEndCook;

  void StartStove();
  void StopStove();
  void StartCook(FoodItem* food);
  void StopCook(FoodItem* food);
  void StartBoilingWater();
  void StopBoilingWater();  // steam that has begun goes on

 private:
  void OnCreate() override;
  void OnStart() override;
  void ReceivePan(const SocketHandlerBase* pan);
  void LosePan();
  void ListenToPan(bool listen);
  void ReceiveFood(SocketHandlerBase* item);
  void LoseFood(SocketHandlerBase* item);
  void CheckKettle(const SocketHandlerBase* item);
  void Steam();
  std::vector<FoodItem*> FoodInPan() const;

  Ref<ActionParticleSystemControl> _kettleParticleControl;
};
