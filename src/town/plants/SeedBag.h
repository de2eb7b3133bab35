#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "town/plants/SeedBase.h"
#include "town/things/DraggableInteractionsCustomizer.h"

// A packet with seeds for several plants. Held over a place for them long enough, it pours one out.
class SeedBag : public SeedBase {
 public:
  float pourDuration = 2;  // seconds
  int seedsCount = 5;
  MAYBE Ref<DraggableInteractionsCustomizer> interactionsCustomizer;  // the one beside it unless set
  bool destroyWhenFinished = false;                                   // it comes back full
  int usedCount = 0;
  MAYBE Ref<ActionBaseAnimator> animator;  // shows how much is left

 private:
  void OnCreate() override;
  void BeginPouring(Component* target);
  void EndPouring();
  void ChangeState();
  void Refill();
};
