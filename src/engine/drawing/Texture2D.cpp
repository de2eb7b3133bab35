#include "engine/drawing/Texture2D.h"

#include <cstring>
#include <stdexcept>

#include "engine/drawing/PictureFile.h"
#include "engine/drawing/Pictures.h"
#include "engine/time/Time.h"

namespace {

constexpr int kMostPixels = 16384;  // pixels; no graphics chip takes more

// Half as wide and high, of the mean colours.
Bitmap Halved(const Bitmap& image) {
  Bitmap half(std::max(image.width / 2, 1), std::max(image.height / 2, 1));
  for (int y = 0; y < half.height; ++y) {
    for (int x = 0; x < half.width; ++x) {
      const int right = std::min(x * 2 + 1, image.width - 1), above = std::min(y * 2 + 1, image.height - 1);
      const Color sum = Color(image.Row(y * 2)[x * 2]) + image.Row(y * 2)[right] + image.Row(above)[x * 2] +
                        image.Row(above)[right];
      half.Row(y)[x] = Color32(sum * 0.25f);
    }
  }
  return half;
}

}  // namespace

Texture2D* Texture2D::Create(int width, int height, int mipCount) {
  if (width < 1 || height < 1 || width > kMostPixels || height > kMostPixels) {
    throw std::invalid_argument("no picture can have " + std::to_string(width) + " x " +
                                std::to_string(height) + " pixels");
  }
  int allMips = 1;
  while (std::max(width, height) >> allMips) ++allMips;
  auto* texture = MakeObject<Texture2D>();
  texture->width = width;
  texture->height = height;
  texture->mipCount = mipCount == 0 ? allMips : std::min(mipCount, allMips);
  texture->_pixels = Bitmap(width, height);
  texture->_isChanged = true;
  return texture;
}

Texture2D* Texture2D::Create(std::span<const std::byte> bytes) {
  return Create(PictureFile(std::string(reinterpret_cast<const char*>(bytes.data()), bytes.size())).Read());
}

Texture2D* Texture2D::Create(Bitmap pixels) {
  Texture2D* texture = Create(pixels.width, pixels.height);
  texture->_pixels = std::move(pixels);
  return texture;
}

const Bitmap& Texture2D::Pixels() {
  if (!_pixels.pixels.empty()) return _pixels;
  if (file.empty()) throw std::logic_error("the pixels of " + Description() + " have been dropped");
  _pixels = Pictures::Get().Read(*this);
  return _pixels;
}

void Texture2D::SetPixels(Bitmap pixels) {
  if (pixels.width != width || pixels.height != height) {
    throw std::invalid_argument("pixels for a picture of another size than " + Description());
  }
  _pixels = std::move(pixels);
  _isChanged = true;
}

Color32 Texture2D::Pixel(int x, int y) {
  return Pixels().Row(Clamp(y, 0, height - 1))[Clamp(x, 0, width - 1)];
}

void Texture2D::SetPixel(int x, int y, Color32 color) {
  if (x < 0 || y < 0 || x >= width || y >= height) return;
  Pixels();
  _pixels.Row(y)[x] = color;
  _isChanged = true;
}

std::vector<std::byte> Texture2D::RawBytes() {
  std::vector<std::byte> bytes;
  const auto add = [&bytes](const Bitmap& image) {
    const auto raw = std::as_bytes(std::span(image.pixels));
    bytes.insert(bytes.end(), raw.begin(), raw.end());
  };
  add(Pixels());
  Bitmap mip;
  for (int i = 1; i < mipCount; ++i) {
    mip = Halved(i == 1 ? _pixels : mip);
    add(mip);
  }
  return bytes;
}

// The smaller mips are made from the largest when somebody asks for them.
void Texture2D::SetRawBytes(std::span<const std::byte> bytes) {
  Bitmap pixels(width, height);
  const auto raw = std::as_writable_bytes(std::span(pixels.pixels));
  if (bytes.size() < raw.size()) throw std::invalid_argument("too few bytes for " + Description());
  std::memcpy(raw.data(), bytes.data(), raw.size());
  SetPixels(std::move(pixels));
}

void Texture2D::DropPixels() {
  if (file.empty()) {
    Area();
    isReadable = false;
  }
  _pixels = {};
}

const TextureArea& Texture2D::Area() {
  _lastWanted = Time::FrameCount();
  if (_isChanged) [[unlikely]] {
    if (!_own) _own = std::make_unique<DeviceTexture>(width, height);
    Bitmap fromTheTop(width, height);
    for (int row = 0; row < height; ++row) {
      std::copy_n(_pixels.Row(height - 1 - row), width, fromTheTop.Row(row));
    }
    _own->Fill(std::move(fromTheTop));
    _own->SetSmooth(filter != TextureFilter::Point);
    _area = {_own.get()};
    _isChanged = false;
  } else if (!_area.texture) [[unlikely]] {
    _area = Pictures::Get().Place(*this);
  }
  return _area;
}
