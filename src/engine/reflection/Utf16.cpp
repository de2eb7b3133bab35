/*
 * Writes letters as UTF-8 and joins the pairs of UTF-16 on the way; half a pair that stands alone
 * is written like other letters of three bytes.
 */
#include "engine/reflection/Utf16.h"

void AddLetter(std::string& utf8, char32_t letter) {
  const auto add = [&](std::uint32_t byte) { utf8 += char(byte); };
  if (letter < 0x80) {
    add(letter);
  } else if (letter < 0x800) {
    add(0xC0 | letter >> 6);
    add(0x80 | (letter & 63));
  } else if (letter < 0x10000) {
    add(0xE0 | letter >> 12);
    add(0x80 | (letter >> 6 & 63));
    add(0x80 | (letter & 63));
  } else {
    add(0xF0 | letter >> 18);
    add(0x80 | (letter >> 12 & 63));
    add(0x80 | (letter >> 6 & 63));
    add(0x80 | (letter & 63));
  }
}

std::string ToUtf8(std::u16string_view utf16) {
  std::string utf8;
  utf8.reserve(utf16.size());
  for (std::size_t i = 0; i < utf16.size(); ++i) {
    char32_t letter = utf16[i];
    const bool isFirstHalf = letter >= 0xD800 && letter < 0xDC00;
    if (isFirstHalf && i + 1 < utf16.size() && utf16[i + 1] >= 0xDC00 && utf16[i + 1] < 0xE000) {
      // D83D DE00 gives 0x10000 + 0xF400 + 0x200 = 0x1F600. ++i takes the second half too, which
      // would otherwise be written once more.
      letter = 0x10000 + ((letter - 0xD800) << 10) + (utf16[++i] - 0xDC00);
    }
    AddLetter(utf8, letter);
  }
  return utf8;
}
