#include "engine/controls/RawImage.h"

// Neighbours may share the texture on the graphics device, so each repetition is drawn by itself.
void RawImage::Draw(DrawList& list, const Color& light) const {
  constexpr int kMostRepetitions = 64;  // along one side
  const Color32 shade(color * light);
  const Rect area = Rectangle()->Area();
  Texture* shown = texture;
  if (!shown) return DrawPart(list, shade, area);
  if (uvRect.width == 0 || uvRect.height == 0) return;

  const Vector2 size{area.width / uvRect.width, area.height / uvRect.height};  // of one repetition
  const Vector2 low{std::min(uvRect.x, uvRect.x + uvRect.width),
                    std::min(uvRect.y, uvRect.y + uvRect.height)};
  const Vector2 high{std::max(uvRect.x, uvRect.x + uvRect.width),
                     std::max(uvRect.y, uvRect.y + uvRect.height)};
  const int column = FloorToInt(low.x), row = FloorToInt(low.y);
  const int columns = std::min(CeilToInt(high.x) - column, kMostRepetitions);
  const int rows = std::min(CeilToInt(high.y) - row, kMostRepetitions);
  for (int i = 0; i < rows * columns; ++i) {
    const Vector2 first{float(column + i % columns), float(row + i / columns)};
    const Vector2 from{std::max(low.x - first.x, 0.0f), std::max(low.y - first.y, 0.0f)};
    const Vector2 to{std::min(high.x - first.x, 1.0f), std::min(high.y - first.y, 1.0f)};
    const Vector2 start = area.Min() + size * (first - uvRect.Min());
    DrawPart(list, shade, {start.x, start.y, size.x, size.y}, shown->Area(),
             {{from, {to.x, from.y}, to, {from.x, to.y}}});
  }
}
