#pragma once

#include <cstddef>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "engine/reflection/Markers.h"

// What the program knows about its own classes. tools/reflector.py reads the headers of a room and writes
// these tables; everything that works by name (scenes, templates, room files, JSON, designer events) goes
// through them.

struct ClassInfo;
struct EnumInfo;
class Object;

// Defined by the room that declares T; others may refer to it without seeing the table.
template <class T>
struct ClassOf {
  static const ClassInfo info;
};
template <class T>
struct EnumOf {
  static const EnumInfo info;
};

enum class Kind : std::uint8_t {
  Bool,
  Byte,
  Int,
  UInt,
  Long,
  Float,
  Double,
  String,
  Enum,
  Record,     // a plain class by value, with a table of its own
  List,       // std::vector
  Optional,   // std::optional
  Shared,     // std::shared_ptr to a record
  Reference,  // Ref<T>: an object of T's class, or none
  Other,      // can be passed to a method, not stored: pointers to objects and the like
};

// How a value of one C++ type is made, copied and looked into by code that does not know the type.
struct ValueType {
  Kind kind;
  std::uint32_t size;
  const ValueType* element = nullptr;  // List, Optional, Shared
  const ClassInfo* record = nullptr;   // Record, Reference
  const EnumInfo* enumeration = nullptr;

  void (*construct)(void* place) = nullptr;
  void (*destroy)(void* value) = nullptr;
  void (*assign)(void* to, const void* from) = nullptr;

  std::size_t (*count)(const void* list) = nullptr;                      // List
  void (*resize)(void* list, std::size_t count) = nullptr;               // List
  void* (*at)(void* list, std::size_t index) = nullptr;                  // List, but not of bool
  void (*setBool)(void* list, std::size_t index, bool value) = nullptr;  // List of bool
  bool (*getBool)(const void* list, std::size_t index) = nullptr;        // List of bool

  void* (*get)(const void* holder) = nullptr;  // Optional, Shared: none is nullptr
  void* (*emplace)(void* holder) = nullptr;    // Optional, Shared
  void (*reset)(void* holder) = nullptr;       // Optional, Shared

  // The value type of a C++ type is one object for the whole program, so types are compared by address.
  bool operator==(const ValueType& other) const { return this == &other; }
};

struct EnumInfo {
  std::string_view name;
  struct Value {
    std::string_view name;
    std::int64_t number;
  };
  std::span<const Value> values;
  std::uint32_t size;  // 4, or 1 for a byte
  const ValueType* value;

  std::optional<std::int64_t> Find(std::string_view valueName) const;
  std::string_view NameOf(std::int64_t number) const;  // empty when no name has this number
  // Whether it is one of the values, or several of them where each has a bit of its own. Where only one has a
  // name, the others are somebody else's business.
  bool Has(std::int64_t number) const;
};

struct Field {
  enum Flags : std::uint8_t {
    kPublic = 1,
    kNotStored = 2,  // designers set it and copies have it, room files do not
    kPrivate = 4,    // derived classes store it behind what they inherit otherwise
    kMaybe = 8,      // content may leave this reference empty
  };
  std::string_view name;  // as stored
  const ValueType* type;
  std::uint32_t offset;
  std::uint8_t flags;
  std::string_view word{};   // what designers may call it too, where saves have a name of their own
  std::string_view typed{};  // its type in saves, where that is another one

  bool IsPublic() const { return flags & kPublic; }
  bool IsPrivate() const { return flags & kPrivate; }
  bool IsStored() const { return !(flags & kNotStored); }
  bool MayBeEmpty() const { return flags & kMaybe || !IsPublic(); }
  void* In(void* owner) const { return static_cast<char*>(owner) + offset; }
  const void* In(const void* owner) const { return static_cast<const char*>(owner) + offset; }
};

struct Method {
  std::string_view name;
  std::span<const ValueType* const> parameters;
  const ValueType* result;  // nullptr for void
  bool isStatic;
  std::string_view list{};  // that one of the parameters counts through, marked INDEX_OF
  std::uint8_t index = 0;   // which parameter that is
};

// What all Event<...> of one signature have in common: subscribing without knowing the signature.
struct EventType {
  using Handler = void (*)(Object* receiver, void* const* arguments);
  std::span<const ValueType* const> parameters;
  void (*subscribe)(void* event, Object* receiver, Handler handler);
  void (*unsubscribe)(void* event, Object* receiver, Handler handler);
  void (*clear)(void* event);  // forgets all subscribers
};

