#pragma once

#include "engine/physics/Collider2D.h"
#include "town/particles/ParticleSystemEntity.h"

class PhoneSlicora;

// The blade that follows the finger. It cuts whatever lies on its way while it is quick. What one stroke has
// met counts together; a stroke ends where the blade turns back, stands still or is lifted.
class PhoneSlicoraLineController : public Component {
 public:
  Ref<ParticleSystemEntity> psEntity;  // its trail
  float minCuttingVelocity = 0.0015f;  // units in a thirtieth of a second, times that second

 private:
  void OnStart() override;
  void PointerDown(Vector2 position);
  void PointerHold(Vector2 position);
  void PointerUp();
  void Cut(Vector2 position);
  void EndStroke();
  void ShowTrail(bool isShown);

  Ref<PhoneSlicora> _game;
  Ref<Collider2D> _lineCollider;
  std::vector<int> _values;  // of what this stroke has met
  float _direction = 0;      // the last step to the side
};
