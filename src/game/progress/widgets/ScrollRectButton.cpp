#include "game/progress/widgets/ScrollRectButton.h"

void ScrollRectButton::OnUpdate() {
  if (!IsPressed() || !scrollRect) return;
  const float step = scrollOnHold ? 2 * scrollValue : scrollValue;
  scrollRect->SetHorizontalPosition(Clamp01(scrollRect->NormalizedPosition().x + step));
}
