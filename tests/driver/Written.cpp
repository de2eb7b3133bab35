/*
 * Turns values of the game into short text, guided by the type information of the reflection.
 * Written chooses by kind and calls itself for what lists, records and optional values hold.
 * References are not followed but named, so objects that refer to each other cannot make it run
 * forever. WrittenField looks up one field by class and name on an object's components, and
 * WrittenText uses it to find what a sign says.
 */
#include "tests/driver/Written.h"

#include <cmath>
#include <cstdio>
#include <filesystem>
#include <stdexcept>

#include "engine/controls/Text.h"
#include "engine/controls/TextComponent.h"
#include "engine/maths/Color.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"
#include "engine/scenes/Resources.h"
#include "engine/text/TextMesh.h"
#include "tests/TestGame.h"

namespace {

// Three digits are enough to see a difference, and few enough to be the same on every machine.
std::string Number(double number) {
  char digits[64];
  // What would round to zero becomes 0 first, or -0.0002 would be written with a minus sign.
  std::snprintf(digits, sizeof digits, "%.3f", std::abs(number) < 0.0005 ? 0 : number);
  std::string text = digits;
  // The point stops the erasing, so zeros before it stay: 2.500 becomes 2.5, and 100.000 becomes
  // first "100." and then 100.
  text.erase(text.find_last_not_of('0') + 1);
  if (text.back() == '.') text.pop_back();
  return text;
}

// Channels outside 0 to 1 are clamped, and alpha is added only when it is not full: 1, 0.5, 0
// gives #ff8000, and with an alpha of 0.5 #ff800080.
std::string ColorText(const Color& color) {
  const auto byte = [](float channel) { return int(std::lround(std::clamp(channel, 0.0f, 1.0f) * 255)); };
  char text[16];
  const int length =
      std::snprintf(text, sizeof text, "#%02x%02x%02x", byte(color.r), byte(color.g), byte(color.b));
  if (byte(color.a) < 255)
    std::snprintf(text + length, sizeof text - std::size_t(length), "%02x", byte(color.a));
  return text;
}

// A component is named by the path of its object, so two components of one object look the same.
std::string NameOf(Object* object) {
  if (!object) return "null";
  if (auto* component = As<Component>(object)) return PathOf(component->object);
  if (auto* thing = As<SceneObject>(object)) return PathOf(thing);
  return std::string(object->Name());
}

// Fields of the first base come before the type's own, and the text is passed along so that the
// commas fit across the levels. Further bases are not written.
void AddFields(const void* record, const ClassInfo& type, std::string& text) {
  if (!type.bases.empty()) AddFields(record, *type.bases.front(), text);
  for (const Field& field : type.fields) {
    text += (text.empty() ? "" : ", ") + Written(field.In(record), *field.type);
  }
}

std::string List(const void* list, const ValueType& type) {
  std::string text;
  for (std::size_t i = 0; i < type.count(list); ++i) {
    if (i) text += ", ";
    // Such a list hands out its values instead of their addresses, as a packed list of bools has
    // no address for one element.
    if (type.getBool) {
      text += type.getBool(list, i) ? "true" : "false";
    } else {
      text += Written(type.at(const_cast<void*>(list), i), *type.element);
    }
  }
  return "[" + text + "]";
}

std::string InOneLine(std::string text) {
  // Steps over both characters that replaced the line break.
  for (std::size_t at = 0; (at = text.find('\n', at)) != text.npos; at += 2) text.replace(at, 1, "\\n");
  return text;
}

}  // namespace

