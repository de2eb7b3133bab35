#include "town/movement/Quelto5SimpleDraggable.h"

void Quelto5SimpleDraggable::OnStart() {
  if (!clickable) return;
  clickable->onPointerHold += {this, &Quelto5SimpleDraggable::Hold};
  clickable->onPointerUp += {this, &Quelto5SimpleDraggable::Stop};
}

void Quelto5SimpleDraggable::Hold(HoldInputData finger) {
  if (!draggableTransform || !draggableRigidbody) return;
  const Vector2 way = finger.worldPosition - draggableTransform->Position().XY();
  if (way.Length() > maxDistance) return Stop();
  draggableRigidbody->WakeUp();
  draggableRigidbody->velocity = way * dragSpeed;
}

void Quelto5SimpleDraggable::Stop() {
  for (Rigidbody2D* body : {draggableRigidbody.Get(), colliderRigidbody.Get()}) {
    if (body) body->velocity = {};
  }
}
