#include "framework/navigation/NavigatorBase.h"

#include "engine/tween/Tweens.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kIdleStrength = 0.15f;  // world units
constexpr float kIdleDuration = 2;      // seconds
constexpr float kClickScaleMultiplier = 0.15f;
constexpr float kScaleDuration = 1;  // seconds

}  // namespace

void NavigatorBase::OnCreate() {
  managerRunner = ManagerRunner::FindManagerRunner();
  if (!managerRunner) {
    return Debug::LogErrorFormat("{0} could not find manager runner on {1}. Find a framework dev!",
                                 Class().name, object->name);
  }
  transform->SetLocalScale(Vector3::kOne);
  _circleTransform = transform->FirstChild();
  if (_circleTransform) _arrowTransform = _circleTransform->FirstChild();
}

void NavigatorBase::OnEnable() {
  if (!_circleTransform) return;
  PutInMiddle();
  _circleTransform->SetLocalScale(Vector3::kZero);
  Tween* growing = Tweens::Scale(_circleTransform, 1, kScaleDuration)->SetEase(Ease::OutElastic);
  growing->onComplete += {this, &NavigatorBase::BeginIdleLoop};
}

void NavigatorBase::OnDisable() {
  KillTweens();
  if (_arrowTransform) _arrowTransform->SetLocalScale(Vector3::kOne);
}

void NavigatorBase::BeginIdleLoop() {
  if (!doIdleTween || !_circleTransform) return;
  KillTweens();
  PutInMiddle();
  _circleTransform->SetLocalScale(Vector3::kOne);
  Tweens::MoveLocalX(_circleTransform, -kIdleStrength, kIdleDuration)->SetEase(idleCurve)->SetLoops(kEndless);
  if (!_arrowTransform) return;
  _arrowTransform->SetLocalScale(Vector3::kOne);
  Tweens::PunchScale(_arrowTransform, {0.2f, -0.1f, 0}, kIdleDuration, 1)->SetLoops(kEndless);
}

// Rooms are saved while it sways, and a tap stops it anywhere.
void NavigatorBase::PutInMiddle() {
  const Vector3 place = _circleTransform->LocalPosition();
  _circleTransform->SetLocalPosition({0, place.y, place.z});
}

void NavigatorBase::TapAnimation() {
  KillTweens();
  if (!_circleTransform) return;
  _circleTransform->SetLocalScale(Vector3::kOne);  // it may still have been growing
  const Vector3 strength{kClickScaleMultiplier, kClickScaleMultiplier, 0};
  Tweens::PunchScale(_circleTransform, strength, kScaleDuration, 4);
}

void NavigatorBase::KillTweens() {
  Tweens::Kill(_circleTransform);
  Tweens::Kill(_arrowTransform);
}
