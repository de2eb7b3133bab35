/*
 * Draws loose pieces that touch its collider towards a mouth just below its middle, shrinks them
 * and destroys them. A contact has to pass the cooldown and IsLitter; then Suck runs as a routine
 * over many frames, while _caught lists what is under way. That list keeps a piece from being
 * caught twice and tells Swallow what to finish before a save. At the default values a pull
 * outlasts the cooldown by far, so several pieces can be under way together.
 */
#include "sights/appliances/DraggableKiller.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Layers.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/Shareable.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/utility/space/LayerMaskNames.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/characters/Outfit.h"
#include "town/things/DraggableTwins.h"

namespace {

constexpr float kGone = 0.5f;       // the progress at which a piece has vanished
constexpr float kMouth = 0.2f;      // world units below the middle
constexpr float kHighestPitch = 3;  // of what is wide and flat

// A mere touch does not free a piece: it must be in hand and dragged.
bool IsTakenAway(const Draggable* item) {
  return !item || item->isRespawning || (item->IsInHand() && item->WasDragged());
}

}  // namespace

void DraggableKiller::OnStart() { BeforeSave({this, &DraggableKiller::Swallow}); }

// This governs new contacts; a piece already in Suck goes on, as the routine does not look at the
// collider.
void DraggableKiller::SetKilling(bool on) { ComponentSetActive<Collider2D>(this, on); }

void DraggableKiller::PlaySound() {
  if (auto* player = SoundManager::Play(sound, {.target = transform})) player->SetPitch(_pitch);
}

void DraggableKiller::OnTriggerEnter(const ContactReport& contact) {
  auto* item = contact.collider->Get<Draggable>();
  // A contact during the cooldown is dropped, not stored: that piece has to enter anew.
  if (_isCoolingDown || !item || !IsLitter(item) || Contains(_caught, item)) return;
  _isCoolingDown = true;
  Invoke(&DraggableKiller::EndCooldown, cooldownTime);
  Start(Suck(item));
}

bool DraggableKiller::IsLitter(const Draggable* item) const {
  if (item->IsInHand() || item->isRespawning) return false;
  const auto* surface = item->object->GetAbove<PlacementCollider>();
  if (surface && surface->object->layer == Layers::Find(LayerMaskNames::L_NON_FLOOR)) return false;
  if (item->object->GetBelow<Outfit>() || item->object->GetBelow<DraggableTwins>() ||
      item->object->GetBelow<Shareable>()) {
    return false;
  }
  auto* handler = item->Get<SocketHandlerBase>();
  return !handler || (!handler->InSocket() && handler->HasTag(ignoreDraggableWithTag, true));
}

Routine DraggableKiller::Suck(Ref<Draggable> item) {
  _caught.push_back(item);
  // The share of the width in the diagonal sets the pitch: extents of 4 by 3 give 3 * 0.8 = 2.4,
  // and a tall, thin piece comes near 0.
  _pitch = kHighestPitch * item->draggableCollider->WorldBounds().extents.XY().Normalized().x;
  PlaySound();
  item->transform->SetParent(nullptr);
  if (item->sortingGroup) item->sortingGroup->sortingOrder = 0;
  for (float progress = 0; progress < kGone;) {
    progress += Time::Frame() * suckeSpeed;
    co_await EndOfFrame{};
    // The piece may have been destroyed or picked up during the wait, so this comes before its
    // transform is used.
    if (IsTakenAway(item)) {
      std::erase(_caught, item);
      co_return;
    }
    const Vector3 place = item->transform->Position();
    const Vector3 mouth = transform->Position() - Vector3{0, kMouth, 0};
    item->transform->SetPosition(place + (mouth - place) * Time::PartOfWay(Clamp01(progress)));
    // At progress 0.25 it has half of full size, at 0.5 none. With a speed of 0.1 that takes about
    // five seconds.
    item->transform->SetLocalScale(Vector3::kOne * (1 - Clamp01(2 * progress)));
  }
  DestroyDraggable(item);
}

void DraggableKiller::DestroyDraggable(Draggable* item) {
  std::erase(_caught, Ref<Draggable>(item));
  item->DestroyMe(false, true, true);
}

// Before a save: a piece that is half sucked in would come back small and in the air.
void DraggableKiller::Swallow() {
  // The exchange empties _caught first, so the loop walks a list that nothing else changes.
  for (Draggable* item : Existing(std::exchange(_caught, {}))) {
    if (!item->isRespawning) item->DestroyMe(false, false, true);
  }
}
