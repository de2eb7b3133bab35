#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <vector>

#include "engine/objects/SceneObject.h"
#include "framework/serializer/IntDictionary.h"
#include "framework/serializer/SerializationMappings.h"
#include "framework/serializer/SerializationReader.h"

class RuntimeAssetDatabase;

enum class DeserializeLoadFlags {
  DoNotLoad = 1,       // only what an earlier request has made
  RootObjectLoad = 2,  // a scene object is made inactive, until everything is loaded
  DependencyLoad = 4,  // because a field refers to it
  ForceLoad = 8,       // a component brings its object along
};
constexpr DeserializeLoadFlags operator|(DeserializeLoadFlags a, DeserializeLoadFlags b) {
  return static_cast<DeserializeLoadFlags>(int(a) | int(b));
}
constexpr bool Has(DeserializeLoadFlags flags, DeserializeLoadFlags one) { return int(flags) & int(one); }

// Where one record has got to.
struct ObjectDeserializeData {
  std::int32_t runtimeIdentifier = 0;
  std::int32_t streamPosition = 0;  // of its length
  const SerializationData* deserializeData = nullptr;
  bool isOverflow = false;    // appended after the stream was written
  bool loadOverflow = false;  // and to be loaded all the same
  bool wasDeserialized = false;
  Ref<Object> deserialized;

  const ClassInfo& GetObjectType() const { return *deserializeData->type; }
  bool WasSuccessfullyDeserialized() const { return wasDeserialized && deserialized; }
};

// Turns a stream of records back into live objects, each when somebody asks for it.
class DeserializationTree {
 public:
  DeserializationTree(SerializationReader& recordReader, RuntimeAssetDatabase& database)
      : reader(recordReader), _database(database) {}

  SerializationReader& reader;

  RuntimeAssetDatabase& AssetDatabase() const { return _database; }
  // In the order of the stream.
  std::vector<ObjectDeserializeData>& Records() { return _records; }
  bool IsDamaged() const { return _isDamaged; }
  // False once something in it could not be loaded, also when only another game knows its class.
  bool IsWhole() const { return !_isDamaged && !_hasStrangers; }

  using BeforeLoadCompleted = std::function<void(DeserializationTree&)>;

  // Loads roots: one slot each, nullptr where there is nothing.
  std::vector<SceneObject*> LoadObjects(std::span<const std::int32_t> identifiers,
                                        const BeforeLoadCompleted& before);
  // The root alone; logs an error and answers nullptr when it cannot be had.
  SceneObject* LoadObject(std::int32_t identifier, const BeforeLoadCompleted& before);
  // Every record of this class or a derived one that nobody has asked for yet.
  void LoadAllObjectsOfType(const ClassInfo& type);
  // Scene objects to which no root and no parent has led, since a record is damaged. They stand at the top.
  void LoadOrphans();

  // When the whole load is over, in order of asking.
  void WhenCompletedDeserialization(std::function<void()> call) { _completed.push_back(std::move(call)); }

  // For fields that refer to objects, behind their key. An object of another class counts as none.
  Object* DeserializeObject(const ClassInfo& wanted);
  void DeserializeArrayObject(const ValueType& list, void* value);
  Object* GetObjectDependency(std::int32_t identifier, DeserializeLoadFlags flags);

  Object* GetObject(ObjectDeserializeData& record, DeserializeLoadFlags flags);

  // A new scene object in the place of one whose own record is lost, for all that is still there of it.
  SceneObject* Replace(std::int32_t identifier);

  // Strikes records out in place. Answers whether there were any. The reader stands in front of the count,
  // and then behind the last whole record.
  static bool RemoveObjects(SerializationReader& reader, const std::function<bool(std::int32_t)>& isRemoved);

  // Records lie in each other no deeper than this.
  class Level {
   public:
    Level(DeserializationTree& tree, int deepest);
    ~Level() { --_tree._recordDepth; }

   private:
    DeserializationTree& _tree;
  };

 private:
  friend class Level;
  void ReadHeaders();
  void Complete(const BeforeLoadCompleted& before);

  RuntimeAssetDatabase& _database;
  std::vector<ObjectDeserializeData> _records;
  bool _isDamaged = false;
  bool _hasStrangers = false;
  bool _hasStruckOut = false;                  // records of what lies somewhere else by now
  IntDictionary<std::uint32_t> _byIdentifier;  // places in _records
  IntDictionary<Ref<SceneObject>> _replaced;   // by the same numbers
  std::vector<std::function<void()>> _completed;

  // References lead from record to record as deep as the file wants. Beyond some depth objects are made at
  // once and filled later.
  struct Waiting {
    const SerializationData* data;
    Object* object;
    std::int32_t position;
    std::int32_t end;
  };
  void Fill(const Waiting& next);
  void FillWaiting();
  int _loadDepth = 0;
  std::vector<Waiting> _waiting;
  int _recordDepth = 0;
};
