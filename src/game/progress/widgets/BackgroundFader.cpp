#include "game/progress/widgets/BackgroundFader.h"

#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"

Task<> BackgroundFader::Fade(bool fadeInA) {
  if (!fadeImage) {
    co_await Delay(RoundToInt(fadeDuration * 1000));
    co_return;
  }
  if (!_fade) SetColor(fadeInA);  // or it takes over from where the other one is
  _fade->Kill();
  fadeImage->isTouchable = true;
  _fade = Tweens::Tint(fadeImage.Get(), fadeInA ? fadeColorA : fadeColorB, fadeDuration)->SetEase(fadeEffect);
  co_await Over(_fade);
  if (!_fade) fadeImage->isTouchable = fadeInA;
}

void BackgroundFader::SetColor(bool fadeInA) {
  if (!fadeImage) return;
  _fade->Kill();
  fadeImage->color = fadeInA ? fadeColorB : fadeColorA;
  fadeImage->isTouchable = !fadeInA;
}
