#pragma once

#include <cstdint>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/drawing/GuillotinePacker.h"
#include "engine/drawing/Texture.h"
#include "engine/text/FontData.h"

// A letter in one size.
struct Glyph {
  float advance = 0;     // pixels to the next letter
  Rect area;             // of its picture, in pixels from where it stands on the line
  TextureArea picture;   // once it has been drawn
  bool isDrawn = false;  // or has nothing to draw

  Font* font = nullptr;  // that has it
};

// All letters that have been written lately, and their pictures on shared textures.
class Glyphs {
 public:
  struct Line {
    float ascent, descent;  // pixels above and below the line, both positive
    float height;           // from line to line
  };

  static constexpr int kMostPixels = 1023;  // that a letter can be high

  static Glyphs& Get();
  ~Glyphs();

  const Line& LineOf(Font* font, int pixels);
  const Glyph& Measure(Font* font, int pixels, FontStyle style, char32_t letter);
  const Glyph& Draw(Font* font, int pixels, FontStyle style, char32_t letter);

  // Another number once the pictures have made room for others. That happens between frames only.
  int Generation();

 private:
  struct Page {
    explicit Page(int size) : texture(size, size), free(size, size) {}
    DeviceTexture texture;
    GuillotinePacker free;
  };

  Glyph& Find(Font* font, int pixels, FontStyle style, char32_t letter);
  Font* Usual(std::size_t number);
  Font* FontFor(Font* wanted, char32_t letter);
  static void Set(Font& font, int pixels, FontStyle style);
  TextureArea Place(const Bitmap& picture);

  std::vector<Ref<Font>> _usual;
  std::unordered_map<std::uint64_t, Glyph> _glyphs;
  std::unordered_map<std::uint64_t, Line> _lines;
  std::vector<std::unique_ptr<Page>> _pages;
  int _generation = 0;
  std::int64_t _checkedFrame = 0;
};
