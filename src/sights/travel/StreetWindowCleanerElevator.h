#pragma once

#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"

// The platform of the window cleaners. Each tap on its lever takes it one floor further, down to the lowest
// and up again.
class StreetWindowCleanerElevator : public Component {
 public:
  Vector2 leverRotationLimit{-45, 45};  // degrees, at the highest and at the lowest floor
  int floorCount = 3;
  Vector2 verticalGlobalLimit;  // of the platform in the world: the lowest and the highest floor
  int currentStateIndex = 0;    // 0 is the highest floor
  int direction = 1;            // or -1, upwards
  MAYBE Ref<Clickable> leverClickable;
  MAYBE Ref<Transform> leverToRotate;
  MAYBE Ref<Transform> verticalTarget;
  MAYBE Ref<Transform> ropeToScale;  // hangs from its pivot
  Ref<AudioClip> movingTargetAudiClip;

  void CalculateCurrentStateIndex();  // one floor further

 private:
  void OnStart() override;
  void Move();
  float Between(float first, float last) const;

  float ropeSpriteHeight = 0;  // world units, at scale 1
  LoopedSound _motor;
};
