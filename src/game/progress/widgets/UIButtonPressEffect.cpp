#include "game/progress/widgets/UIButtonPressEffect.h"

#include "engine/tween/Tweens.h"

void UIButtonPressEffect::OnCreate() {
  _button = Get<Button>();
  if (_button) _button->onClick += {this, &UIButtonPressEffect::Press};
}

void UIButtonPressEffect::Press() {
  _wasInteractable = std::exchange(_button->interactable, false);
  if (!doScale) return;
  onStart.Invoke();
  Tweens::ScaleX(transform, xScale, duration)->SetEase(xScaleEffect);
  Tweens::ScaleY(transform, yScale, duration)->SetEase(yScaleEffect)->onComplete +=
      {this, &UIButtonPressEffect::Release};
}

void UIButtonPressEffect::Release() {
  onEnd.Invoke();
  _button->interactable = _wasInteractable;
}
