#pragma once

#include <cstdint>
#include <string>

#include "engine/reflection/Reflection.h"

// A type that a designer chose. Converts from and to the type itself; none is nullptr.
class STORED SerializableType {
 public:
  SerializableType() = default;
  SerializableType(const ValueType* type) { SetSerializedType(type); }
  virtual ~SerializableType() = default;

  const ValueType* SerializedType() const;
  void SetSerializedType(const ValueType* type);
  void Parse(const std::string& name);  // as written in content
  operator const ValueType*() const { return SerializedType(); }

  // Which types designers may choose.
  virtual bool FilterType(const ValueType*) const { return true; }

 private:
  STORED std::int64_t _typeId = 0;
  mutable const ValueType* _serializedType = nullptr;
};
