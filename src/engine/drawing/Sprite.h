#pragma once

#include "engine/drawing/Texture2D.h"
#include "engine/objects/Ref.h"

// A picture, or a part of one, with a size in the world.
class Sprite : public Asset {
 public:
  // Set when it is made.
  RUNTIME Ref<Texture2D> texture;
  RUNTIME Rect rect;      // in pixels of the texture
  RUNTIME Vector2 pivot;  // in pixels from the lower left corner of the rectangle
  RUNTIME float pixelsPerUnit = 100;
  RUNTIME Vector4 border;  // left, bottom, right and top in pixels: what slicing leaves as it is

  // A picture from content: SVG, PNG or JPEG. One file always gives the same sprite. One that is missing or
  // broken is logged once and shown as a chequered square.
  static Sprite* Load(const std::string& file);

  // Made while playing. Here the pivot is a fraction of the rectangle.
  static Sprite* Create(Texture2D* texture, const Rect& rect, Vector2 pivot = {0.5f, 0.5f},
                        float pixelsPerUnit = 100, const Vector4& border = {});
  static Sprite* Create(Texture2D* texture);  // all of it

  // Around the pivot, in world units at scale 1.
  Rect Bounds() const {
    return {-pivot.x / pixelsPerUnit, -pivot.y / pixelsPerUnit, rect.width / pixelsPerUnit,
            rect.height / pixelsPerUnit};
  }
  // It is about to be seen, or may be later: see Pictures.
  void ReadSoon() const;
  void ReadLater() const;
  bool IsComing() const;  // whoever draws it now waits for it
  // For whoever draws it, see Texture::Area. There must be a texture.
  TextureArea Area() const;
};
