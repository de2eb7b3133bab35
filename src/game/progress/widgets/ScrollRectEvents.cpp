#include "game/progress/widgets/ScrollRectEvents.h"

namespace {

constexpr float kEdge = 0.02f;  // of the way

}  // namespace

void ScrollRectEvents::OnStart() {
  if (auto* view = Get<ScrollViewControl>()) view->onValueChanged += {this, &ScrollRectEvents::Tell};
}

void ScrollRectEvents::Tell(Vector2 position) {
  (position.x <= kEdge ? onReachedLeft : position.x >= 1 - kEdge ? onReachedRight : onInBetween).Invoke();
}
