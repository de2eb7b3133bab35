#include "town/movement/Quelto5SimpleDraggable.h"

void Quelto5SimpleDraggable::OnStart() {
  clickable->onPointerHold += {this, &Quelto5SimpleDraggable::Hold};
  clickable->onPointerUp += {this, &Quelto5SimpleDraggable::Stop};
}

void Quelto5SimpleDraggable::Hold(HoldInputData finger) {
  const Vector2 way = finger.worldPosition - draggableTransform->Position().XY();
  if (way.Length() > maxDistance) return Stop();
  draggableRigidbody->WakeUp();
  draggableRigidbody->velocity = way * dragSpeed;
}

void Quelto5SimpleDraggable::Stop() {
  draggableRigidbody->velocity = {};
  if (colliderRigidbody) colliderRigidbody->velocity = {};
}
