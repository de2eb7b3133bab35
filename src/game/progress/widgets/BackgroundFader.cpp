#include "game/progress/widgets/BackgroundFader.h"

#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"

Task<> FadeCover(Ref<Image> cover, Color to, float seconds, AnimationCurve effect, bool stays) {
  Tweens::Kill(cover);
  cover->isTouchable = true;
  co_await Over(Tweens::Tint(cover.Get(), to, seconds)->SetEase(Ease::Linear)->SetEase(effect));
  if (cover->color == to) cover->isTouchable = stays;  // or another fade has taken over
}

Task<> BackgroundFader::Fade(bool fadeInA) {
  if (!fadeImage) return Delay(fadeDuration);
  return FadeCover(fadeImage, fadeInA ? fadeColorA : fadeColorB, fadeDuration, fadeEffect, fadeInA);
}

void BackgroundFader::SetColor(bool fadeInA) {
  if (!fadeImage) return;
  Tweens::Kill(fadeImage);
  fadeImage->color = fadeInA ? fadeColorB : fadeColorA;
  fadeImage->isTouchable = !fadeInA;
}
