#pragma once

#include <cstdint>
#include <memory>

#include "engine/reflection/Reflection.h"

class Object;

// What saves know about each kind of object: its number, and how its records are written and read.

class DeserializationTree;
class InstanceProvider;
class SerializationTree;

struct SerializationData {
  // Either may be nullptr: then records carry only what the provider writes.
  using Serialize = void (*)(Object* object, SerializationTree& tree);
  using Deserialize = void (*)(Object* object, DeserializationTree& tree, std::int32_t end);

  const ClassInfo* type = nullptr;
  std::int64_t typeId = 0;
  const InstanceProvider* provider = nullptr;
  Serialize serialize = nullptr;
  Deserialize deserialize = nullptr;
};

namespace SerializationMappings {

// Builds the registry on a worker, once per process. Two types, or two fields of one, with one number stop
// it.
void InitializeAsync();
// Throws what went wrong there.
void WaitUntilInitialized();

const SerializationData* GetObjectSerializer(const ClassInfo& type);  // nullptr when it is never stored
const SerializationData* GetObjectSerializer(std::int64_t typeId);
// For a damaged number. No two types are so close to each other.
const SerializationData* FindWithOneOtherBit(std::int64_t typeId);

// Engine classes have field tables of their own. Only while the registry is built.
void RegisterObjectSerializeDeserializeMethods(SerializationData::Serialize serialize,
                                               SerializationData::Deserialize deserialize,
                                               const ClassInfo& type);
void RegisterProviderOnlyType(const ClassInfo& type);

}  // namespace SerializationMappings
