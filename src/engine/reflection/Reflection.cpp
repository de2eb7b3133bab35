/*
 * Collects the tables that rooms hand in and answers questions by name about classes, enumerations
 * and their members. Each ReflectedRoom puts its address into one list while it is constructed.
 * The first look-up builds the Registry out of that list, once, and later ones only read it, so a
 * room constructed after that would stay unknown. Most names are kept as views into the tables,
 * which have to live as long as somebody asks. Searches for members begin at a class and climb
 * through Base().
 */
#include "engine/reflection/Reflection.h"

#include <algorithm>
#include <map>
#include <numeric>
#include <stdexcept>
#include <utility>
#include <vector>

namespace {

// Filled before main by one static object per room.
std::vector<const ReflectedRoom*>& Rooms() {
  // Inside the function, because constructors in other files call this before main in an order
  // that nobody fixes; the list is made when the first of them asks.
  static std::vector<const ReflectedRoom*> rooms;
  return rooms;
}

std::string Lower(std::string_view text) {
  std::string lower(text);
  for (char& letter : lower) {
    if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
  }
  return lower;
}

struct Registry {
  std::vector<const ClassInfo*> all;
  std::vector<const EnumInfo*> enumerations;
  std::map<std::string_view, const ClassInfo*> byName;
  std::map<std::string_view, const ClassInfo*> bySimpleName;  // nullptr where several classes share it
  std::map<std::string, const ClassInfo*> byLowerName;
  std::map<std::string_view, std::string_view> rooms;  // by class

  Registry() {
    for (const ReflectedRoom* room : Rooms()) {
      // Records are listed by every room that uses them, at one address.
      for (const ClassInfo* type : room->classes) {
        // A known name leaves the map as it is, and `known` is then the earlier record: the same
        // address is a repeat, another one is a second class.
        const auto [known, isNew] = byName.emplace(type->name, type);
        if (isNew) {
          rooms[type->name] = room->name;
        } else if (known->second != type) {
          throw std::logic_error("two classes are named " + std::string(type->name) + ", one in " +
                                 std::string(rooms[type->name]) + " and one in " + std::string(room->name));
        }
      }
    }
    std::map<std::string_view, const EnumInfo*> enumerationsByName;
    for (const ReflectedRoom* room : Rooms()) {
      for (const EnumInfo* type : room->enumerations) enumerationsByName.emplace(type->name, type);
    }
    for (const auto& [name, type] : enumerationsByName) enumerations.push_back(type);
    for (const auto& [name, type] : byName) {
      all.push_back(type);
      byLowerName.emplace(Lower(name), type);
      const auto [known, isNew] = bySimpleName.emplace(type->SimpleName(), type);
      // The name stays in the map with nullptr. Were it erased, a third class of this simple name
      // would look like the only one.
      if (!isNew) known->second = nullptr;
    }
  }
};

const Registry& Known() {
  static const Registry registry;
  return registry;
}

template <class Map, class Key>
const ClassInfo* In(const Map& classes, const Key& key) {
  const auto found = classes.find(key);
  return found == classes.end() ? nullptr : found->second;
}

template <class Member>
const Member* Named(std::span<const Member> members, std::string_view name) {
  const auto found = std::ranges::find(members, name, &Member::name);
  return found == members.end() ? nullptr : &*found;
}

// How many letters must be typed, deleted, exchanged or swapped with their neighbour to make one text the
// other.
std::size_t EditDistance(std::string_view from, std::string_view to) {
  std::vector<std::size_t> row(to.size() + 1), above, furtherUp;
  std::iota(row.begin(), row.end(), 0);
  for (std::size_t i = 1; i <= from.size(); ++i) {
    // After i letters of `from`, row[j] is the distance to the first j of `to`; a swap reaches
    // back two rows. For "lapm" and "lamp", at i = j = 4, the last two letters match crosswise, so
    // the result is furtherUp[2] + 1 = 1 instead of 2.
    furtherUp = std::exchange(above, row);
    row[0] = i;
    for (std::size_t j = 1; j <= to.size(); ++j) {
      row[j] = std::min({above[j - 1] + (from[i - 1] != to[j - 1]), row[j - 1] + 1, above[j] + 1});
      const bool isSwapped = i > 1 && j > 1 && from[i - 1] == to[j - 2] && from[i - 2] == to[j - 1];
      if (isSwapped) row[j] = std::min(row[j], furtherUp[j - 2] + 1);
    }
  }
  return row.back();
}

}  // namespace

