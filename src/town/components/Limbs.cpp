#include "town/components/Limbs.h"

#include "engine/maths/Maths.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/Time.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kSeenAngle = 0.1f;  // degrees that can be seen
constexpr float kHanging = -90;     // degrees, where a limb points that is not turned
constexpr float kSideways = 90;     // degrees
constexpr float kFalling = 180;     // degrees
constexpr float kFrameRate = 60;    // for which speeds are written

}  // namespace

// --- one limb ---

Limbs::Module::Module(Transform* limb, float rest, float lowest, float highest, float speed, float balance,
                      bool isMirrored, bool isDiscreet)
    : transform(limb),
      defaultRotation(rest),
      capturedRotation(rest),
      lowerLimit(lowest),
      upperLimit(highest),
      discreetUpdate(isDiscreet),
      rotationSpeed(speed),
      horizontalBalance(balance),
      mirrorInertia(isMirrored) {}

bool Limbs::Module::Rotate(float speed, float angle, bool relativeInertia, bool flipped) {
  if (!active || !transform) return false;
  if (relativeInertia && mirrorInertia) angle = -angle;
  if (lookAtTransform) {
    const Vector2 way = (lookAtTransform->Position() - transform->Position()).XY();
    angle = DeltaAngle(kHanging, SignedAngle(Vector2::kRight, way));
  }
  const float aim = SafeAngle(angle, flipped);
  if (discreetUpdate && std::abs(DeltaAngle(transform->Angle(), aim)) < kSeenAngle) return false;
  const Quaternion there = Quaternion::Euler(0, 0, aim);
  transform->SetRotation(Lerp(transform->Rotation(), there, Clamp01(rotationSpeed * speed)));
  return true;
}

float Limbs::Module::SafeAngle(float angle, bool flipped) const {
  const float safe = std::min(std::max(angle + offset, lowerLimit), upperLimit);
  return flipped ? -safe : safe;
}

// --- all of them ---

bool Limbs::IsFlipped() const {
  switch (considerFlip) {
    case FlipConsidering::Parent:
      return transform->Parent() && transform->Parent()->LocalScale().x < 0;
    case FlipConsidering::Self:
      return transform->LocalScale().x < 0;
    case FlipConsidering::None:
      break;
  }
  return false;
}

void Limbs::OnStart() {
  if (_isSaved) return;
  _isSaved = true;
  for (std::size_t i = 0; i < limbs.size(); ++i) {
    if (Transform* limb = limbs[i].transform) {
      limb->SetRotation(Quaternion::Euler(0, 0, limbs[i].defaultRotation));
      continue;
    }
    const Transform* parent = transform->Parent();
    Debug::LogErrorCat("Limb #", i, " is not assigned on ", parent ? parent->object->name + "/" : "", Name(),
                       ".");
  }
}

void Limbs::OnUpdate() {
  if (_frozen) return;
  const Vector3 place = transform->Position();
  if (!std::exchange(_hasPlace, true)) _lastPosition = place;
  const Vector2 way = (place - std::exchange(_lastPosition, place)).XY() / Time::Thirtieths();
  const float distance = way.Length();
  _isMoving = distance >= minSpeedFactor;
  if (_isMoving) return Lean(way, distance);
  const bool isFlipped = IsFlipped();
  for (Module& limb : limbs) limb.Rotate(Time::Frame(), true, isFlipped);
}

void Limbs::Lean(Vector2 way, float distance) {
  moveDelta = way;
  float angle = 0;
  if (way.x > minSpeedFactor) {
    angle = -kSideways;
  } else if (way.x < -minSpeedFactor) {
    angle = kSideways;
  } else if (way.y < -minSpeedFactor) {
    angle = kFalling;
  }
  const float factor = maxSpeedFactor == 0 ? 0 : Clamp01(distance / maxSpeedFactor);
  const bool isFlipped = IsFlipped();
  for (Module& limb : limbs) {
    const float own = angle == kFalling ? limb.horizontalBalance * kSideways : angle;
    limb.Rotate(factor * Time::Frame() * kFrameRate, own, isFlipped, false);
  }
}

bool Limbs::IsModuleGlobalyFlipped(const Module& module) const {
  if (module.defaultRotation == 0 || !module.transform) return false;
  const bool isLeft = module.transform->Position().x < transform->Position().x;
  return isLeft != (module.horizontalBalance < 0);
}

void Limbs::SetToDefaults(bool capturePose) {
  if (capturePose) CapturePose();
  for (Module& limb : limbs) {
    if (!limb.transform) continue;
    const float angle = IsModuleGlobalyFlipped(limb) ? -limb.defaultRotation : limb.defaultRotation;
    limb.transform->SetRotation(Quaternion::Euler(0, 0, angle));
  }
}

void Limbs::CapturePose() {
  for (Module& limb : limbs) {
    if (limb.transform) limb.capturedRotation = limb.transform->Angle();
  }
}

void Limbs::SetFromCapture() {
  for (Module& limb : limbs) {
    if (limb.transform) limb.transform->SetRotation(Quaternion::Euler(0, 0, limb.capturedRotation));
  }
}
