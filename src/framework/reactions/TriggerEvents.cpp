/*
 * Reports things that enter or leave in one of two ways. Collider contacts go straight to the
 * modules and nothing is remembered. Looking around compares what is found now with _inside, tells
 * of those that have left and then of those that are new.
 */
#include "framework/reactions/TriggerEvents.h"

#include "engine/physics/Collider2D.h"
#include "engine/time/Time.h"
#include "framework/utility/ListExtensions.h"

void TriggerEvents::Tell(Module& module, SceneObject* thing, bool enters) {
  (enters ? module.enterEvents : module.exitEvents).Invoke(thing);
  (enters ? module.enterSendTarget : module.exitSendTarget).Invoke(thing->transform);
  (enters ? module.onEnter : module.onExit)(thing);
}

void TriggerEvents::TellContact(const ContactReport& contact, bool enters) {
  if (!IsEnabled() || triggerType != TriggerType::Collider2D) return;
  SceneObject* thing = contact.collider->object;
  for (Module& module : modules) {
    // The conditions are checked anew at the exit, so a thing that has changed meanwhile may get
    // an enter without an exit, or the reverse.
    if (module.enabled && module.conditions.Check(nullptr, thing)) Tell(module, thing, enters);
  }
}

// --- looking around ---

void TriggerEvents::OnUpdate() {
  if (raycastMask.mask == 0 || Time::Now() < _nextLook) return;
  _nextLook = Time::Now() + raycastCooldown;
  LookAround();
}

void TriggerEvents::LookAround() {
  const Vector2 center = transform->Position().XY() + raycastOffset;
  const Physics::Hits hits = raycastType == RaycastType::Circle
                                 ? Physics::InCircle(center, raycastSize.x, raycastMask)
                                 : Physics::InBox(center, raycastSize, transform->Angle(), raycastMask);
  for (Inside& inside : _inside) inside.isHere = false;
  std::array<SceneObject*, Physics::Hits::kMost> come;
  std::size_t comeCount = 0;
  for (const Physics::Hit& hit : hits) {
    SceneObject* thing = hit.collider->object;
    if (thing == object) continue;
    // A thing with two colliders is hit twice. The search here and the one in `come` make it count
    // once.
    const auto known = std::ranges::find(_inside, Ref<SceneObject>(thing), &Inside::object);
    if (known != _inside.end()) {
      known->isHere = true;
    } else if (std::find(come.begin(), come.begin() + comeCount, thing) == come.begin() + comeCount) {
      come[comeCount++] = thing;
    }
  }

  // Whoever is told may clear the list, or destroy what is in it.
  for (std::size_t i = 0; i < _inside.size();) {
    if (_inside[i].isHere && _inside[i].object) {
      ++i;
      continue;
    }
    // Taken out of the list before anyone is told, since a handler may change the list. The index
    // stays, because the next entry moves into its place.
    const Inside left = std::move(_inside[i]);
    _inside.erase(_inside.begin() + std::ptrdiff_t(i));
    Leave(left);
  }
  for (std::size_t i = 0; i < comeCount; ++i) Enter(come[i]);
}

void TriggerEvents::Enter(SceneObject* thing) {
  std::vector<bool> letIn(modules.size());
  for (std::size_t i = 0; i < modules.size(); ++i) {
    if (!modules[i].enabled || !modules[i].conditions.Check(nullptr, thing)) continue;
    letIn[i] = true;
    Tell(modules[i], thing, true);
  }
  // Kept even if no module let it in, so it is not checked again at each look. A module that is
  // enabled later hears of it only after it has left and come back, or after Clear().
  _inside.push_back({thing, std::move(letIn)});
}

void TriggerEvents::Leave(const Inside& left) {
  // Only modules that let the thing in hear that it leaves: with {true, false} just the first.
  // Neither conditions nor `enabled` are asked again. The smaller size counts, as modules may have
  // been added or removed since.
  for (std::size_t i = 0; i < std::min(left.modules.size(), modules.size()); ++i) {
    if (left.object && left.modules[i]) Tell(modules[i], left.object, false);
  }
}

// --- switching modules ---

void TriggerEvents::ActivateModule(int index, bool active) {
  if (Module* module = At(modules, index)) module->enabled = active;
}

void TriggerEvents::ToggleModule(int index) {
  if (Module* module = At(modules, index)) module->enabled = !module->enabled;
}
