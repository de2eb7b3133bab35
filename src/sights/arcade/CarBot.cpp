/*
 * Drives a car down at an even speed and parks it when the tween completes. IsUsed and the
 * collider are switched on together for the drive and off together afterwards. A hit switches off
 * the collider alone, so the car drives on but cannot cause a second crash.
 */
#include "sights/arcade/CarBot.h"

#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/utility/space/TransformExtensions.h"

void CarBot::OnStart() {
  _carFlatLightReceiver = Get<FlatLightReceiver>();
  const Color color = Color::FromHsv(Random::Value(), 1, Random::Range(0.5f, 1.0f));
  if (_carFlatLightReceiver) _carFlatLightReceiver->SetOriginalColor(0, color, true);
}

void CarBot::StartCar() {
  const Vector3 place = transform->LocalPosition();
  // Relative to where the car was put: from y 1 the default distance leads to -0.856.
  _drive = Tweens::MoveLocal(transform, place - Vector3{0, distanceToDriveOnY, 0}, duration)
               ->SetEase(Ease::Linear);
  _drive->onComplete += {this, &CarBot::ResetCar};
  IsUsed = true;
  SetSolid(true);
}

// Parked cars stand on top of each other, where nobody may run into them.
void CarBot::ResetCar() {
  IsUsed = false;
  // A reset may come in the middle of the drive, and the tween would go on moving a parked car.
  _drive->Kill();
  SetSolid(false);
}

void CarBot::SetSolid(bool isSolid) const { ComponentSetActive<Collider2D>(this, isSolid); }
