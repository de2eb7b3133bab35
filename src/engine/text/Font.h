#pragma once

#include <memory>

#include "engine/objects/DataAsset.h"

// The shapes of letters. Those that it does not have come from the fonts that everything is written in unless
// somebody asks for another one; together these know all languages of the game.
class Font : public Asset {
 public:
  // One that cannot be read is logged, and the usual fonts stand in.
  static Font* Load(const std::string& file);

 private:
  friend class Glyphs;
  struct Face;
  std::shared_ptr<Face> _face;  // none for one that cannot be read
};
