#pragma once

#include "framework/identity/GuidComponent.h"
#include "framework/interaction/Clickable.h"

// Rattles, and lets a spawner that may stand elsewhere give a treat.
class TreatMachine : public Component {
 public:
  Ref<Transform> animatedTransformsParent;  // what lies in it rattles
  MAYBE Ref<Clickable> buttonClickable;
  GuidReference spawnerGuidReference;

 private:
  void OnStart() override;
  void Shake();
  void SpawnTreat();
};
