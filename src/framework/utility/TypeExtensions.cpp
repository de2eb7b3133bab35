/*
 * Turns a type into a number by a hash of its name, and a number back into a type through a table
 * of all known classes and enumerations. Both ways use Number, so they agree.
 */
#include "framework/utility/TypeExtensions.h"

#include <stdexcept>
#include <string>
#include <unordered_map>

#include "engine/reflection/Hash.h"

namespace TypeExtensions {
namespace {

// Types of the engine have no namespace; for the others the first one names the module.
std::int64_t Number(std::string_view fullName) {
  // "Game.UI.Panel" is hashed as "GameGame.UI.Panel", and "Sprite" as "EngineSprite".
  const std::size_t end = fullName.find('.');
  const std::string_view module = end == std::string_view::npos ? "Engine" : fullName.substr(0, end);
  return GetInt64Hash(std::string(module) + std::string(fullName));
}

struct Types {
  std::unordered_map<std::int64_t, const ValueType*> byId;

  Types() {
    std::unordered_map<std::int64_t, std::string_view> names;
    const auto add = [&](std::string_view name, const ValueType* type) {
      const std::int64_t id = Number(name);
      const auto [known, isNew] = names.emplace(id, name);
      // Two types with one number could not be told apart when read back, so the table refuses to
      // be built.
      if (!isNew) {
        throw std::logic_error("the types " + std::string(known->second) + " and " + std::string(name) +
                               " have one number in saves");
      }
      byId.emplace(id, type);
    };
    for (const ClassInfo* type : Classes::All()) add(type->name, type->value);
    for (const EnumInfo* type : Classes::Enumerations()) add(type->name, type->value);
  }
};

}  // namespace

std::int64_t GetTypeID(const ClassInfo& type) { return Number(type.name); }

std::int64_t GetTypeID(const ValueType* type) {
  if (!type) return 0;
  if (type->enumeration) return Number(type->enumeration->name);
  return type->record ? GetTypeID(*type->record) : 0;
}

const ValueType* GetTypeFromID(std::int64_t id) {
  // Built at the first search, so the classes have to be registered by then; later ones are not
  // found.
  static const Types types;
  const auto found = types.byId.find(id);
  return found == types.byId.end() ? nullptr : found->second;
}

}  // namespace TypeExtensions
