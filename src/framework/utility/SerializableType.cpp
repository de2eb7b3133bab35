/*
 * Keeps a type as its number and finds the pointer again when it is first asked for.
 * SetSerializedType sets both, and Parse goes through it.
 */
#include "framework/utility/SerializableType.h"

#include <stdexcept>

#include "framework/utility/TypeExtensions.h"

const ValueType* SerializableType::SerializedType() const {
  // A number that no type has leaves the pointer null, so the next call searches again.
  if (!_serializedType && _typeId != 0) _serializedType = TypeExtensions::GetTypeFromID(_typeId);
  return _serializedType;
}

void SerializableType::SetSerializedType(const ValueType* type) {
  _serializedType = type;
  _typeId = TypeExtensions::GetTypeID(type);
}

void SerializableType::Parse(const std::string& name) {
  const ClassInfo* type = Classes::Find(name);
  if (!type) throw std::invalid_argument("there is no class " + name);
  SetSerializedType(type->value);
}
