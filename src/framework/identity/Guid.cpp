/*
 * Makes guids from stored bytes or by hashing a word.
 */
#include "framework/identity/Guid.h"

#include <algorithm>

Guid GuidOf(std::span<const std::uint8_t> stored) {
  Guid guid{};
  // Any other length leaves all zeros, which stands for none.
  if (stored.size() == guid.size()) std::ranges::copy(stored, guid.begin());
  return guid;
}

// FNV-1a with 128 bits: content may name as many things as it likes.
Guid GuidOf(std::string_view word) {
  using Number = unsigned __int128;
  constexpr Number kPrime = (Number{1} << 88) + 0x13B;
  Number hash = (Number{0x6C62272E07BB0142} << 64) + 0x62B821756295C58D;
  // The cast keeps letters above 127 from flipping the upper bits by their sign.
  for (const char letter : word) hash = (hash ^ std::uint8_t(letter)) * kPrime;
  Guid guid;
  for (std::uint8_t& byte : guid) {
    // Lowest byte first on every platform, so stored guids stay comparable.
    byte = std::uint8_t(hash);
    hash >>= 8;
  }
  return guid;
}
