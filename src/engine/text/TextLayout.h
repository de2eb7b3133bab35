#pragma once

#include <string>
#include <vector>

#include "engine/drawing/DrawList.h"
#include "engine/text/Glyphs.h"

// The letters of one text, each in its place. They stay until something about the text changes.
//
// Text is written from left to right, letter by letter: languages that are written otherwise arrive in the
// order and the shapes that are to be seen.
class TextLayout {
 public:
  // All lengths are in the text's own units, of which each is shown as so many pixels. An area of infinite
  // size leaves room for everything.
  void Update(const std::string& text, const FontData& data, Vector2 area, float pixelsPerUnit);

  Vector2 Size() const { return _size; }  // of all lines, those that are cut off included
  void Draw(DrawList& list, const Affine2& place, Vector2 upperLeft, const Color& color,
            const Color& light) const;

 private:
  struct Style {
    int pixels = 0;
    FontStyle font = FontStyle::Normal;
    bool hasColor = false;  // of its own
    Color color;
  };
  struct Letter {
    char32_t code;
    int style;
    float advance;
  };
  struct Line {
    std::size_t first, end;
    float width;
  };
  struct Picture {
    TextureArea glyph;
    Rect area;
    int style;
  };

  bool Lay(int size);
  int PixelsOf(int size) const;
  void Add(char32_t code);
  bool TakeTag(std::string_view& text);
  bool Break();
  bool TakeLine(std::size_t& first, std::size_t& end, bool isTurned, float width);
  const Glyphs::Line& HeightOf(const Line& line) const;
  void Measure();
  void FindSize();
  Rect AreaUnder(std::size_t mark, std::size_t end) const;
  void Place();

  std::string _text;
  FontData _data;
  Vector2 _area;
  float _scale = 0;
  int _generation = -1;

  std::vector<Style> _styles;  // that the text has come to
  std::vector<int> _open;      // in which tags it stands
  std::vector<Letter> _letters;
  std::vector<Line> _lines;
  std::vector<Picture> _pictures;
  Vector2 _size;
};
