/*
 * Supplies the strategies that write the head of a record and later find or make the object it
 * stands for. SetupInstance and GetInstance of one provider mirror each other: what the first
 * writes, the second reads in the same order. Scene objects and components share a marker byte
 * that tells full records from mere references, while assets are looked up in the
 * RuntimeAssetDatabase before a new one is made. InstanceProviders sorts them once, and the order
 * settles which provider gets a class that several accept.
 */
#include "framework/serializer/InstanceProvider.h"

#include <algorithm>

#include "engine/animation/AnimatorController.h"
#include "engine/audio/AudioMixerGroup.h"
#include "engine/objects/Copy.h"
#include "engine/objects/DataAsset.h"
#include "engine/physics/PhysicsMaterial2D.h"
#include "framework/serializer/AssetProviders.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/serializer/SerializationTree.h"

namespace {

// First byte of the records of scene objects and components.
enum class Marker : std::uint8_t {
  // The values stand in saved records, so renumbering them would make existing saves read wrongly.
  FullData = 0,
  ShippedAsset = 1,  // the identifier says it all
  NotWritten = 2,    // it belongs to nobody who is saved here
};

// Scene objects and components are written with their hierarchy, or else only as references to what a game
// ships.
class HierarchyProvider : public InstanceProvider {
 public:
  bool ShouldWrite(Object*, std::int32_t identifier, SerializationTree& tree, bool isRoot) const override {
    return isRoot || tree.GetAssetDatabase().IsLocalAsset(identifier);
  }

  bool SetupInstance(Object* object, std::int32_t identifier, SerializationTree& tree,
                     bool isRoot) const override {
    const bool isShipped = tree.GetAssetDatabase().IsLocalAsset(identifier);
    // Shipped wins over root: even a root is written as a bare reference when the game ships it,
    // and neither head nor fields follow.
    const Marker marker = isShipped ? Marker::ShippedAsset : isRoot ? Marker::FullData : Marker::NotWritten;
    tree.writer.Write(marker);
    if (marker != Marker::FullData) return false;
    WriteHead(object, tree);
    return true;
  }

  Instance GetInstance(DeserializationTree& tree, const ClassInfo& type, std::int32_t identifier,
                       DeserializeLoadFlags flags) const override {
    switch (tree.reader.Read<Marker>()) {
      case Marker::FullData:
        return {Make(tree, type, flags), true};
      case Marker::ShippedAsset:
        return {tree.AssetDatabase().GetLocalAsset(identifier), false};
      // NotWritten ends here, and so does a byte that is no known marker: no object, and no fields
      // to read.
      default:
        return {};
    }
  }

 private:
  virtual void WriteHead(Object* object, SerializationTree& tree) const = 0;
  virtual Object* Make(DeserializationTree& tree, const ClassInfo& type,
                       DeserializeLoadFlags flags) const = 0;
};

class SceneObjectProvider : public HierarchyProvider {
 public:
  int Order() const override { return 1; }
  bool CanProvide(const ClassInfo& type) const override { return &type == &ClassOf<SceneObject>::info; }

 private:
  // Counts the object itself and all below it: with two children, one of which has a child of its
  // own, that is 1 + 1 + 2 = 4.
  static std::int32_t SizeOf(const Transform* top) {
    std::int32_t size = 1;
    for (const Transform* child : top->Children()) size += SizeOf(child);
    return size;
  }

  void WriteHead(Object* object, SerializationTree& tree) const override {
    const auto* sceneObject = static_cast<SceneObject*>(object);
    tree.writer.Write(SizeOf(sceneObject->transform));  // a hint that nobody here needs
    tree.writer.WriteString(sceneObject->name);
  }

  Object* Make(DeserializationTree& tree, const ClassInfo&, DeserializeLoadFlags flags) const override {
    // The size is dropped, but it has to be read to reach the name behind it.
    tree.reader.ReadInt();
    std::string name = tree.reader.ReadStringField().value_or("");
    SceneObject* object = SceneObject::CreateTemplate(std::move(name));
    // Comes before BringToLife, so that a root is already inactive when its life begins.
    if (Has(flags, DeserializeLoadFlags::RootObjectLoad)) object->SetActive(false);
    BringToLife(object);
    return object;
  }
};

class ComponentProvider : public HierarchyProvider {
 public:
  int Order() const override { return 50; }
  bool CanProvide(const ClassInfo& type) const override { return type.Is(ClassOf<Component>::info); }

 private:
  void WriteHead(Object* object, SerializationTree& tree) const override {
    const SceneObject* owner = static_cast<Component*>(object)->object;
    // Only the owner's identifier is stored; Make needs it to find the scene object that the
    // component belongs on.
    tree.writer.Write(tree.GetAssetDatabase().GetIdentifier(owner->InstanceId()));
  }

