/*
 * Switches parts of an item on and off to suit the place where it is. An event about the place
 * leads to RefreshModules, which finds the matching modules, shows them and lets newly chosen ones
 * fire their events and sounds. A trial by a socket takes a silent path instead: the looks are
 * saved, the new ones shown, and the old ones put back if the socket refuses.
 */
#include "town/things/DraggableContextualObject.h"

#include "engine/audio/AudioClip.h"
#include "engine/objects/Layers.h"
#include "engine/physics/ContactReport.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/LayerMaskNames.h"

namespace {

const ConditionWords<DraggableContextualObject> contextualWords{
    {"is_contextual", ConditionWord::Where::Below}};

bool IsOn(const DraggableContextualObject::Module& module) {
  // Missing targets count as on, and so does a module without targets.
  return std::ranges::all_of(module.target, [](const Component* target) {
    if (!target) return true;
    // A transform stands for its whole object, so the object's activity counts; other components
    // answer for themselves.
    return target == target->transform ? target->object->IsActive() : target->IsEnabled();
  });
}

void Switch(const DraggableContextualObject::Module& module, bool on) {
  for (Component* target : Existing(module.target)) {
    if (target == target->transform) {
      target->object->SetActive(on);
    } else {
      target->SetEnabled(on);
    }
  }
}

}  // namespace

// --- where it is ---

void DraggableContextualObject::OnStart() {
  if (Owner()) Owner()->onRespawned += {this, &DraggableContextualObject::Respawned};
}

void DraggableContextualObject::OnPointerDrag(DragInputData) {
  // The first move of a drag refreshes the looks; while the flag is set, further moves change
  // nothing.
  if (!std::exchange(_isDragged, true)) RefreshModules(Type::InHand, nullptr);
}

// One socket has taken it, and another one below only sees it go.
void DraggableContextualObject::OnSocketExit(Socket*) {
  if (!Handler()->InSocket()) Leave();
}

// The socket measures it as it would lie there. What it refuses looks as before, and nobody hears of it.
void DraggableContextualObject::OnTryBeforeReceiving(Socket* socket) {
  if (Handler()->InSocket()) return;
  _before.clear();
  for (const Module& module : modules) _before.push_back(IsOn(module));
  _colliderBefore = Owner()->draggableCollider;
  Show(FindLooks(Type::InSocket, socket));
}

void DraggableContextualObject::OnTryAfterReceiving(Socket*) {
  const Looks before = std::exchange(_before, {});
  // An empty list means that no trial saved anything. If the socket took the item, the looks of
  // the trial stay.
  if (Handler()->InSocket() || before.empty()) return;
  Show(before);
  // This comes after Show, which may have put in the collider of a module instead of the one that
  // was in use.
  Owner()->draggableCollider = _colliderBefore;
}

void DraggableContextualObject::OnGroundDropped(const ContactReport& contact) { LieOn(contact.object); }
void DraggableContextualObject::OnGroundPlaced(PlacementCollider* surface) { LieOn(surface->object); }

void DraggableContextualObject::Leave() {
  RefreshModules(Owner()->IsInHand() ? Type::InHand : Type::InAir, nullptr);
}

void DraggableContextualObject::LieOn(const SceneObject* surface) {
  using namespace LayerMaskNames;
  // A surface on neither of the two layers leaves the looks as they are.
  if (surface->layer == Layers::Find(L_FLOOR)) RefreshModules(Type::OnFloor, nullptr);
  if (surface->layer == Layers::Find(L_NON_FLOOR)) RefreshModules(Type::OnNonFloor, nullptr);
}

void DraggableContextualObject::Respawned() {
  if (Handler() && Handler()->InSocket()) RefreshModules(Type::InSocket, Handler()->CurrentSocket);
}

// --- how it looks there ---

int DraggableContextualObject::DefaultLook() {
  // A held item prefers its InHand module to the Default one. The result is negative if it has
  // neither.
  const int held = Owner()->IsInHand() ? IndexOf(modules, Type::InHand, &Module::type) : -1;
  return held >= 0 ? held : IndexOf(modules, Type::Default, &Module::type);
}

DraggableContextualObject::Looks DraggableContextualObject::FindLooks(Type place, const Socket* socket) {
  Looks looks;
  for (const Module& module : modules) {
    // A module without targets never matches here, though DefaultLook may still choose it. Tags
    // are compared only when there is a socket, and a module without tags takes any.
    looks.push_back(module.type == place && !module.target.empty() &&
                    (!socket || module.socketTags.empty() || socket->HasTag(module.socketTags)) &&
                    module.conditions.Check(object, socket ? socket->object : nullptr));
  }
  if (Contains(looks, true)) return looks;
  const int other = DefaultLook();
  // With the modules Default, InSocket and OnFloor, an item in the air matches none, and the
  // result is true, false, false.
  if (other >= 0) looks[other] = true;
  return looks;
}

// What goes off comes first: looks may share a picture.
void DraggableContextualObject::Show(const Looks& looks) {
  for (std::size_t i = 0; i < modules.size(); ++i) {
    if (!looks[i]) Switch(modules[i], false);
  }
  for (std::size_t i = 0; i < modules.size(); ++i) {
    if (!looks[i]) continue;
    Switch(modules[i], true);
    // If several looks are on, the last one that has a collider decides.
    if (modules[i].draggableCollider) Owner()->draggableCollider = modules[i].draggableCollider;
  }
}

void DraggableContextualObject::ComeIntoForce(int index) {
  // Set before the events, so that a listener that changes the context again compares with the new
  // index.
  _current = index;
  Module& module = modules[index];
  // While _isFirst is set the sound is left out, but the events still fire.
  AudioClip* audio = _isFirst ? nullptr : module.audio.Get();
  module.events.Invoke();
  SoundManager::Play(audio, {.target = transform});
}

void DraggableContextualObject::RefreshModules(Type place, Socket* socket) {
  const Looks looks = FindLooks(place, socket);
  Show(looks);
  for (int i = 0; i < Count(looks); ++i) {
    // A look that is already current is shown again without events or sound.
    if (!looks[i] || i == _current) continue;
    ComeIntoForce(i);
    _isFirst = false;
  }
}

void DraggableContextualObject::SetContext(int index, bool force) {
  if (!At(modules, index)) return;
  // All start as false, so exactly one module ends up on. Its type, tags and conditions are not
  // asked.
  Looks looks(modules.size());
  looks[index] = true;
  Show(looks);
  if (force || index != _current) ComeIntoForce(index);
}
