/*
 * Connects a Button on the screen to the menu. The menu's wish and the cool-down are kept apart,
 * and Update joins them, so neither can make the button interactable against the other.
 */
#include "town/contextmenus/ContextMenuUIButton.h"

#include "engine/controls/Button.h"

void ContextMenuUIButton::SetActive(bool active) {
  _isActive = active;
  Update();
}

void ContextMenuUIButton::OnPointerDown(const PointerEvent&) {
  const auto* button = Get<Button>();
  if (!button || !button->interactable) return;
  Tap();
  // The tap has already been passed on here, so the cool-down holds back only those that follow.
  if (coolDown <= 0) return;
  _isCoolingDown = true;
  Update();
  Invoke(&ContextMenuUIButton::MakeButtonInteractable, coolDown);
}

void ContextMenuUIButton::MakeButtonInteractable() {
  _isCoolingDown = false;
  Update();
}

void ContextMenuUIButton::Update() {
  if (auto* button = Get<Button>()) button->interactable = _isActive && !_isCoolingDown;
}
