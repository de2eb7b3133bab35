#pragma once

#include <cstdint>
#include <string_view>

// The string hash of the whole program: field keys, type keys, room numbers and tags are made with it and
// stored in files, so it never changes. It counts UTF-16 units, whatever the text is kept in.

namespace detail {

template <class Hash>
constexpr Hash HashText(std::string_view utf8) {
  Hash hash = 23;
  for (std::size_t i = 0; i < utf8.size();) {
    const auto byte = [&](std::size_t at) {
      return at < utf8.size() ? std::uint32_t(std::uint8_t(utf8[at])) : 0u;
    };
    const std::uint32_t first = byte(i);
    std::uint32_t code = first;
    std::size_t length = 1;
    if (first >= 0xF0) {
      code = (first & 7) << 18 | (byte(i + 1) & 63) << 12 | (byte(i + 2) & 63) << 6 | (byte(i + 3) & 63);
      length = 4;
    } else if (first >= 0xE0) {
      code = (first & 15) << 12 | (byte(i + 1) & 63) << 6 | (byte(i + 2) & 63);
      length = 3;
    } else if (first >= 0xC0) {
      code = (first & 31) << 6 | (byte(i + 1) & 63);
      length = 2;
    }
    i += length;
    if (code >= 0x10000) {
      hash = hash * 31 + (0xD800 + ((code - 0x10000) >> 10));
      code = 0xDC00 + ((code - 0x10000) & 0x3FF);
    }
    hash = hash * 31 + code;
  }
  return hash;
}

}  // namespace detail

constexpr std::int32_t GetInt32Hash(std::string_view text) {
  return static_cast<std::int32_t>(detail::HashText<std::uint32_t>(text));
}

constexpr std::int64_t GetInt64Hash(std::string_view text) {
  return static_cast<std::int64_t>(detail::HashText<std::uint64_t>(text));
}
