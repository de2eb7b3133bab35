/*
 * Stores a parsed JSON tree in C++ values by following their class tables. Json::Read parses the
 * text and hands the root to RecordReader; ReadFields finds the field for a name, and Read picks
 * by the field's kind how to check and store, coming back to itself for elements and inner
 * records. Whatever does not fit goes to Refuse: the base class throws there, while RecordReader
 * logs and returns, so code that calls it has to be right in both cases.
 */
#include "engine/json/JsonReader.h"

#include <cmath>
#include <limits>

#include "engine/log/Log.h"
#include "engine/objects/Ref.h"
#include "engine/reflection/ValueTypes.h"

namespace {

constexpr int kMostWarnings = 100;         // of one text
constexpr std::size_t kMostLetters = 200;  // of a value in a warning

std::string Written(const Json& json) {
  switch (json.kind) {
    case Json::Kind::None:
      return "null";
    case Json::Kind::Bool:
      return json.integer ? "true" : "false";
    case Json::Kind::Integer:
      return std::to_string(json.integer);
    case Json::Kind::Real: {
      char text[32];
      std::snprintf(text, sizeof text, "%.9g", json.real);
      return text;
    }
    case Json::Kind::Text:
      return '"' + Beginning(json.text) + '"';
    case Json::Kind::List:
      return "a list";
    case Json::Kind::Record:
      return "a record";
  }
  return {};
}

template <class T>
bool Store(std::int64_t number, void* value) {
  // For an unsigned byte 255 is stored, while 256 and -1 leave the value as it was.
  if (number < std::numeric_limits<T>::min() || number > std::numeric_limits<T>::max()) return false;
  *static_cast<T*>(value) = static_cast<T>(number);
  return true;
}

// Reads what Json::Write has written.
class RecordReader : public JsonReader {
 public:
  explicit RecordReader(const Json& root) : _root(root) {}

 private:
  void ReadReference(const Json& json, void* reference, const ClassInfo& wanted) override {
    const Json* hash = json.Find("instanceID");
    Object* asset = nullptr;
    // Number 0 or no "instanceID" means no asset and gives no warning. A number that no asset
    // answers to warns, and the reference is emptied as well.
    if (hash && hash->integer) {
      if (Json::findAsset) asset = Json::findAsset(std::int32_t(hash->integer), wanted);
      if (!asset) Refuse(json, "no " + std::string(wanted.name) + " has this name any more");
    }
    References::Set(reference, wanted, asset);
  }
  void Refuse(const Json& json, const std::string& message) override {
    // The cut comes before PathTo, which searches the tree from the root each time. Warning 100 is
    // still logged and followed by "and so on"; later ones are only counted.
    if (++_refused > kMostWarnings) return;
    Log::Warning("JSON: " + _root.PathTo(json) + " in line " + std::to_string(json.line) + ": " + message);
    if (_refused == kMostWarnings) Log::Warning("JSON: and so on");
  }

  const Json& _root;
  int _refused = 0;
};

std::string UnknownName(const Json& json, const EnumInfo& type) {
  std::vector<std::string_view> names;
  for (const EnumInfo::Value& known : type.values) names.push_back(known.name);
  return Written(json) + " is no " + std::string(type.name) + SuggestionOrAll(json.text, names);
}

}  // namespace

void Json::Read(std::string_view text, void* record, const ClassInfo& type) {
  if (text.find_first_not_of(" \t\r\n") == text.npos) return;
  // Parsed in full before the first field is touched, so a syntax error leaves the record as it
  // was. The tree has to live as long as the reader, which keeps a reference to its root.
  const Json json = Parse(text);
  if (json.kind != Kind::Record) throw std::runtime_error(Written(json) + " is no JSON record");
  RecordReader(json).ReadFields(json, record, type);
}

void JsonReader::Read(const Json& json, void* value, const ValueType& type) {
  switch (type.kind) {
    case Kind::Bool:
      if (json.kind != Json::Kind::Bool) return Refuse(json, Written(json) + " is neither true nor false");
      *static_cast<bool*>(value) = json.integer;
      break;
    case Kind::Byte:
    case Kind::Int:
    case Kind::UInt:
    case Kind::Long:
      return ReadInteger(json, value, type);
    case Kind::Float:
    case Kind::Double:
      return ReadReal(json, value, type);
    case Kind::String:
      if (json.kind != Json::Kind::Text && json.kind != Json::Kind::None) {
        return Refuse(json, Written(json) + " is no text");
      }
      *static_cast<std::string*>(value) = json.text;
      break;
    case Kind::Enum:
      return ReadEnum(json, value, *type.enumeration);
    case Kind::Record:
      return json.kind == Json::Kind::Record ? ReadFields(json, value, *type.record)
                                             : ReadShortRecord(json, value, *type.record);
    case Kind::List:
      return ReadList(json, value, type);
    case Kind::Optional:
    case Kind::Shared: {
      if (json.kind == Json::Kind::None) return type.reset(value);
      // A value that is there already is read into, so those of its fields that the text does not
      // name survive; only when there is none is one made first.
      void* held = type.get(value);
      return Read(json, held ? held : type.emplace(value), *type.element);
    }
    case Kind::Reference:
      return ReadReference(json, value, *type.record);
    case Kind::Other:
      break;  // only passed to methods
  }
}

