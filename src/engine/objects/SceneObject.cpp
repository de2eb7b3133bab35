/*
 * Changes to objects and components are handed on to World, while the searches by ClassInfo are
 * done here, all of them resting on Get for a single object.
 */
#include "engine/objects/SceneObject.h"

#include "engine/objects/World.h"

// The active scene is asked for even when there is a parent, so this can bring an "Untitled" scene
// into being.
SceneObject* SceneObject::Create(std::string name, Transform* parent) {
  return World::Get().MakeSceneObject(std::move(name), parent, Scenes::Active());
}

SceneObject* SceneObject::CreateTemplate(std::string name, Transform* parent) {
  return World::Get().MakeSceneObject(std::move(name), parent, nullptr);
}

void SceneObject::SetActive(bool active) { World::Get().SetActive(this, active); }

Component* SceneObject::Add(const ClassInfo& type) { return World::Get().Add(this, type); }

Component* SceneObject::Get(const ClassInfo& type) const {
  const auto found = std::ranges::find_if(_components, [&](auto* one) { return one->Class().Is(type); });
  return found == _components.end() ? nullptr : *found;
}

Component* SceneObject::GetBelow(const ClassInfo& type, Inactive inactive) const {
  Component* result = nullptr;
  // Visiting the transforms reaches each object once; a component found turns into true and ends
  // the visit.
  VisitBelow<Transform>([&](const Transform* at) { return (result = at->object->Get(type)); }, inactive);
  return result;
}

Component* SceneObject::GetAbove(const ClassInfo& type, Inactive inactive) const {
  for (const Transform* at = transform; at; at = at->Parent()) {
    // Unlike the search below, which leaves out all beneath an inactive object, this one skips
    // just that object and climbs on.
    if (inactive == Inactive::Skip && !at->object->IsActive()) continue;
    if (Component* found = at->object->Get(type)) return found;
  }
  return nullptr;
}

std::string_view Component::Name() const {
  // A component without an object has an empty name.
  return object ? std::string_view(object->name) : std::string_view();
}

void Component::SetEnabled(bool enabled) { World::Get().SetEnabled(this, enabled); }

bool Component::IsActiveAndEnabled() const { return IsEnabled() && object->IsActiveInHierarchy(); }
