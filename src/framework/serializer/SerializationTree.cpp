/*
 * Writes a record for each object reached from the given roots. AddRoots first queues the
 * hierarchies; then the loop in WriteObjects takes entries from the front, and while the fields of
 * one are written, AddObjectDependency appends the objects they refer to at the back. It ends when
 * no record brings in a new object. _known keeps a referenced object from being queued again, so
 * references that run in a circle end too.
 */
#include "framework/serializer/SerializationTree.h"

#include "engine/log/Log.h"
#include "framework/files/Stream.h"
#include "framework/serializer/InstanceProvider.h"
#include "framework/serializer/RuntimeAssetDatabase.h"

namespace {

// Records go to the stream in batches a little larger than this.
constexpr std::int32_t kSplitWriteSize = 10'000;  // bytes

}  // namespace

bool SerializationTree::IsSaved(const Object* object) {
  return object && object->IsSaved() && !IsBeingDestroyed(object);
}

void SerializationTree::WriteObject(Stream& stream, SceneObject* root, bool writeObjectCount) {
  WriteObjects(stream, {&root, 1}, writeObjectCount);
}

void SerializationTree::WriteObjects(Stream& stream, std::span<SceneObject* const> roots,
                                     bool writeObjectCount) {
  // What a failed write has left must not reach the next file.
  writer.Clear();
  _queue.clear();
  _known.Clear();
  for (SceneObject* root : roots) AddRoots(root);
  const std::size_t rootRecords = _queue.size();

  const std::int64_t countPosition = stream.Position();
  // The count is known only when the queue is empty, and by then batches may have left the writer.
  // A zero holds its four bytes in the stream until the Seek below.
  if (writeObjectCount) writer.Write(std::int32_t{0});
  std::int32_t written = 0;
  while (!_queue.empty()) {
    const ToSerialize next = _queue.front();
    _queue.pop_front();
    const bool isRoot = std::size_t(written) < rootRecords;
    // A refused object is not counted, though fields that refer to it still hold its identifier.
    if (!next.serializer->provider->ShouldWrite(next.object, next.identifier, *this, isRoot)) continue;
    WriteRecord(next, isRoot);
    // Flushed between records, not within one: EndLengthTracker writes back into the buffer, so
    // the start of the record must still be there.
    if (writer.Length() > kSplitWriteSize) writer.FlushContent(stream);
    ++written;
  }
  writer.FlushContent(stream);
  _database.SaveCounters();  // before anybody relies on this stream
  if (!writeObjectCount) return;
  stream.Seek(countPosition);
  writer.Write(written);
  writer.FlushContent(stream);
}

void SerializationTree::WriteRecord(const ToSerialize& next, bool isRoot) {
  writer.Write(next.identifier);
  writer.Write(next.serializer->typeId);
  const std::int32_t start = writer.BeginLengthTracker();
  if (next.serializer->provider->SetupInstance(next.object, next.identifier, *this, isRoot)) {
    if (next.serializer->serialize) {
      next.serializer->serialize(next.object, *this);
    } else {
      Log::Error("No serialize method was found for " + next.object->Description() +
                 " generate one or set callSerialize to false!");
    }
  }
  // Closed whatever SetupInstance answered, so that a record without fields can be skipped by its
  // length as well.
  writer.EndLengthTracker(start);
}

void SerializationTree::AddRoots(SceneObject* object) {
  if (!IsSaved(object)) return;
  const std::int32_t identifier = _database.GetIdentifier(object->InstanceId());
  _known.Insert(identifier);
  AddElementForObject(object, identifier);
  // Components come after all children: a parent with one child gives parent, child, the child's
  // components, the parent's components.
  for (Transform* child : object->transform->Children()) AddRoots(child->object);
  for (Component* component : object->Components()) {
    if (!IsSaved(component)) continue;
    const std::int32_t componentIdentifier = _database.GetIdentifier(component->InstanceId());
    _known.Insert(componentIdentifier);
    AddElementForObject(component, componentIdentifier);
  }
}

void SerializationTree::AddElementForObject(Object* object, std::int32_t identifier) {
  const SerializationData* serializer = SerializationMappings::GetObjectSerializer(object->Class());
  if (!serializer) {
    Log::Error("No serializeData was found for " + object->Description() + " " +
               std::string(object->Class().name));
    // The identifier stays in _known, so further references to this object do not log the error
    // again during this write.
    return;
  }
  _queue.push_back({object, serializer, identifier});
}

std::int32_t SerializationTree::AddObjectDependency(Object* object) {
  if (!IsSaved(object)) return 0;
  const std::int32_t identifier = _database.GetIdentifier(object->InstanceId());
  if (_known.Insert(identifier)) AddElementForObject(object, identifier);
  return identifier;
}

void SerializationTree::SerializeObject(std::int32_t key, Object* object) {
  writer.WriteField(key, AddObjectDependency(object));
}

void SerializationTree::SerializeArrayObject(std::int32_t key, const ValueType& list, const void* value) {
  const std::size_t count = list.count(value);
  // The length can go first because an object that is not saved still takes four bytes, as 0:
  // three entries make 12. AddObjectDependency only queues, so no other bytes get in between.
  writer.WriteHashAndLength(key, std::int32_t(count * sizeof(std::int32_t)));
  for (std::size_t i = 0; i < count; ++i) {
    writer.Write(AddObjectDependency(References::Get(list.at(const_cast<void*>(value), i))));
  }
}
