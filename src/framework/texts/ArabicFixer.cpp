/*
 * Turns text in reading order into the letters to draw from left to right. Fix works line by line:
 * marks are dropped or combined, letters take their joined forms, tags are lifted out, each letter
 * gets a direction, and Reorder writes the line from its end with the tags put back. Joining comes
 * before reordering because it needs neighbours in reading order. Directions and tags belong to
 * letters by index, and the open tags pass from line to line. FixWords hands Fix those parts of a
 * left-to-right text that are not Latin words.
 */
#include "framework/texts/ArabicFixer.h"

#include <utf8proc.h>

#include <algorithm>
#include <array>
#include <cctype>
#include <ranges>
#include <utility>
#include <vector>

#include "engine/reflection/Utf16.h"

namespace ArabicFixer {
namespace {

// One element is one code point, so an index means the same letter in a line, its orders and its
// tags.
std::u32string Decode(std::string_view text) {
  std::u32string line;
  VisitLetters(text, [&](char32_t letter) { line += letter; });
  return line;
}

std::string Encode(std::u32string_view line) {
  std::string text;
  for (const char32_t letter : line) AddLetter(text, letter);
  return text;
}

// --- joining letters ---

struct Letter {
  char32_t general;
  char32_t isolated;  // on its own; the next three are those at a word's end, at its start and in its middle
};

// The forms follow the isolated one: 0x0628 is 0xFE8F alone, 0xFE90 at the end, 0xFE91 at the
// start, 0xFE92 in the middle. Letters in kEndings use no more than the first two, as the next
// code may be another letter's.
constexpr std::array<Letter, 42> kLetters{{
    {0x0621, 0xFE80}, {0x0622, 0xFE81}, {0x0623, 0xFE83}, {0x0624, 0xFE85}, {0x0625, 0xFE87},
    {0x0626, 0xFE89}, {0x0627, 0xFE8D}, {0x0628, 0xFE8F}, {0x0629, 0xFE93}, {0x062A, 0xFE95},
    {0x062B, 0xFE99}, {0x062C, 0xFE9D}, {0x062D, 0xFEA1}, {0x062E, 0xFEA5}, {0x062F, 0xFEA9},
    {0x0630, 0xFEAB}, {0x0631, 0xFEAD}, {0x0632, 0xFEAF}, {0x0633, 0xFEB1}, {0x0634, 0xFEB5},
    {0x0635, 0xFEB9}, {0x0636, 0xFEBD}, {0x0637, 0xFEC1}, {0x0638, 0xFEC5}, {0x0639, 0xFEC9},
    {0x063A, 0xFECD}, {0x0641, 0xFED1}, {0x0642, 0xFED5}, {0x0643, 0xFED9}, {0x0644, 0xFEDD},
    {0x0645, 0xFEE1}, {0x0646, 0xFEE5}, {0x0647, 0xFEE9}, {0x0648, 0xFEED}, {0x0649, 0xFBFC},
    {0x064A, 0xFEF1}, {0x067E, 0xFB56}, {0x0686, 0xFB7A}, {0x0698, 0xFB8A}, {0x06A9, 0xFB8E},
    {0x06AF, 0xFB92}, {0x06CC, 0xFBFC},
}};

constexpr char32_t kHamza = 0x0621;    // joined to nothing
constexpr char32_t kTatweel = 0x0640;  // the line on which letters are joined, drawn longer
// Not joined to the letter after them.
constexpr std::u32string_view kEndings =
    U"\u0621\u0622\u0623\u0624\u0625\u0627\u062F\u0630\u0631\u0632\u0648\u0698";

// Lam and an alef after it are one letter. Only two forms: on its own and, the next one, at the end.
constexpr char32_t kLam = 0x0644;
constexpr std::array<Letter, 4> kLamWith{
    {{0x0622, 0xFEF5}, {0x0623, 0xFEF7}, {0x0625, 0xFEF9}, {0x0627, 0xFEFB}}};

constexpr char32_t kFatha = 0x064E;  // damma and kasra follow
constexpr char32_t kKasra = 0x0650;
constexpr char32_t kShadda = 0x0651;
constexpr char32_t kShaddaWithFatha = 0xFC60;  // those with damma and kasra follow

// Combined marks count too, as JoinLetters must look past what FixMarks has put in.
bool IsMark(char32_t c) {
  return (c >= 0x064B && c <= 0x0653) || (c >= kShaddaWithFatha && c <= kShaddaWithFatha + 2);
}

// A shadda and a vowel, whichever comes first; 0 for other marks.
char32_t Combine(char32_t first, char32_t second) {
  // Either order ends up with the shadda first: kasra, then shadda gives 0xFC60 + (0x0650 -
  // 0x064E) = 0xFC62.
  if (second == kShadda) std::swap(first, second);
  return first == kShadda && second >= kFatha && second <= kKasra ? kShaddaWithFatha + (second - kFatha) : 0;
}

std::u32string FixMarks(std::u32string_view line, const Style& style) {
  std::u32string fixed;
  for (char32_t c : line) {
    if (!IsMark(c)) {
      fixed += c;
    } else if (style.showTashkeel) {
      // Only the mark written last is looked at, so a shadda and a vowel combine when nothing
      // stands between them.
      const char32_t combined = style.combineTashkeel && !fixed.empty() ? Combine(fixed.back(), c) : 0;
      if (combined) fixed.pop_back();
      fixed += combined ? combined : c;
    }
  }
  return fixed;
}

template <std::size_t size>
char32_t IsolatedForm(const std::array<Letter, size>& letters, char32_t general) {
  const auto found = std::ranges::find(letters, general, &Letter::general);
  return found == letters.end() ? 0 : found->isolated;
}

// False for 0, which stands for no neighbour, so nothing joins across the ends of a line. Tatweel
// joins on both sides but has no other forms and stays as it is.
bool JoinsBefore(char32_t c) { return c == kTatweel || (c != kHamza && IsolatedForm(kLetters, c)); }
bool JoinsAfter(char32_t c) { return JoinsBefore(c) && kEndings.find(c) == kEndings.npos; }

// Picks each letter's form by its neighbours, looking past marks. `before` keeps the letter as the
// text had it, since line[i] may by then hold a joined form that kLetters cannot look up. Three
// 0x0628 in a row become 0xFE91, 0xFE92, 0xFE90.
void JoinLetters(std::u32string& line) {
  char32_t before = 0;
  for (std::size_t i = 0; i < line.size(); ++i) {
    const char32_t letter = line[i];
    if (IsMark(letter)) continue;
    const std::size_t next = std::size_t(
        std::find_if_not(line.begin() + std::ptrdiff_t(i) + 1, line.end(), IsMark) - line.begin());
    const char32_t after = next < line.size() ? line[next] : 0;

    if (const char32_t pair = letter == kLam ? IsolatedForm(kLamWith, after) : 0) {
      // The bool adds 0 or 1: lam with 0x0627 is 0xFEFB, or 0xFEFC after a letter that joins.
      // Marks between the two stay and now follow the pair.
      line[i] = pair + JoinsAfter(before);
      line.erase(next, 1);
      before = after;
      continue;
    }
    const bool isAfter = JoinsAfter(before) && JoinsBefore(letter);
    const bool isBefore = JoinsAfter(letter) && JoinsBefore(after);
    const char32_t isolated = IsolatedForm(kLetters, letter);
    // 1 is the end, 2 the start, 3 the middle. A letter that joins on neither side keeps its
    // general code.
    if (isolated && (isAfter || isBefore)) line[i] = isolated + (!isBefore ? 1 : !isAfter ? 2 : 3);
    before = letter;
  }
}

// --- reading order ---

enum class Order : char { Open, LeftToRight, RightToLeft };

// In pairs, the opening one first: an even index opens, and index ^ 1 is the partner.
constexpr std::u32string_view kBrackets = U"()<>[]{}«»";

// Relies on utf8proc numbering related categories in a row, such as the letters from LU to LO.
bool IsIn(utf8proc_category_t category, utf8proc_category_t first, utf8proc_category_t last) {
  return category >= first && category <= last;
}
utf8proc_category_t CategoryOf(char32_t c) { return utf8proc_category(static_cast<utf8proc_int32_t>(c)); }
bool IsLetter(char32_t c) { return IsIn(CategoryOf(c), UTF8PROC_CATEGORY_LU, UTF8PROC_CATEGORY_LO); }
bool IsNumber(char32_t c) { return IsIn(CategoryOf(c), UTF8PROC_CATEGORY_ND, UTF8PROC_CATEGORY_NO); }
bool IsPunctuation(char32_t c) { return IsIn(CategoryOf(c), UTF8PROC_CATEGORY_PC, UTF8PROC_CATEGORY_PO); }
bool IsBracket(char32_t c) { return kBrackets.find(c) != kBrackets.npos; }
char32_t Mirror(char32_t c) { return IsBracket(c) ? kBrackets[kBrackets.find(c) ^ 1] : c; }

Order OrderOf(char32_t c) {
  if (IsLetter(c)) {
    // The last two ranges hold the forms that JoinLetters writes, as directions are looked up
    // after joining.
    const bool isHebrewOrArabic =
        (c >= 0x0590 && c <= 0x08FF) || (c >= 0xFB1D && c <= 0xFDFF) || (c >= 0xFE70 && c <= 0xFEFF);
    return isHebrewOrArabic ? Order::RightToLeft : Order::LeftToRight;
  }
  // Unicode counts '<' and '>' as symbols, but here they have to wait for SettleBrackets.
  const bool isSymbol = IsIn(CategoryOf(c), UTF8PROC_CATEGORY_SM, UTF8PROC_CATEGORY_SO) && !IsBracket(c);
  return isSymbol || IsNumber(c) ? Order::LeftToRight : Order::Open;
}

using Orders = std::vector<Order>;

// Brackets go with what is between them: "(1)" stays as it is.
void SettleBrackets(std::u32string_view line, Orders& orders) {
  std::vector<std::size_t> opened;
  for (std::size_t i = 0; i < line.size(); ++i) {
    if (!IsBracket(line[i])) continue;
    if (kBrackets.find(line[i]) % 2 == 0) {
      opened.push_back(i);
      continue;
    }
    // Searched from the innermost: in "([)" the ")" finds the "(", and the unclosed "[" is
    // forgotten along with it.
    const auto opening = std::find_if(opened.rbegin(), opened.rend(),
                                      [&](std::size_t at) { return line[at] == Mirror(line[i]); });
    if (opening == opened.rend()) continue;
    const auto first = orders.begin() + std::ptrdiff_t(*opening);
    const auto last = orders.begin() + std::ptrdiff_t(i);
    // A single right-to-left letter inside turns the two brackets, while what is between them
    // keeps its own directions.
    if (std::find(first, last, Order::RightToLeft) != last) {
      *first = *last = Order::RightToLeft;
    } else if (std::find(first, last, Order::LeftToRight) != last) {
      std::fill(first, last + 1, Order::LeftToRight);
    }
    opened.erase(opening.base() - 1, opened.end());
  }
}

// What stands between two words that read from left to right goes with them: "Hello, World", "1 000", "3/10".
// But lists and sums are read from the right: "1, 2", "3 + 4".
void SettleGaps(std::u32string_view line, Orders& orders) {
  for (std::size_t i = 1; i < line.size(); ++i) {
    if (orders[i] != Order::Open || orders[i - 1] != Order::LeftToRight) continue;
    const std::size_t first = i;
    while (i < line.size() && orders[i] == Order::Open) ++i;
    if (i == line.size() || orders[i] != Order::LeftToRight) continue;
    const char32_t before = line[first - 1], after = line[i];
    // One separator between two digits keeps a number whole. In "1, 2" the gap is two long, so it
    // stays open here.
    const bool isOneNumber = i - first == 1 && IsNumber(before) && IsNumber(after);
    if (!IsLetter(before) && !IsLetter(after) && !isOneNumber) continue;
    std::fill_n(orders.begin() + std::ptrdiff_t(first), i - first, Order::LeftToRight);
  }
}

// Punctuation goes with the word that it touches: "50%", "#1", "Play!"
void SettlePunctuation(std::u32string_view line, Orders& orders) {
  const auto settle = [&](std::size_t i, std::size_t neighbour) {
    if (orders[i] != Order::Open || orders[neighbour] != Order::LeftToRight) return;
    if (IsPunctuation(line[i]) && !IsBracket(line[i])) orders[i] = Order::LeftToRight;
  };
  // Each pass builds on what it has just settled, so a row like "!!" is taken whole, first from
  // the word before it, then from the word after it.
  for (std::size_t i = 1; i < line.size(); ++i) settle(i, i - 1);
  for (std::size_t i = line.size() - 1; i > 0; --i) settle(i - 1, i);
}

Orders OrdersOf(std::u32string_view line) {
  Orders orders;
  for (char32_t c : line) {
    // A mark takes the direction of the letter before it, so it cannot split a left-to-right run.
    const bool isMark = !orders.empty() && CategoryOf(c) == UTF8PROC_CATEGORY_MN;
    orders.push_back(isMark ? orders.back() : OrderOf(c));
  }
  // Brackets come first: in "a (1 X)", with X an Arabic letter, the "(" must already be
  // right-to-left, or the gap from "a" to "1" would claim the space. Punctuation comes last: in
  // "a, 1" a settled comma would hide the "a" from SettleGaps.
  SettleBrackets(line, orders);
  SettleGaps(line, orders);
  SettlePunctuation(line, orders);
  return orders;
}

// --- tags ---

using Tags = std::vector<std::u32string>;  // that are open, the outermost first

// "</b>" for "<b>", "</color>" for "<color=red>".
std::u32string ClosingOf(const std::u32string& tag) {
  // In "<color=red>" the '=' is at index 6, so the 5 letters from index 1 are the name.
  return U"</" + tag.substr(1, tag.find_first_of(U"=>") - 1) + U'>';
}

// How many letters at the start of the line are a tag, which it opens or closes.
std::size_t TakeTag(std::u32string_view line, Tags& open) {
  if (line.front() != U'<') return 0;
  const auto isPart = [](char32_t c) {
    // std::isalnum takes only values that fit an unsigned char, so the range is checked first.
    return c < 0x80 && (std::isalnum(int(c)) || c == U'/' || c == U'=' || c == U'#');
  };
  const auto end = std::find_if_not(line.begin() + 1, line.end(), isPart);
  if (end == line.end() || *end != U'>') return 0;
  const std::u32string tag(line.begin(), end + 1);
  // Only the innermost open tag can be closed. Other closing tags and unknown ones stay in the
  // text as letters.
  if (!open.empty() && tag == ClosingOf(open.back())) {
    open.pop_back();
  } else if (tag == U"<b>" || tag == U"<i>" || tag.starts_with(U"<size=") || tag.starts_with(U"<color=")) {
    open.push_back(tag);
  } else {
    return 0;
  }
  return tag.size();
}

// Takes the tags out of a line, and answers which are open at each of its letters.
std::vector<Tags> TakeTags(std::u32string& line, Tags& open) {
  std::vector<Tags> tags;
  std::u32string letters;
  for (std::size_t i = 0; i < line.size();) {
    if (const std::size_t length = TakeTag(std::u32string_view(line).substr(i), open)) {
      i += length;
    } else {
      letters += line[i++];
      tags.push_back(open);
    }
  }
  line = std::move(letters);
  return tags;
}

// Writes only the difference: from <b><i> to <b><color=red> that is "</i><color=red>". Closing
// goes from the innermost outwards, so tags stay nested.
void ChangeTags(std::u32string& text, Tags& open, const Tags& wanted) {
  const auto [last, first] = std::ranges::mismatch(open, wanted);
  for (auto tag = open.end(); tag != last;) text += ClosingOf(*--tag);
  for (auto tag = first; tag != wanted.end(); ++tag) text += *tag;
  open = wanted;
}

// Turns the line around, but not what reads from left to right in it. Each letter keeps its tags.
std::u32string Reorder(std::u32string_view line, const Orders& orders, const std::vector<Tags>& tags) {
  std::u32string reordered;
  // The tags written so far in this line. It starts empty and ends empty, so a tag that spans two
  // lines is closed in the first and opened again in the second.
  Tags open;
  for (std::size_t end = line.size(); end > 0;) {
    // A left-to-right run is taken whole, anything else letter by letter: with A and B read from
    // the right, "AB 12" is written as "12 BA".
    std::size_t first = end - 1;
    while (first > 0 && orders[first] == Order::LeftToRight && orders[first - 1] == Order::LeftToRight)
      --first;
    for (std::size_t i = first; i < end; ++i) {
      ChangeTags(reordered, open, tags[i]);
      reordered += orders[i] == Order::LeftToRight ? line[i] : Mirror(line[i]);
    }
    end = first;
  }
  ChangeTags(reordered, open, {});
  return reordered;
}

constexpr char32_t kHinduZero = 0x0660;

bool IsRightToLeft(char32_t c) { return OrderOf(c) == Order::RightToLeft; }

// `open` are the tags that lines before this one have left open.
std::u32string FixLine(std::u32string line, const Style& style, Tags& open) {
  const bool isTurned = std::ranges::any_of(line, IsRightToLeft);
  if (isTurned) {
    line = FixMarks(line, style);
    JoinLetters(line);
  }
  const std::vector<Tags> tags = TakeTags(line, open);
  // Such a line is one single run: its letters stay in place and only its tags are written anew.
  if (!isTurned) return Reorder(line, Orders(line.size(), Order::LeftToRight), tags);
  if (style.useHinduNumbers) {
    // Done after TakeTags, so "<size=20>" keeps its digits. OrderOf sees the new digits as numbers
    // too, so 12 keeps its order.
    for (char32_t& c : line) c = c >= U'0' && c <= U'9' ? kHinduZero + (c - U'0') : c;
  }
  return Reorder(line, OrdersOf(line), tags);
}

bool IsLatin(std::string_view word) {
  const std::u32string letters = Decode(word);
  // The middle letter speaks for the word, as punctuation tends to stand at the ends. Arabic and
  // Hebrew letters have no case, so they are neither LU nor LL.
  return !letters.empty() &&
         IsIn(CategoryOf(letters[letters.size() / 2]), UTF8PROC_CATEGORY_LU, UTF8PROC_CATEGORY_LL);
}

}  // namespace

std::string Fix(std::string_view text, const Style& style) {
  const std::u32string letters = Decode(text);
  if (std::ranges::none_of(letters, IsRightToLeft)) return std::string(text);
  std::u32string fixed;
  Tags open;
  for (const auto line : std::views::split(letters, U'\n')) {
    // Splitting took the line breaks out. Each line but the first puts one back, which keeps empty
    // lines.
    if (line.begin() != letters.begin()) fixed += U'\n';
    fixed += FixLine({line.begin(), line.end()}, style, open);
  }
  return Encode(fixed);
}

// Words that are not Latin are gathered, so that neighbours are turned around as one phrase: "Hi A
// B you", with A and B Arabic, becomes "Hi B A you". Fix runs with the default Style here, unlike
// in Localization::ReadyToDraw.
std::string FixWords(std::string_view text) {
  const auto add = [](std::string& to, std::string_view words) {
    if (!to.empty()) to += ' ';
    to += words;
  };
  std::string fixed, others;
  const auto addOthers = [&] {
    if (!others.empty()) add(fixed, Fix(std::exchange(others, {})));
  };
  for (const auto part : std::views::split(text, ' ')) {
    const std::string_view word(part.begin(), part.end());
    // The gathered words go first, or this word would overtake them.
    if (IsLatin(word)) addOthers();
    add(IsLatin(word) ? fixed : others, word);
  }
  addOthers();
  return fixed;
}

}  // namespace ArabicFixer
