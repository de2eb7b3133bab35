/*
 * Turns a string with optional tags into glyph pictures and draws them. Update does nothing while
 * its inputs and the glyph generation are unchanged; otherwise Lay reads the text into _letters,
 * Break cuts those into _lines, and Place turns the lines into _pictures, which Draw sends out as
 * quads. With best fit, FindSize repeats Lay until it knows the size. Letters and pictures hold
 * indices into _styles, so that table must live as long as they do. Advances, line widths and
 * pictures are in pixels, while _area and _size are in the text's units, with _scale between the
 * two.
 */
#include "engine/text/TextLayout.h"

#include <algorithm>
#include <charconv>
#include <utility>

#include "engine/maths/Lists.h"
#include "engine/reflection/Utf16.h"

namespace {

constexpr float kHairBreadth = 0.01f;  // pixels that no reader misses
constexpr int kTabSize = 4;            // spaces

constexpr std::pair<std::string_view, Color> kColorNames[] = {
    {"white", Color::kWhite},    {"black", Color::kBlack},
    {"grey", Color::kGray},      {"red", Color::kRed},
    {"green", {0, 0.5f, 0}},     {"blue", Color::kBlue},
    {"yellow", {1, 0.92f, 0}},   {"orange", {1, 0.65f, 0}},
    {"purple", {0.5f, 0, 0.5f}}, {"brown", {0.65f, 0.16f, 0.16f}},
    {"lime", Color::kGreen},     {"magenta", {1, 0, 1}},
};

bool IsSpace(char32_t code) { return code == ' ' || code == '\t' || code == 0x3000; }

bool IsFromRightToLeft(char32_t code) {
  return (code >= 0x590 && code < 0x900) || (code >= 0xFB1D && code < 0xFE00) ||
         (code >= 0xFE70 && code < 0xFEFF);
}

// Chinese and Japanese have no spaces: a line may end between any two signs, but none begins with a full
// stop.
bool IsWordByItself(char32_t code) {
  return (code >= 0x2E80 && code < 0xA000) || (code >= 0xF900 && code < 0xFB00) || code >= 0x20000;
}
bool StartsNoLine(char32_t code) {
  constexpr std::u32string_view kSigns =
      U"、。，．：；！？）」』】〉》ー…ぁぃぅぇぉっゃゅょァィゥェォッャュョ";
  return kSigns.find(code) != kSigns.npos;
}
// Both signs are given in reading order, which for a turned line is backwards through _letters. An
// ideograph followed by a space gives no break, so the space stays on the line it ends.
bool CanBreak(char32_t before, char32_t after) {
  if (IsSpace(before) || before == '-') return true;
  return (IsWordByItself(before) || IsWordByItself(after)) && !IsSpace(after) && !StartsNoLine(after);
}

std::optional<Color> ParseColor(std::string_view written) {
  if (const auto color = Color32::Parse(written)) return *color;
  const auto known = std::ranges::find(kColorNames, written, &std::pair<std::string_view, Color>::first);
  return known == std::end(kColorNames) ? std::nullopt : std::optional(known->second);
}

}  // namespace

void TextLayout::Update(const std::string& text, const FontData& data, Vector2 area, float pixelsPerUnit) {
  if (!(pixelsPerUnit > 0)) return;  // nobody sees it
  // Read before any glyph is drawn: if laying out changes the generation, the stored number is
  // already old and the next Update starts over.
  const int generation = Glyphs::Get().Generation();
  const bool isSame = generation == _generation && pixelsPerUnit == _scale && area.x == _area.x &&
                      area.y == _area.y && data == _data && text == _text;
  if (isSame) return;
  _text = text;
  _data = data;
  _area = area;
  _scale = pixelsPerUnit;
  _generation = generation;
  if (data.bestFit) {
    FindSize();
  } else {
    Lay(data.fontSize);
  }
  Place();
}

// --- reading ---

