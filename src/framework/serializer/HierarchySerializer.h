#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <vector>

#include "framework/serializer/DeserializationTree.h"
#include "framework/serializer/SerializationTree.h"

// What a child leaves in a room: whole hierarchies in one stream. A list of the roots, the count of records,
// the records, and behind them whatever was appended later, such as a toy that was carried in from another
// room.
namespace HierarchySerializer {

void SerializeSceneObjects(Stream& stream, SerializationWriter& writer, RuntimeAssetDatabase& database,
                           std::span<SceneObject* const> roots);

struct Loaded {
  std::vector<SceneObject*> roots;  // nullptr where one is missing
  std::vector<ObjectDeserializeData> records;
  bool isWhole = true;  // see DeserializationTree
};
// `unlinked` takes the topmost of the appended objects, or is nullptr when they are to stay where they are.
Loaded DeserializeSceneObjects(SerializationReader& reader, RuntimeAssetDatabase& database,
                               std::vector<SceneObject*>* unlinked);
// Some of them only.
Loaded DeserializePartSceneObjects(SerializationReader& reader, RuntimeAssetDatabase& database,
                                   std::span<const std::int32_t> identifiers);

bool RemoveIdentifiersFromSceneObjects(SerializationReader& reader,
                                       const std::function<bool(std::int32_t)>& isRemoved);

// What happens between the roots and the end of a load.
void LoadComponentsWithoutUnlinked(DeserializationTree& tree);
void LoadComponents(DeserializationTree& tree, std::vector<SceneObject*>* unlinked,
                    bool loadComponentsInitially);

}  // namespace HierarchySerializer
