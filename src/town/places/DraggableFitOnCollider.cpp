/*
 * Compares the bounds of what lands with those of its own collider and picks one of three answers:
 * let it through, move it sideways, or leave it. The move waits for the end of the frame and
 * measures again, since the thing may have shifted by then.
 */
#include "town/places/DraggableFitOnCollider.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/places/LettingGo.h"

namespace {

constexpr float kSinkingOfWideThings = 0.2f;  // world units

}  // namespace

void DraggableFitOnCollider::OnStart() { _collider = Get<Collider2D>(); }

void DraggableFitOnCollider::OnContactBegin(const ContactReport& contact) {
  if (auto* item = contact.object->Get<Draggable>()) Fit(item);
}

void DraggableFitOnCollider::OnTriggerEnter(const ContactReport& contact) {
  auto* item = contact.object->Get<Draggable>();
  if (item && item->transform->Parent() == transform) Fit(item);
}

void DraggableFitOnCollider::Fit(Draggable* item) {
  const Overhang overhang(item, _collider);
  if (overhang.IsTooWide()) {
    LetThrough(item, _collider, Vector2::kDown * kSinkingOfWideThings);
  } else if (!overhang.IsInside()) {
    Start(MoveInside(item));
  }
}

// Seen where it lies when all have heard of its landing.
Routine DraggableFitOnCollider::MoveInside(Ref<Draggable> item) {
  co_await EndOfFrame();
  if (!item || item->IsInHand()) co_return;
  const Overhang overhang(item, _collider);
  // Sticking out 0.3 on the right gives -0.3, and 0.3 on the left gives +0.3. With both below 0
  // the way is 0.
  const float way = overhang.right > 0 ? -overhang.right : std::max(overhang.left, 0.0f);
  SetXPosition(item, GetXPosition(item) + way);
}