// Answers whether it fits, without words that are torn apart.
bool TextLayout::Lay(int size) {
  _styles.assign(1, {PixelsOf(size), _data.fontStyle, false, {}});
  // Style 0 is the text's own and stays at the bottom of _open: TakeTag pops nothing when one
  // entry is left, so _open.back() is valid throughout.
  _open.assign(1, 0);
  _letters.clear();
  for (std::string_view rest = _text; !rest.empty();) {
    if (_data.richText && rest.front() == '<' && TakeTag(rest)) continue;
    // The search starts at 1 because a '<' at the front was refused as a tag and is now a plain
    // letter. At least one byte goes each time, so the loop ends: "a<b" is read as "a", then "<b".
    const std::size_t length = std::min(rest.find('<', 1), rest.size());
    char32_t high = 0;
    VisitUtf16(rest.substr(0, length), [&](char16_t unit) {
      if (unit >= 0xD800 && unit < 0xDC00) {
        high = unit;
      } else {
        const bool isLow = unit >= 0xDC00 && unit < 0xE000;
        // The halves of a surrogate pair make one letter: 0xD83D gives 0x3D << 10 = 0xF400, 0xDE00
        // gives 0x200, and with 0x10000 that is 0x1F600.
        Add(isLow ? 0x10000 + ((high & 0x3FF) << 10) + (unit & 0x3FFu) : unit);
      }
    });
    rest.remove_prefix(length);
  }
  return Break();
}

int TextLayout::PixelsOf(int size) const {
  return Clamp(RoundToInt(float(size) * _scale), 1, Glyphs::kMostPixels);
}

void TextLayout::Add(char32_t code) {
  const Style& style = _styles[_open.back()];
  const auto advance = [&](char32_t letter) {
    return Glyphs::Get().Measure(_data.font, style.pixels, style.font, letter).advance;
  };
  // A doubled letter's mark with its vowel, which hardly a font has in one.
  constexpr char32_t kShadda = 0x651, kFatha = 0x64E, kShaddaWithFatha = 0xFC60;
  if (code >= kShaddaWithFatha && code < kShaddaWithFatha + 3) {
    Add(kShadda);
    return Add(kFatha + (code - kShaddaWithFatha));
  }
  constexpr char32_t kSoftHyphen = 0xAD;
  const bool isUnseen =
      code == '\r' || code == kSoftHyphen || (code >= 0x200B && code < 0x2010) || code == 0xFEFF;
  if (isUnseen) return;
  const float width = code == '\n' ? 0 : code == '\t' ? advance(' ') * kTabSize : advance(code);
  _letters.push_back({code, _open.back(), width});
}

bool TextLayout::TakeTag(std::string_view& text) {
  const std::size_t end = text.find('>');
  if (end == text.npos) return false;
  std::string_view tag = text.substr(1, end - 1);
  const std::size_t equals = std::min(tag.find('='), tag.size());
  const std::string_view value = equals < tag.size() ? tag.substr(equals + 1) : std::string_view();
  tag = tag.substr(0, equals);
  Style style = _styles[_open.back()];
  if (tag == "/b" || tag == "/i" || tag == "/size" || tag == "/color") {
    if (_open.size() == 1) return false;
    // A closing tag takes off the innermost entry without comparing names. Its style stays in
    // _styles, because letters already read point to it.
    _open.pop_back();
    text.remove_prefix(end + 1);
    return true;
  }
  if (tag == "b" || tag == "i") {
    style.font = FontStyle(int(style.font) | int(tag == "b" ? FontStyle::Bold : FontStyle::Italic));
  } else if (tag == "size") {
    int size = 0;
    if (std::from_chars(value.data(), value.data() + value.size(), size).ec != std::errc() || size < 1) {
      return false;
    }
    style.pixels = PixelsOf(size);
  } else if (const auto color = ParseColor(value); color && tag == "color") {
    style.hasColor = true;
    style.color = *color;
  } else {
    return false;
  }
  _open.push_back(Count(_styles));
  _styles.push_back(style);
  text.remove_prefix(end + 1);
  return true;
}

// --- lines ---

