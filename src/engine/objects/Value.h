#pragma once

#include <cstddef>
#include <span>
#include <string_view>
#include <type_traits>
#include <utility>

#include "engine/objects/Ref.h"
#include "engine/reflection/ValueTypes.h"

// A value that brings its type along, for those who know each other by name only. Types are compared by
// address. An object's type is its own class, whatever it was handed over as; once it is destroyed, the value
// is none.
class Value {
 public:
  Value() = default;
  Value(std::nullptr_t) {}
  Value(Object* object);
  Value(const char* text) : Value(std::string(text)) {}
  template <class T>
  requires(!std::is_same_v<std::remove_cvref_t<T>, Value> && !std::is_convertible_v<T, const Object*> &&
           !std::is_convertible_v<T, const char*>) Value(T&& value)
      : Value(valueType<T>, &value) {}
  Value(const ValueType& type, const void* value);
  explicit Value(const ValueType& type) { Make(type); }  // as its constructor makes it
  Value(const Value& other) : Value() { *this = other; }
  Value(Value&& other) noexcept : Value() { *this = std::move(other); }
  Value& operator=(const Value& other);
  Value& operator=(Value&& other) noexcept;
  ~Value() { Clear(); }

  bool IsNone() const { return !_type || (_isObject && !GetObject()); }
  // nullptr for none.
  const ValueType* Type() const { return _type; }
  void* Data() const { return const_cast<void*>(_isObject ? static_cast<const void*>(&_place) : Place()); }

  // nullptr when it is of another type.
  template <class T>
  const T* Get() const {
    return _type == &valueType<T> ? static_cast<const T*>(Data()) : nullptr;
  }
  Object* GetObject() const { return _isObject ? Identities::Find(_objectId) : nullptr; }

 private:
  static constexpr std::size_t kInside = 32;  // bytes that need no memory of their own
  const void* Place() const { return _type && _type->size > kInside ? _far : _place; }
  void Make(const ValueType& type);
  void Clear();

  const ValueType* _type = nullptr;
  bool _isObject = false;
  int _objectId = 0;
  union {
    alignas(std::max_align_t) std::byte _place[kInside];
    void* _far;
  };
};

// What a method answers that may answer anything.
template <>
struct Describe<Value> {
  static constexpr ValueType value{Kind::Other, sizeof(Value)};
};

// Whether a parameter takes an argument of this type: the same type, or an object of a class derived from it.
bool Accepts(const ValueType& parameter, const ValueType& argument);

// The public method that takes arguments of these types; the class's own before those of its bases.
ClassInfo::Call FindMethod(const ClassInfo& type, std::string_view name,
                           std::span<const ValueType* const> arguments);

// Throws std::invalid_argument for a number beyond the list that a method counts through with INDEX_OF.
void RefuseMissingElement(const Object* target, const Method& method, const Value& index);

// Calls a method that FindMethod answered. Arguments are the values themselves, pointers for objects.
Value CallMethod(Object* target, const ClassInfo::Call& method, std::span<void* const> arguments);

// Calls an object's public method by name. Logs an error when it has none that takes these. A target that is
// gone is not called.
Value CallByName(Object* target, std::string_view method, std::span<const Value> arguments = {});
