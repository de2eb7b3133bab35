#include "framework/screens/ButtonEffect.h"

#include "engine/tween/Tweens.h"

namespace {

Tween* DoButtonScaleEffect(Transform* target, const Vector3& newScale, float duration,
                           const AnimationCurve& effect) {
  Tween* tween = Tweens::Scale(target, newScale, duration);
  return effect.keyframes.empty() ? tween : tween->SetEase(effect);
}

}  // namespace

Tween* ButtonEffectScaleData::TapEffect(Transform* target) const {
  return DoButtonScaleEffect(target, _tapScale, _tapEffectDuration, _tapEffect);
}

Tween* ButtonEffectScaleData::TappedEffect(Transform* target) const {
  return DoButtonScaleEffect(target, _tappedScale, _tappedEffectDuration, _tappedEffect);
}

Tween* ButtonEffectScaleData::TappedFailedEffect(Transform* target) const {
  return DoButtonScaleEffect(target, _failedTapScale, _failedTapEffectDuration, _failedTapEffect);
}

void ButtonEffect::Tap() {
  ButtonBase::Tap();
  Answer(&ButtonEffectScaleData::TapEffect, false);
}

void ButtonEffect::Tapped() {
  ButtonBase::Tapped();
  Answer(&ButtonEffectScaleData::TappedEffect, false);
}

void ButtonEffect::FailedTap() {
  ButtonBase::FailedTap();
  Answer(&ButtonEffectScaleData::TappedFailedEffect, true);
}

void ButtonEffect::CancelButtonPress(bool checkExternalCall) {
  _next = nullptr;
  _tween->Kill();
  ButtonBase::CancelButtonPress(checkExternalCall);
  FailedTap();
}

void ButtonEffect::OnFocus(bool focused) {
  if (!focused && IsPressed()) CancelButtonPress(false);
}

void ButtonEffect::Answer(MakeEffect effect, bool force) {
  static PerGame<Ref<ButtonEffectScaleData>> plain;
  if (!effectData && !*plain) *plain = MakeAsset<ButtonEffectScaleData>("plain");
  const ButtonEffectScaleData* data = effectData ? effectData : *plain;
  DoEffect([=, this] { return (data->*effect)(transform); }, force);
}

void ButtonEffect::DoEffect(Effect effect, bool force) {
  if (_tween && !force) {
    _next = std::move(effect);
    return;
  }
  _next = nullptr;
  _tween->Kill();
  Begin(effect);
}

void ButtonEffect::Begin(const Effect& effect) {
  _tween = effect();
  if (_tween) _tween->onComplete += {this, &ButtonEffect::BeginNext};
}

void ButtonEffect::BeginNext() {
  if (const Effect next = std::exchange(_next, nullptr)) Begin(next);
}
