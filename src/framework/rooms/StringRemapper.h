#pragma once

#include <cstdint>
#include <optional>
#include <string>

// Finds the texts behind the numbers that files keep in their place.
namespace StringRemapper {

std::int64_t Add(const std::string& text);  // answers its number
std::int64_t GetHash(const std::string& text);
std::optional<std::string> GetFromId(std::int64_t fileId);  // none for one that nobody has added

}  // namespace StringRemapper
