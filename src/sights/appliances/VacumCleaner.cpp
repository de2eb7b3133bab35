/*
 * While started, a repeating timer looks at what lies within radius of target and destroys at most
 * one piece of litter a round. SetStarted, CheckCharacter and OnStart all lead to UpdateStarted,
 * which sets the timer and tells the events.
 */
#include "sights/appliances/VacumCleaner.h"

#include "engine/objects/Layers.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/LayerMaskNames.h"

void VacumCleaner::OnStart() {
  if (!vaccumSelf) vaccumSelf = transform;
  UpdateStarted();
}

void VacumCleaner::SetStarted(bool start) {
  started = start;
  UpdateStarted();
}

void VacumCleaner::CheckCharacter(bool start) {
  if (start) {
    _character = Get<CharacterController>();
    if (_character && !started) SetStarted(true);
  } else if (_character) {
    SetStarted(false);
  }
}

void VacumCleaner::UpdateStarted() {
  // Dropped first, so that starting twice doesn't leave two timers; the delay begins anew.
  CancelInvoke(&VacumCleaner::UpdateSucc);
  if (started) {
    OnStarted.Invoke();
    Invoke(&VacumCleaner::UpdateSucc, delay, delay);
  } else if (_wasUpdated) {
    OnStopped.Invoke();
  }
  // From now on a stop is told; the first update of an idle cleaner tells nothing.
  _wasUpdated = true;
}

void VacumCleaner::UpdateSucc() {
  if (!started) return CancelInvoke(&VacumCleaner::UpdateSucc);
  for (const Physics::Hit& hit : Physics::InCircle(target->Position().XY(), radius, whatToHit)) {
    const SceneObject* thing = hit.collider->object;
    if (thing->transform == vaccumSelf) continue;
    // A clickable thing below the nozzle ends the whole round, even if litter comes after it among
    // the hits.
    if (thing->Get<Clickable>()) return;
    if (thing->Get<CharacterController>()) continue;
    auto* handler = thing->Get<SocketHandlerBase>();
    auto* litter = thing->Get<Draggable>();
    if (!handler || !litter || !IsLitter(handler)) continue;
    litter->DestroyMe(false, true, true);
    return onSucc.Invoke();
  }
}

// What lies on a table or in a hand belongs to somebody.
bool VacumCleaner::IsLitter(SocketHandlerBase* thing) const {
  const Transform* holder = thing->transform->Parent();
  if (!holder) return false;
  const int layer = holder->object->layer, floor = Layers::Find(LayerMaskNames::L_FLOOR);
  Debug::LogCat("l2=", Layers::NameOf(layer), " l=", layer, "=", floor);
  for (const SocketTag* tag : socketTagIgnore) {
    if (thing->HasTag(tag, true)) return false;
  }
  // The layer compared is that of the parent, not of the thing itself.
  return thing->HasTag(trashTag) && layer == floor;
}
