#include "framework/actions/modules/ModuleDraggableLookAt.h"

#include <cmath>

#include "engine/maths/Maths.h"
#include "engine/time/Time.h"

namespace {

constexpr float kBeginningPerSecond = 4;

}  // namespace

void ModuleDraggableLookAt::LookAt(const Component* origin, const Component* target, Vector2 clampRotation) {
  if (!origin || !target) return;
  Transform* turned = target->transform;
  if (!_target) _target = turned;
  _startLerp = std::min(_startLerp + Time::Frame() * kBeginningPerSecond, 1.0f);
  if (!isLookingAt) _originalScale = turned->LocalScale();
  isLookingAt = true;

  const Vector2 way = (origin->transform->Position() - turned->Position()).XY();
  const float direction = std::atan2(way.y, way.x);
  const float height = Clamp(std::sin(direction), std::sin(clampRotation.x * kRadiansPerDegree),
                             std::sin(clampRotation.y * kRadiansPerDegree));
  const float up = std::asin(height) * kDegreesPerRadian;
  const bool isLeft = std::abs(direction) > kPi / 2;
  const Vector3 scale = turned->LocalScale();
  turned->SetLocalScale({std::abs(scale.x) * (isLeft ? -1.0f : 1.0f), scale.y, scale.z});
  turned->SetAngle(
      LerpAngle(turned->Angle(), isLeft ? 360 - up : up, _startLerp * animateSpeed * Time::Frame()));
}

void ModuleDraggableLookAt::StopLookAt(float resetToRotation) {
  _startLerp = 0;
  isLookingAt = false;
  if (!_target) return;
  _target->SetAngle(resetToRotation);
  _target->SetLocalScale(_originalScale);
}
