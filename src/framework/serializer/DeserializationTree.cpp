// Reads an object graph, with cycles and unknown classes; a damaged record costs that record alone.
// Assumes nothing of the bytes: each record is read in a frame of its own length.
// Steps: index all headers, load the roots, by recursion what fields refer to, then call whoever waited.
// Objects are known before they are filled, so cycles close; below kDeepestLoad they are filled later.
// `_records` owns the state of each record, `_byIdentifier` is its index, `_waiting` what is still to fill.

#include "framework/serializer/DeserializationTree.h"

#include <stdexcept>

#include "engine/log/Border.h"
#include "engine/objects/Copy.h"
#include "framework/serializer/InstanceProvider.h"
#include "framework/serializer/RecordSkipper.h"
#include "framework/serializer/RuntimeAssetDatabase.h"

namespace {

constexpr int kDeepestLoad = 50;

}  // namespace

DeserializationTree::Level::Level(DeserializationTree& tree, int deepest) : _tree(tree) {
  if (tree._recordDepth >= deepest) throw std::out_of_range("$$$ records lie too deep in each other");
  ++tree._recordDepth;
}

void DeserializationTree::ReadHeaders() {
  _records.clear();
  _byIdentifier.Clear();
  RecordSkipper records(reader);
  while (const auto next = records.Next()) {
    const std::int32_t identifier = next->identifier;
    const std::int64_t typeId = next->typeId;
    _hasStruckOut |= identifier == 0;
    if (identifier == 0 || _byIdentifier.Contains(identifier)) continue;  // the first one counts
    const SerializationData* data = SerializationMappings::GetObjectSerializer(typeId);
    if (!data) {
      data = SerializationMappings::FindWithOneOtherBit(typeId);
      (data ? _isDamaged : _hasStrangers) = true;
    }
    if (!data) {
      Log::Error("Deserializer for " + std::to_string(typeId) + " not found, skipping object!");
      continue;
    }
    _byIdentifier.Insert(identifier, std::uint32_t(_records.size()));
    ObjectDeserializeData& record = _records.emplace_back();
    record.runtimeIdentifier = identifier;
    record.streamPosition = next->content;
    record.deserializeData = data;
    record.isOverflow = next->isAppended;
  }
  _isDamaged |= records.IsDamaged();
}

Object* DeserializationTree::GetObject(ObjectDeserializeData& record, DeserializeLoadFlags flags) {
  if (Has(flags, DeserializeLoadFlags::DoNotLoad) || record.wasDeserialized ||
      (record.isOverflow && !record.loadOverflow)) {
    return record.deserialized;
  }
  record.wasDeserialized = true;
  const SerializationReader::Excursion excursion(reader);
  ++_loadDepth;
  _isDamaged |= !Guarded("loading a saved object", static_cast<Object*>(nullptr), [&] {
    reader.SetPosition(record.streamPosition);
    const std::int32_t length = reader.ReadInt();
    const std::int32_t end = reader.EndOf(length);
    const SerializationReader::Frame frame(reader, end);  // the head takes nothing of the next record
    const SerializationData& data = *record.deserializeData;
    const InstanceProvider::Instance instance =
        data.provider->GetInstance(*this, *data.type, record.runtimeIdentifier, flags);
    // Known before it is filled: its own fields may lead back to it.
    record.deserialized = instance.object;
    if (!instance.object) return;
    _database.AddExistingIdentifier(instance.object->InstanceId(), record.runtimeIdentifier);
    if (!instance.hasFields) return;
    const Waiting next{&data, instance.object, reader.Position(), end};
    if (_loadDepth > kDeepestLoad) {
      _waiting.push_back(next);
    } else {
      Fill(next);
    }
  });
  --_loadDepth;
  FillWaiting();
  return record.deserialized;
}

void DeserializationTree::FillWaiting() {
  if (_loadDepth > 0) return;
  ++_loadDepth;
  for (std::size_t i = 0; i < _waiting.size(); ++i) Fill(Waiting(_waiting[i]));  // they may add more
  _waiting.clear();
  --_loadDepth;
}

void DeserializationTree::Fill(const Waiting& next) {
  const int outerDepth = std::exchange(_recordDepth, 0);
  _isDamaged |= !Guarded("loading a saved object", next.object, [&] {
    if (!next.data->deserialize) {
      Log::Error("No deserializer for " + next.object->Description() +
                 " generate a serializer or set callDeserialize false!");
      return;
    }
    reader.SetPosition(next.position);
    const SerializationReader::Frame frame(reader, next.end);
    next.data->deserialize(next.object, *this, next.end);
  });
  _recordDepth = outerDepth;
}

// --- whole loads ---

