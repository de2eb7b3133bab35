#include "engine/drawing/GraphicsDevice.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <stdexcept>
#include <string>

#include "engine/drawing/Window.h"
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

// --- drawing in memory

using Quad = std::span<const Vertex, 4>;

// Whether it can be copied: upright, and from whole pixels.
bool IsCopy(Quad quad, Vector2 textureSize) {
  const bool isUpright = quad[0].position.y == quad[1].position.y &&
                         quad[1].position.x == quad[2].position.x &&
                         quad[2].position.y == quad[3].position.y && quad[3].position.x == quad[0].position.x;
  const auto isWhole = [](float pixel) { return std::abs(pixel - Round(pixel)) < 0.01f; };
  return isUpright && std::ranges::all_of(quad, [&](const Vertex& corner) {
           return isWhole(corner.uv.x * textureSize.x) && isWhole(corner.uv.y * textureSize.y);
         });
}

// Copied to whole pixels.
void DrawCopy(SDL_Renderer* renderer, SDL_Texture* texture, Vector2 size, Quad quad) {
  const Vertex &from = quad[0], &to = quad[2];
  const auto whole = [](float one, float other) {
    const int low = RoundToInt(std::min(one, other));
    return std::pair(low, RoundToInt(std::max(one, other)) - low);
  };
  const auto [u, width] = whole(from.uv.x * size.x, to.uv.x * size.x);
  const auto [v, height] = whole(from.uv.y * size.y, to.uv.y * size.y);
  const auto [x, wide] = whole(from.position.x, to.position.x);
  const auto [y, high] = whole(from.position.y, to.position.y);
  const SDL_Rect source{u, v, width, height}, target{x, y, wide, high};
  int flip = SDL_FLIP_NONE;
  if ((from.uv.x < to.uv.x) != (from.position.x < to.position.x)) flip |= SDL_FLIP_HORIZONTAL;
  if ((from.uv.y < to.uv.y) != (from.position.y < to.position.y)) flip |= SDL_FLIP_VERTICAL;
  SDL_SetTextureColorMod(texture, from.color.r, from.color.g, from.color.b);
  SDL_SetTextureAlphaMod(texture, from.color.a);
  SDL_RenderCopyEx(renderer, texture, &source, &target, 0, nullptr, SDL_RendererFlip(flip));
}

// All others are drawn as triangles, with 32-bit arithmetic that large ones overflow. Two that make a
// rectangle would be taken for a copy, which loses parts of pixels: each stands alone.
void AddSmallPieces(Quad quad, std::vector<Vertex>& added) {
  constexpr float kLargest = 256;  // pixels
  const auto pieces = [&](int from, int to, int otherFrom, int otherTo) {
    const float length = std::max(Distance(quad[from].position, quad[to].position),
                                  Distance(quad[otherFrom].position, quad[otherTo].position));
    return std::max(CeilToInt(length / kLargest), 1);
  };
  const int columns = pieces(0, 1, 3, 2), rows = pieces(0, 3, 1, 2);
  const auto corner = [&](int column, int row) {
    const float across = float(column) / float(columns);
    return Lerp(Lerp(quad[0], quad[1], across), Lerp(quad[3], quad[2], across), float(row) / float(rows));
  };
  for (int row = 0; row < rows; ++row) {
    for (int column = 0; column < columns; ++column) {
      const Vertex low = corner(column, row), high = corner(column + 1, row + 1);
      added.insert(added.end(), {low, corner(column + 1, row), high, high});
      added.insert(added.end(), {low, high, corner(column, row + 1), corner(column, row + 1)});
    }
  }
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

void DeviceTexture::Write(const Bitmap& image, int x, int y) {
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

GraphicsDevice::GraphicsDevice() {
  if (SDL_Window* window = Window::Get().Handle()) {
    _renderer = Made(SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC | SDL_RENDERER_TARGETTEXTURE));
    SDL_RendererInfo info;
    SDL_GetRendererInfo(_renderer, &info);
    _drawsInMemory = info.flags & SDL_RENDERER_SOFTWARE;
  } else {
    _memory = Made(SDL_CreateRGBSurfaceWithFormat(0, 1, 1, 32, kFormat));
    _renderer = Made(SDL_CreateSoftwareRenderer(_memory));
  }
  SDL_SetRenderDrawBlendMode(_renderer, SDL_BLENDMODE_BLEND);  // of plain colours
}

GraphicsDevice::~GraphicsDevice() {
  SDL_DestroyRenderer(_renderer);
  SDL_FreeSurface(_memory);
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
  if (!_drawsInMemory) return DrawTriangles(texture, corners);
  for (std::size_t i = 0; i < corners.size(); i += 4) {
    const auto quad = corners.subspan(i).first<4>();
    const Vector2 size = texture ? Vector2{float(texture->width), float(texture->height)} : Vector2{};
    if (texture && IsCopy(quad, size)) {
      DrawCopy(_renderer, texture->_texture, size, quad);
    } else {
      _pieces.clear();
      AddSmallPieces(quad, _pieces);
      DrawTriangles(texture, _pieces);
    }
  }
}

void GraphicsDevice::DrawTriangles(const DeviceTexture* texture, std::span<const Vertex> corners) {
  static_assert(sizeof(Color32) == sizeof(SDL_Color));
  const int count = int(corners.size());
  for (int corner = int(_indices.size() / 6 * 4); corner < count; corner += 4) {
    _indices.insert(_indices.end(), {corner, corner + 1, corner + 2, corner, corner + 2, corner + 3});
  }
  const Vertex& first = corners.front();
  SDL_RenderGeometryRaw(_renderer, texture ? texture->_texture : nullptr, &first.position.x, sizeof(Vertex),
                        reinterpret_cast<const SDL_Color*>(&first.color), sizeof(Vertex), &first.uv.x,
                        sizeof(Vertex), count, _indices.data(), count / 4 * 6, sizeof(int));
}

Bitmap GraphicsDevice::Read(const Rect& area) {
  const SDL_Rect pixels = Pixels(area);
  Bitmap image(pixels.w, pixels.h);
  SDL_RenderReadPixels(_renderer, &pixels, kFormat, image.pixels.data(), pixels.w * int(sizeof(Color32)));
  for (int y = 0; y < image.height / 2; ++y) {
    std::swap_ranges(image.Row(y), image.Row(y) + image.width, image.Row(image.height - 1 - y));
  }
  return image;
}

void GraphicsDevice::Present() { SDL_RenderPresent(_renderer); }
