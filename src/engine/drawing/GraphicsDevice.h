#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/drawing/Bitmap.h"
#include "engine/maths/Rect.h"

struct SDL_Renderer;
struct SDL_Texture;

// One corner of a triangle.
struct Vertex {
  Vector2 position;  // in pixels from the upper left corner
  Color32 color;
  Vector2 uv;  // 0..1 from the upper left corner of the texture
};

inline Vertex Lerp(const Vertex& from, const Vertex& to, float t) {
  return {Lerp(from.position, to.position, t), Color32(Lerp(Color(from.color), Color(to.color), t)),
          Lerp(from.uv, to.uv, t)};
}

// Pixels in the memory of the graphics chip, or in our own where there is none.
class DeviceTexture {
 public:
  enum class Use { Picture, Target };
  DeviceTexture(int width, int height, Use use = Use::Picture);
  ~DeviceTexture();
  DeviceTexture(const DeviceTexture&) = delete;
  DeviceTexture& operator=(const DeviceTexture&) = delete;

  const int width, height;
  // From the upper left corner, and the image's rows from the top. Nothing may have been drawn of that place.
  void Write(const Bitmap& fromTheTop, int x = 0, int y = 0);
  void Fill(Bitmap fromTheTop);  // all of it: in our own memory nothing is copied
  void SetSmooth(bool smooth);   // or with sharp pixels when enlarged

 private:
  friend class GraphicsDevice;
  friend class Rasterizer;
  SDL_Texture* _texture = nullptr;
  std::unique_ptr<Bitmap> _pixels;  // from the top
  bool _isSmooth = true;
  // Another number whenever what has been drawn of it has changed. 0 for targets, which always may.
  int _version = 0;
  static inline int _lastVersion = 0;
};

// Draws triangles with the graphics chip, or in memory where there is none. The one place that knows how.
class GraphicsDevice {
 public:
  static GraphicsDevice& Get();
  GraphicsDevice();
  ~GraphicsDevice();

  void SetTarget(const DeviceTexture* target);  // nullptr: the window
  // Areas are measured in pixels from the upper left corner of the target.
  void SetClip(const Rect& area);
  void Clear(Color color);  // all of the target
  // Each four corners are two triangles: 0 1 2 and 0 2 3. Without a texture they have just their colour.
  void Draw(const DeviceTexture* texture, std::span<const Vertex> corners);
  Bitmap Read(const Rect& area);  // of the target
  void EndScreen();               // all of it is drawn, for the window or for a picture
  void Present();

 private:
  friend class DeviceTexture;
  void TakeScreenSize();

  SDL_Renderer* _renderer = nullptr;   // none draws in memory
  SDL_Renderer* _presenter = nullptr;  // shows that on Wayland, whose windows take no pixels from us
  SDL_Texture* _shown = nullptr;       // what it shows
  std::vector<int> _indices;           // the same for all

  // In memory, from the top.
  Bitmap _screen;
  Bitmap* _target = &_screen;
  Rect _clip;
};
