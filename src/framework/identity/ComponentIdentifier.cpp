/*
 * Hashes a component identifier and writes it as text.
 */
#include "framework/identity/ComponentIdentifier.h"

std::int32_t ComponentIdentifier::GetHashCode() const {
  const auto number = std::uint64_t(IdentifierInFile);
  // Folds the upper half in, so that it counts too. Identifier 1 in scene 2 gives 1 * 397 ^ 2 =
  // 399.
  const auto half = std::uint32_t(number) ^ std::uint32_t(number >> 32);
  return std::int32_t(std::uint32_t(SceneIdentifier) ^ half * 397);
}

std::string ComponentIdentifier::ToString() const {
  return std::to_string(IdentifierInFile) + " in scene " + std::to_string(SceneIdentifier);
}