bool TextLayout::Break() {
  const bool wraps = _data.horizontalOverflow == HorizontalWrapMode::Wrap;
  const float width = wraps ? _area.x * _scale + kHairBreadth : kInfinity;
  _lines.clear();
  bool areWordsWhole = true;
  // With <= an empty text, or one that ends in a line end, still gets its last, empty line: "a\n"
  // has two letters, so first goes from 0 to 2 and a second line is taken there.
  for (std::size_t first = 0; first <= _letters.size();) {
    const auto isEnd = [](const Letter& letter) { return letter.code == '\n'; };
    std::size_t end = std::size_t(
        std::find_if(_letters.begin() + std::ptrdiff_t(first), _letters.end(), isEnd) - _letters.begin());
    const std::size_t next = end + 1;
    // Languages that are read from the right arrive turned round, so their first words come last.
    const auto fromRight =
        std::count_if(_letters.begin() + std::ptrdiff_t(first), _letters.begin() + std::ptrdiff_t(end),
                      [](const Letter& letter) { return IsFromRightToLeft(letter.code); });
    const bool isTurned = fromRight * 2 > std::ptrdiff_t(end - first);
    do {
      areWordsWhole &= TakeLine(first, end, isTurned, width);
    } while (first < end);
    first = next;
  }
  Measure();
  return areWordsWhole && _size.x <= _area.x + kHairBreadth && _size.y <= _area.y + kHairBreadth;
}

// Takes as many words off one end as there is room for. False when it has to tear one apart.
bool TextLayout::TakeLine(std::size_t& first, std::size_t& end, bool isTurned, float width) {
  const std::size_t count = end - first;
  const auto at = [&](std::size_t i) -> const Letter& {
    return _letters[isTurned ? end - 1 - i : first + i];
  };
  // Example: "ab cd", each sign 10 wide, in a width of 35. After the space words is 3 and
  // seenWords 20; 'c' brings length to 40, so the line takes three signs and is 20 wide, its space
  // uncounted.
  std::size_t taken = count, words = 0;
  float length = 0, seen = 0;  // with and without spaces at the end
  float seenWords = 0;
  for (std::size_t i = 0; i < count; ++i) {
    length += at(i).advance;
    if (!IsSpace(at(i).code)) {
      // The test of i makes a line take at least one letter, however narrow the room; without it
      // the loop in Break would never end.
      if (length > width && i > 0) {
        taken = words > 0 ? words : i;
        seen = words > 0 ? seenWords : seen;
        break;
      }
      seen = length;
    }
    if (i + 1 < count && CanBreak(at(i).code, at(i + 1).code)) {
      words = i + 1;
      seenWords = seen;
    }
  }
  const bool isWhole = taken == count || words > 0;
  const std::size_t from = isTurned ? end - taken : first;
  _lines.push_back({from, from + taken, seen});
  // In a turned line the spaces that end it lie at its front in memory. They are skipped for
  // drawing, yet end moves to from, so they are used up as well.
  while (isTurned && _lines.back().first < from + taken && IsSpace(_letters[_lines.back().first].code)) {
    ++_lines.back().first;
  }
  (isTurned ? end : first) = isTurned ? from : from + taken;
  return isWhole;
}

// --- placing ---

// The largest letters decide how high a line is.
const Glyphs::Line& TextLayout::HeightOf(const Line& line) const {
  int pixels = line.first == line.end ? _styles.front().pixels : 0;
  for (std::size_t i = line.first; i < line.end; ++i) {
    pixels = std::max(pixels, _styles[_letters[i].style].pixels);
  }
  return Glyphs::Get().LineOf(_data.font, pixels);
}

void TextLayout::Measure() {
  float width = 0, height = 0;
  for (const Line& line : _lines) {
    const Glyphs::Line& high = HeightOf(line);
    width = std::max(width, line.width);
    const bool isFirst = &line == &_lines.front();
    height += isFirst ? high.ascent + high.descent : high.height * _data.lineSpacing;
  }
  _size = Vector2{width, height} / _scale;
}

void TextLayout::FindSize() {
  // Halves the range between a size taken as fitting and one past the largest. With sizes 10 to
  // 14: 12 fits, 13 does not, and the search ends. minSize is used even if it does not fit.
  int fits = _data.minSize, tooLarge = std::max(_data.maxSize, fits) + 1;
  while (tooLarge - fits > 1) {
    const int middle = (fits + tooLarge) / 2;
    (Lay(middle) ? fits : tooLarge) = middle;
  }
  // The last try may have been one that was too large, so the letters are laid once more.
  Lay(fits);
}

// The letter that a mark stands over comes after it.
Rect TextLayout::AreaUnder(std::size_t mark, std::size_t end) const {
  for (std::size_t i = mark + 1; i < end; ++i) {
    const Letter& letter = _letters[i];
    const Style& style = _styles[letter.style];
    if (letter.advance > 0) {
      return Glyphs::Get().Measure(_data.font, style.pixels, style.font, letter.code).area;
    }
  }
  return {};
}

