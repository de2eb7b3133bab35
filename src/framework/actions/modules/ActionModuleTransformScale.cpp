#include "framework/actions/modules/ActionModuleTransformScale.h"

#include "framework/utility/Debug.h"
#include "framework/utility/space/BoundsExtensions.h"

Vector3 ActionModuleTransformScale::OriginalSize(const Transform* target) {
  const Vector2 size = CalculateBoundsFromRenderers(target).Size().XY();
  return {size.x, size.y, 1};
}

std::optional<Vector3> ActionModuleTransformScale::Uniform(const Transform* target, float wanted,
                                                           float size) const {
  const float factor = wanted / size;
  const float present = target->LocalScale().x;
  if (sizeType == SizingType::ShrinkOnly && factor > present) return std::nullopt;
  if (sizeType == SizingType::StretchOnly && factor < present) return std::nullopt;
  return Vector3{factor, factor, factor};
}

std::optional<Vector3> ActionModuleTransformScale::Goal(const Transform* target) const {
  if (scaleType == ScaleType::UniformScale) return Vector3{scale.x, scale.x, scale.x};
  if (scaleType == ScaleType::FreeScale) return scale;

  const Vector3 size = OriginalSize(target);
  const bool isSeen = size.x > 0 && size.y > 0;
  if (!isSeen && scaleType != ScaleType::DynamicSize) {
    Debug::LogWarning(TypeName() + " has no sprites to measure on " + target->object->name, debugGO.Get());
    return std::nullopt;
  }
  switch (scaleType) {
    case ScaleType::UniformWidthSize:
      return Uniform(target, scale.x, size.x);
    case ScaleType::UniformHeightSize:
      return Uniform(target, scale.y, size.y);
    case ScaleType::FixedSize:
      return Vector3{scale.x / size.x, scale.y / size.y, 1};
    default:
      Debug::LogWarning(TypeName() + " scale DynamicSize not implemented!", debugGO.Get());
      return std::nullopt;
  }
}

void ActionModuleTransformScale::Play(const Run& run) {
  if (run.isForward) scale.z = 1;
  const std::optional<Vector3> goal = run.isForward ? Goal(run.target) : origin;
  if (savedProgress != 0) run.target->SetLocalScale(run.isForward ? origin : scale);
  if (!goal) return;
  Tween* tween = EndWith(Tweens::Scale(run.target, *goal, run.property.duration)->SetDelay(run.Delay()));
  if (!run.isForward || scaleType != ScaleType::FreeScale) tween->SetEase(run.Easing());
  if (savedProgress != 0) tween->GoTo(savedProgress);
}
