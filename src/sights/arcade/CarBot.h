#pragma once

#include "engine/tween/Tween.h"
#include "town/light/FlatLightReceiver.h"

// A car that comes down the screen. Whoever meets it crashes once.
class CarBot : public Component {
 public:
  float distanceToDriveOnY = 1.856f;  // downwards
  float duration = 0;                 // seconds

  RUNTIME bool IsUsed = false;  // it is on its way

  void StartCar();
  void ResetCar();

 private:
  void OnStart() override;
  void OnTriggerEnter(const ContactReport&) override { SetSolid(false); }
  void SetSolid(bool isSolid) const;

  STORED Ref<FlatLightReceiver> _carFlatLightReceiver;
  TweenHandle _drive;
};
