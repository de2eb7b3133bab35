#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Clickable.h"

class LiquidPouringMachine;
class Socket;

// Makes a sweet, or a drink, of the mixed colour of what was put into it. It begins by itself as soon as
// there is something to make it of and something to put it into; its button is for what is left after a
// visit.
class SweetDispenser : public Component {
 public:
  Ref<Socket> FoodSocket;        // what it is made of
  MAYBE Ref<Socket> FillSocket;  // a box with a socket in it; for drinks the first tap's, for a glass
  Ref<Clickable> StartProcess;
  MAYBE Ref<ActionBaseAnimator> FoodMakingAnimation;
  MAYBE Ref<ActionTransform> FoodSocketTransform;  // moves the food while it works
  MAYBE Ref<ActionBase> NotificationLight;         // on while there is food in it
  bool isHoldToMake = false;                       // works only while the button is held
  bool isLiquid = false;
  MAYBE Ref<ActionBase> ActionAudioStart, ActionAudioStop;
  FrameworkEvent OnActionStart, OnActionStop;
  Color currentColor{0, 0, 0, 0};
  float fillSpeed = 0.05f;  // units per second
  bool gotJuce = false;     // there is food in it

  Color GetThisColor() const { return currentColor - Color{0, 0, 0, 0.6f}; }

 private:
  void OnStart() override;
  void GoOn();
  void PutInOrder();
  void Mix();

  void BeginWork();
  void StopWork();
  void Finish();
  void EnableButton();
  void MakeSweet();
  float Duration() const;  // seconds
  LiquidPouringMachine* Taps() const;

  bool _isWorking = false, _isResting = false;
  double _began = 0;
  float _worked = 0;  // seconds, before the button was let go
};
