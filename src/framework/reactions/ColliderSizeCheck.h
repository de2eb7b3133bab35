#pragma once

#include <string>

#include "engine/physics/Collider2D.h"

// Answers how wide or high a collider is, for events and conditions.
class ColliderSizeCheck : public Component {
 public:
  enum class CheckType { Size = 0, Extents = 1 };  // or half of it
  enum class MathOperation { None = 0, Add = 1, Substract = 2, Multiply = 3, Divide = 4, Mod = 5 };

  Ref<Collider2D> colliderToCheck;
  CheckType checkType = CheckType::Size;
  MathOperation operation = MathOperation::None;  // with the size on the left
  float valueForOperation = 0;

  void SetCollider(Collider2D* collider) { colliderToCheck = collider; }
  float GetXBounds() const { return Measure(&Vector3::x); }
  float GetYBounds() const { return Measure(&Vector3::y); }
  std::string GetXBoundsString() const;
  std::string GetYBoundsString() const;

 private:
  float Measure(float Vector3::*axis) const;
  float Calculate(float size) const;
};