std::string Written(const void* value, const ValueType& type) {
  switch (type.kind) {
    case Kind::Bool:
      return *static_cast<const bool*>(value) ? "true" : "false";
    case Kind::Byte:
      return std::to_string(*static_cast<const std::uint8_t*>(value));
    case Kind::Int:
      return std::to_string(*static_cast<const std::int32_t*>(value));
    case Kind::UInt:
      return std::to_string(*static_cast<const std::uint32_t*>(value));
    case Kind::Long:
      return std::to_string(*static_cast<const std::int64_t*>(value));
    case Kind::Float:
      return Number(double(*static_cast<const float*>(value)));
    case Kind::Double:
      return Number(*static_cast<const double*>(value));
    case Kind::String:
      return *static_cast<const std::string*>(value);
    case Kind::Enum: {
      // An enum is read in the width it is stored in; reading four bytes of a one-byte enum would
      // take in its neighbours.
      const std::int64_t number = type.size == 1 ? *static_cast<const std::uint8_t*>(value)
                                                 : *static_cast<const std::int32_t*>(value);
      const std::string_view name = type.enumeration->NameOf(number);
      // A number without a name is written as it is.
      return name.empty() ? std::to_string(number) : std::string(name);
    }
    case Kind::Record: {
      // Has to come before the general case, which would list the channels as fields.
      if (type.record == &ClassOf<Color>::info) return ColorText(*static_cast<const Color*>(value));
      std::string text;
      AddFields(value, *type.record, text);
      return "[" + text + "]";
    }
    case Kind::List:
      return List(value, type);
    case Kind::Optional:
    case Kind::Shared: {
      // Both kinds give the address of what they hold, or null when they are empty.
      const void* held = type.get(value);
      return held ? Written(held, *type.element) : "null";
    }
    case Kind::Reference:
      return NameOf(References::Get(value));
    case Kind::Other:
      break;
  }
  return "?";
}

std::string PathOf(const SceneObject* object) {
  const std::string path = TestGame::PathOf(object);
  if (!object->scene) {  // it is, or belongs to, a template
    // The file, without its extension, takes the place of the topmost name. For a file toys/Bell
    // and the path Bell/Handle this gives toys/Bell/Handle. Without a known file the plain path
    // has to do.
    const SceneObject* top = object->transform->Root()->object;
    std::filesystem::path file = Resources::PathOf(top);
    return file.empty() ? path : file.replace_extension().string() + path.substr(top->name.size());
  }
  return TestGame::NameOf(object->scene) + "/" + path;
}

std::string WrittenField(const SceneObject* object, const std::string& classAndField) {
  // Splits at the last dot, so the name of the class may have dots itself.
  const std::size_t dot = classAndField.rfind('.');
  if (dot == classAndField.npos) throw std::runtime_error(classAndField + " is no CLASS.FIELD");
  const std::string className = classAndField.substr(0, dot), fieldName = classAndField.substr(dot + 1);
  const ClassInfo* wanted = Classes::Find(className);
  if (!wanted) throw std::runtime_error("no class is called " + className);
  for (Component* component : object->Components()) {
    const ClassInfo& type = component->Class();
    // A derived class will do, too, and its own fields can be asked for by the name of the base.
    // The first component that fits decides, even if it lacks the field and a later one has it.
    if (!type.Is(*wanted)) continue;
    // Asked before the fields, so a field called "enabled" cannot be reached here.
    if (fieldName == "enabled") return component->IsEnabled() ? "true" : "false";
    const Field* field = type.FindField(fieldName);
    if (!field) throw std::runtime_error(std::string(type.SimpleName()) + " has no field " + fieldName);
    return InOneLine(Written(field->In(type.fromObject(component)), *field->type));
  }
  throw std::runtime_error(object->name + " has no " + className);
}

std::string WrittenText(const SceneObject* object) {
  for (const char* field : {"TextMesh.text", "Text.text", "TextComponent.text"}) {
    const std::string className(field, std::string_view(field).find('.'));
    for (Component* component : object->Components()) {
      // Looks for the exact class first, because WrittenField throws when an object has no such
      // component. The order of the three names decides when an object has several.
      if (component->Class().SimpleName() == className) return '"' + WrittenField(object, field) + '"';
    }
  }
  return {};
}
