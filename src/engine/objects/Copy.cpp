/*
 * Copies objects in two passes. CopyTree first builds the whole tree of twins, with their
 * components but without the components' fields, and notes in a map which twin belongs to which
 * original. Then CopyFields assigns the fields of each component, and MakeOwn uses the map to turn
 * references to originals into references to twins. The result is still a template, which the Copy
 * functions place and then bring to life.
 */
#include "engine/objects/Copy.h"

#include <unordered_map>

#include "engine/objects/World.h"

namespace {

using Twins = std::unordered_map<const Object*, Object*>;

// Fields have to wait until the whole tree stands, as a reference may lead to an object further
// down that has no twin yet. Components are added in the original's order, because the Copy for
// components in Copy.h finds the twin by its index.
void CopyTree(const SceneObject* original, Transform* parent, Twins& twins) {
  SceneObject* copy = SceneObject::CreateTemplate(original->name, parent);
  copy->tag = original->tag;
  copy->layer = original->layer;
  copy->isStatic = original->isStatic;
  copy->hideFlags = original->hideFlags;
  copy->SetActive(original->IsActive());
  twins[original] = copy;
  for (const Component* component : original->Components()) {
    // A new object already has its plain Transform, which is used as it is; a class derived from
    // Transform is added like other components.
    const bool isPlainTransform = &component->Class() == &ClassOf<Transform>::info;
    Component* twin = isPlainTransform ? copy->transform : copy->Add(component->Class());
    twin->hideFlags = component->hideFlags;
    twin->SetEnabled(component->IsEnabled());
    twins[component] = twin;
  }
  for (const Transform* child : original->transform->Children())
    CopyTree(child->object, copy->transform, twins);
}

// Makes the copied fields the copy's own: references into the original lead to the same place in the copy,
// and shared records are copied too.
void MakeOwn(void* value, const ValueType& type, const Twins& twins);

void MakeOwn(void* owner, const ClassInfo& type, const Twins& twins) {
  if (type.Base()) MakeOwn(owner, *type.Base(), twins);
  for (const Field& field : type.fields) MakeOwn(field.In(owner), *field.type, twins);
}

void MakeOwn(void* value, const ValueType& type, const Twins& twins) {
  switch (type.kind) {
    case Kind::Reference: {
      // What is not in the map lies outside the copied tree, or is null, and keeps the value just
      // assigned.
      const auto twin = twins.find(References::Get(value));
      if (twin != twins.end()) References::Set(value, *type.record, twin->second);
      break;
    }
    case Kind::Record:
      // The walk sees only reflected fields, so the entries of a map have to be in a list while
      // their references are changed, and the map is built again afterwards.
      if (type.record->beforeSerialize) type.record->beforeSerialize(value);  // maps turn into lists
      MakeOwn(value, *type.record, twins);
      if (type.record->afterDeserialize) type.record->afterDeserialize(value);
      break;
    case Kind::List:
      if (!type.at) break;
      for (std::size_t i = 0, count = type.count(value); i < count; ++i) {
        MakeOwn(type.at(value, i), *type.element, twins);
      }
      break;
    case Kind::Optional:
      if (void* inner = type.get(value)) MakeOwn(inner, *type.element, twins);
      break;
    case Kind::Shared:
      if (const void* shared = type.get(value)) {
        // After the assignment both sides share one record. The copy gets a new one here, filled
        // from the old, before its references change; otherwise the original's would change with
        // them.
        void* own = type.emplace(value);
        type.element->assign(own, shared);
        MakeOwn(own, *type.element, twins);
      }
      break;
    default:
      break;
  }
}

void CopyFields(void* to, const void* from, const ClassInfo& type, const Twins& twins) {
  const auto assign = [&](auto&& self, const ClassInfo& part) -> void {
    if (part.Base()) self(self, *part.Base());
    for (const Field& field : part.fields) field.type->assign(field.In(to), field.In(from));
  };
  assign(assign, type);
  MakeOwn(to, type, twins);
}

}  // namespace

// The map holds this one pair, so a reference of the object to itself leads to the new one and all
// others stay. The class of `from` decides the fields, so `to` must have them too.
void CopyFields(Object* to, const Object* from) { CopyFields(to, from, from->Class(), {{from, to}}); }

SceneObject* CopyAsTemplate(const SceneObject* original) {
  if (!original) throw MissingReference(ClassOf<SceneObject>::info);
  World::Get().RefuseEndlessMaking();
  Twins twins;
  CopyTree(original, nullptr, twins);
  for (const auto& [one, twin] : twins) {
    // CopyTree has already set what a SceneObject needs, so only components are left.
    if (As<const SceneObject>(one)) continue;
    CopyFields(twin, one, one->Class(), twins);
  }
  auto* copy = static_cast<SceneObject*>(twins.at(original));
  copy->transform->MarkChanged();
  copy->name += "(Clone)";
  return copy;
}

void BringToLife(SceneObject* made, Transform* parent) {
  if (parent) {
    made->transform->SetParent(parent, false);
  } else {
    World::Get().Adopt({&made, 1}, Scenes::Active());
  }
}

SceneObject* Copy(const SceneObject* original) {
  SceneObject* copy = CopyAsTemplate(original);
  BringToLife(copy);
  return copy;
}

SceneObject* Copy(const SceneObject* original, Transform* parent, bool keepWorldPlacement) {
  SceneObject* copy = CopyAsTemplate(original);
  if (parent && keepWorldPlacement) {
    // The template has no parent yet, so its local values are its world values. Once they are
    // those of the original, SetParent can keep them while it changes the parent.
    copy->transform->SetLocalPosition(original->transform->Position());
    copy->transform->SetLocalRotation(original->transform->Rotation());
    copy->transform->SetLocalScale(original->transform->Scale());
    copy->transform->SetParent(parent, true);
  } else {
    BringToLife(copy, parent);
  }
  return copy;
}

SceneObject* Copy(const SceneObject* original, const Vector3& position, const Quaternion& rotation,
                  Transform* parent) {
  SceneObject* copy = CopyAsTemplate(original);
  Transform* place = copy->transform;
  if (parent) {
    // Set up before it comes to life, so that OnCreate sees where it is.
    place->SetLocalPosition(parent->ToLocal(position));
    place->SetLocalRotation(parent->RotationToLocal(rotation));
  } else {
    place->SetLocalPosition(position);
    place->SetLocalRotation(rotation);
  }
  BringToLife(copy, parent);
  return copy;
}