void JsonReader::ReadFields(const Json& record, void* owner, const ClassInfo& type) {
  for (const Json& item : record.items) {
    // "tags+" is looked up as "tags": the flag counts as 1 in the length. The plus makes sense for
    // lists only; on another field the item goes to OnUnknownField like an unknown name.
    const bool isMore = item.name.ends_with('+');
    const Field* field = type.FindField(std::string_view(item.name).substr(0, item.name.size() - isMore));
    if (!field || (isMore && field->type->kind != Kind::List)) {
      OnUnknownField(item, type);
    } else if (isMore) {
      ReadList(item, field->In(owner), *field->type, field->type->count(field->In(owner)));
    } else {
      Read(item, field->In(owner), *field->type);
    }
  }
  // Runs once all items are stored, for inner records before the outer one, and not when Refuse
  // has thrown.
  if (type.afterDeserialize) type.afterDeserialize(owner);
}

void JsonReader::ReadInteger(const Json& json, void* value, const ValueType& type) {
  if (json.kind != Json::Kind::Integer) return Refuse(json, Written(json) + " is no whole number");
  // Byte covers two C++ types, told apart by the address of their table: -1 fits a signed char and
  // is refused for the other.
  const bool fits = type.kind == Kind::Long            ? Store<std::int64_t>(json.integer, value)
                    : type.kind == Kind::Int           ? Store<std::int32_t>(json.integer, value)
                    : type.kind == Kind::UInt          ? Store<std::uint32_t>(json.integer, value)
                    : &type == &valueType<signed char> ? Store<std::int8_t>(json.integer, value)
                                                       : Store<std::uint8_t>(json.integer, value);
  if (!fits) Refuse(json, Written(json) + " is too large or too small here");
}

void JsonReader::ReadReal(const Json& json, void* value, const ValueType& type) {
  double number = json.real;
  // JSON has no numbers for these three, so Json::Write puts them in quotes.
  if (json.kind == Json::Kind::Text && (json.text == "Infinity" || json.text == "-Infinity")) {
    number = json.text.front() == '-' ? -INFINITY : INFINITY;
  } else if (json.kind == Json::Kind::Text && json.text == "NaN") {
    number = NAN;
  } else if (json.kind != Json::Kind::Integer && json.kind != Json::Kind::Real) {
    return Refuse(json, Written(json) + " is no number");
  } else if (type.kind == Kind::Float && std::isinf(float(number))) {
    return Refuse(json, Written(json) + " is too large or too small here");
  }
  if (type.kind == Kind::Float) {
    *static_cast<float*>(value) = float(number);
  } else {
    *static_cast<double*>(value) = number;
  }
}

void JsonReader::ReadEnum(const Json& json, void* value, const EnumInfo& type) {
  // This is 0 for a name or a list, so flags are joined onto nothing: names for 1 and 4 give 5,
  // which type.Has must still accept.
  std::int64_t number = json.integer;
  bool isKnown = json.kind == Json::Kind::Integer;
  if (json.kind == Json::Kind::Text || json.kind == Json::Kind::List) {  // a name, or those of several flags
    const bool isList = json.kind == Json::Kind::List;
    for (const Json& name : isList ? std::span(json.items) : std::span(&json, 1)) {
      const auto named = type.Find(name.text);
      if (!named) return Refuse(name, UnknownName(name, type));
      number |= *named;
    }
    isKnown = true;
  }
  if (!isKnown || !type.Has(number)) return Refuse(json, Written(json) + " is no " + std::string(type.name));
  const bool fits = type.size == 1 ? Store<std::uint8_t>(number, value) : Store<std::int32_t>(number, value);
  if (!fits) Refuse(json, Written(json) + " is no " + std::string(type.name));
}

void JsonReader::ReadList(const Json& json, void* list, const ValueType& type, std::size_t kept) {
  if (json.kind != Json::Kind::List && json.kind != Json::Kind::None)
    return Refuse(json, Written(json) + " is no list");
  // Shrinking first drops the old elements, which would otherwise pass on their fields to the new
  // ones. A list of three read from two items goes 3, 0, 2; with "name+" it goes 3, 3, 5 and the
  // items land at 3 and 4.
  type.resize(list, kept);
  type.resize(list, kept + json.items.size());
  for (std::size_t i = 0; i < json.items.size(); ++i) {
    // Packed bools have no address to read into, so each goes through a local one; a refused item
    // becomes false.
    if (type.setBool) {
      bool value = false;
      Read(json.items[i], &value, *type.element);
      type.setBool(list, kept + i, value);
    } else {
      Read(json.items[i], type.at(list, kept + i), *type.element);
    }
  }
}

void JsonReader::ReadShortRecord(const Json& json, void*, const ClassInfo& type) {
  Refuse(json, Written(json) + " is no " + std::string(type.name));
}

void JsonReader::OnUnknownField(const Json&, const ClassInfo&) {}

// JsonError points into the tree, so the tree must still exist where the error is caught and `at`
// is used.
void JsonReader::Refuse(const Json& json, const std::string& message) { throw JsonError(json, message); }

std::string Listed(std::span<const std::string_view> names) {
  std::string text;
  for (std::string_view name : names) text.append(text.empty() ? "" : ", ").append(name);
  return text;
}

std::string Beginning(std::string_view text) {
  if (text.size() <= kMostLetters) return std::string(text);
  // Counted in bytes. If a two-byte UTF-8 letter fills 199 and 200, text[200] is its second byte,
  // `end` steps back to 199 and the letter is left out whole.
  std::size_t end = kMostLetters;
  while (end > 0 && (text[end] & 0xC0) == 0x80) --end;  // not within a letter
  return std::string(text.substr(0, end)) + "...";
}

std::string Suggestion(std::string_view typed, std::span<const std::string_view> known) {
  const std::string_view nearest = Classes::NearestName(typed, known);
  return nearest.empty() ? "" : "; did you mean \"" + std::string(nearest) + "\"?";
}

std::string SuggestionOrAll(std::string_view typed, std::span<const std::string_view> known) {
  const std::string suggestion = Suggestion(typed, known);
  return suggestion.empty() ? "; there are " + Listed(known) : suggestion;
}
