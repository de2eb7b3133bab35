/*
 * Finds a font for a letter, measures it, and paints its picture once onto shared textures. Draw
 * goes through Find, which enters a measured Glyph under a packed key; then the letter is
 * rendered, cut to its own area and put by Place on the first page with room. Measure stops after
 * Find, so a layout needs no pictures. A face holds one size and slant at a time, so Set must come
 * before measuring or rendering. Generation empties glyphs and pages together, since glyphs point
 * into those pages.
 */
#include "engine/text/Glyphs.h"

#include <SDL2/SDL_ttf.h>

#include <algorithm>

#include "engine/log/Log.h"
#include "engine/reflection/Utf16.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

PerGame<Glyphs> glyphs;

// Round letters first, then those with more alphabets: Cyrillic and Greek, Hebrew and Arabic, Chinese,
// Japanese and Korean.
constexpr const char* kUsualFonts[] = {
    "/usr/share/fonts/truetype/quicksand/Quicksand-Bold.ttf",
    "/usr/share/fonts/truetype/lato/Lato-Heavy.ttf",
    "/usr/share/fonts/truetype/dejavu/DejaVuSans-Bold.ttf",
    "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc",
};

constexpr int kPageSize = 1024;  // pixels
constexpr int kEdge = 1;         // transparent pixels around a letter
// No hard limit: Place goes beyond it when a frame needs more, and Generation clears up in a later
// one.
constexpr std::size_t kMostPages = 6;

// Packs four values side by side: the letter in the lowest 21 bits, which hold all of Unicode,
// then 2 for the style, 10 for the size and the rest for the font. Without a font, a bold "A" of
// 16 pixels gives 16 << 23 | 1 << 21 | 65 = 136314945. Sizes above kMostPixels would wrap round
// and share the key of a smaller one.
std::uint64_t Key(const Font* font, int pixels, FontStyle style, char32_t letter) {
  const auto id = std::uint64_t(font ? font->InstanceId() : 0);
  return id << 33 | std::uint64_t(pixels & Glyphs::kMostPixels) << 23 | std::uint64_t(style) << 21 | letter;
}

Bitmap Blank(int width, int height) {
  Bitmap picture(width + 2 * kEdge, height + 2 * kEdge);
  // White even where nothing shows, so that smooth scaling mixes no dark colour into the edges.
  // Only alpha makes the shape.
  for (Color32& pixel : picture.pixels) pixel = {255, 255, 255, 0};
  return picture;
}

// What stands for letters as long as there is no font at all.
Bitmap Box(int width, int height) {
  Bitmap box = Blank(width, height);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      const bool isEdge = x == 0 || y == 0 || x == width - 1 || y == height - 1;
      if (isEdge) box.Row(y + kEdge)[x + kEdge].a = 255;
    }
  }
  return box;
}

// The usual fonts are bold already, and most others have no bold letters at all: these are written thicker by
// so many pixels.
int Thicker(int pixels, FontStyle style) {
  // Bold is one bit, so it is found in BoldAndItalic too. 48 pixels give 2, and 10 pixels still
  // give 1.
  return int(style) & int(FontStyle::Bold) ? std::max(RoundToInt(float(pixels) / 24), 1) : 0;
}

// The part of a drawn letter that is not empty, from the top.
Bitmap Cut(SDL_Surface& drawn, int left, int top, int width, int height, int thicker) {
  Bitmap picture = Blank(width + thicker, height);
  for (int y = std::max(-top, 0); y < std::min(height, drawn.h - top); ++y) {
    const auto* row = reinterpret_cast<const std::uint32_t*>(static_cast<const std::uint8_t*>(drawn.pixels) +
                                                             std::ptrdiff_t(top + y) * drawn.pitch);
    Color32* to = picture.Row(y + kEdge) + kEdge;
    for (int x = std::max(-left, 0); x < std::min(width, drawn.w - left); ++x) {
      const auto alpha = std::uint8_t(row[left + x] >> 24);
      // Each pixel is repeated to the right, keeping the strongest alpha where copies overlap. The
      // picture was made wider by the same number, so the last copy still fits.
      for (int i = 0; i <= thicker; ++i) to[x + i].a = std::max(to[x + i].a, alpha);
    }
  }
  return picture;
}

}  // namespace