  // The owner's own components first, those that came with it or with others, then new ones.
  Object* Make(DeserializationTree& tree, const ClassInfo& type, DeserializeLoadFlags flags) const override {
    const std::int32_t identifier = tree.reader.ReadInt();
    // With ForceLoad the owner may be loaded too, or replaced if that fails. Otherwise only an
    // owner that is already there counts, and without one the component gets no object.
    const bool bringsOwner = Has(flags, DeserializeLoadFlags::ForceLoad);
    auto* owner = As<SceneObject>(
        tree.GetObjectDependency(identifier, bringsOwner ? flags : DeserializeLoadFlags::DoNotLoad));
    if (!owner && bringsOwner) owner = tree.Replace(identifier);
    if (!owner) return nullptr;
    for (Component* component : owner->Components()) {
      // A component that the database already contains belongs to another record. If an owner has
      // two of a class, the first record takes the first, the next record passes over it once it
      // is registered and takes the second, and a third record has to add one.
      if (component->Class().Is(type) && !tree.AssetDatabase().ContainsObject(component->InstanceId()))
        return component;
    }
    return owner->Add(type);
  }
};

class DataAssetProvider : public InstanceProvider {
 public:
  int Order() const override { return 20; }
  // Materials of physics store their name themselves.
  bool CanProvide(const ClassInfo& type) const override {
    // The material is excluded by its exact class and falls through to a later provider, which
    // writes no name in front of the fields.
    return type.Is(ClassOf<DataAsset>::info) && &type != &ClassOf<PhysicsMaterial2D>::info;
  }

  bool SetupInstance(Object* object, std::int32_t, SerializationTree& tree, bool) const override {
    tree.writer.WriteString(object->Name());
    return true;
  }

  Instance GetInstance(DeserializationTree& tree, const ClassInfo& type, std::int32_t identifier,
                       DeserializeLoadFlags) const override {
    RuntimeAssetDatabase& database = tree.AssetDatabase();
    // Both early returns leave the stored name and fields unread, so the reader then still stands
    // inside the record.
    if (Object* shipped = database.GetLocalAsset(identifier)) return {shipped, false};
    // A tag of another game has to be the same one for all who wear it, whichever file they come from.
    if (Object* known = database.GetCachedAsset(identifier)) return {known, false};
    DataAsset* asset = MakeAsset(type, tree.reader.ReadStringField().value_or(""));
    // Cached under its identifier, so that the next record with the same one gets this asset and
    // not a second copy.
    database.SetCachedAsset(identifier, asset);
    return {asset, true};
  }
};

// Things that are saved only as references to what a game ships.
class NonSerializableObjectsProvider : public InstanceProvider {
 public:
  // Has to stay below the 20 of DataAssetProvider, which would otherwise be asked first about
  // animator controllers and mixer groups and could store them as data.
  int Order() const override { return 11; }
  bool CanProvide(const ClassInfo& type) const override {
    const bool isData = type.Is(ClassOf<DataAsset>::info) && !type.Is(ClassOf<AnimatorController>::info) &&
                        !type.Is(ClassOf<AudioMixerGroup>::info);
    return type.Is(ClassOf<Asset>::info) && !isData;
  }
  // No head and no fields: the identifier alone has to lead GetInstance to the shipped asset, and
  // there is no fallback that makes one.
  bool SetupInstance(Object*, std::int32_t, SerializationTree&, bool) const override { return false; }
  Instance GetInstance(DeserializationTree& tree, const ClassInfo&, std::int32_t identifier,
                       DeserializeLoadFlags) const override {
    return {tree.AssetDatabase().GetLocalAsset(identifier), false};
  }
};

class DefaultInstanceProvider : public InstanceProvider {
 public:
  // Accepts every class, so it must be asked last; a provider with a higher number would never get
  // a turn.
  int Order() const override { return 999; }
  bool CanProvide(const ClassInfo&) const override { return true; }
  bool SetupInstance(Object*, std::int32_t, SerializationTree&, bool) const override { return true; }
  Instance GetInstance(DeserializationTree& tree, const ClassInfo& type, std::int32_t identifier,
                       DeserializeLoadFlags) const override {
    if (Object* shipped = tree.AssetDatabase().GetLocalAsset(identifier)) return {shipped, false};
    // Data assets start with an empty name here, since SetupInstance wrote none.
    return {type.Is(ClassOf<DataAsset>::info) ? MakeAsset(type, {}) : MakeObject(type), true};
  }
};

template <class... Provider>
std::vector<std::unique_ptr<InstanceProvider>> Make() {
  auto providers = MakeAssetProviders();
  (providers.push_back(std::make_unique<Provider>()), ...);
  // This sort does not keep equal elements in place, so providers that accept the same class need
  // different numbers.
  std::ranges::sort(providers, {}, [](const auto& provider) { return provider->Order(); });
  return providers;
}

}  // namespace

const std::vector<std::unique_ptr<InstanceProvider>>& InstanceProviders() {
  // Built on the first call and kept until the program ends, so callers may hold on to the
  // reference.
  static const auto providers = Make<SceneObjectProvider, ComponentProvider, DataAssetProvider,
                                     NonSerializableObjectsProvider, DefaultInstanceProvider>();
  return providers;
}
