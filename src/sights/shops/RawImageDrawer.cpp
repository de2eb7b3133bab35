/*
 * Paints strokes into a bitmap in memory and then hands all of it to the texture. MakeTexture
 * comes first, for it creates both at the same size and sets the units for strokes.
 */
#include "sights/shops/RawImageDrawer.h"

#include "framework/utility/Debug.h"
#include "town/toys/Painting.h"

void RawImageDrawer::MakeTexture(int pixelWidth, int pixelHeight, Vector2 size) {
  width = size.x;
  height = size.y;
  texture = Texture2D::Create(pixelWidth, pixelHeight);
  _pixels = Bitmap(pixelWidth, pixelHeight);
  if (raw) raw->texture = texture;
}

void RawImageDrawer::ResetRendererAndGL(const Color& backgroundColor) {
  if (!texture) return;
  std::ranges::fill(_pixels.pixels, Color32(backgroundColor));
  texture->SetPixels(_pixels);
}

void RawImageDrawer::SetupGraphicsAndDrawLine(Vector2 localStart, Vector2 localEnd, float scale,
                                              const Color& drawcol, bool smooth) {
  if (!texture) return Debug::LogWarningCat(Class().name, " can not use raw image drawer without a texture!");
  // Painting gets shares of the picture: with a width of 4, an x of 1 becomes 0.25.
  const Vector2 start{localStart.x / width, localStart.y / height},
      end{localEnd.x / width, localEnd.y / height};
  Painting::Line(_pixels, start, end, scale, drawcol, smooth);
  texture->SetPixels(_pixels);
}
