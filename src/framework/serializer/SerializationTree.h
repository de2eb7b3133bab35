#pragma once

#include <cstdint>
#include <deque>
#include <span>

#include "engine/objects/SceneObject.h"
#include "framework/serializer/IntDictionary.h"
#include "framework/serializer/SerializationMappings.h"
#include "framework/serializer/SerializationWriter.h"

class RuntimeAssetDatabase;
class Stream;

// Writes live objects as a stream of records: hierarchies, and whatever they refer to, each object once. A
// reference is stored as the other object's identifier.
//
// A record: identifier (int32), type (int64), length of what follows (int32), the provider's head, fields.
class SerializationTree {
 public:
  SerializationTree(SerializationWriter& fieldWriter, RuntimeAssetDatabase& database)
      : writer(fieldWriter), _database(database) {}

  SerializationWriter& writer;

  RuntimeAssetDatabase& GetAssetDatabase() const { return _database; }

  // The count of records in front lets a reader tell what was appended later. With it the stream is left
  // standing behind the count.
  void WriteObjects(Stream& stream, std::span<SceneObject* const> roots, bool writeObjectCount);
  void WriteObject(Stream& stream, SceneObject* root, bool writeObjectCount);

  // For fields that refer to objects.
  void SerializeObject(std::int32_t key, Object* object);
  void SerializeArrayObject(std::int32_t key, const ValueType& list, const void* value);
  // Queues an object without a field. 0 for one that is not saved.
  std::int32_t AddObjectDependency(Object* object);

  // Whether an object has a place in saves: one that is gone, or about to, has none.
  static bool IsSaved(const Object* object);

 private:
  struct ToSerialize {
    Object* object;
    const SerializationData* serializer;
    std::int32_t identifier;
  };
  void AddRoots(SceneObject* object);
  void AddElementForObject(Object* object, std::int32_t identifier);
  void WriteRecord(const ToSerialize& next, bool isRoot);

  RuntimeAssetDatabase& _database;
  std::deque<ToSerialize> _queue;
  NonZeroIntSet _known;  // queued or written in this write
};
