/*
 * Defines a value of two numbers that names a component, with equality and a std::hash so that it
 * can be a key in unordered containers.
 */
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/objects/Component.h"

// Where a stored component is to be found.
struct ComponentIdentifier {
  std::int64_t IdentifierInFile = 0;
  std::int32_t SceneIdentifier = 0;

  static const ComponentIdentifier Invalid;
  static const ComponentIdentifier Uninitialized;

  bool operator==(const ComponentIdentifier&) const = default;
  std::int32_t GetHashCode() const;
  std::string ToString() const;
};

// Defined out here because the struct is not yet complete inside its own body.
inline constexpr ComponentIdentifier ComponentIdentifier::Invalid{0, 0};
inline constexpr ComponentIdentifier ComponentIdentifier::Uninitialized{-1, -1};

// Marks objects that saves know by an identifier.
class SceneObjectIdentifier : public Component {};

template <>
struct std::hash<ComponentIdentifier> {
  std::size_t operator()(const ComponentIdentifier& identifier) const {
    // Through unsigned, so a negative hash is not stretched to 64 bits with ones: -1 becomes
    // 4294967295.
    return std::uint32_t(identifier.GetHashCode());
  }
};
