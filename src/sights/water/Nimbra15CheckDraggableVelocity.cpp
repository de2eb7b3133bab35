/*
 * Notes the vertical speed of a Draggable at the moment it enters the trigger; other things leave
 * the last value as it was.
 */
#include "sights/water/Nimbra15CheckDraggableVelocity.h"

#include "engine/physics/ContactReport.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"

void Nimbra15CheckDraggableVelocity::OnTriggerEnter(const ContactReport& contact) {
  const auto* draggable = contact.object->Get<Draggable>();
  if (draggable) yVelocity = draggable->draggableRigidbody2D->velocity.y;
}
