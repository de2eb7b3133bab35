#pragma once

#include <string>
#include <string_view>

// Text is drawn letter by letter from left to right. Arabic and Hebrew need more than that: this puts a text
// into the letters to draw, joined and from right to left. Words and numbers that read from left to right
// among them still do.
namespace ArabicFixer {

struct Style {
  bool showTashkeel = false;    // vowels and other marks, else they are dropped
  bool combineTashkeel = true;  // a doubled letter's vowel and its shadda are one mark
  bool useHinduNumbers = true;  // instead of 0 to 9
};

// Line by line. Lines without Arabic or Hebrew letters stay as they are.
std::string Fix(std::string_view text, const Style& style = {});

// For a text that reads from left to right, with some Arabic or Hebrew words in it.
std::string FixWords(std::string_view text);

}  // namespace ArabicFixer
