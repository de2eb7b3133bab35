#pragma once

#include <cstdint>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class DeserializationTree;
class RuntimeAssetDatabase;
class SerializationTree;

// Refers to a component that may be in a room that is not loaded: it keeps the component's number in saves.
class STORED RComponent {
 public:
  RComponent() = default;
  explicit RComponent(Component* component) : _component(component) {}

  bool HasIdentifier() const { return _component || _runtimeIdentifier != 0; }
  std::int32_t RuntimeIdentifier() const { return _runtimeIdentifier; }
  void SetStoredComponent(Component* component);
  // nullptr while it is not loaded. Without a database only a component that has been found before is known.
  Component* FindStoredComponent(const RuntimeAssetDatabase* assetDatabase);

  void SerializeRComponent(SerializationTree& tree) const;
  void DeserializeRComponent(DeserializationTree& tree, std::int32_t end);

 private:
  STORED mutable std::int32_t _runtimeIdentifier = 0;
  NOT_STORED Ref<Component> _component;
};
