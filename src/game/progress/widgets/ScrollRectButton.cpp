#include "game/progress/widgets/ScrollRectButton.h"

#include "engine/time/Time.h"

void ScrollRectButton::OnUpdate() {
  if (!IsPressed() || !scrollRect) return;
  const float step = (scrollOnHold ? 2 * scrollValue : scrollValue) * Time::Thirtieths();
  scrollRect->SetHorizontalPosition(Clamp01(scrollRect->NormalizedPosition().x + step));
}
