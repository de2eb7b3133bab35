#include "town/places/MaxItemColliderSuport.h"

#include "engine/physics/ContactReport.h"
#include "framework/input/IInput.h"
#include "framework/interaction/Draggable.h"
#include "town/places/LettingGo.h"

namespace Framework::Core {
namespace {

constexpr float kSinkingOfSurplus = 0.2f;  // world units
constexpr float kSinkingTime = 0.1f;       // seconds

}  // namespace

void MaxItemColliderSuport::Drop(Draggable* item) { item->BeginFall(); }

void MaxItemColliderSuport::OnStart() {
  for (Draggable* item : draggables) {
    if (item) item->onPointerMoved += {this, &MaxItemColliderSuport::Taken};
  }
}

void MaxItemColliderSuport::OnContactBegin(const ContactReport& contact) {
  auto* item = contact.object->Get<Draggable>();
  if (!item || std::ranges::find(draggables, Ref<Draggable>(item)) != draggables.end()) return;
  std::erase(draggables, nullptr);
  if (std::ssize(draggables) >= maxDraggable) {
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

}  // namespace Framework::Core
