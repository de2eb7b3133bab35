#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/drawing/GuillotinePacker.h"
#include "engine/drawing/Sprite.h"

// One large texture that many small pictures share.
class RuntimeAtlass {
 public:
  RuntimeAtlass(int width, int height);

  // nullptr when there is no room for it.
  Sprite* TryAddToAtlass(Texture2D& texture, const Rect& part, Vector2 pivot, float pixelsPerUnit,
                         const Vector4& border);
  // Only now the texture shows what has been added.
  void Apply();

 private:
  Texture2D* _texture;
  Bitmap _pixels;
  int _usedWidth = 0;
  int _usedHeight = 0;
  GuillotinePacker _packer;
};

// While it lives, small pictures that come back with a room and that this game does not ship share textures.
// They can be seen from its end on:
//
//   const AtlassBuilder atlases(2048, 2048);
//   HierarchySerializer::DeserializeSceneObjects(...);
class AtlassBuilder {
 public:
  AtlassBuilder(int width, int height);
  ~AtlassBuilder();
  AtlassBuilder(const AtlassBuilder&) = delete;
  AtlassBuilder& operator=(const AtlassBuilder&) = delete;

  static AtlassBuilder* Current();  // nullptr outside of such a load

  // Draws a part of a texture, which is no longer needed then. The pivot is a fraction of the part. nullptr
  // when that is larger than an atlas.
  Sprite* CreateSprite(Texture2D& texture, const Rect& part, Vector2 pivot, float pixelsPerUnit,
                       const Vector4& border);
  void Complete();

 private:
  int _width;
  int _height;
  std::vector<std::unique_ptr<RuntimeAtlass>> _atlasses;
  AtlassBuilder* _outer;
};
