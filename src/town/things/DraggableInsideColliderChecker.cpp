#include "town/things/DraggableInsideColliderChecker.h"

#include "engine/physics/ContactReport.h"
#include "engine/physics/EdgeCollider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"

void DraggableInsideColliderChecker::OnStart() {
  draggable = Get<Draggable>();
  if (!draggable) {
    Debug::LogWarning(std::string(Class().name) + " Requires a draggable to work! ", object);
    return;
  }
  draggable->OnPlacedOnGround += {this, &DraggableInsideColliderChecker::Placed};
  draggable->onPointerMoved += {this, &DraggableInsideColliderChecker::Moved};
  draggable->OnFellDown += {this, &DraggableInsideColliderChecker::Fell};
}

void DraggableInsideColliderChecker::Fell(const ContactReport& contact) {
  _currentPlacementCollider = contact.collider->Get<PlacementCollider>();
}

bool DraggableInsideColliderChecker::CheckIfInsideOrOnCollider() {
  const Collider2D* tested = colliderToTest ? colliderToTest.Get()
                             : draggable    ? draggable->draggableCollider.Get()
                                            : nullptr;
  if (!tested) return false;
  if (colliderType == ColliderType::EdgeCollider) return IsOnEdgeCollider();

  const Collider2D* surface =
      _currentPlacementCollider ? _currentPlacementCollider->EventCollider() : nullptr;
  if (!surface) return false;
  const Vector3 min = tested->WorldBounds().Min(), max = tested->WorldBounds().Max();
  return surface->Contains({min.x, max.y}) && surface->Contains({max.x, max.y}) &&
         surface->Contains({min.x, min.y}) && surface->Contains({max.x, min.y});
}

bool DraggableInsideColliderChecker::IsOnEdgeCollider() const {
  const Transform* parent = transform->Parent();
  return parent && parent->object->GetAbove<EdgeCollider2D>(Inactive::Include);
}
