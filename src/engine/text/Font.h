#pragma once

#include "engine/objects/DataAsset.h"

struct _TTF_Font;

// The shapes of letters. Those that it does not have come from the fonts that everything is written in unless
// somebody asks for another one; together these know all languages of the game.
class Font : public Asset {
 public:
  // One that cannot be read is logged, and the usual fonts stand in.
  static Font* Load(const std::string& file);
  ~Font() override;

 private:
  friend class Glyphs;
  _TTF_Font* _face = nullptr;
  int _pixels = 0;  // that it is set to
  bool _isItalic = false;
};
