/*
 * Compares two sprites, first by size and then by the colours in a small window. CompareDimensions
 * stores the size of the first sprite, from which UpdateSamplingCorner places the window for both,
 * so it has to run before CompareColors. The vectors hold rows or height in x, and columns or
 * width in y.
 */
#include "town/things/SpriteCompare.h"

void SpriteCompare::CompareSprites(Sprite* spriteA, Sprite* spriteB) {
  const bool areThere = spriteA && spriteB;
  if (areThere && CompareDimensions(spriteA, spriteB) && CompareColors(spriteA, spriteB)) Match.Invoke();
  NoMatch.Invoke();
}

bool SpriteCompare::CompareDimensions(const Sprite* a, const Sprite* b) {
  spriteDimensions = GetSpritePixelDimensions(a);
  return spriteDimensions == GetSpritePixelDimensions(b);
}

bool SpriteCompare::CompareColors(const Sprite* a, const Sprite* b) {
  UpdateSamplingCorner();
  return GetPixelBlock(a) == GetPixelBlock(b);
}

Vector2 SpriteCompare::GetSpritePixelDimensions(const Sprite* sprite) {
  return sprite ? Vector2{sprite->rect.height, sprite->rect.width} : Vector2{};
}

void SpriteCompare::SetSamplingCorner(Corner corner) {
  spriteSamplingCorner = corner;
  UpdateSamplingCorner();
}

void SpriteCompare::UpdateSamplingCorner() {
  // The last start at which the window still fits. For 10 rows, 8 columns and a window of 3 by 3
  // it is {7, 5}, so BottomRight covers rows 7 to 9 and columns 5 to 7.
  const Vector2 last = spriteDimensions - samplingAmmount;
  switch (spriteSamplingCorner) {
    case Corner::TopLeft:
      spriteSamplingStartPoint = {0, 0};
      break;
    case Corner::TopRight:
      spriteSamplingStartPoint = {0, last.y};
      break;
    case Corner::BottomLeft:
      spriteSamplingStartPoint = {last.x, 0};
      break;
    case Corner::BottomRight:
      spriteSamplingStartPoint = last;
      break;
    case Corner::Centerish:
      // The window starts at the middle instead of lying around it: {5, 4} for 10 by 8.
      spriteSamplingStartPoint = spriteDimensions * 0.5f;
      break;
  }
  spriteSamplingEndPoint = spriteSamplingStartPoint + samplingAmmount;
}

// Textures count their rows from below.
SpriteCompare::ColorBlock SpriteCompare::GetPixelBlock(const Sprite* sprite) const {
  ColorBlock block;
  if (!sprite || !sprite->texture) return block;
  const Rect& area = sprite->rect;
  // The topmost row of the sprite within its texture: with y 16 and height 32 it is 47, and row 31
  // is then read at 16.
  const int left = int(area.x), top = int(area.y + area.height) - 1;
  const auto rows = int(samplingAmmount.x), columns = int(samplingAmmount.y);
  const auto firstRow = int(spriteSamplingStartPoint.x);
  const auto firstColumn = int(spriteSamplingStartPoint.y);
  for (int row = firstRow; row < firstRow + rows; ++row) {
    for (int column = firstColumn; column < firstColumn + columns; ++column) {
      block.push_back(sprite->texture->Pixel(left + column, top - row));
    }
  }
  return block;
}
