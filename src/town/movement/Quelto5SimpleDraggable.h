#pragma once

#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Clickable.h"

// Runs after the finger, as fast as that is far away: a barrel, a ball on a rope. Beyond its reach it stops.
class Quelto5SimpleDraggable : public Component {
 public:
  Ref<Clickable> clickable;
  Ref<Transform> draggableTransform;
  Ref<Rigidbody2D> draggableRigidbody;
  MAYBE Ref<Rigidbody2D> colliderRigidbody;  // stops with it
  float maxDistance = 3;                     // world units
  float dragSpeed = 10;                      // per second, for each unit to the finger

 private:
  void OnStart() override;
  void Hold(HoldInputData finger);
  void Stop();
};
