#pragma once

#include <functional>

#include "engine/objects/DataAsset.h"
#include "engine/tween/Tween.h"
#include "framework/screens/ButtonBase.h"

// How buttons answer a finger. Each answers a tween that has begun, or nullptr.
class ButtonEffectBaseData : public DataAsset {
 public:
  virtual Tween* TapEffect(Transform*) const { return nullptr; }
  virtual Tween* TappedEffect(Transform*) const { return nullptr; }
  virtual Tween* TappedFailedEffect(Transform*) const { return nullptr; }
};

// They shrink below it and spring back.
class ButtonEffectScaleData : public ButtonEffectBaseData {
 public:
  AnimationCurve _tapEffect, _tappedEffect, _failedTapEffect;
  float _tapEffectDuration = 0.1f, _tappedEffectDuration = 0.1f, _failedTapEffectDuration = 0.1f;  // seconds
  Vector3 _tapScale{0.7f, 0.7f, 0.7f}, _tappedScale{1, 1, 1}, _failedTapScale{1, 1, 1};

  Tween* TapEffect(Transform* target) const override;
  Tween* TappedEffect(Transform* target) const override;
  Tween* TappedFailedEffect(Transform* target) const override;
};

// A button that moves below the finger.
class ButtonEffect : public ButtonBase {
 public:
  Ref<ButtonEffectScaleData> effectData;  // the class's own values unless set

  using Effect = std::function<Tween*()>;
  // One at a time. Unless it is forced it waits for the present one, and takes the place of who waited
  // before.
  void DoEffect(Effect effect, bool force);

  void CancelButtonPress(bool checkExternalCall) override;

 private:
  void OnFocus(bool focused) override;
  void Tap() override;
  void Tapped() override;
  void FailedTap() override;

  using MakeEffect = Tween* (ButtonEffectScaleData::*)(Transform*) const;
  void Answer(MakeEffect effect, bool force);
  void Begin(const Effect& effect);
  void BeginNext();

  TweenHandle _tween;
  Effect _next;
};
