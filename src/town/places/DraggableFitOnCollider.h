#pragma once

#include "engine/objects/Routine.h"
#include "engine/physics/Collider2D.h"

class Draggable;

// A surface from whose edges nothing sticks out: what lands on it moves inside, and what is too wide falls
// through. A trigger cares only for its own children.
class DraggableFitOnCollider : public Component {
 private:
  void OnStart() override;
  void OnContactBegin(const ContactReport& contact) override;
  void OnTriggerEnter(const ContactReport& contact) override;
  void Fit(Draggable* item);
  Routine MoveInside(Ref<Draggable> item);

  Ref<Collider2D> _collider;
};
