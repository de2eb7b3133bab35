#pragma once

#include "engine/drawing/GraphicsDevice.h"

// Draws as a graphics chip does, but into pixels in memory. Their rows, and those of the texture, count from
// the top.
class Rasterizer {
 public:
  Rasterizer(Bitmap& target, const Rect& clip, const DeviceTexture* texture);

  using Quad = std::span<const Vertex, 4>;
  void Draw(Quad quad);  // two triangles: 0 1 2 and 0 2 3

  // When all is drawn: gives up what is kept of pictures that were not shown in this frame.
  static void ForgetUnused();

 private:
  struct Grid;
  bool Copy(Quad quad);
  const Bitmap* Kept(const Grid& grid, bool isAtOnce = false);
  Bitmap Read(const Grid& grid) const;
  void DrawEven(std::span<const Vertex> corners);

  Bitmap& _target;
  Vector2 _low, _high;  // corners of the clip
  const Bitmap* _texture;
  int _version;  // of the texture
  bool _isSmooth;
};
