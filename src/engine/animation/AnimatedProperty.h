#pragma once

#include <string>
#include <string_view>

#include "engine/objects/Ref.h"
#include "engine/objects/Transform.h"

// Something about an object that animations change, by name:
//
//   "x", "y", "z", "angle", "scaleX", "scaleY"   of its transform, in its parent's space
//   "active"                                     its own flag
//   "SpriteRenderer.color.a"                     a number, flag or reference in a component's public fields
class AnimatedProperty {
 public:
  // Of an object below `top`, "arm/hand". Answers what is missing, or nothing.
  std::string Find(Transform* top, std::string_view path, std::string_view name);

  bool IsGone() const { return !_owner; }
  bool IsReference() const { return _field && _field->kind == Kind::Reference; }
  bool IsAngle() const { return _part == Part::Angle; }
  bool HasSteps() const;  // knows nothing between two values

  float Get() const;
  void Set(float value) const;
  Object* GetObject() const;
  void SetObject(Object* object) const;

  bool operator==(const AnimatedProperty&) const = default;

 private:
  enum class Part { Position, Scale, Angle, Active, Field };

  std::string FindField(const SceneObject* object, std::string_view name);
  void* Place() const;
  template <class T>
  T* Owner() const {
    return static_cast<T*>(_owner.Get());
  }

  Part _part = Part::Field;
  float Vector3::*_axis = nullptr;
  Ref<Object> _owner;
  const ValueType* _field = nullptr;
  std::size_t _offset = 0;  // of the field in its component
};
