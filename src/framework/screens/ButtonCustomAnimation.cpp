#include "framework/screens/ButtonCustomAnimation.h"

#include "engine/tween/Tweens.h"

void ButtonCustomAnimation::PlayButtonCustomEffect() {
  if (_button->IsPressed() && !overrideButtonAnimation) return;
  _onPlayed.Invoke();
  const auto effect = [this] {
    Tween* tween = Tweens::Scale(_button->transform, _scale, _duration);
    if (!_effect.keyframes.empty()) tween->SetEase(_effect);
    tween->onComplete += {this, &ButtonCustomAnimation::TellEnd};
    return tween;
  };
  _button->DoEffect(effect, false);
}

void OneButtonPressController::OnStart() {
  for (ButtonBase* button : Existing(buttons))
    button->OnTap += {this, &OneButtonPressController::CancelOthers};
}

void OneButtonPressController::CancelOthers(ButtonBase* tapped) {
  if (isPressed) return;
  isPressed = true;
  for (ButtonBase* button : Existing(buttons)) {
    if (button != tapped) button->CancelButtonPress(false);
  }
  isPressed = false;
}
