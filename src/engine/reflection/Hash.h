#pragma once

#include <cstdint>
#include <string_view>

#include "engine/reflection/Utf16.h"

// The string hash of the whole program: field keys, type keys, room numbers and tags are made with it and
// stored in files, so it never changes. It counts UTF-16 units, whatever the text is kept in.

constexpr std::int64_t GetInt64Hash(std::string_view text) {
  std::uint64_t hash = 23;
  VisitUtf16(text, [&](char16_t unit) { hash = hash * 31 + unit; });
  return std::int64_t(hash);
}

// Always the low half of the 64 bits.
constexpr std::int32_t GetInt32Hash(std::string_view text) { return std::int32_t(GetInt64Hash(text)); }
