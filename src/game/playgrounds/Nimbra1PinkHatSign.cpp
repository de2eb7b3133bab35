/*
 * Starts the hum, then replaces any running tween of theObject by the new way.
 */
#include "game/playgrounds/Nimbra1PinkHatSign.h"

#include "engine/tween/Tweens.h"

void Nimbra1PinkHatSign::Execute() {
  _hum.Play(sound, this);
  if (points.empty()) return;
  Tweens::Kill(theObject->transform);
  Tweens::MoveAlong(theObject->transform, points, timeToMove);
}
