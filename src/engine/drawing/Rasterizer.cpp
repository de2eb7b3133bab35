#include "engine/drawing/Rasterizer.h"

#include <array>
#include <bit>

namespace {

// --- colours ---

// As a colour lies in memory: quicker than its four channels. Alpha comes last.
using Pixel = std::uint32_t;

inline Pixel PixelOf(Color32 color) { return std::bit_cast<Pixel>(color); }

constexpr Pixel kWhite = 0xffffffff;
constexpr Pixel kAlpha = 0xff000000;
constexpr Pixel kTwo = 0x00ff00ff;  // channels at a time
constexpr int kParts = 256;         // between two pixels, and between two colours

inline Pixel Mix(Pixel from, Pixel to, std::uint32_t part) {
  const Pixel even = (from & kTwo) * (kParts - part) + (to & kTwo) * part;
  const Pixel odd = (from >> 8 & kTwo) * (kParts - part) + (to >> 8 & kTwo) * part;
  return (even >> 8 & kTwo) | (odd & ~kTwo);
}

inline Pixel Times(Pixel pixel, Color32 color) {
  const auto part = [](std::uint32_t channel) { return channel + (channel >> 7); };
  const Pixel red = (pixel & 0xff) * part(color.r) >> 8;
  const Pixel green = (pixel >> 8 & 0xff) * part(color.g) & 0xff00;
  const Pixel blue = (pixel >> 8 & 0xff00) * part(color.b) & 0xff0000;
  const Pixel alpha = (pixel >> 8 & 0xff0000) * part(color.a) & kAlpha;
  return red | green | blue | alpha;
}

// Multiplies with one colour. Drawings are mostly flat, so that the last answer often serves again.
class Tint {
 public:
  explicit Tint(Color32 color) : _color(color), _tinted(PixelOf(color)) {}
  Pixel operator()(Pixel pixel) {
    if (pixel != _last) _tinted = Times(pixel, _color);
    _last = pixel;
    return _tinted;
  }

 private:
  Color32 _color;
  Pixel _last = kWhite, _tinted;
};

inline void Blend(Color32& under, Pixel over) {
  const std::uint32_t alpha = over >> 24;
  if (alpha == 255) {
    under = std::bit_cast<Color32>(over);
  } else if (alpha > 0) {
    under = std::bit_cast<Color32>(Mix(PixelOf(under), over | kAlpha, alpha + (alpha >> 7)));
  }
}

// --- textures ---

// Places in a texture are counted in these parts of a pixel.
constexpr int kFine = kParts * kParts;
std::int64_t Fine(float pixels) { return std::int64_t(Clamp(pixels, -1e9f, 1e9f) * kFine); }

// Reads a texture at any place: the pixel there, or a mixture of the four around it. White without one.
class Sampler {
 public:
  Sampler(const Bitmap* texture, bool isSmooth) : _isSmooth(isSmooth) {
    if (!texture) return;
    _pixels = texture->pixels.data();
    _width = texture->width;
    _height = texture->height;
  }

  Pixel operator()(std::int64_t x, std::int64_t y) const {
    if (!_pixels) return kWhite;
    if (!_isSmooth) return PixelOf(*At(Clamp(x / kFine, 0, _width - 1), Clamp(y / kFine, 0, _height - 1)));
    // Between the middles of pixels.
    constexpr int kToMiddle = (kFine - kParts) / 2;
    std::int64_t across = (x - kToMiddle) >> 8, down = (y - kToMiddle) >> 8, next = 1, nextRow = _width;
    const std::int64_t lastAcross = (_width - 1) * kParts, lastDown = (_height - 1) * kParts;
    if (across < 0 || down < 0 || across >= lastAcross || down >= lastDown) [[unlikely]] {
      across = Clamp(across, 0, lastAcross);
      down = Clamp(down, 0, lastDown);
      // The last ones have no neighbour, and need none.
      if (across == lastAcross) next = 0;
      if (down == lastDown) nextRow = 0;
    }
    const auto right = std::uint32_t(across) % kParts, below = std::uint32_t(down) % kParts;
    const Color32* corner = At(across >> 8, down >> 8);
    const Pixel a = PixelOf(corner[0]), b = PixelOf(corner[next]);
    const Pixel c = PixelOf(corner[nextRow]), d = PixelOf(corner[nextRow + next]);
    if (((a ^ b) | (a ^ c) | (a ^ d)) == 0) return a;
    return Mix(Mix(a, b, right), Mix(c, d, right), below);
  }