ReflectedRoom::ReflectedRoom(std::string_view roomName, std::span<const ClassInfo* const> roomClasses,
                             std::span<const EnumInfo* const> roomEnumerations)
    : name(roomName), classes(roomClasses), enumerations(roomEnumerations) {
  Rooms().push_back(this);
}

std::optional<std::int64_t> EnumInfo::Find(std::string_view valueName) const {
  const Value* value = Named(values, valueName);
  return value ? std::optional(value->number) : std::nullopt;
}

std::string_view EnumInfo::NameOf(std::int64_t number) const {
  const auto found = std::ranges::find(values, number, &Value::number);
  return found == values.end() ? std::string_view() : found->name;
}

bool EnumInfo::Has(std::int64_t number) const {
  if (!NameOf(number).empty() || values.size() == 1) return true;
  std::int64_t all = 0;
  for (const Value& known : values) {
    // Takes away the lowest bit: 4 & 3 is 0, but 6 & 5 is 4, so 6 has no bit of its own. 0 passes.
    if (known.number & (known.number - 1)) return false;
    all |= known.number;
  }
  // With 1, 2 and 4, `all` is 7: 5 is accepted and 8 is not. With 0, 1 and 2 it is 3, and the
  // number 3 is refused.
  return all > 3 && (number & ~all) == 0;  // 0, 1 and 2 are simply counted
}

std::string_view ClassInfo::SimpleName() const {
  // Dots inside template arguments must not count: "A.List<B.C>" gives "List<B.C>". Without '.' or
  // '+', npos + 1 is 0 and the whole name stays.
  const std::string_view withoutArguments = name.substr(0, name.find('<'));
  return name.substr(withoutArguments.find_last_of(".+") + 1);
}

bool ClassInfo::Is(const ClassInfo& other) const {
  return this == &other || std::ranges::any_of(bases, [&](const ClassInfo* base) { return base->Is(other); });
}

bool ClassInfo::Has(Hook hook) const {
  for (const ClassInfo* type = this; type; type = type->Base()) {
    if (type->hooks & std::uint32_t(hook)) return true;
  }
  return false;
}

const Field* ClassInfo::FindField(std::string_view fieldName) const {
  for (const ClassInfo* type = this; type; type = type->Base()) {
    for (const Field& field : type->fields) {
      // An empty `word` must not be compared, or an empty name would find the first field without
      // one.
      if (field.name == fieldName || (!field.word.empty() && field.word == fieldName)) return &field;
    }
  }
  return nullptr;
}

const EventField* ClassInfo::FindEvent(std::string_view eventName) const {
  for (const ClassInfo* type = this; type; type = type->Base()) {
    if (const EventField* event = Named(type->events, eventName)) return event;
  }
  return nullptr;
}

ClassInfo::Call ClassInfo::FindMethod(std::string_view methodName,
                                      std::span<const ValueType* const> parameters) const {
  for (const ClassInfo* type = this; type; type = type->Base()) {
    for (std::size_t i = 0; i < type->methods.size(); ++i) {
      const Method& method = type->methods[i];
      // Parameter types are compared by address, without conversions. The index counts in the
      // table of `type`, so the two go back together.
      if (method.name == methodName && std::ranges::equal(method.parameters, parameters)) return {type, i};
    }
  }
  return {};
}

const ClassInfo* Classes::Find(std::string_view name) {
  const ClassInfo* type = In(Known().byName, name);
  return type ? type : In(Known().bySimpleName, name);
}

const ClassInfo* Classes::FindIgnoringCase(std::string_view name) {
  const ClassInfo* type = Find(name);
  return type ? type : In(Known().byLowerName, Lower(name));
}

std::span<const ClassInfo* const> Classes::All() { return Known().all; }

std::string_view Classes::RoomOf(const ClassInfo& type) {
  const auto room = Known().rooms.find(type.name);
  return room == Known().rooms.end() ? std::string_view() : room->second;
}

std::span<const EnumInfo* const> Classes::Enumerations() { return Known().enumerations; }

std::string_view Classes::NearestName(std::string_view typed, std::span<const std::string_view> known) {
  const std::string wanted = Lower(typed);
  std::string_view nearest;
  std::size_t distance = typed.size() / 3 + 1;  // further away it is another word
  for (std::string_view name : known) {
    const std::size_t here = EditDistance(wanted, Lower(name));
    // Six typed letters give a limit of 3, so two slips are forgiven; two letters give 1, and only
    // a difference in case passes. Of equally near names the first stays. The answer is a view
    // into `known`, empty when nothing is near enough.
    if (here >= distance) continue;
    nearest = name;
    distance = here;
  }
  return nearest;
}
