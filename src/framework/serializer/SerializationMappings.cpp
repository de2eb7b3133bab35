/*
 * Holds the table that leads from a class, or from its type number in a save, to the functions
 * that write and read its objects. InitializeAsync lets a worker fill it once: first scene objects
 * and transforms, then the engine's classes, then those of the game, where the first registration
 * of a class wins. After that the table is closed. Lookups do not wait for the worker, so
 * WaitUntilInitialized has to return before them; it also passes on whatever went wrong while
 * building.
 */
#include "framework/serializer/SerializationMappings.h"

#include <algorithm>
#include <deque>
#include <future>
#include <stdexcept>

#include "engine/log/Log.h"
#include "engine/objects/Component.h"
#include "engine/objects/DataAsset.h"
#include "engine/reflection/Hash.h"
#include "engine/time/MainThread.h"
#include "framework/serializer/DeserializationTree.h"
#include "framework/serializer/EngineFields.h"
#include "framework/serializer/InstanceProvider.h"
#include "framework/serializer/SceneObjectSerialization.h"
#include "framework/serializer/SerializationTree.h"
#include "framework/serializer/StoredFields.h"
#include "framework/utility/TypeExtensions.h"

namespace {

// Written into saves as a key, so the text must stay as it is.
const std::int32_t kDisabledKey = GetInt32Hash("enabledBoolean");

struct Registry {
  // A deque, because both maps point to its entries and adding at the end does not move them.
  std::deque<SerializationData> all;
  NonZeroLongMap<const SerializationData*> byType;  // by the address of its table
  NonZeroLongMap<const SerializationData*> byId;
  bool isComplete = false;
};

Registry& All() {
  static Registry registry;
  return registry;
}

// Holds for this run only; saves use the type number instead.
std::int64_t AddressOf(const ClassInfo& type) { return reinterpret_cast<std::intptr_t>(&type); }

void Register(SerializationData data) {
  Registry& registry = All();
  if (registry.isComplete) {
    Log::Information("Cannot register serialize method now, make it in InitializeCacheMethod!");
    return;
  }
  const auto& providers = InstanceProviders();
  // The first provider that accepts the type is taken, so their order counts, and one of them must
  // accept each type registered.
  const auto provider =
      std::ranges::find_if(providers, [&](const auto& one) { return one->CanProvide(*data.type); });
  data.provider = provider->get();
  data.typeId = TypeExtensions::GetTypeID(*data.type);
  if (SerializationMappings::GetObjectSerializer(*data.type)) return;  // the engine's own comes first
  const SerializationData* entry = &registry.all.emplace_back(data);
  registry.byType.Insert(AddressOf(*data.type), entry);
  // Two classes with one number could not be told apart when loading. The exception ends Build and
  // reaches those who wait for it.
  const auto [known, isNewId] = registry.byId.Insert(data.typeId, entry);
  if (!isNewId) {
    throw std::logic_error(std::string(known->type->name) + " and " + std::string(data.type->name) +
                           " have one type number in saves");
  }
}

// What every class of the game uses.
void Serialize(Object* object, SerializationTree& tree) {
  const auto* component = As<Component>(object);
  if (component && !component->IsEnabled()) tree.writer.WriteEmptyField(kDisabledKey);
  WriteFields(object, object->Class(), tree);
}

void Deserialize(Object* object, DeserializationTree& tree, std::int32_t end) {
  // The flag is written first, and it is no field.
  if (auto* component = As<Component>(object); component && tree.reader.InObject(end)) {
    // Only peeked at, so that any other key is left for ReadFields. An empty record is kept out by
    // InObject.
    if (tree.reader.PeekInt() == kDisabledKey) {
      tree.reader.ReadInt();
      tree.reader.IgnoreField();
      component->SetEnabled(false);
    }
  }
  ReadFields(object, object->Class(), tree, end);
}

void Build() {
  Register({&ClassOf<SceneObject>::info, 0, nullptr, SceneObjectSerialization::SerializeSceneObject,
            SceneObjectSerialization::DeserializeSceneObject});
  Register({&ClassOf<Transform>::info, 0, nullptr, TransformSerialization::SerializeTransform,
            TransformSerialization::DeserializeTransform});
  RegisterEngineClasses();
  for (const ClassInfo* type : Classes::All()) {
    // Classes without make cannot be created from a save.
    if (!type->make || !type->Is(ClassOf<Object>::info)) continue;
    if (type->Is(ClassOf<Component>::info) || type->Is(ClassOf<DataAsset>::info)) {
      StoredClass::Of(*type);  // two fields with one key are found now, not in a child's save
      Register({type, 0, nullptr, Serialize, Deserialize});
    } else {
      // Other objects get a provider but no functions for their fields.
      SerializationMappings::RegisterProviderOnlyType(*type);
    }
  }
  // Set at the very end; from here on Register only logs and changes nothing.
  All().isComplete = true;
}

std::shared_future<void>& Building() {
  static std::shared_future<void> building;
  return building;
}

}  // namespace

void SerializationMappings::InitializeAsync() {
  // Valid from the first call on, so Build is started only once, even if it failed.
  if (Building().valid()) return;
  // Shared with the worker, since this function returns before the work is done.
  auto done = std::make_shared<std::promise<void>>();
  Building() = done->get_future();
  Workers::Run([done] {
    try {
      Build();
      done->set_value();
    } catch (...) {
      // Kept for the waiting thread: get() throws it again there, for each caller.
      done->set_exception(std::current_exception());
    }
  });
}

void SerializationMappings::WaitUntilInitialized() {
  InitializeAsync();
  Building().get();
}

void SerializationMappings::RegisterObjectSerializeDeserializeMethods(
    SerializationData::Serialize serialize, SerializationData::Deserialize deserialize,
    const ClassInfo& type) {
  Register({&type, 0, nullptr, serialize, deserialize});
}

void SerializationMappings::RegisterProviderOnlyType(const ClassInfo& type) { Register({&type}); }

const SerializationData* SerializationMappings::GetObjectSerializer(const ClassInfo& type) {
  const auto* entry = All().byType.Find(AddressOf(type));
  return entry ? *entry : nullptr;
}

const SerializationData* SerializationMappings::GetObjectSerializer(std::int64_t typeId) {
  const auto* entry = All().byId.Find(typeId);
  return entry ? *entry : nullptr;
}

// Flips each of the 64 bits in turn, from the lowest; after the last one the shift gives 0 and
// ends the loop. If 12 is registered and 14 was read, flipping the bit of value 2 finds it. The
// unchanged number is not tried here.
const SerializationData* SerializationMappings::FindWithOneOtherBit(std::int64_t typeId) {
  for (std::uint64_t bit = 1; bit; bit <<= 1) {
    if (const auto* entry = GetObjectSerializer(typeId ^ std::int64_t(bit))) return entry;
  }
  return nullptr;
}