// --- fonts ---

struct Font::Face {
  TTF_Font* const font;
  int pixels = 0;  // that it is set to
  bool isItalic = false;

  ~Face() { TTF_CloseFont(font); }
};

Font* Font::Load(const std::string& file) {
  auto* font = MakeObject<Font>();
  font->name = file.substr(file.rfind('/') + 1);
  if (!TTF_WasInit()) TTF_Init();
  if (TTF_Font* read = TTF_OpenFont(file.c_str(), 16)) {
    TTF_SetFontHinting(read, TTF_HINTING_LIGHT);
    font->_face.reset(new Face{read});
  } else {
    Log::Error("there is no font that can be read in " + file + ": " + TTF_GetError(), font);
  }
  // Without a face the font is returned all the same, so whoever uses _face must check it first,
  // as FontFor does.
  return font;
}

Font* Glyphs::Usual(std::size_t number) {
  if (_usual.empty()) _usual.resize(std::size(kUsualFonts));
  Ref<Font>& font = _usual[number];
  if (!font) font = Font::Load(kUsualFonts[number]);
  return font;
}

// The wanted font comes first, then the usual ones in their order, each loaded only when reached.
// If none has the letter, the first readable font is returned and draws its own sign for it. So
// nullptr means that no font could be read at all, and any other result has a face.
Font* Glyphs::FontFor(Font* wanted, char32_t letter) {
  const auto has = [letter](const Font* font) {
    return font && font->_face && TTF_GlyphIsProvided32(font->_face->font, letter);
  };
  if (has(wanted)) return wanted;
  Font* first = wanted && wanted->_face ? wanted : nullptr;
  for (std::size_t i = 0; i < std::size(kUsualFonts); ++i) {
    Font* font = Usual(i);
    if (has(font)) return font;
    if (!first && font->_face) first = font;
  }
  std::string written;
  AddLetter(written, letter);
  Log::Warning("no font has the letter " + written + ", so it is written as a box");
  return first;
}

void Glyphs::Set(Font& font, int pixels, FontStyle style) {
  const bool isItalic = int(style) & int(FontStyle::Italic);
  Font::Face& face = *font._face;
  // Changing size or style makes SDL_ttf drop the letters it has cached, so it is done only when
  // something differs. Bold is not passed on: Thicker and Cut see to that.
  if (face.pixels != pixels) TTF_SetFontSize(face.font, face.pixels = pixels);
  if (std::exchange(face.isItalic, isItalic) != isItalic) {
    TTF_SetFontStyle(face.font, isItalic ? TTF_STYLE_ITALIC : TTF_STYLE_NORMAL);
  }
}

// --- letters ---

Glyphs& Glyphs::Get() { return *glyphs; }

const Glyphs::Line& Glyphs::LineOf(Font* font, int pixels) {
  // Letter 0 and the normal style stand in the key, as a line depends on font and size alone.
  // These entries outlive Generation, for they refer to no page.
  const auto [known, isNew] = _lines.try_emplace(Key(font, pixels, FontStyle::Normal, 0));
  Line& line = known->second;
  if (!isNew) return line;
  Font* face = FontFor(font, U'x');
  if (!face) {
    line = {float(pixels), 0, float(pixels)};
  } else {
    Set(*face, pixels, FontStyle::Normal);
    // SDL_ttf gives the descent as a negative number: -5 becomes 5.
    line = {float(TTF_FontAscent(face->_face->font)), -float(TTF_FontDescent(face->_face->font)),
            float(TTF_FontLineSkip(face->_face->font))};
  }
  return line;
}

