#pragma once

#include <memory>

#include "engine/drawing/Texture.h"

// Pixels that cameras draw into. Whoever makes it destroys it.
class RenderTexture : public Texture {
 public:
  static RenderTexture* Create(int width, int height);
  // In content it is a picture that says how large it is.
  static RenderTexture* Load(const std::string& file);

  void Clear(Color color = {});
  // What has been drawn; an area is measured from the lower left corner.
  Bitmap Read();
  Bitmap Read(const Rect& area);

  const TextureArea& Area() override { return _area; }

 private:
  std::unique_ptr<DeviceTexture> _pixels;
  TextureArea _area;
};
