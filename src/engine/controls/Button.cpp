/*
 * Announces each click to everyone first, then runs its own action if interactable.
 */
#include "engine/controls/Button.h"

PerGame<Event<Button*>> Button::onAnyTap;

void Button::OnPointerClick(const PointerEvent&) {
  (*onAnyTap)(this);
  if (interactable) onClick();
}
