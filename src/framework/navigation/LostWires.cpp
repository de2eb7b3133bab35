#include "framework/navigation/LostWires.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "framework/events/FrameworkEventListener.h"
#include "framework/interaction/DraggableBase.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/Shareable.h"

namespace {

// --- who is who ---

// What can be carried, or stands at the root.
bool IsTop(const SceneObject* object) { return !object->transform->Parent() || object->Get<DraggableBase>(); }

// The same object in another scene, or nullptr. Wherever a child has put it: people are known by their tags,
// since another one of them may have come, things by their names, and what is below them by its path.
SceneObject* FindTwin(const SceneObject* object, std::span<SceneObject* const> roots) {
  if (!IsTop(object)) {
    const SceneObject* above = FindTwin(object->transform->Parent()->object, roots);
    const Transform* child = above ? above->transform->FindChild(object->name) : nullptr;
    return child ? child->object : nullptr;
  }
  const ShareableTag* tag = Shareable::TagOf(object);
  SceneObject* found = nullptr;
  const auto isSame = [&](const Transform* one) {
    const bool hasItsName =
        tag ? ShareableTag::AreEqual(tag, Shareable::TagOf(one->object)) : one->Name() == object->name;
    if (hasItsName && IsTop(one->object)) found = one->object;
    return found != nullptr;
  };
  for (const SceneObject* root : roots) {
    if (root->VisitBelow<Transform>(isSame, Inactive::Include)) break;
  }
  return found;
}

// The first component of its class, or the second and so on, as it is on its own object.
Component* FindPart(const SceneObject* object, const Component* like) {
  const auto isSame = [like](const Component* one) { return &one->Class() == &like->Class(); };
  const auto own = like->object->Components();
  auto left = std::count_if(own.begin(), std::ranges::find(own, like), isSame);
  const auto parts = object->Components();
  const auto part =
      std::ranges::find_if(parts, [&](const Component* one) { return isSame(one) && left-- == 0; });
  return part == parts.end() ? nullptr : *part;
}

// --- wires ---

using Wires = std::vector<FrameworkEventListener*>;

void AddWires(void* value, const ValueType& type, Wires& wires);

void AddWires(void* record, const ClassInfo& type, Wires& wires) {
  if (type.Base()) AddWires(record, *type.Base(), wires);
  for (const Field& field : type.fields) AddWires(field.In(record), *field.type, wires);
}

void AddWires(void* value, const ValueType& type, Wires& wires) {
  if (type == valueType<FrameworkEventListener>) {
    wires.push_back(static_cast<FrameworkEventListener*>(value));
  } else if (type.kind == Kind::Record) {
    AddWires(value, *type.record, wires);
  } else if (type.kind == Kind::List && type.element->kind == Kind::Record) {
    for (std::size_t i = 0; i < type.count(value); ++i) AddWires(type.at(value, i), *type.element, wires);
  } else if (type.get && type.get(value)) {
    AddWires(type.get(value), *type.element, wires);
  }
}

// In the order of their fields.
Wires WiresOf(Component* component) {
  Wires wires;
  AddWires(component, component->Class(), wires);
  return wires;
}

// --- references ---

// What lies in a field: a record, or a list of them.
std::vector<void*> RecordsIn(void* value, const ValueType& type) {
  if (type.kind == Kind::Record) return {value};
  std::vector<void*> records;
  if (type.kind != Kind::List || type.element->kind != Kind::Record) return records;
  for (std::size_t i = 0; i < type.count(value); ++i) records.push_back(type.at(value, i));
  return records;
}

const ClassInfo& RecordOf(const ValueType& type) {
  return type.kind == Kind::List ? *type.element->record : *type.record;
}

// A save leaves out what has been carried off, but it still says that something was there.
bool HasGap(void* record, const ClassInfo& type) {
  if (type.Base() && HasGap(record, *type.Base())) return true;
  return std::ranges::any_of(type.fields, [record](const Field& field) {
    if (!field.IsPublic() || !field.IsStored()) return false;
    void* value = field.In(record);
    if (field.type->kind == Kind::Reference) {
      return References::IsLost(value) && !field.type->record->Is(ClassOf<Asset>::info);
    }
    const auto hasGap = [&](void* inner) { return HasGap(inner, RecordOf(*field.type)); };
    return std::ranges::any_of(RecordsIn(value, *field.type), hasGap);
  });
}

using WhoIsHere = std::function<Object*(Object*)>;

// Those to things that a child can carry. Others are empty because something has emptied them.
void MendReferences(void* record, void* original, const ClassInfo& type, const WhoIsHere& find) {
  if (type.Base()) MendReferences(record, original, *type.Base(), find);
  for (const Field& field : type.fields) {
    void* own = field.In(record);
    void* known = field.In(original);
    const auto records = RecordsIn(own, *field.type), originals = RecordsIn(known, *field.type);
    for (std::size_t i = 0; i < records.size() && records.size() == originals.size(); ++i) {
      MendReferences(records[i], originals[i], RecordOf(*field.type), find);
    }
    if (field.type->kind != Kind::Reference || References::Get(own)) continue;
    Object* meant = References::Get(known);
    const auto* part = As<Component>(meant);
    const SceneObject* thing = part ? part->object : As<SceneObject>(meant);
    const bool canTravel = thing && thing->GetAbove<DraggableBase>(Inactive::Include);
    Object* back = canTravel ? find(meant) : nullptr;
    if (back || !canTravel) References::Set(own, *field.type->record, back);  // nobody waits for the others
  }
}

// --- both ---

bool HasLost(Component* part) {
  return std::ranges::any_of(WiresOf(part), &FrameworkEventListener::IsLost) || HasGap(part, part->Class());
}

void MendPart(Component* part, Component* original, const WhoIsHere& find) {
  const Wires wires = WiresOf(part), known = WiresOf(original);
  for (std::size_t i = 0; i < std::min(wires.size(), known.size()); ++i) wires[i]->Mend(*known[i], find);
  MendReferences(part, original, part->Class(), find);
}

// Rooms as they are in content, and the one that is played.
class Originals {
 public:
  explicit Originals(const Scene& here) : _here(here) {}
  ~Originals() {
    for (const auto& [room, roots] : _rooms) std::ranges::for_each(roots, DestroyNow);
  }

