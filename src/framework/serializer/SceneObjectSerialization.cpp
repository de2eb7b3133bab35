/*
 * Writes and reads the records of scene objects and their transforms. A scene object's record has
 * keyed fields and ends with the number of its transform; a transform's record lists its children
 * and then its values without keys, so both sides must keep the same order. Reading runs
 * downwards: the object asks the tree for its transform, the transform asks for each child, and
 * Attach joins them. Objects that were inactive while loading are switched on only when the whole
 * tree is complete.
 */
#include "framework/serializer/SceneObjectSerialization.h"

#include <algorithm>
#include <cmath>

#include "engine/log/Log.h"
#include "engine/objects/Layers.h"
#include "framework/serializer/DeserializationTree.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/serializer/SerializationTree.h"

namespace {

// These numbers stand in saves, so one in use must keep its meaning. A key that is not listed is
// passed over when reading.
enum SceneObjectKey : std::int32_t {
  kTag = 2,
  kInactive = 3,
  kHideFlags = 4,
  kLayer = 5,
  kStatic = 6,
  kTransform = 7,
};
constexpr std::string_view kNoTag = "Untagged";

// A damaged file could go on for ever, and the engine walks down to the last child.
constexpr int kDeepestHierarchy = 250;

// Counts the top itself: 1 without children, 3 with a child and a grandchild.
int HeightOf(const Transform* top) {
  int height = 0;
  for (const Transform* child : top->Children()) height = std::max(height, HeightOf(child));
  return height + 1;
}

}  // namespace

// Only what differs from a new object.
void SceneObjectSerialization::SerializeSceneObject(Object* saved, SerializationTree& tree) {
  const auto* object = static_cast<SceneObject*>(saved);
  if (object->tag != kNoTag) tree.writer.WriteStringField(kTag, object->tag);
  if (!object->IsActive()) tree.writer.WriteEmptyField(kInactive);
  if (object->hideFlags != 0) tree.writer.WriteField(kHideFlags, object->hideFlags);
  if (object->layer != 0) tree.writer.WriteField(kLayer, std::uint8_t(object->layer));
  if (object->isStatic) tree.writer.WriteField(kStatic, true);
  // Last, so that a reader has set the object's own values before this field brings in the
  // children.
  tree.SerializeObject(kTransform, object->transform);
}

void SceneObjectSerialization::DeserializeSceneObject(Object* loaded, DeserializationTree& tree,
                                                      std::int32_t end) {
  auto* object = static_cast<SceneObject*>(loaded);
  SerializationReader& reader = tree.reader;
  // Asked before the loop, because kInactive switches the object off as well and the two cases
  // could not be told apart afterwards.
  const bool waits = !object->IsActive();  // until all is loaded
  bool wasInactive = false;
  while (reader.InObject(end)) {
    switch (reader.ReadInt()) {
      case kTag:
        object->tag = reader.ReadStringField().value_or(std::string(kNoTag));
        break;
      case kInactive:
        // Takes the number that an empty field has behind its key; left there, it would be read as
        // the next key.
        reader.ReadInt();
        wasInactive = true;
        object->SetActive(false);
        break;
      case kHideFlags:
        object->hideFlags = reader.ReadField<std::int32_t>();
        break;
      case kLayer:
        // The byte can hold more than there are layers, so a higher one becomes the last layer.
        object->layer = std::min<int>(reader.ReadField<std::uint8_t>(), Layers::kCount - 1);
        break;
      case kStatic:
        object->isStatic = reader.ReadField<bool>();
        break;
      case kTransform:  // brings the children along
        tree.GetObjectDependency(reader.ReadField<std::int32_t>(),
                                 DeserializeLoadFlags::DependencyLoad | DeserializeLoadFlags::ForceLoad);
        break;
      default:
        reader.IgnoreField();
        break;
    }
  }
  if (waits && !wasInactive) {
    // Held by a Ref, since the object may be destroyed before the tree is complete.
    tree.WhenCompletedDeserialization([object = Ref<SceneObject>(object)] {
      if (object) object->SetActive(true);
    });
  }
}

void TransformSerialization::SerializeTransform(Object* saved, SerializationTree& tree) {
  const auto* transform = static_cast<Transform*>(saved);
  // Children that are not saved have no record; a number without one means nothing to a reader.
  tree.writer.Write(std::int32_t(transform->ChildCount()));
  for (const Transform* child : transform->Children()) {
    // A child that has no number yet gets one here, so the count written above always fits what
    // follows.
    tree.writer.Write(tree.GetAssetDatabase().GetIdentifier(child->InstanceId()));
  }
  tree.writer.Write(transform->LocalPosition());
  tree.writer.Write(transform->LocalScale());
  tree.writer.Write(transform->LocalRotation());
}

// Objects rather than transforms: another record may have given one of them a new transform meanwhile.
void TransformSerialization::Attach(SceneObject* child, SceneObject* parent) {
  // A child of height 3 is refused under a parent at depth 247, as 250 is reached, and accepted at
  // 246.
  if (HeightOf(child->transform) + parent->transform->Depth() >= kDeepestHierarchy)
    return Log::Error("too many objects lie in each other", child);
  child->transform->SetParent(parent->transform, false);
}

void TransformSerialization::DeserializeTransform(Object* loaded, DeserializationTree& tree, std::int32_t) {
  auto* transform = static_cast<Transform*>(loaded);
  for (std::int32_t left = tree.reader.ReadCount(sizeof(std::int32_t)); left > 0; --left) {
    auto* child = As<Transform>(tree.GetObjectDependency(
        tree.reader.ReadInt(), DeserializeLoadFlags::DependencyLoad | DeserializeLoadFlags::ForceLoad));
    // Null if the record is missing or is no transform. Its number has been read all the same, so
    // the next one is still in the right place.
    if (child) Attach(child->object, transform->object);
  }
  // With what is no number, all that stands on it would be nowhere, for ever.
  const auto position = tree.reader.Read<Vector3>(), scale = tree.reader.Read<Vector3>();
  const auto turn = tree.reader.Read<Quaternion>();
  // All three values are read before the first check, so a rejected one does not shift the others.
  // One infinite part or one that is no number spoils the whole sum, which makes a single check
  // enough; the new transform keeps its own value then.
  if (std::isfinite(position.SquaredLength())) transform->SetLocalPosition(position);
  if (std::isfinite(scale.SquaredLength())) transform->SetLocalScale(scale);
  if (std::isfinite(turn.x + turn.y + turn.z + turn.w)) transform->SetLocalRotation(turn);
}
