/*
 * Turns a record into JSON text by walking its class table. WriteRecord and WriteList frame their
 * contents with Open and Close and start each item with BeginItem; Write picks the form by kind
 * and comes back to them for what is nested. Those three helpers share one flag and one depth,
 * from which commas, line breaks and indentation follow, so no item may be appended without
 * BeginItem.
 */
#include <charconv>
#include <cmath>
#include <nlohmann/json.hpp>

#include "engine/json/Json.h"
#include "engine/maths/Lists.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"
#include "engine/reflection/Hash.h"
#include "engine/reflection/ValueTypes.h"

namespace {

// The only float whose shortest text comes back as its neighbour when it is read as a double first.
constexpr float kMisread = 7.038531e-26f;

class Writer {
 public:
  explicit Writer(Json::Style style) : _isPretty(style == Json::Style::Pretty) {}

  std::string text;

  void WriteRecord(const void* record, const ClassInfo& type, const nlohmann::ordered_json& more = {}) {
    // The hook fills fields that exist only to be stored.
    if (type.beforeSerialize) type.beforeSerialize(const_cast<void*>(record));
    Open('{');
    WriteFields(record, type);
    for (const auto& [name, value] : more.items()) {
      // Old names that are fields have just been written with their present value; a second copy
      // further on would win when read.
      if (IsField(name, type)) continue;
      BeginItem();
      WriteText(name);
      text += ':' + value.dump();
    }
    Close('}');
  }

 private:
  static bool IsField(std::string_view name, const ClassInfo& type) {
    return Contains(type.fields, name, &Field::name) || (type.Base() && IsField(name, *type.Base()));
  }

  void WriteFields(const void* record, const ClassInfo& type) {
    if (type.Base()) WriteFields(record, *type.Base());
    for (const Field& field : type.fields) {
      BeginItem();
      WriteText(field.name);
      text += _isPretty ? ": " : ":";
      Write(field.In(record), *field.type);
    }
  }

  void Write(const void* value, const ValueType& type) {
    switch (type.kind) {
      case Kind::Bool:
        text += *static_cast<const bool*>(value) ? "true" : "false";
        break;
      case Kind::Byte:
        &type == &valueType<signed char> ? WriteInteger<std::int8_t>(value)
                                         : WriteInteger<std::uint8_t>(value);
        break;
      case Kind::Int:
        return WriteInteger<std::int32_t>(value);
      case Kind::UInt:
        return WriteInteger<std::uint32_t>(value);
      case Kind::Long:
        return WriteInteger<std::int64_t>(value);
      case Kind::Enum:
        // Enums go out as numbers, which ReadEnum takes as well as names.
        return type.size == 1 ? WriteInteger<std::uint8_t>(value) : WriteInteger<std::int32_t>(value);
      case Kind::Float:
        return WriteReal(*static_cast<const float*>(value));
      case Kind::Double:
        return WriteReal(*static_cast<const double*>(value));
      case Kind::String:
        return WriteText(*static_cast<const std::string*>(value));
      case Kind::Record:
        return WriteRecord(value, *type.record);
      case Kind::List:
        return WriteList(value, type);
      case Kind::Optional:
      case Kind::Shared:
        if (const void* held = type.get(value)) return Write(held, *type.element);
        text += "null";
        break;
      case Kind::Reference: {
        // An empty reference, or one to something that is no Asset, is written as 0, which reads
        // back as none.
        const Asset* asset = As<Asset>(References::Get(value));
        Open('{');
        BeginItem();
        text += _isPretty ? "\"instanceID\": " : "\"instanceID\":";
        text += std::to_string(asset ? GetInt32Hash(asset->name) : 0);
        return Close('}');
      }
      case Kind::Other:
        break;  // only passed to methods
    }
  }

  void WriteList(const void* list, const ValueType& type) {
    Open('[');
    for (std::size_t i = 0; i < type.count(list); ++i) {
      BeginItem();
      if (type.getBool) {
        text += type.getBool(list, i) ? "true" : "false";
      } else {
        Write(type.at(const_cast<void*>(list), i), *type.element);
      }
    }
    Close(']');
  }

  template <class T>
  void WriteInteger(const void* value) {
    // std::to_string widens a byte to int, so 65 comes out as digits and not as a letter.
    text += std::to_string(*static_cast<const T*>(value));
  }

  // The shortest text that reads back as the same number.
  template <class T>
  void WriteReal(T number) {
    if (std::isnan(number)) {
      text += "\"NaN\"";
    } else if (std::isinf(number)) {
      text += number < 0 ? "\"-Infinity\"" : "\"Infinity\"";
    } else {
      char digits[32];
      // Without a precision std::to_chars gives the shortest digits for the type it is passed, so
      // the one exception is written as a double, with more digits. The longest double takes 24
      // characters.
      const auto [end, error] = std::abs(number) == kMisread
                                    ? std::to_chars(digits, std::end(digits), double(number))
                                    : std::to_chars(digits, std::end(digits), number);
      const std::string_view written(digits, end);
      text += written;
      // 3 becomes 3.0 and so stays a Real when parsed; 1e+20 needs nothing.
      if (written.find_first_of(".e") == written.npos) text += ".0";
    }
  }

  void WriteText(std::string_view value) {
    // Letters beyond ASCII stay as they are. Bytes that are no UTF-8 are replaced; the default
    // would throw and lose the whole text.
    text += nlohmann::json(value).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
  }

  void Open(char bracket) {
    text += bracket;
    _isFirst = true;
    ++_depth;
  }
  void BeginItem() {
    if (!std::exchange(_isFirst, false)) text += ',';
    BeginLine();
  }
  void Close(char bracket) {
    --_depth;
    // One flag serves all depths. In [[],1] the inner Open sets it, Close finds it still set and
    // writes [] without a line break, and clearing it here makes the outer list put a comma before
    // 1.
    if (!std::exchange(_isFirst, false)) BeginLine();
    text += bracket;
  }
  void BeginLine() {
    if (_isPretty) text.append(1, '\n').append(_depth * 4, ' ');
  }

  const bool _isPretty;
  bool _isFirst = true;
  std::size_t _depth = 0;
};

}  // namespace

std::string Json::Write(const void* record, const ClassInfo& type, Style style, std::string_view oldText) {
  Writer writer(style);
  // The last argument turns exceptions off: text that is empty or no JSON gives a discarded value,
  // which is no object, and nothing is added.
  const auto old = nlohmann::ordered_json::parse(oldText, nullptr, false);
  writer.WriteRecord(record, type, old.is_object() ? old : nlohmann::ordered_json());
  return std::move(writer.text);
}
