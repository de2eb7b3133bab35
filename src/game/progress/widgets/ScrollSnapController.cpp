#include "game/progress/widgets/ScrollSnapController.h"

#include "engine/time/Time.h"

namespace {

// Parts of what is left to go, for each thirtieth of a second.
constexpr float kPull = 0.1f;
constexpr float kGrowth = 0.5f;
constexpr float kSmall = 0.8f;  // of the size

}  // namespace

void ScrollSnapController::OnUpdate() {
  if (elements.empty()) return;
  const float shown = ScrollRect->NormalizedPosition().x, count = float(elements.size());
  if (ScrollRect->IsDragging()) scrollPosition = shown;
  // The end of the view lies beyond the last page, where there is nothing to rest at.
  const auto page = std::size_t(Clamp(std::round(scrollPosition * count), 0, count - 1));
  if (!ScrollRect->IsDragging()) {
    ScrollRect->SetHorizontalPosition(Lerp(shown, float(page) / count, Time::PartOfWay(kPull)));
  }
  for (Transform* element : Existing(elements)) {
    const float size = element == elements[page] ? 1 : kSmall;
    const Vector3& now = element->LocalScale();
    const float growth = Time::PartOfWay(kGrowth);
    element->SetLocalScale({Lerp(now.x, size, growth), Lerp(now.y, size, growth), 0});
  }
}