Glyph& Glyphs::Find(Font* font, int pixels, FontStyle style, char32_t letter) {
  const auto [known, isNew] = _glyphs.try_emplace(Key(font, pixels, style, letter));
  Glyph& glyph = known->second;
  if (!isNew) return glyph;
  glyph.font = FontFor(font, letter);
  if (!glyph.font) {
    // With no font at all the letter becomes a box: at 15 pixels 8 wide, 11 high, and 9 to the
    // next letter.
    glyph.area = {0, 0, std::ceil(float(pixels) * 0.5f), std::ceil(float(pixels) * 0.7f)};
    glyph.advance = glyph.area.width + 1;
    return glyph;
  }
  Set(*glyph.font, pixels, style);
  int left = 0, right = 0, bottom = 0, top = 0, advance = 0;
  TTF_GlyphMetrics32(glyph.font->_face->font, letter, &left, &right, &bottom, &top, &advance);
  const int thicker = Thicker(pixels, style);
  glyph.advance = advance == 0 ? 0 : float(advance + thicker);  // marks stand over the next letter
  // The area starts at the lower left corner, seen from the line. With left 1, right 9, bottom -3,
  // top 8 and one pixel thicker it is {1, -3, 9, 11}.
  glyph.area = {float(left), float(bottom), float(right - left + thicker), float(top - bottom)};
  glyph.isDrawn = right <= left || top <= bottom;
  return glyph;
}

const Glyph& Glyphs::Measure(Font* font, int pixels, FontStyle style, char32_t letter) {
  return Find(font, pixels, style, letter);
}

const Glyph& Glyphs::Draw(Font* font, int pixels, FontStyle style, char32_t letter) {
  Glyph& glyph = Find(font, pixels, style, letter);
  // Marked before the work is done, so a letter that cannot be rendered is not tried again at
  // every call.
  if (std::exchange(glyph.isDrawn, true)) return glyph;
  const int width = int(glyph.area.width), height = int(glyph.area.height);
  if (!glyph.font) {
    glyph.picture = Place(Box(width, height));
    return glyph;
  }
  // The glyph may have been measured long ago, and the face set to another size since.
  Set(*glyph.font, pixels, style);
  SDL_Surface* drawn = TTF_RenderGlyph32_Blended(glyph.font->_face->font, letter, {255, 255, 255, 255});
  if (!drawn) return glyph;
  // It begins where the letter stands, or further left if that does, and with the line's top or the letter's.
  const int left = std::max(int(glyph.area.x), 0);
  const int letterTop = int(glyph.area.y) + height;
  // Rows to skip above the letter: with an ascent of 20 and a letter top of 14 it is 6, and 0 when
  // the letter rises above the ascent.
  const int top = std::max(TTF_FontAscent(glyph.font->_face->font), letterTop) - letterTop;
  const int thicker = Thicker(pixels, style);
  // The area's width already includes the thickening, which Cut adds itself, so it is taken off
  // here.
  glyph.picture = Place(Cut(*drawn, left, top, width - thicker, height, thicker));
  SDL_FreeSurface(drawn);
  return glyph;
}

TextureArea Glyphs::Place(const Bitmap& picture) {
  GuillotinePacker::Area place;
  Page* page = nullptr;
  for (std::size_t i = 0; place.height == 0; ++i) {
    if (i == _pages.size()) {
      // A picture larger than a usual page gets a page of its own size, so the loop ends at the
      // latest with a new page.
      const int size = std::max({kPageSize, picture.width, picture.height});
      _pages.push_back(std::make_unique<Page>(size));
    }
    page = _pages[i].get();
    place = page->free.Insert(picture.width, picture.height);
  }
  page->texture.Write(picture, place.x, place.y);
  const float size = float(page->texture.width);
  // The transparent edge is left out: a place at x 100 and 12 wide on a page of 1024 gives
  // 101/1024 and a width of 10/1024.
  return {&page->texture,
          {float(place.x + kEdge) / size, float(place.y + kEdge) / size,
           float(place.width - 2 * kEdge) / size, float(place.height - 2 * kEdge) / size}};
}

int Glyphs::Generation() {
  // Only the first call in a frame can clear, and only from the seventh page on. References from
  // Measure and Draw end then, so callers have to fetch their letters anew when the number
  // changes.
  if (std::exchange(_checkedFrame, Time::FrameCount()) != Time::FrameCount() && _pages.size() > kMostPages) {
    _pages.clear();
    _glyphs.clear();
    ++_generation;
  }
  return _generation;
}

Glyphs::~Glyphs() {
  if (TTF_WasInit()) TTF_Quit();
}