void TextLayout::Place() {
  const int column = int(_data.alignment) % 3, row = int(_data.alignment) / 3;
  // Without a limit the text's own size is the room, so short lines still align against the widest
  // and no infinity enters the sums.
  const Vector2 room{std::isinf(_area.x) ? _size.x * _scale : _area.x * _scale,
                     std::isinf(_area.y) ? _size.y * _scale : _area.y * _scale};
  // Measure overwrites _size as lines are dropped; the full size is put back at the end for
  // Size().
  const Vector2 whole = _size;
  while (_data.verticalOverflow == VerticalWrapMode::Truncate && _lines.size() > 1 &&
         _size.y * _scale > room.y + kHairBreadth) {
    _lines.pop_back();
    Measure();
  }

  _pictures.clear();
  // Row 0 leaves top at 0, row 2 puts all the spare room above: 100 pixels of room and 40 of text
  // give -60.
  float top = -Round((room.y - _size.y * _scale) * float(row) / 2);  // y goes up
  for (const Line& line : _lines) {
    const Glyphs::Line& high = HeightOf(line);
    const bool isFirst = &line == &_lines.front();
    top -= isFirst ? high.ascent : Round(high.height * _data.lineSpacing);
    float x = Round((room.x - line.width) * float(column) / 2);
    Rect covered;  // what a mark keeps clear of: the one before it, or its letter
    for (std::size_t i = line.first; i < line.end; ++i) {
      const Letter& letter = _letters[i];
      const Style& style = _styles[letter.style];
      if (!IsSpace(letter.code)) {
        const Glyph& glyph = Glyphs::Get().Draw(_data.font, style.pixels, style.font, letter.code);
        Rect area = glyph.area;
        const bool isMark = letter.advance == 0;
        const bool isArabic = letter.code > 0x600;  // marks of Hebrew may stand within their letters
        // Marks come before their letter. The first asks for the letter's area, a further one
        // clears the mark before it: over a letter up to 10, a mark at 8 to 11 moves to 10, and
        // the next, at 9 to 12, moves to 13.
        if (isMark && isArabic && covered == Rect() && area.y > 0) covered = AreaUnder(i, line.end);
        if (isMark && area.y < covered.Max().y && area.Max().y > covered.y) area.y = covered.Max().y;
        covered = isMark ? area : Rect();
        if (glyph.picture.texture) {
          _pictures.push_back(
              {glyph.picture, {x + area.x, top + area.y, area.width, area.height}, letter.style});
        }
      }
      x += letter.advance;
    }
  }
  _size = whole;
}

void TextLayout::Draw(DrawList& list, const Affine2& place, Vector2 upperLeft, const Color& color,
                      const Color& light) const {
  // Where a pixel of a letter is one of the screen, it should be just one.
  const Affine2 onScreen = list.view * place;
  // Screen pixels for each pixel of the layout. Near 1 and without rotation, the start is rounded
  // on the screen and carried back through the inverse.
  const float size = onScreen.x.x / _scale;
  Vector2 start = upperLeft;
  if (std::abs(size - 1) < kHairBreadth && std::abs(onScreen.x.y) < kHairBreadth) {
    const Vector2 pixel = onScreen.Point(upperLeft);
    start = onScreen.Inverse().Point({Round(pixel.x), Round(pixel.y)});
  }

  int style = -1;
  Color32 shade;
  for (const Picture& picture : _pictures) {
    if (style != picture.style) {
      style = picture.style;
      const Style& own = _styles[style];
      // A tag's colour keeps its own hue but fades with the whole text: alpha 0.5 in both gives
      // 0.25.
      shade = Color32((own.hasColor ? own.color.WithAlpha(own.color.a * color.a) : color) * light);
    }
    const Vector2 low = start + picture.area.Min() / _scale, high = start + picture.area.Max() / _scale;
    const Rect& part = picture.glyph.part;
    const float right = part.x + part.width, bottom = part.y + part.height;
    list.Add(picture.glyph.texture, {{{place.Point(low), shade, {part.x, bottom}},
                                      {place.Point({high.x, low.y}), shade, {right, bottom}},
                                      {place.Point(high), shade, {right, part.y}},
                                      {place.Point({low.x, high.y}), shade, part.Min()}}});
  }
}
