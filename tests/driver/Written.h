#pragma once

#include <string>

#include "engine/objects/SceneObject.h"

// As content would write it; references by name.
std::string Written(const void* value, const ValueType& type);

// The path from the room down.
std::string PathOf(const SceneObject* object);

// What "Bell.rest" says there. Throws when there is no such thing.
std::string WrittenField(const SceneObject* object, const std::string& classAndField);

// In one line, with quotes. Empty when it is no sign.
std::string WrittenText(const SceneObject* object);
