#pragma once

#include "engine/controls/Image.h"
#include "game/progress/cards/CardElementData.h"

// Fits stickers of all sizes into places of one size.
class StickerResizer : public Component {
 public:
  float defaultWidth = 0, defaultHeight = 0;  // pixels; larger stickers are shown at half of their size

  void ResizeSticker(const CardElementData* card, Image* sticker) const;
};
