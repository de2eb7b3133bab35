#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// Texts are UTF-8. Saves, hashes and the shaping of letters count UTF-16 units; halves of a pair that stand
// alone survive the way there and back.

template <class Visit>
constexpr void VisitLetters(std::string_view utf8, Visit&& visit) {
  const auto byte = [&](std::size_t at) {
    return at < utf8.size() ? std::uint32_t(std::uint8_t(utf8[at])) : 0u;
  };
  for (std::size_t i = 0; i < utf8.size();) {
    std::uint32_t code = byte(i);
    std::size_t length = 1;
    if (code >= 0xF0) {
      code = (code & 7) << 18 | (byte(i + 1) & 63) << 12 | (byte(i + 2) & 63) << 6 | (byte(i + 3) & 63);
      length = 4;
    } else if (code >= 0xE0) {
      code = (code & 15) << 12 | (byte(i + 1) & 63) << 6 | (byte(i + 2) & 63);
      length = 3;
    } else if (code >= 0xC0) {
      code = (code & 31) << 6 | (byte(i + 1) & 63);
      length = 2;
    }
    i += length;
    visit(char32_t(code));
  }
}

template <class Visit>
constexpr void VisitUtf16(std::string_view utf8, Visit&& visit) {
  VisitLetters(utf8, [&](char32_t letter) {
    if (letter >= 0x10000) {
      visit(char16_t(0xD800 + ((letter - 0x10000) >> 10)));
      letter = 0xDC00 + ((letter - 0x10000) & 0x3FF);
    }
    visit(char16_t(letter));
  });
}

void AddLetter(std::string& utf8, char32_t letter);
std::string ToUtf8(std::u16string_view utf16);