  // What it was at first, or nullptr. A thing knows where it comes from.
  Component* OriginalOf(const Component* component) {
    const auto* thing = component->object->GetAbove<DraggableBase>(Inactive::Include);
    const bool isGuest = thing && !thing->originalRoom.empty();
    const SceneObject* twin =
        FindTwin(component->object, Roots(isGuest ? thing->originalRoom : CurrentRoom()->name));
    return twin ? FindPart(twin, component) : nullptr;
  }

  // Who an object of content is here. Templates and assets are the same everywhere.
  Object* TwinOf(Object* original) const {
    const auto* part = As<Component>(original);
    const SceneObject* object = part ? part->object : As<SceneObject>(original);
    if (!object || !IsInRoom(object->transform->Root()->object)) return original;
    SceneObject* twin = FindTwin(object, _here.Roots());
    if (!twin || !part) return twin;
    if (Component* known = FindPart(twin, part)) return known;
    if (!As<const DynamicEventParameter>(part)) return nullptr;
    Component* standIn = twin->Add(part->Class());  // which an older save does not know yet
    CopyFields(standIn, part);
    return standIn;
  }

 private:
  const std::vector<SceneObject*>& Roots(const std::string& name) {
    const auto [entry, isNew] = _rooms.try_emplace(name);
    const Room* room = isNew ? Find<RoomManager>()->FindRoom(name) : nullptr;
    if (room) entry->second = Resources::ReadScene(room->SaveHierarchy.GetScenePath());
    return entry->second;
  }

  bool IsInRoom(const SceneObject* root) const {
    return std::ranges::any_of(_rooms, [root](const auto& room) { return Contains(room.second, root); });
  }

  const Scene& _here;
  std::map<std::string, std::vector<SceneObject*>> _rooms;
};

}  // namespace

void LostWires::Mend() {
  const Scene* scene = CurrentRoom() ? CurrentRoom()->SaveScene() : nullptr;
  if (!scene) return;
  Originals originals(*scene);
  const WhoIsHere here = [&](Object* original) { return originals.TwinOf(original); };
  for (const Transform* place : scene->All<Transform>(Inactive::Include)) {
    const auto parts = place->object->Components();
    if (std::ranges::none_of(parts, HasLost)) continue;
    for (Component* part : std::vector<Component*>(parts.begin(), parts.end())) {
      if (Component* original = originals.OriginalOf(part)) MendPart(part, original, here);
    }
  }
}
