#pragma once

#include "engine/json/Json.h"
#include "engine/reflection/Reflection.h"

// Puts JSON into values that the class tables describe. What is said in another way by designers than by
// programs is up to derived classes.
class JsonReader {
 public:
  virtual ~JsonReader() = default;

  // Lists are replaced whole, or get more with "name+"; in records, what the text does not name keeps its
  // value.
  void Read(const Json& json, void* value, const ValueType& type);
  void ReadFields(const Json& record, void* owner, const ClassInfo& type);

 protected:
  virtual void ReadReference(const Json& json, void* reference, const ClassInfo& wanted) = 0;
  // A record that is not written as one.
  virtual void ReadShortRecord(const Json& json, void* record, const ClassInfo& type);
  virtual void OnUnknownField(const Json& json, const ClassInfo& type);  // ignored unless overridden
  // The value cannot be used. Throws unless overridden; a reader that goes on leaves the field as it was.
  virtual void Refuse(const Json& json, const std::string& message);

 private:
  void ReadInteger(const Json& json, void* value, const ValueType& type);
  void ReadReal(const Json& json, void* value, const ValueType& type);
  void ReadEnum(const Json& json, void* value, const EnumInfo& type);
  void ReadList(const Json& json, void* list, const ValueType& type, std::size_t kept = 0);
};

// "; did you mean "rest"?" when one of the known names is close to what was typed.
std::string Suggestion(std::string_view typed, std::span<const std::string_view> known);
std::string SuggestionOrAll(std::string_view typed, std::span<const std::string_view> known);
std::string Listed(std::span<const std::string_view> names);  // "one, two, three"
std::string Beginning(std::string_view text);  // of what may go on for ever, enough for the log
