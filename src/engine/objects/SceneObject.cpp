#include "engine/objects/SceneObject.h"

#include "engine/objects/World.h"

SceneObject* SceneObject::Create(std::string name, Transform* parent) {
  return World::Get().MakeSceneObject(std::move(name), parent, Scenes::Active());
}

SceneObject* SceneObject::CreateTemplate(std::string name, Transform* parent) {
  return World::Get().MakeSceneObject(std::move(name), parent, nullptr);
}

void SceneObject::SetActive(bool active) { World::Get().SetActive(this, active); }

Component* SceneObject::Add(const ClassInfo& type) { return World::Get().Add(this, type); }

std::string_view Component::Name() const {
  return object ? std::string_view(object->name) : std::string_view();
}

void Component::SetEnabled(bool enabled) { World::Get().SetEnabled(this, enabled); }

bool Component::IsActiveAndEnabled() const { return IsEnabled() && object->IsActiveInHierarchy(); }