 private:
  const Color32* At(std::int64_t x, std::int64_t y) const { return _pixels + y * _width + x; }

  const Color32* _pixels = nullptr;
  std::int64_t _width = 0, _height = 0;
  bool _isSmooth;
};

// --- triangles ---

// A value that changes evenly across a triangle.
struct Slope {
  Vector2 origin;
  float atOrigin, across, down;

  float At(Vector2 place) const {
    return atOrigin + (place.x - origin.x) * across + (place.y - origin.y) * down;
  }
};

struct Slopes {
  const Vertex &a, &b, &c;
  Vector2 ab = b.position - a.position, ac = c.position - a.position;
  float area = Cross(ab, ac);

  template <class Value>
  Slope Of(Value value) const {
    const float atA = value(a), toB = value(b) - atA, toC = value(c) - atA;
    return {a.position, atA, (toB * ac.y - toC * ab.y) / area, (toC * ab.x - toB * ac.x) / area};
  }
};

// The first pixel with its middle beyond an edge. Triangles that share an edge share no pixel.
int PixelAfter(float edge, float low, float high) { return CeilToInt(Clamp(edge, low, high) - 0.5f); }

// Where the edges cross a row.
struct Run {
  float left = kInfinity, right = -kInfinity;

  Run(std::span<const Vertex> corners, float y) {
    for (std::size_t i = 0; i < corners.size(); ++i) {
      Vector2 high = corners[i].position, low = corners[i + 1 < corners.size() ? i + 1 : 0].position;
      if (high.y > low.y) std::swap(high, low);
      if (y < high.y || y >= low.y) continue;
      const float x = high.x + (low.x - high.x) * ((y - high.y) / (low.y - high.y));
      left = std::min(left, x);
      right = std::max(right, x);
    }
  }
};

// --- copies ---

// Which pixels of a picture lie on which of the target, along one axis.
struct Copied {
  int from, count, step = 1;
  int to, end;

  Copied(float targetStart, float targetEnd, float start, float finish) {
    if (targetStart > targetEnd) {
      std::swap(targetStart, targetEnd);
      std::swap(start, finish);
    }
    to = RoundToInt(targetStart);
    end = RoundToInt(targetEnd);
    from = RoundToInt(start);
    count = std::abs(RoundToInt(finish) - from);
    if (finish < start) {
      step = -1;
      --from;
    }
    const auto isWhole = [](float pixel) { return std::abs(pixel - Round(pixel)) < 0.01f; };
    const bool hasSize = std::abs(targetEnd - targetStart - float(count)) < 1;
    if (!hasSize || !isWhole(start) || !isWhole(finish)) count = 0;  // it has to be mixed
  }
  // Rounding may add one to the target.
  int At(int pixel) const { return from + step * std::min(pixel - to, count - 1); }
};

// Whether everything changes evenly across all of it, as in a turned picture, and not just across its halves.
bool IsEven(Rasterizer::Quad quad) {
  const Vertex &a = quad[0], &b = quad[1], &c = quad[2], &d = quad[3];
  const Vector2 bend = (b.position - a.position) - (c.position - d.position);
  const Vector2 uvBend = (b.uv - a.uv) - (c.uv - d.uv);
  return bend.Length() < 0.01f && uvBend.Length() < 1e-5f && a.color == b.color && a.color == c.color &&
         a.color == d.color;
}

}  // namespace

Rasterizer::Rasterizer(Bitmap& target, const Rect& clip, const Bitmap* texture, bool isSmooth)
    : _target(target),
      _low{std::max(clip.x, 0.0f), std::max(clip.y, 0.0f)},
      _high{std::min(clip.x + clip.width, float(target.width)),
            std::min(clip.y + clip.height, float(target.height))},
      _texture(texture),
      _isSmooth(isSmooth) {}