// An Event<...> that a class shows to others.
struct EventField {
  std::string_view name;
  const EventType* type;
  std::uint32_t offset;

  void* In(Object* owner) const { return reinterpret_cast<char*>(owner) + offset; }
};

// Hooks that a class overrides itself, one bit each; an engine that knows them need not call the others.
enum class Hook : std::uint32_t {
  OnCreate = 1 << 0,
  OnEnable = 1 << 1,
  OnStart = 1 << 2,
  OnPhysicsStep = 1 << 3,
  OnUpdate = 1 << 4,
  OnLateUpdate = 1 << 5,
  OnDisable = 1 << 6,
  OnDestroy = 1 << 7,
  OnContactBegin = 1 << 8,
  OnContactStay = 1 << 9,
  OnContactEnd = 1 << 10,
  OnTriggerEnter = 1 << 11,
  OnTriggerStay = 1 << 12,
  OnTriggerExit = 1 << 13,
  OnPause = 1 << 14,
  OnFocus = 1 << 15,
  OnChildrenChanged = 1 << 16,
  OnJoin = 1 << 17,
};

struct ClassInfo {
  std::string_view name;  // full stored name: "Framework.Utility.EventListener+Mode"
  std::uint32_t size = 0;
  std::span<const ClassInfo* const> bases{};  // the component, asset or record class first, then interfaces
  std::span<const Field> fields{};            // declared here, in order
  std::span<const Method> methods{};          // declared here and public
  std::span<const EventField> events{};       // declared here and public
  std::uint32_t hooks = 0;                    // declared here

  // Calls methods[index]. `result` takes the answer, or is nullptr when nobody asks for it.
  void (*call)(void* self, std::size_t index, void* const* arguments, void* result) = nullptr;
  // Makes an object with its constructor's values. nullptr for abstract classes and interfaces.
  void* (*make)() = nullptr;
  // The T in an object, or nullptr: works for interfaces too. nullptr for records.
  void* (*fromObject)(Object* object) = nullptr;
  // What a value of this class is: the record itself, or a pointer to the object.
  const ValueType* value = nullptr;
  // The record's hooks around storing, or nullptr.
  void (*beforeSerialize)(void* record) = nullptr;
  void (*afterDeserialize)(void* record) = nullptr;

  // What it is derived from, or nullptr. Interfaces are left out: they have no fields, and their methods are
  // found where they are written.
  const ClassInfo* Base() const { return bases.empty() ? nullptr : bases.front(); }
  std::string_view SimpleName() const;    // the part behind the last '.' or '+'
  bool Is(const ClassInfo& other) const;  // the same class, or derived from it, interfaces included
  bool Has(Hook hook) const;              // here or in a base

  // Fields, methods and events are looked for here first, then in the bases.
  const Field* FindField(std::string_view fieldName) const;
  const EventField* FindEvent(std::string_view eventName) const;
  struct Call {
    const ClassInfo* owner = nullptr;
    std::size_t index = 0;
    explicit operator bool() const { return owner; }
    const Method& operator*() const { return owner->methods[index]; }
    const Method* operator->() const { return &owner->methods[index]; }
    void operator()(void* self, void* const* arguments, void* result = nullptr) const {
      owner->call(self, index, arguments, result);
    }
  };
  // The method with exactly these parameter types.
  Call FindMethod(std::string_view methodName, std::span<const ValueType* const> parameters) const;
};

// One per room, named reflected_<room>.
struct ReflectedRoom {
  std::string_view name;
  std::span<const ClassInfo* const> classes;
  std::span<const EnumInfo* const> enumerations;
  ReflectedRoom(std::string_view name, std::span<const ClassInfo* const> classes,
                std::span<const EnumInfo* const> enumerations);
};

// All classes that are linked into the program.
namespace Classes {
const ClassInfo* Find(std::string_view name);              // full or simple name, to the letter
const ClassInfo* FindIgnoringCase(std::string_view name);  // a full one in any letters
std::span<const ClassInfo* const> All();                   // sorted by name
std::span<const EnumInfo* const> Enumerations();           // sorted by name
std::string_view RoomOf(const ClassInfo& type);            // "engine_physics"
// The known name closest to what somebody typed, for messages.
std::string_view NearestName(std::string_view typed, std::span<const std::string_view> known);
}  // namespace Classes
