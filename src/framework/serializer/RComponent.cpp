/*
 * Keeps a reference to a component in two forms, a live one and a number for saves. Reading takes
 * the number and asks the tree for the component; if that finds nothing, FindStoredComponent can
 * try again later with a database.
 */
#include "framework/serializer/RComponent.h"

#include "framework/serializer/DeserializationTree.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/serializer/SerializationTree.h"
#include "framework/utility/Debug.h"

namespace {

constexpr std::int32_t kIdentifierKey = 1;

}  // namespace

void RComponent::SetStoredComponent(Component* component) {
  _component = component;
  // The old number belongs to the previous component; left in place, it could bring that one back
  // after a nullptr was set.
  _runtimeIdentifier = 0;
}

Component* RComponent::FindStoredComponent(const RuntimeAssetDatabase* assetDatabase) {
  if (_component || _runtimeIdentifier == 0) return _component;
  if (!assetDatabase) {
    Debug::LogWarning(
        "You called FindStoredComponent without asset database and the internal id is not 0, please pass "
        "asset "
        "database so we can find you r component!");
    return nullptr;
  }
  _component = As<Component>(assetDatabase->FindObjectFromRuntimeIdentifier(_runtimeIdentifier));
  return _component;
}

void RComponent::SerializeRComponent(SerializationTree& tree) const {
  // Without a live component the last known number is written again, so the reference outlives a
  // save made while its room is not loaded.
  if (_component) _runtimeIdentifier = tree.GetAssetDatabase().GetIdentifier(_component.InstanceId());
  tree.writer.WriteField(kIdentifierKey, _runtimeIdentifier);
}

void RComponent::DeserializeRComponent(DeserializationTree& tree, std::int32_t end) {
  while (tree.reader.InObject(end)) {
    if (tree.reader.ReadInt() == kIdentifierKey) {
      _runtimeIdentifier = tree.reader.ReadField<std::int32_t>();
    } else {
      // Unknown keys are skipped whole, which keeps the reader at the start of the next key.
      tree.reader.IgnoreField();
    }
  }
  _component = nullptr;
  if (_runtimeIdentifier == 0) return;
  _component =
      As<Component>(tree.GetObjectDependency(_runtimeIdentifier, DeserializeLoadFlags::DependencyLoad));
}
