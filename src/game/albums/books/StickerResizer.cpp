#include "game/albums/books/StickerResizer.h"

namespace {

// How much larger a sticker may be, in pixels.
constexpr float kWidthOffset = 5, kHeightOffset = 3;

}  // namespace

void StickerResizer::ResizeSticker(const CardElementData* card, Image* sticker) const {
  sticker->sprite = card->stickerSprite;
  if (!sticker->sprite) return;
  const Vector2 size = sticker->sprite->rect.Size();
  const auto isUsual = [](float length, float usual, float offset) {
    return usual <= length && length <= usual + offset;
  };
  const bool isSmall = size.x <= defaultWidth && size.y <= defaultHeight;
  if (isSmall ||
      (isUsual(size.x, defaultWidth, kWidthOffset) && isUsual(size.y, defaultHeight, kHeightOffset))) {
    sticker->SetNativeSize();
  } else {
    sticker->Rectangle()->SetSize(size / 2);
  }
}
