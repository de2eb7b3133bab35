#include "framework/reactions/ColliderSizeCheck.h"

#include "framework/utility/Debug.h"

std::string ColliderSizeCheck::GetXBoundsString() const { return Debug::Message(GetXBounds()).text; }
std::string ColliderSizeCheck::GetYBoundsString() const { return Debug::Message(GetYBounds()).text; }

float ColliderSizeCheck::Measure(float Vector3::*axis) const {
  if (!colliderToCheck) {
    Debug::LogWarning("Collider has not been assigned");
    return 0;
  }
  const float half = colliderToCheck->WorldBounds().extents.*axis;
  return Calculate(checkType == CheckType::Size ? 2 * half : half);
}

float ColliderSizeCheck::Calculate(float size) const {
  const float value = valueForOperation;
  switch (operation) {
    case MathOperation::None:
      return size;
    case MathOperation::Add:
      return size + value;
    case MathOperation::Substract:
      return size - value;
    case MathOperation::Multiply:
      return size * value;
    case MathOperation::Divide:
      if (value != 0) return size / value;
      Debug::LogWarningCat(Class().name, " Division by zero, result will be zero!");
      return 0;
    case MathOperation::Mod:
      if (value != 0) return std::fmod(size, value);
      Debug::LogWarningCat(Class().name, " Mod by zero, result will be zero!");
      return 0;
  }
  Debug::LogWarningCat(Class().name, " Operation ", int(operation), " not defined!");
  return size;
}
