#include "framework/rooms/StringRemapper.h"

#include <unordered_map>

#include "engine/reflection/Hash.h"
#include "engine/time/PerGame.h"

namespace StringRemapper {
namespace {

PerGame<std::unordered_map<std::int64_t, std::string>> remapper;

}  // namespace

std::int64_t GetHash(const std::string& text) { return GetInt64Hash(text); }

std::int64_t Add(const std::string& text) {
  const std::int64_t key = GetHash(text);
  (*remapper)[key] = text;
  return key;
}

std::optional<std::string> GetFromId(std::int64_t fileId) {
  const auto found = remapper->find(fileId);
  return found == remapper->end() ? std::nullopt : std::optional(found->second);
}

}  // namespace StringRemapper
