#pragma once

#include <cstdint>

#include "engine/objects/SceneObject.h"

// The records that hold a hierarchy together.

class DeserializationTree;
class SerializationTree;

namespace SceneObjectSerialization {
void SerializeSceneObject(Object* object, SerializationTree& tree);
void DeserializeSceneObject(Object* object, DeserializationTree& tree, std::int32_t end);
}  // namespace SceneObjectSerialization

// Without keys: children, place, scale, rotation.
namespace TransformSerialization {
void SerializeTransform(Object* object, SerializationTree& tree);
void DeserializeTransform(Object* object, DeserializationTree& tree, std::int32_t end);
// With its local values. One that would stand too deep for the engine stays where it is.
void Attach(SceneObject* child, SceneObject* parent);
}  // namespace TransformSerialization
