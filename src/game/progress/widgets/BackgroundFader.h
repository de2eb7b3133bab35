#pragma once

#include "engine/controls/Image.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Task.h"

// Fades what covers the screen, from how it is now. No finger gets through meanwhile, nor afterwards if it
// stays.
Task<> FadeCover(Ref<Image> cover, Color to, float seconds, AnimationCurve effect, bool stays);

// Dims the screen behind a window. As long as it is dim, no finger reaches what lies there.
class BackgroundFader : public Component {
 public:
  MAYBE Ref<Image> fadeImage;  // without one a fade only takes its time
  float fadeDuration = 0.4f;   // seconds
  AnimationCurve fadeEffect = AnimationCurve::Linear();
  Color fadeColorA{0, 0, 0, 0.5f};  // dim
  Color fadeColorB{0, 0, 0, 0};

  Task<> Fade(bool fadeInA);    // true dims, false clears
  void SetColor(bool fadeInA);  // at once, and the other way round: true clears
};
