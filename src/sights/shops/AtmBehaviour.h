#pragma once

#include "engine/text/TextMesh.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/identity/GuidComponent.h"
#include "framework/interaction/Clickable.h"
#include "town/components/SimpleSpawner.h"

// A cash machine. The first tap wakes it, four more are its secret code, whatever is tapped. Then it prints a
// receipt and gives one to three notes.
class AtmBehaviour : public Component {
 public:
  // One screen each.
  Ref<ActionSpriteAnimator> turnOnAnimator, turnOffAnimator, sleepAnimator;
  Ref<SpriteRenderer> pinSr;
  GuidReference textGuid;  // of the TextMesh with the stars
  Ref<SimpleSpawner> receiptSpawner;
  Ref<SimpleSpawner> moneySpawner;  // beside it an ActionTransform that moves while a note comes out

  void SpawnReceipt();

 private:
  void OnStart() override;
  void ShowWelcome();
  void TakeTap();

  void TurnOn();
  void HideTurnOnScreenAndEnablePin();
  void AddPasswordOnScreen();
  void HidePinScreenAndSpawnItems();
  void SpawnMoney();
  bool WaitForSlot(bool wait);
  void GiveNextNote();
  void TurnOff();
  void GrowTired();
  void FallAsleep();

  void ShowOnly(const Component* screen);
  void ListenToFingers(bool listen);
  void SetStars(int count);

  Ref<Clickable> _clickable;
  int _tapCount = 0;
  int _moneySpawnValue = 0;  // notes that it will give
  int _moneyCount = 0;       // that it has given
};
