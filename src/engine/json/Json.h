#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// A value of a JSON text, with its name in the record around it and its place.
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
};

// Something in a text that parses cannot be used.
struct JsonError : std::runtime_error {
  JsonError(const Json& where, const std::string& message) : std::runtime_error(message), at(&where) {}
  const Json* at;
};
