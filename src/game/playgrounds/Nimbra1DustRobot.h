#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/PolygonCollider2D.h"
#include "framework/interaction/Clickable.h"

// Drives about in its area, and turns where that ends. A tap switches it on and off.
class Nimbra1DustRobot : public Component {
 public:
  MAYBE Ref<PolygonCollider2D> poly;  // the area; without one it is always outside
  Ref<SceneObject> spriteOn;          // shown while it drives
  bool isOn = false;
  bool checkBounds = true;  // its picture has to be in the area, not only a part of its colliders
  std::vector<Ref<Collider2D>> myColliders;
  Vector2 speedInterval;  // units a second
  Ref<Transform> axis;    // a child whose upward axis points ahead

 private:
  void OnStart() override;
  void OnUpdate() override;
  void Toggle();
  void Show();
  bool IsTouchingZone() const;
  bool TurnAround();
  bool LeadsHome(Vector2 way) const;

  float _speed = 0;
  int _lastNumber = 0;  // degrees
};
