#pragma once

#include "framework/actions/modules/ActionModule.h"

// Lets its target grow or shrink, to a scale or to a size in the world.
class ActionModuleTransformScale : public ActionModule {
 public:
  ScaleType scaleType = ScaleType::UniformScale;
  SizingType sizeType = SizingType::ShrinkAndStretch;  // for a uniform width or height
  DynamicType dynamicType = DynamicType::ShrinkOnly;   // saves have these two; nothing asks for them
  AnimateType animationType = AnimateType::Simple;
  Vector3 scale = Vector3::kOne;   // x alone where it is uniform
  Vector3 origin = Vector3::kOne;  // the scale that it goes back to
  Vector3 difference;              // as above
  float savedProgress = 0;         // seconds of the tween that are left out

  static Vector3 OriginalSize(const Transform* target);  // of its sprites, as if its scale was 1

 private:
  void Play(const Run& run) override;
  std::optional<Vector3> Goal(const Transform* target) const;
  std::optional<Vector3> Uniform(const Transform* target, float wanted, float size) const;
};
