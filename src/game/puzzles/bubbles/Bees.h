#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/physics/BoxCollider2D.h"

// Flies from wall to wall, and turns at bubbles.
class BeeController : public Component {
 public:
  bool facingLeft = false;
  Ref<SceneObject> protectiveBubble;
  float speed = 1;  // units a second

  void Protect(bool isProtected);  // it stings no bubble then, and does not turn at them
  void GoToNewPosition();

 private:
  void OnUpdate() override;
  void OnTriggerEnter(const ContactReport& contact) override;

  Vector2 _targetPosition;
};

// Sends the bees from wall to wall.
class BeeHolder : public Component {
 public:
  Ref<BoxCollider2D> leftLimitCollider, rightLimitCollider;  // walls
  std::vector<Ref<BeeController>> bees;

  Vector2 GetRandomTargetPosition(bool isRight) const;  // at a wall
  void Protect(bool isProtected);

 private:
  void OnStart() override;
  static void PutInView(const Collider2D& wall);
};
