#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/reflection/Reflection.h"

// The fields of a class as saves know them, made from its class table: no class has a list of its own. A
// field's key is the hash of its name and the word for its type.

class DeserializationTree;
class SerializationTree;

// What lies behind a field's key.
enum class Form {
  Plain,  // as in memory
  Color,  // alpha first
  String,
  Reference,  // left out when it never pointed at anything
  Record,     // its own fields
  Maybe,      // std::optional and std::shared_ptr: none is null
  PlainList,
  BoolList,
  StringList,
  ReferenceList,
  RecordList,
  HolderList,  // the constants of a designer's listener: left out when there are none
  Keyframes,
};

struct StoredField {
  std::int32_t key;
  Form form;
  std::string keyWord;
  const Field* field;
};

class StoredClass {
 public:
  // Made at the first use and kept. Throws when two fields have one key.
  static const StoredClass& Of(const ClassInfo& type);

  // A class's own fields first, then what it inherits and may see, then what bases keep to themselves, the
  // nearest base first.
  std::vector<StoredField> fields;
  // What designers set on the engine's components and the format has no place for, such as all of a particle
  // system. It stands behind the others, and older games skip it.
  std::vector<StoredField> additions;

  // Fields may come in any order, but mostly come in this one: `next` is where to look first.
  const StoredField* Find(std::int32_t key, std::size_t& next) const;

 private:
  explicit StoredClass(const ClassInfo& type);
  void Add(std::vector<StoredField>& to, const Field& field, std::int32_t key);
};

Form FormOf(const ValueType& type);
std::string KeyWordOf(const ValueType& type);

// A single value, as a field of its type would have it.
void WriteValue(std::int32_t key, const ValueType& type, const void* value, SerializationTree& tree);
void ReadValue(const ValueType& type, void* value, DeserializationTree& tree);

void WriteFields(const void* object, const ClassInfo& type, SerializationTree& tree);
// Up to `end`. What the file does not say stays as it is.
void ReadFields(void* object, const ClassInfo& type, DeserializationTree& tree, std::int32_t end);
