#pragma once

#include "engine/drawing/GraphicsDevice.h"

// Draws as a graphics chip does, but into pixels in memory. Their rows, and those of the texture, count from
// the top.
class Rasterizer {
 public:
  Rasterizer(Bitmap& target, const Rect& clip, const Bitmap* texture, bool isSmooth);

  using Quad = std::span<const Vertex, 4>;
  void Draw(Quad quad);  // two triangles: 0 1 2 and 0 2 3

 private:
  bool Copy(Quad quad);
  void DrawEven(std::span<const Vertex> corners);

  Bitmap& _target;
  Vector2 _low, _high;  // corners of the clip
  const Bitmap* _texture;
  bool _isSmooth;
};
