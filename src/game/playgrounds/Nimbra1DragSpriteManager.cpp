/*
 * While a finger holds the lever, compares its position with the area of each level, and takes the
 * sprite and the target's place from those that contain it.
 */
#include "game/playgrounds/Nimbra1DragSpriteManager.h"

void Nimbra1DragSpriteManager::OnStart() {
  if (!enableOnStart) SetEnabled(false);
  _spriteRenderer = object->GetBelow<SpriteRenderer>(Inactive::Include);
  auto* clickable = object->GetBelow<Clickable>(Inactive::Include);
  if (clickable) clickable->onPointerHold += {this, &Nimbra1DragSpriteManager::Hold};
}

void Nimbra1DragSpriteManager::Hold(HoldInputData finger) {
  // The Clickable still calls this when the component is switched off, hence the check.
  if (!IsEnabled() || !_spriteRenderer) return;
  for (const Level& level : levels) {
    // A finger outside of all areas changes nothing: the lever stays where it was.
    if (level.IsCrossed(finger.worldPosition)) continue;
    _spriteRenderer->sprite = level.sprite;
    if (moveTarget && level.targetPosition) moveTarget->SetPosition(level.targetPosition->Position());
  }
}

bool Nimbra1DragSpriteManager::Level::IsCrossed(Vector2 position) const {
  const auto isBeyond = [&](const Limit& limit, Vector2 outwards) {
    // With a right limit at x 3, a finger at 5 gives 2 and is beyond it; for a left limit there it
    // gives -2 and is inside. A point exactly on the limit still belongs to the area.
    return limit.enabled && limit.transform && Dot(position - limit.transform->Position().XY(), outwards) > 0;
  };
  return isBeyond(limitLeft, {-1, 0}) || isBeyond(limitRight, {1, 0}) || isBeyond(limitBot, {0, -1}) ||
         isBeyond(limitTop, {0, 1});
}
