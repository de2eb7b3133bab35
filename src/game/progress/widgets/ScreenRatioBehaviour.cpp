#include "game/progress/widgets/ScreenRatioBehaviour.h"

#include "engine/drawing/Screen.h"

namespace {

// Width by height.
constexpr float kTablet = 1.33f, kLongPhone = 2.33f;

}  // namespace

void ScreenRatioBehaviour::OnStart() {
  const float size = GetScreenScaleNormalizedValue();
  if (scaleParent) transform->SetLocalScale({size, size, 1});
}

float ScreenRatioBehaviour::GetScreenScaleNormalizedValue() const {
  return Lerp(minimum, maximum, InverseLerp(kTablet, kLongPhone, Screen::Ratio()));
}
