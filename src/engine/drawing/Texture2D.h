#pragma once

#include <cstddef>
#include <memory>
#include <span>
#include <vector>

#include "engine/drawing/Texture.h"

// A picture: from content, or made while playing. Row 0 is at the bottom.
class Texture2D : public Texture {
 public:
  RUNTIME std::string file;        // in content; empty when made while playing
  RUNTIME bool isReadable = true;  // until its pixels are dropped
  // Of content: seen out of the blue, so that it is never given up, see Pictures.
  RUNTIME bool staysReady = false;

  // Transparent at first. With 0 for the mips they go down to a single pixel.
  static Texture2D* Create(int width, int height, int mipCount = 1);
  // From the bytes of a PNG or JPEG file. Throws when they are neither.
  static Texture2D* Create(std::span<const std::byte> bytes);
  static Texture2D* Create(Bitmap pixels);

  Color32 Pixel(int x, int y);  // the nearest one when it lies outside
  void SetPixel(int x, int y, Color32 color);
  const Bitmap& Pixels();
  void SetPixels(Bitmap pixels);  // of the same size

  // Those of all mips, the largest first.
  std::vector<std::byte> RawBytes();
  void SetRawBytes(std::span<const std::byte> bytes);

  // Leaves only the picture on the graphics device. One from content can be read again later.
  void DropPixels();

  const TextureArea& Area() override;

 private:
  friend class Pictures;
  Bitmap _pixels;
  bool _isChanged = false;  // since it was last brought to the graphics device
  TextureArea _area;
  std::unique_ptr<DeviceTexture> _own;  // unless it shares one
  std::int64_t _lastWanted = 0;         // the frame in which it was drawn, or about to be
  bool _isBroken = false;               // its file cannot be read
};
