#pragma once

#include <cstdint>

#include "engine/reflection/Reflection.h"

// A type is known by its ValueType; the type of an object's class is that of a pointer to it.
//
// Saves name types by a number that is the same in every build and in all games that share a save: the hash
// of a module's name and the type's full name. Neither may ever change.
namespace TypeExtensions {

std::int64_t GetTypeID(const ValueType* type);    // 0 for one that has none
const ValueType* GetTypeFromID(std::int64_t id);  // nullptr for a number that no type has

std::int64_t GetTypeID(const ClassInfo& type);

}  // namespace TypeExtensions
