#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflection/Reflection.h"

// A value of a JSON text, with its name in the record around it and its place.
//
// Whole records go through text in one step: `Json::Write(save)`, `Json::Read(text, save)`. Keys are the
// names of fields, those of the base class first.
struct Json {
  enum class Kind : std::uint8_t { None, Bool, Integer, Real, Text, List, Record };

  Kind kind = Kind::None;
  int line = 0;
  std::int64_t integer = 0;  // Bool: 0 or 1
  double real = 0;           // Integer too
  std::string text;
  std::string name;
  std::vector<Json> items;  // of a list or a record, in the order of the text

  // Comments are allowed. Throws std::runtime_error, which tells line and column.
  static Json Parse(std::string_view text);

  const Json* Find(std::string_view itemName) const;
  // How a value inside is reached from here: "objects[3].components[1]".
  std::string PathTo(const Json& inside) const;

  enum class Style { Compact, Pretty };
  template <class T>
  static std::string Write(const T& record, Style style = Style::Compact) {
    return Write(&record, ClassFor(record), style, {});
  }
  // The same for one that several versions of a program write: whatever the old text says beyond what this
  // one knows is kept.
  template <class T>
  static std::string WriteOver(std::string_view oldText, const T& record) {
    return Write(&record, ClassFor(record), Style::Compact, oldText);
  }

  // What the text does not name keeps its value, and so does what it names with a value that does not fit,
  // with a warning. Empty text changes nothing; text that is no JSON record throws and changes nothing.
  template <class T>
  static void Read(std::string_view text, T& record) {
    Read(text, &record, ClassFor(record));
  }

  // A reference to an asset is written as the hash of its name. Whoever knows all assets finds it again.
  static inline Object* (*findAsset)(std::int32_t nameHash, const ClassInfo& wanted) = nullptr;

 private:
  template <class T>
  static const ClassInfo& ClassFor(const T& record) {
    if constexpr (requires { record.Class(); }) {
      return record.Class();
    } else {
      return ClassOf<T>::info;
    }
  }
  static std::string Write(const void* record, const ClassInfo& type, Style style, std::string_view oldText);
  static void Read(std::string_view text, void* record, const ClassInfo& type);
};

// Something in a text that parses cannot be used.
struct JsonError : std::runtime_error {
  JsonError(const Json& where, const std::string& message) : std::runtime_error(message), at(&where) {}
  const Json* at;
};
