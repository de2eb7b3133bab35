/*
 * Writes hierarchies as a list of root identifiers followed by the records of a SerializationTree,
 * and reads them back through a DeserializationTree. Each function that reads has to get past the
 * list first, since the records lie behind it. A full load takes the roots, then orphans and
 * components in a callback; if the caller wants unlinked objects, appended scene objects follow
 * and components get a second pass.
 */
#include "framework/serializer/HierarchySerializer.h"

#include "engine/maths/Lists.h"
#include "framework/files/Stream.h"
#include "framework/serializer/RuntimeAssetDatabase.h"

namespace HierarchySerializer {

void SerializeSceneObjects(Stream& stream, SerializationWriter& writer, RuntimeAssetDatabase& database,
                           std::span<SceneObject* const> roots) {
  std::vector<std::int32_t> identifiers;
  for (const SceneObject* root : roots) identifiers.push_back(database.GetIdentifier(root->InstanceId()));
  writer.Clear();
  writer.WriteArray(std::span<const std::int32_t>(identifiers));
  // The list has to be in the stream before the tree adds its records, or a reader would take
  // records for roots.
  writer.FlushContent(stream);
  SerializationTree(writer, database).WriteObjects(stream, roots, true);
}

Loaded DeserializeSceneObjects(SerializationReader& reader, RuntimeAssetDatabase& database,
                               std::vector<SceneObject*>* unlinked) {
  auto identifiers = reader.ReadArrayField<std::int32_t>().value_or(std::vector<std::int32_t>());
  std::erase_if(identifiers, [](std::int32_t identifier) { return identifier < 0; });  // the file's mark
  DeserializationTree tree(reader, database);
  auto roots = tree.LoadObjects(identifiers, [&](DeserializationTree&) {
    tree.LoadOrphans();
    LoadComponents(tree, unlinked, true);
  });
  return {std::move(roots), std::move(tree.Records()), tree.IsWhole()};
}

Loaded DeserializePartSceneObjects(SerializationReader& reader, RuntimeAssetDatabase& database,
                                   std::span<const std::int32_t> identifiers) {
  reader.ReadArrayField<std::int32_t>();  // the roots
  DeserializationTree tree(reader, database);
  auto roots = tree.LoadObjects(identifiers, LoadComponentsWithoutUnlinked);
  return {std::move(roots), std::move(tree.Records()), tree.IsWhole()};
}

bool RemoveIdentifiersFromSceneObjects(SerializationReader& reader,
                                       const std::function<bool(std::int32_t)>& isRemoved) {
  reader.IgnoreField();  // the roots: a length and its content
  return DeserializationTree::RemoveObjects(reader, isRemoved);
}

void LoadComponentsWithoutUnlinked(DeserializationTree& tree) {
  tree.LoadAllObjectsOfType(ClassOf<Component>::info);
}

void LoadComponents(DeserializationTree& tree, std::vector<SceneObject*>* unlinked,
                    bool loadComponentsInitially) {
  if (loadComponentsInitially) LoadComponentsWithoutUnlinked(tree);
  if (!unlinked) return;

  // Marked in a pass of their own, because loading one object can ask the tree for others further
  // on.
  for (ObjectDeserializeData& record : tree.Records()) record.loadOverflow = true;
  std::vector<SceneObject*> appended;
  for (ObjectDeserializeData& record : tree.Records()) {
    // What remains is not loaded yet, or is overflow that something else has already loaded.
    if (record.wasDeserialized && !record.isOverflow) continue;
    if (&record.GetObjectType() != &ClassOf<SceneObject>::info) continue;
    auto* object = As<SceneObject>(tree.GetObject(record, DeserializeLoadFlags::RootObjectLoad));
    if (object) appended.push_back(object);
  }
  // Those that came to stand below another one are part of it.
  const auto isPart = [&appended](const SceneObject* object) {
    for (const Transform* at = object->transform->Parent(); at; at = at->Parent()) {
      if (Contains(appended, at->object)) return true;
    }
    return false;
  };
  for (SceneObject* object : appended) {
    // Asked only when the list is complete: a toy at index 0 may hang below a box at index 1, and
    // then only the box is handed over.
    if (object->scene && !isPart(object)) unlinked->push_back(object);
  }
  // Without ForceLoad a component gets no object while its owner is absent, so those of appended
  // owners need this second pass.
  LoadComponentsWithoutUnlinked(tree);
}

}  // namespace HierarchySerializer