std::vector<SceneObject*> DeserializationTree::LoadObjects(std::span<const std::int32_t> identifiers,
                                                           const BeforeLoadCompleted& before) {
  ReadHeaders();
  std::vector<SceneObject*> roots;
  for (std::int32_t identifier : identifiers) {
    roots.push_back(As<SceneObject>(GetObjectDependency(identifier, DeserializeLoadFlags::RootObjectLoad)));
  }
  Complete(before);
  return roots;
}

SceneObject* DeserializationTree::LoadObject(std::int32_t identifier, const BeforeLoadCompleted& before) {
  ReadHeaders();
  auto* root = As<SceneObject>(GetObjectDependency(identifier, DeserializeLoadFlags::RootObjectLoad));
  if (!root) {
    Log::Error("$$$ result is null in LoadObject");
    return nullptr;
  }
  Complete(before);
  return root;
}

void DeserializationTree::Complete(const BeforeLoadCompleted& before) {
  if (before) before(*this);
  for (std::size_t i = 0; i < _completed.size(); ++i) {  // they may add more
    const auto call = std::move(_completed[i]);
    Guarded("the end of a load", nullptr, call);
  }
  _completed.clear();
}

// They are filled when all are there: the components of an object keep their order, whoever refers to whom.
void DeserializationTree::LoadAllObjectsOfType(const ClassInfo& type) {
  _loadDepth += kDeepestLoad;
  for (ObjectDeserializeData& record : _records) {
    if (!record.wasDeserialized && record.GetObjectType().Is(type)) {
      GetObject(record, DeserializeLoadFlags::RootObjectLoad);
    }
  }
  _loadDepth -= kDeepestLoad;
  FillWaiting();
}

// A transform brings its object and its children along. Only what has lost its transform is left for the
// second turn. What was struck out may have left something behind: a hat that its owner no longer wore when
// she went to another room, while this one was not saved any more.
void DeserializationTree::LoadOrphans() {
  for (const ClassInfo* type : {&ClassOf<Transform>::info, &ClassOf<SceneObject>::info}) {
    for (ObjectDeserializeData& record : _records) {
      const bool isTemplate = record.runtimeIdentifier < 0;
      if (record.wasDeserialized || record.isOverflow || isTemplate || !record.GetObjectType().Is(*type)) {
        continue;
      }
      GetObject(record, DeserializeLoadFlags::RootObjectLoad | DeserializeLoadFlags::ForceLoad);
      _isDamaged |= !_hasStruckOut;
    }
  }
}

// --- references ---

Object* DeserializationTree::GetObjectDependency(std::int32_t identifier, DeserializeLoadFlags flags) {
  if (const Ref<SceneObject>* replaced = _replaced.Find(identifier)) return *replaced;
  const std::uint32_t* record = _byIdentifier.Find(identifier);
  Object* object = record ? GetObject(_records[*record], flags) : nullptr;
  // A picture whose record is lost or damaged is still known by its number.
  return object ? object : _database.GetLocalAsset(identifier);
}

SceneObject* DeserializationTree::Replace(std::int32_t identifier) {
  SceneObject* object = SceneObject::CreateTemplate("");
  object->SetActive(false);
  BringToLife(object);
  WhenCompletedDeserialization([object = Ref<SceneObject>(object)] {
    if (object) object->SetActive(true);
  });
  _database.AddExistingIdentifier(object->InstanceId(), identifier);
  _replaced.Set(identifier, object);
  _isDamaged = true;
  return object;
}

Object* DeserializationTree::DeserializeObject(const ClassInfo& wanted) {
  Object* object =
      GetObjectDependency(reader.ReadField<std::int32_t>(), DeserializeLoadFlags::DependencyLoad);
  return object && object->Class().Is(wanted) ? object : nullptr;
}

void DeserializationTree::DeserializeArrayObject(const ValueType& list, void* value) {
  const auto identifiers = reader.ReadArrayField<std::int32_t>().value_or(std::vector<std::int32_t>());
  list.resize(value, 0);
  list.resize(value, identifiers.size());
  for (std::size_t i = 0; i < identifiers.size(); ++i) {
    Object* object = GetObjectDependency(identifiers[i], DeserializeLoadFlags::DependencyLoad);
    References::Set(list.at(value, i), *list.element->record, object);
  }
}

bool DeserializationTree::RemoveObjects(SerializationReader& reader,
                                        const std::function<bool(std::int32_t)>& isRemoved) {
  bool hasRemoved = false;
  RecordSkipper records(reader);
  while (const auto record = records.Next()) {
    if (record->identifier == 0 || !isRemoved(record->identifier)) continue;
    reader.WriteIntAt(record->start, 0);
    hasRemoved = true;
  }
  return hasRemoved;
}