void Rasterizer::Draw(Quad quad) {
  if (Copy(quad)) return;
  if (IsEven(quad)) return DrawEven(quad);
  DrawEven(quad.first<3>());
  DrawEven(std::array{quad[0], quad[2], quad[3]});
}

// An upright picture in its own size is copied to whole pixels: sharper, and quicker.
bool Rasterizer::Copy(Quad quad) {
  const Vertex &from = quad[0], &to = quad[2];
  const bool isUpright = quad[1].position.y == from.position.y && quad[1].position.x == to.position.x &&
                         quad[3].position.y == to.position.y && quad[3].position.x == from.position.x;
  const bool hasOneColor =
      quad[1].color == from.color && to.color == from.color && quad[3].color == from.color;
  if (!_texture || !isUpright || !hasOneColor) return false;
  const Vector2 size{float(_texture->width), float(_texture->height)};
  const Copied across(from.position.x, to.position.x, from.uv.x * size.x, to.uv.x * size.x);
  const Copied down(from.position.y, to.position.y, from.uv.y * size.y, to.uv.y * size.y);
  if (across.count == 0 || down.count == 0) return false;
  const int left = std::max(across.to, int(_low.x)), right = std::min(across.end, int(_high.x));
  const int top = std::max(down.to, int(_low.y)), bottom = std::min(down.end, int(_high.y));
  Tint tinted(from.color);
  for (int row = top; row < bottom; ++row) {
    const Color32* pixels = _texture->Row(down.At(row));
    Color32* target = _target.Row(row);
    for (int column = left; column < right; ++column) {
      Blend(target[column], tinted(PixelOf(pixels[across.At(column)])));
    }
  }
  return true;
}

// Of three or four corners, between which all changes evenly.
void Rasterizer::DrawEven(std::span<const Vertex> corners) {
  const Vertex &a = corners[0], &b = corners[1], &c = corners[2];
  const Slopes slopes{a, b, c};
  if (slopes.area == 0) return;
  const Vector2 size = _texture ? Vector2{float(_texture->width), float(_texture->height)} : Vector2{};
  const Slope u = slopes.Of([&](const Vertex& corner) { return corner.uv.x * size.x; });
  const Slope v = slopes.Of([&](const Vertex& corner) { return corner.uv.y * size.y; });
  const Slope red = slopes.Of([](const Vertex& corner) { return float(corner.color.r); });
  const Slope green = slopes.Of([](const Vertex& corner) { return float(corner.color.g); });
  const Slope blue = slopes.Of([](const Vertex& corner) { return float(corner.color.b); });
  const Slope alpha = slopes.Of([](const Vertex& corner) { return float(corner.color.a); });
  const auto colorAt = [&](Vector2 place) {
    const auto channel = [&](const Slope& slope) {
      return std::uint8_t(Clamp(slope.At(place), 0, 255) + 0.5f);
    };
    return Color32(channel(red), channel(green), channel(blue), channel(alpha));
  };
  const bool hasOneColor = a.color == b.color && a.color == c.color;
  const Sampler sample(_texture, _isSmooth);
  const std::int64_t stepX = Fine(u.across), stepY = Fine(v.across);
  Tint tinted(a.color);

  const auto [top, bottom] =
      std::minmax({a.position.y, b.position.y, c.position.y, corners.back().position.y});
  const int endRow = PixelAfter(bottom, _low.y, _high.y);
  for (int row = PixelAfter(top, _low.y, _high.y); row < endRow; ++row) {
    const float y = float(row) + 0.5f;
    const Run run(corners, y);
    const int end = PixelAfter(run.right, _low.x, _high.x);
    const int start = PixelAfter(run.left, _low.x, _high.x);
    const Vector2 first{float(start) + 0.5f, y};
    std::int64_t textureX = Fine(u.At(first)), textureY = Fine(v.At(first));
    Color32* target = _target.Row(row);
    for (int column = start; column < end; ++column, textureX += stepX, textureY += stepY) {
      const Pixel pixel = sample(textureX, textureY);
      Blend(target[column], hasOneColor ? tinted(pixel) : Times(pixel, colorAt({float(column) + 0.5f, y})));
    }
  }
}
