/*
 * Keeps a list of what lies on it: landing adds a thing, and the first pointer move on it takes it
 * off and frees its place. Surplus things sink and fall without being listed.
 */
#include "town/places/MaxItemColliderSuport.h"

#include "engine/maths/Lists.h"
#include "engine/physics/ContactReport.h"
#include "framework/input/IInput.h"
#include "framework/interaction/Draggable.h"
#include "town/places/LettingGo.h"

namespace {

constexpr float kSinkingOfSurplus = 0.2f;  // world units
constexpr float kSinkingTime = 0.1f;       // seconds

}  // namespace

void MaxItemColliderSuport::Drop(Draggable* item) { item->BeginFall(); }

void MaxItemColliderSuport::OnStart() {
  for (Draggable* item : Existing(draggables)) item->onPointerMoved += {this, &MaxItemColliderSuport::Taken};
}

void MaxItemColliderSuport::OnContactBegin(const ContactReport& contact) {
  auto* item = contact.object->Get<Draggable>();
  // A listed thing that lands again must not count twice, nor be let through.
  if (!item || Contains(draggables, Ref<Draggable>(item))) return;
  // Destroyed things would still take up room: with maxDraggable 3, three entries send the next
  // one through.
  std::erase(draggables, nullptr);
  if (Count(draggables) >= maxDraggable) {
    return LetThrough(item, contact.own, Vector2::kDown * kSinkingOfSurplus, kSinkingTime);
  }
  item->onPointerMoved += {this, &MaxItemColliderSuport::Taken};
  draggables.push_back(item);
}

void MaxItemColliderSuport::Taken(DragInputData drag) {
  auto* item = dynamic_cast<Draggable*>(drag.target.Get());
  if (!item) return;
  item->onPointerMoved -= {this, &MaxItemColliderSuport::Taken};
  std::erase(draggables, Ref<Draggable>(item));
}
