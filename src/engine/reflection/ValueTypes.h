#pragma once

#include <memory>
#include <new>
#include <type_traits>
#include <vector>

#include "engine/reflection/Reflection.h"

// How the values of one C++ type are made, copied and looked into:
//
//   const ValueType& type = valueType<std::vector<float>>;
//
// Records and enumerations are described by the reflector, the rest here. A type of its own kind specialises
// Describe, which is also how the reflector learns that it can be stored or passed.

namespace detail {

// A vector says that it can be copied whatever it holds.
template <class T>
inline constexpr bool kCopied = std::is_copy_assignable_v<T>;
template <class T>
inline constexpr bool kCopied<std::vector<T>> = kCopied<T>;

// What every value can do. Types that cannot be copied, or not made from nothing, have none of these
// functions.
template <class T>
constexpr ValueType Basics(Kind kind) {
  ValueType type{kind, sizeof(T)};
  if constexpr (std::is_default_constructible_v<T>) type.construct = [](void* place) { new (place) T(); };
  type.destroy = [](void* value) { static_cast<T*>(value)->~T(); };
  if constexpr (kCopied<T>) {
    type.assign = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
  }
  return type;
}

template <class T>
constexpr ValueType EnumOrRecord() {
  static_assert(std::is_enum_v<T> || std::is_class_v<T>, "nobody described this type");
  ValueType type = Basics<T>(std::is_enum_v<T> ? Kind::Enum : Kind::Record);
  if constexpr (std::is_enum_v<T>) {
    type.enumeration = &EnumOf<T>::info;
  } else {
    type.record = &ClassOf<T>::info;
  }
  return type;
}

// std::optional and std::shared_ptr: one value or none.
template <class Holder>
constexpr ValueType HolderOf(Kind kind, const ValueType& element, void* (*emplace)(void*)) {
  ValueType type = Basics<Holder>(kind);
  type.element = &element;
  type.get = [](const void* holder) -> void* {
    const auto& held = *static_cast<const Holder*>(holder);
    return held ? const_cast<void*>(static_cast<const void*>(&*held)) : nullptr;
  };
  type.emplace = emplace;
  type.reset = [](void* holder) { static_cast<Holder*>(holder)->reset(); };
  return type;
}

// Parameters are described by the value that is passed, whatever the way.
template <class T>
struct Passed {
  using Type = T;
};
template <class T>
struct Passed<const T*> {
  using Type = T*;
};

}  // namespace detail

template <class T>
struct Describe {
  static constexpr ValueType value = detail::EnumOrRecord<T>();
};

template <class T>
inline constexpr const ValueType& valueType =
    Describe<typename detail::Passed<std::remove_cvref_t<T>>::Type>::value;

// clang-format off
template <> struct Describe<bool> { static constexpr ValueType value = detail::Basics<bool>(Kind::Bool); };
template <> struct Describe<signed char> { static constexpr ValueType value = detail::Basics<signed char>(Kind::Byte); };
template <> struct Describe<unsigned char> { static constexpr ValueType value = detail::Basics<unsigned char>(Kind::Byte); };
template <> struct Describe<int> { static constexpr ValueType value = detail::Basics<int>(Kind::Int); };
template <> struct Describe<unsigned> { static constexpr ValueType value = detail::Basics<unsigned>(Kind::UInt); };
template <> struct Describe<std::int64_t> { static constexpr ValueType value = detail::Basics<std::int64_t>(Kind::Long); };
template <> struct Describe<float> { static constexpr ValueType value = detail::Basics<float>(Kind::Float); };
template <> struct Describe<double> { static constexpr ValueType value = detail::Basics<double>(Kind::Double); };
template <> struct Describe<std::string> { static constexpr ValueType value = detail::Basics<std::string>(Kind::String); };
// clang-format on

// An object that is passed to a method. T may be declared only.
template <class T>
struct Describe<T*> {
  static constexpr ValueType Make() {
    static_assert(std::is_class_v<T>, "only pointers to objects are passed by name");
    ValueType type = detail::Basics<T*>(Kind::Other);
    type.record = &ClassOf<T>::info;
    return type;
  }
  static constexpr ValueType value = Make();
};

template <class T, class Memory>
struct Describe<std::vector<T, Memory>> {
  using List = std::vector<T, Memory>;
  static constexpr ValueType Make() {
    ValueType type = detail::Basics<List>(Kind::List);
    type.element = &Describe<T>::value;
    type.count = [](const void* list) { return static_cast<const List*>(list)->size(); };
    type.resize = [](void* list, std::size_t count) { static_cast<List*>(list)->resize(count); };
    if constexpr (std::is_same_v<T, bool>) {  // has no elements that an address could lead to
      type.setBool = [](void* list, std::size_t index, bool value) {
        (*static_cast<List*>(list))[index] = value;
      };
      type.getBool = [](const void* list, std::size_t index) -> bool {
        return (*static_cast<const List*>(list))[index];
      };
    } else {
      type.at = [](void* list, std::size_t index) -> void* { return &(*static_cast<List*>(list))[index]; };
    }
    return type;
  }
  static constexpr ValueType value = Make();
};

template <class T>
struct Describe<std::optional<T>> {
  static constexpr ValueType value = detail::HolderOf<std::optional<T>>(
      Kind::Optional, Describe<T>::value,
      [](void* holder) -> void* { return &static_cast<std::optional<T>*>(holder)->emplace(); });
};

template <class T>
struct Describe<std::shared_ptr<T>> {
  static constexpr ValueType value =
      detail::HolderOf<std::shared_ptr<T>>(Kind::Shared, Describe<T>::value, [](void* holder) -> void* {
        auto& held = *static_cast<std::shared_ptr<T>*>(holder);
        held = std::make_shared<T>();
        return held.get();
      });
};
