#include "engine/controls/Button.h"

void Button::OnPointerClick(const PointerEvent&) {
  if (interactable) onClick();
}
