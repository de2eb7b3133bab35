#pragma once

#include "engine/reflection/ValueTypes.h"

// What the files that the reflector writes are made of. They are compiled without access control and may not
// see a class that others see, so that each keeps its own functions.
namespace {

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

constexpr std::uint32_t Bit(Hook hook) { return std::uint32_t(hook); }

template <class T, class B>
constexpr const ClassInfo* Base() {
  static_assert(
      requires(B * base) { static_cast<T*>(base); }, "a virtual base has no fixed place");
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

// Answers none where nobody sees objects yet, as an interface below them.
template <class T, class Root = Object>
void* FromObject([[maybe_unused]] Object* object) {
  if constexpr (requires { sizeof(Root); }) {
    return dynamic_cast<T*>(static_cast<Root*>(object));
  } else {
    return nullptr;
  }
}

}  // namespace
