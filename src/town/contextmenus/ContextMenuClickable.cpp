/*
 * Connects a Clickable to the menu's button: presses become taps, and SetActive switches the
 * Clickable itself.
 */
#include "town/contextmenus/ContextMenuClickable.h"

#include "engine/physics/Collider2D.h"
#include "framework/interaction/Clickable.h"

void ContextMenuClickable::OnCreate() {
  if (auto* clickable = Get<Clickable>()) clickable->onPointerDown += {this, &ContextMenuClickable::Tap};
}

// Without a collider the bounds are empty, and OpenArea leaves such a button out.
Bounds ContextMenuClickable::GetBounds() {
  const auto* clickable = Get<Clickable>();
  return clickable && clickable->clickableCollider ? clickable->clickableCollider->WorldBounds() : Bounds();
}

void ContextMenuClickable::SetActive(bool active) {
  if (auto* clickable = Get<Clickable>()) clickable->SetEnabled(active);
}
