#include "framework/identity/ComponentIdentifier.h"

std::int32_t ComponentIdentifier::GetHashCode() const {
  const auto number = static_cast<std::uint64_t>(IdentifierInFile);
  const auto half = static_cast<std::uint32_t>(number) ^ static_cast<std::uint32_t>(number >> 32);
  return static_cast<std::int32_t>(static_cast<std::uint32_t>(SceneIdentifier) ^ half * 397);
}

std::string ComponentIdentifier::ToString() const {
  return std::to_string(IdentifierInFile) + " in scene " + std::to_string(SceneIdentifier);
}
