#include "town/movement/Magnets.h"

void Magnets::OnStart() {
  auto* clickable = Get<Clickable>();
  if (!clickable) return;
  clickable->onPointerHold += {this, &Magnets::Hold};
  clickable->onPointerUp += {this, &Magnets::Release};
}

// One that was taken from the finger has no place.
void Magnets::Release(UpInputData finger) {
  if (!finger.discarded) MoveTo(finger.worldPosition);
}

void Magnets::MoveTo(Vector2 finger) {
  const Vector3 low = min->Position(), high = max->Position();
  transform->SetPosition(
      {Clamp(finger.x, low.x, high.x), Clamp(finger.y, low.y, high.y), transform->Position().z});
}
