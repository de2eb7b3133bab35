#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/kitchen/FoodItem.h"

class Socket;

// Bakes all food that lies in it, and rings when some is done and when some is burnt. With a button it also
// begins by itself when something is put in; without one it works while its door is shut.
class Oven : public Component {
 public:
  Ref<Socket> ovenSocket;
  MAYBE Ref<Clickable> toggleButton;
  MAYBE Ref<Clickable> doorClickable;
  MAYBE Ref<ActionBaseAnimator> doorAnimator;  // its first state is the shut door
  Ref<AudioClip> workingSound, finnishedSound, drasticFinnishedSound;
  FrameworkEvent BeginCook, NormalCookEnded, OverCookEnded, EndCook, FailedToBegin;
  bool getInactiveFoodItems = false;
  MAYBE Ref<FoodItem> foodItem;  // the first one that it bakes; none while it is off

  Event<> OnBeginCook, OnNormalCookEnded, OnOverCookEnded, OnEndCook, OnFailedToBegin;

  void StartCooking();
  void StopCooking();
  bool FoodItemInside();
  bool DoorIsClosed() const { return !doorAnimator || doorAnimator->currentIndex < 1; }

 private:
  void OnStart() override;
  void TapButton();
  void TapDoor();

  void Cook(FoodItem* food);
  void Lose(const SocketHandlerBase* item);
  void Listen(FoodItem* food, bool listen);
  void TellCooked();
  void TellBurnt();
  void Ring(AudioClip* bell);
  std::vector<FoodItem*> FoodInside() const;

  bool _isOn = false;
  std::vector<Ref<FoodItem>> _cooking;
  LoopedSound _working;
  Ref<AudioController> _indicatorAc;
};
