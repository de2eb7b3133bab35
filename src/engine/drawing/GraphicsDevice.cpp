/*
 * Draws textured and plain quads in one of two ways, chosen once in the device's constructor:
 * through an SDL renderer, or with the Rasterizer into a bitmap in memory. The device asks for
 * _renderer and a texture for _pixels to know which way holds. A screen starts with
 * SetTarget(nullptr), which in memory also brings the bitmap to the window's size, goes on with
 * SetClip, Clear and Draw, and ends with Present, which relies on that size.
 */
#include "engine/drawing/GraphicsDevice.h"

#include <SDL2/SDL.h>
#include <SDL2/SDL_opengl.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>
#include <string>
#include <utility>

#include "engine/drawing/Rasterizer.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/log/Log.h"
#include "engine/maths/Lists.h"
#include "engine/time/PerGame.h"

namespace {

PerGame<GraphicsDevice> device;

// The bytes are red, green, blue, alpha on machines of either byte order, so rows of Color32 can
// be handed over as they are.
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

// Of OpenGL: whether the processor plays the graphics chip.
bool DrawsInSoftware() {
  // Asked for at run time, so nothing has to be linked with OpenGL. Without the function or a name
  // from it the answer is false.
  const auto getString = reinterpret_cast<decltype(&glGetString)>(SDL_GL_GetProcAddress("glGetString"));
  const auto* chip = getString ? reinterpret_cast<const char*>(getString(GL_RENDERER)) : nullptr;
  for (const char* name : {"llvmpipe", "softpipe", "SwiftShader"}) {
    if (chip && std::strstr(chip, name)) return true;
  }
  return false;
}

}  // namespace

// --- textures ---

DeviceTexture::DeviceTexture(int width, int height, Use use) : width(width), height(height) {
  if (!device->_renderer) {
    _pixels = std::make_unique<Bitmap>(width, height);
    if (use == Use::Picture) _version = ++_lastVersion;
    return;
  }
  const int access = use == Use::Target ? SDL_TEXTUREACCESS_TARGET : SDL_TEXTUREACCESS_STATIC;
  _texture = Made(SDL_CreateTexture(device->_renderer, kFormat, access, width, height));
  SDL_SetTextureBlendMode(_texture, SDL_BLENDMODE_BLEND);
  SetSmooth(true);
}

// The device takes its textures along when it goes.
DeviceTexture::~DeviceTexture() {
  if (_texture && device.IfMade()) SDL_DestroyTexture(_texture);
}

// The image must fit at that place, as nothing is cut off here. In memory the version stays the
// same, unlike in Fill, so this is no way to change what has already been drawn.
void DeviceTexture::Write(const Bitmap& fromTheTop, int x, int y) {
  if (_pixels) {
    for (int row = 0; row < fromTheTop.height; ++row) {
      std::copy_n(fromTheTop.Row(row), fromTheTop.width, _pixels->Row(y + row) + x);
    }
    return;
  }
  const SDL_Rect area{x, y, fromTheTop.width, fromTheTop.height};
  SDL_UpdateTexture(_texture, &area, fromTheTop.pixels.data(), fromTheTop.width * int(sizeof(Color32)));
}

// In memory the bitmap is replaced whole while width and height stay, so the image must have the
// texture's own size.
void DeviceTexture::Fill(Bitmap fromTheTop) {
  if (!_pixels) return Write(fromTheTop);
  *_pixels = std::move(fromTheTop);
  _version = ++_lastVersion;
}

void DeviceTexture::SetSmooth(bool smooth) {
  _isSmooth = smooth;
  if (_texture) SDL_SetTextureScaleMode(_texture, smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest);
}

// --- device ---

GraphicsDevice& GraphicsDevice::Get() { return *device; }

GraphicsDevice::GraphicsDevice() {
  SDL_Window* window = Window::Get().Handle();
  if (!window) return;
  constexpr Uint32 kWanted =
      SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC | SDL_RENDERER_TARGETTEXTURE;
  _renderer = SDL_CreateRenderer(window, -1, kWanted);
  // Our own rasterizer is quicker, unless somebody asks for that driver.
  if (_renderer && !SDL_GetHint(SDL_HINT_RENDER_DRIVER) && DrawsInSoftware()) {
    // The renderer had to be made to learn which chip OpenGL names. Moving it away leaves
    // _renderer null, which switches everything to memory; only Wayland keeps it, to present the
    // finished bitmap.
    _presenter = std::exchange(_renderer, nullptr);
    if (SDL_GetCurrentVideoDriver() != std::string("wayland")) {
      SDL_DestroyRenderer(std::exchange(_presenter, nullptr));
      SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");  // or SDL takes OpenGL again
    }
  }
  if (_renderer) {
    SDL_SetRenderDrawBlendMode(_renderer, SDL_BLENDMODE_BLEND);  // of plain colours
  } else {
    Log::Warning("there is no graphics chip to draw with");
  }
}

