#include "engine/drawing/GraphicsDevice.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <stdexcept>
#include <string>

#include "engine/time/PerGame.h"

namespace {

PerGame<GraphicsDevice> device;

constexpr Uint32 kFormat = SDL_PIXELFORMAT_RGBA32;

template <class T>
T* Made(T* made) {
  if (!made) throw std::runtime_error(std::string("the graphics device refuses: ") + SDL_GetError());
  return made;
}

SDL_Rect Pixels(const Rect& area) {
  const int left = RoundToInt(area.x), top = RoundToInt(area.y);
  return {left, top, RoundToInt(area.x + area.width) - left, RoundToInt(area.y + area.height) - top};
}

}  // namespace

// --- textures ---------------------------------------------------------------------------------------------

DeviceTexture::DeviceTexture(int width, int height, Use use)
    : width(width),
      height(height),
      _texture(Made(SDL_CreateTexture(
          device->_renderer, kFormat,
          use == Use::Target ? SDL_TEXTUREACCESS_TARGET : SDL_TEXTUREACCESS_STATIC, width, height))) {
  SDL_SetTextureBlendMode(_texture, SDL_BLENDMODE_BLEND);
  SetSmooth(true);
}

// The device takes its textures along when it goes.
DeviceTexture::~DeviceTexture() {
  if (device.IfMade()) SDL_DestroyTexture(_texture);
}

void DeviceTexture::Write(const Image& image, int x, int y) {
  std::vector<Color32> fromTheTop;
  fromTheTop.reserve(image.pixels.size());
  for (int row = image.height; row-- > 0;) {
    fromTheTop.insert(fromTheTop.end(), image.Row(row), image.Row(row) + image.width);
  }
  const SDL_Rect area{x, y, image.width, image.height};
  SDL_UpdateTexture(_texture, &area, fromTheTop.data(), image.width * int(sizeof(Color32)));
}

void DeviceTexture::SetSmooth(bool smooth) {
  SDL_SetTextureScaleMode(_texture, smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest);
}

// --- device -----------------------------------------------------------------------------------------------

GraphicsDevice& GraphicsDevice::Get() { return *device; }

GraphicsDevice::GraphicsDevice() : _memory(Made(SDL_CreateRGBSurfaceWithFormat(0, 1, 1, 32, kFormat))) {
  _renderer = Made(SDL_CreateSoftwareRenderer(_memory));
}

GraphicsDevice::~GraphicsDevice() {
  SDL_DestroyRenderer(_renderer);
  SDL_FreeSurface(_memory);
}

void GraphicsDevice::Open(SDL_Window* window) {
  SDL_DestroyRenderer(_renderer);
  _renderer = Made(SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC | SDL_RENDERER_TARGETTEXTURE));
  SDL_RendererInfo info;
  SDL_GetRendererInfo(_renderer, &info);
  _drawsInMemory = info.flags & SDL_RENDERER_SOFTWARE;
}

void GraphicsDevice::SetTarget(const DeviceTexture* target) {
  SDL_SetRenderTarget(_renderer, target ? target->_texture : nullptr);
}

void GraphicsDevice::SetClip(const Rect& area) {
  const SDL_Rect pixels = Pixels(area);
  SDL_RenderSetClipRect(_renderer, &pixels);
}

void GraphicsDevice::Clear(Color color) {
  const Color32 bytes(color);
  SDL_SetRenderDrawColor(_renderer, bytes.r, bytes.g, bytes.b, bytes.a);
  SDL_RenderClear(_renderer);
}

void GraphicsDevice::Draw(const DeviceTexture* texture, std::span<const Vertex> corners) {
  static_assert(sizeof(Color32) == sizeof(SDL_Color));
  if (_drawsInMemory) corners = FitForMemory(corners);
  const int count = int(corners.size());
  for (int corner = int(_indices.size() / 6 * 4); corner < count; corner += 4) {
    _indices.insert(_indices.end(), {corner, corner + 1, corner + 2, corner, corner + 2, corner + 3});
  }
  const Vertex& first = corners.front();
  SDL_RenderGeometryRaw(_renderer, texture ? texture->_texture : nullptr, &first.position.x, sizeof(Vertex),
                        reinterpret_cast<const SDL_Color*>(&first.color), sizeof(Vertex), &first.uv.x,
                        sizeof(Vertex), count, _indices.data(), count / 4 * 6, sizeof(int));
}

Image GraphicsDevice::Read(const Rect& area) {
  const SDL_Rect pixels = Pixels(area);
  Image image(pixels.w, pixels.h);
  SDL_RenderReadPixels(_renderer, &pixels, kFormat, image.pixels.data(), pixels.w * int(sizeof(Color32)));
  for (int y = 0; y < image.height / 2; ++y) {
    std::swap_ranges(image.Row(y), image.Row(y) + image.width, image.Row(image.height - 1 - y));
  }
  return image;
}

void GraphicsDevice::Present() { SDL_RenderPresent(_renderer); }

// In memory, upright pictures are copied, which needs whole pixels. All others are drawn as triangles with
// 32-bit arithmetic that large ones overflow, so they are cut into smaller ones.
std::span<const Vertex> GraphicsDevice::FitForMemory(std::span<const Vertex> corners) {
  constexpr float kLargest = 256;  // pixels
  _fitting.clear();
  for (std::size_t i = 0; i < corners.size(); i += 4) {
    const Vertex &a = corners[i], &b = corners[i + 1], &c = corners[i + 2], &d = corners[i + 3];
    const bool isUpright = a.position.y == b.position.y && b.position.x == c.position.x &&
                           c.position.y == d.position.y && d.position.x == a.position.x;
    if (isUpright) {
      for (Vertex corner : corners.subspan(i, 4)) {
        corner.position = {Round(corner.position.x), Round(corner.position.y)};
        _fitting.push_back(corner);
      }
      continue;
    }
    const auto parts = [](const Vertex& from, const Vertex& to, const Vertex& otherFrom,
                          const Vertex& otherTo) {
      const float length =
          std::max(Distance(from.position, to.position), Distance(otherFrom.position, otherTo.position));
      return std::max(CeilToInt(length / kLargest), 1);
    };
    const int columns = parts(a, b, d, c), rows = parts(a, d, b, c);
    const auto corner = [&](int column, int row) {
      const float across = float(column) / float(columns);
      return Lerp(Lerp(a, b, across), Lerp(d, c, across), float(row) / float(rows));
    };
    for (int row = 0; row < rows; ++row) {
      for (int column = 0; column < columns; ++column) {
        _fitting.insert(_fitting.end(), {corner(column, row), corner(column + 1, row),
                                         corner(column + 1, row + 1), corner(column, row + 1)});
      }
    }
  }
  return _fitting;
}
