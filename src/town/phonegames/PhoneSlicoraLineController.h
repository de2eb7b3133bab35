#pragma once

#include "town/particles/ParticleSystemEntity.h"
#include "town/phonegames/Slicing.h"

class PhoneSlicora;

// The blade that follows the finger, see BladeStroke.
class PhoneSlicoraLineController : public Component {
 public:
  MAYBE Ref<ParticleSystemEntity> psEntity;  // its trail
  float minCuttingVelocity = 0.0015f;        // units in a thirtieth of a second, times that second

 private:
  void OnStart() override;
  void PointerDown(Vector2 position);
  void PointerHold(Vector2 position);
  void PointerUp();
  void EndStroke();
  void ShowTrail(bool isShown);

  Ref<PhoneSlicora> _game;
  Ref<Collider2D> _lineCollider;
  BladeStroke _stroke;
  std::vector<int> _values;  // of what it has met
};
