#pragma once

#include "engine/reflection/ValueTypes.h"

// What the files that the reflector writes are made of. They are compiled without access control, so nothing
// in here may be used by other code: it would see other answers.

template <class T>
struct Values;  // of an enumeration

template <class... P>
constexpr const ValueType* kParameters[] = {&valueType<P>...};
template <class... P>
constexpr std::span<const ValueType* const> Parameters = kParameters<P...>;

template <class P>
P Argument(void* argument) {
  return static_cast<P>(*static_cast<std::remove_cvref_t<P>*>(argument));
}

template <class R>
void Answer(void* result, R&& answer) {
  if (result) *static_cast<std::remove_cvref_t<R>*>(result) = std::forward<R>(answer);
}

constexpr std::uint32_t Bit(Hook hook) { return static_cast<std::uint32_t>(hook); }

template <class T, class B>
constexpr const ClassInfo* Base() {
  static_assert(std::is_polymorphic_v<T> == std::is_polymorphic_v<B>,
                "a class with virtual methods has its fields elsewhere than a base without");
  return &ClassOf<B>::info;
}

template <class T>
constexpr auto Maker() -> void* (*)() {
  if constexpr (std::is_default_constructible_v<T>) {
    return []() -> void* { return new T; };
  } else {
    return nullptr;  // abstract, or made by its owner
  }
}

template <class T>
constexpr auto FromObject() -> void* (*)(Object*) {
  return [](Object* object) -> void* { return dynamic_cast<T*>(object); };
}
