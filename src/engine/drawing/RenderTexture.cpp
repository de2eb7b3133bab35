#include "engine/drawing/RenderTexture.h"

#include "engine/drawing/PictureFile.h"

RenderTexture* RenderTexture::Create(int width, int height) {
  auto* texture = MakeObject<RenderTexture>();
  texture->width = width;
  texture->height = height;
  texture->_pixels = std::make_unique<DeviceTexture>(width, height, DeviceTexture::Use::Target);
  texture->_area = {texture->_pixels.get()};
  texture->Clear();
  return texture;
}

RenderTexture* RenderTexture::Load(const std::string& file) {
  const PictureFile picture{std::filesystem::path(file)};
  return Create(picture.width, picture.height);
}

void RenderTexture::Clear(Color color) {
  GraphicsDevice& device = GraphicsDevice::Get();
  device.SetTarget(_pixels.get());
  device.Clear(color);
  device.SetTarget(nullptr);
}

Bitmap RenderTexture::Read() { return Read({0, 0, float(width), float(height)}); }

Bitmap RenderTexture::Read(const Rect& area) {
  GraphicsDevice& device = GraphicsDevice::Get();
  device.SetTarget(_pixels.get());
  Bitmap image = device.Read({area.x, float(height) - area.y - area.height, area.width, area.height});
  device.SetTarget(nullptr);
  // Drawn over something transparent, colours are darkened by their alpha.
  for (Color32& pixel : image.pixels) {
    if (pixel.a == 0 || pixel.a == 255) continue;
    const auto undarkened = [&](std::uint8_t channel) {
      return std::uint8_t(std::min(channel * 255 / pixel.a, 255));
    };
    pixel = {undarkened(pixel.r), undarkened(pixel.g), undarkened(pixel.b), pixel.a};
  }
  return image;
}
