#pragma once

#include "engine/drawing/GraphicsDevice.h"
#include "engine/objects/DataAsset.h"
#include "engine/reflection/Markers.h"

// How a picture goes on beyond its edges.
enum class TextureWrap { Repeat, Clamp, Mirror, MirrorOnce };

enum class TextureFilter { Point, Bilinear, Trilinear };

// How pixels are kept. Files hold these numbers: they never change.
enum class PixelFormat : std::uint8_t {
  Rgba32 = 1,  // red, green, blue and alpha, a byte each
};

// The place of a picture on the graphics device, where it may share a texture with others.
struct TextureArea {
  const DeviceTexture* texture = nullptr;
  Rect part{0, 0, 1, 1};  // of the texture, from its upper left corner
};

// Pixels that many can show. Whoever makes one while playing destroys it.
class Texture : public Asset {
 public:
  // Set when it is made.
  RUNTIME int width = 0;  // in pixels
  RUNTIME int height = 0;
  RUNTIME int mipCount = 1;
  RUNTIME PixelFormat format = PixelFormat::Rgba32;

  RUNTIME TextureWrap wrapU = TextureWrap::Clamp;
  RUNTIME TextureWrap wrapV = TextureWrap::Clamp;
  RUNTIME TextureWrap wrapW = TextureWrap::Clamp;
  RUNTIME TextureFilter filter = TextureFilter::Bilinear;
  RUNTIME int anisotropicLevel = 1;

  // A picture from content, see Sprite::Load.
  static Texture* Load(const std::string& file);

  // For whoever draws it: brings the pixels to the graphics device first when they are not there.
  virtual const TextureArea& Area() = 0;
};