GraphicsDevice::~GraphicsDevice() {
  // At most one of the two is set. _shown belongs to the presenter and goes with it.
  if (_renderer) SDL_DestroyRenderer(_renderer);
  if (_presenter) SDL_DestroyRenderer(_presenter);
}

void GraphicsDevice::SetTarget(const DeviceTexture* target) {
  if (_renderer) {
    SDL_SetRenderTarget(_renderer, target ? target->_texture : nullptr);
    return;
  }
  // Compared at each return to the screen, so a window that went from 800 x 600 to 1024 x 768 gets
  // a new bitmap before anything is drawn on it. What the old one showed is lost.
  const bool hasSize = _screen.width == Screen::Width() && _screen.height == Screen::Height();
  if (!target && !hasSize && Window::Get().IsOpen()) TakeScreenSize();
  _target = target ? target->_pixels.get() : &_screen;
}

void GraphicsDevice::TakeScreenSize() {
  _screen = Bitmap(Screen::Width(), Screen::Height());
  if (!_presenter) return;
  // It must have the bitmap's size, since Present overwrites all of it with the bitmap's rows.
  if (_shown) SDL_DestroyTexture(_shown);
  _shown = SDL_CreateTexture(_presenter, kFormat, SDL_TEXTUREACCESS_STATIC, _screen.width, _screen.height);
}

void GraphicsDevice::SetClip(const Rect& area) {
  const SDL_Rect pixels = Pixels(area);
  // Keeps the rounded area, so that the rasterizer cuts at the same pixels as SDL.
  _clip = {float(pixels.x), float(pixels.y), float(pixels.w), float(pixels.h)};
  if (_renderer) SDL_RenderSetClipRect(_renderer, &pixels);
}

// Neither way heeds the clip, and the colour replaces what was there instead of blending with it.
void GraphicsDevice::Clear(Color color) {
  const Color32 bytes(color);
  if (!_renderer) {
    std::ranges::fill(_target->pixels, bytes);
    return;
  }
  SDL_SetRenderDrawColor(_renderer, bytes.r, bytes.g, bytes.b, bytes.a);
  SDL_RenderClear(_renderer);
}

void GraphicsDevice::Draw(const DeviceTexture* texture, std::span<const Vertex> corners) {
  if (!_renderer) {
    Rasterizer rasterizer(*_target, _clip, texture);
    for (std::size_t i = 0; i < corners.size(); i += 4) rasterizer.Draw(corners.subspan(i).first<4>());
    return;
  }
  // The colours are read in place as SDL_Color, which needs the same size.
  static_assert(sizeof(Color32) == sizeof(SDL_Color));
  const int count = Count(corners);
  // The list only grows, and every call uses its beginning. 12 indices cover 8 corners, so the
  // next quad adds 8 9 10 8 10 11.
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
  if (_renderer) {
    SDL_RenderReadPixels(_renderer, &pixels, kFormat, image.pixels.data(), pixels.w * int(sizeof(Color32)));
  } else {
    // Only what lies on the target is copied. With x = -2 and a width of 5, pixels 0 to 2 go to
    // columns 2 to 4 of the image.
    const int left = Clamp(pixels.x, 0, _target->width),
              right = Clamp(pixels.x + pixels.w, left, _target->width);
    for (int y = std::max(pixels.y, 0); y < std::min(pixels.y + pixels.h, _target->height); ++y) {
      std::copy(_target->Row(y) + left, _target->Row(y) + right, image.Row(y - pixels.y) + left - pixels.x);
    }
  }
  // Both ways deliver the upper row first, but the image is returned with the lowest first. Of
  // five rows the middle one stays where it is.
  for (int y = 0; y < image.height / 2; ++y) {
    std::swap_ranges(image.Row(y), image.Row(y) + image.width, image.Row(image.height - 1 - y));
  }
  return image;
}

void GraphicsDevice::EndScreen() {
  if (!_renderer) Rasterizer::ForgetUnused();
}

void GraphicsDevice::Present() {
  if (_renderer) return SDL_RenderPresent(_renderer);
  if (_presenter) {
    SDL_UpdateTexture(_shown, nullptr, _screen.pixels.data(), _screen.width * int(sizeof(Color32)));
    SDL_RenderCopy(_presenter, _shown, nullptr, nullptr);
    return SDL_RenderPresent(_presenter);
  }
  SDL_Window* window = Window::Get().Handle();
  // Borrows the bitmap's pixels; freeing the surface leaves them alone.
  SDL_Surface* shown =
      SDL_CreateRGBSurfaceWithFormatFrom(_screen.pixels.data(), _screen.width, _screen.height, 32,
                                         _screen.width * int(sizeof(Color32)), kFormat);
  // Otherwise transparent pixels would mix with what the window showed before.
  SDL_SetSurfaceBlendMode(shown, SDL_BLENDMODE_NONE);
  // The window's surface is asked for each time, because SDL makes the old one invalid when the
  // window changes its size.
  SDL_BlitSurface(shown, nullptr, SDL_GetWindowSurface(window), nullptr);
  SDL_FreeSurface(shown);
  SDL_UpdateWindowSurface(window);
}
