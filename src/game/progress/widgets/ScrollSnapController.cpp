#include "game/progress/widgets/ScrollSnapController.h"

#include "engine/time/Time.h"

namespace {

// Each frame, of what is left.
constexpr float kPull = 0.1f;
constexpr float kGrowth = 0.5f;
constexpr float kSmall = 0.8f;  // of the size

}  // namespace

void ScrollSnapController::OnUpdate() {
  if (elements.empty() || !ScrollRect) return;
  const float shown = ScrollRect->NormalizedPosition().x, distance = 1.0f / float(elements.size());
  if (ScrollRect->IsDragging()) scrollPosition = shown;
  const auto isNear = [&](std::size_t i) {
    return std::abs(scrollPosition - float(i) * distance) < distance / 2;
  };
  std::size_t page = 0;
  while (page < elements.size() && !isNear(page)) ++page;
  if (page == elements.size()) return;
  if (!ScrollRect->IsDragging()) {
    ScrollRect->SetHorizontalPosition(Lerp(shown, float(page) * distance, Time::PartOfWay(kPull)));
  }
  for (Transform* element : elements) {
    if (!element) continue;
    const float size = element == elements[page] ? 1 : kSmall;
    const Vector3& now = element->LocalScale();
    const float growth = Time::PartOfWay(kGrowth);
    element->SetLocalScale({Lerp(now.x, size, growth), Lerp(now.y, size, growth), 0});
  }
}
