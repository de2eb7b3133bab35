#include "engine/drawing/Rasterizer.h"

#include <array>
#include <bit>

namespace {

constexpr Color32 kWhite(255, 255, 255);

// --- colours ---

constexpr int kParts = 256;  // between two pixels, and between two colours

// Two channels at a time.
inline Color32 Mix(Color32 from, Color32 to, std::uint32_t part) {
  constexpr std::uint32_t kTwo = 0x00ff00ff;
  const auto a = std::bit_cast<std::uint32_t>(from), b = std::bit_cast<std::uint32_t>(to);
  const std::uint32_t even = (a & kTwo) * (kParts - part) + (b & kTwo) * part;
  const std::uint32_t odd = (a >> 8 & kTwo) * (kParts - part) + (b >> 8 & kTwo) * part;
  return std::bit_cast<Color32>((even >> 8 & kTwo) | (odd & ~kTwo));
}

inline Color32 Times(Color32 a, Color32 b) {
  const auto times = [](int x, int y) { return std::uint8_t((x * y + 127) / 255); };
  return {times(a.r, b.r), times(a.g, b.g), times(a.b, b.b), times(a.a, b.a)};
}

inline void Blend(Color32& under, Color32 over) {
  if (over.a == 0) return;
  const std::uint32_t part = over.a + (over.a >> 7);
  over.a = 255;
  under = part == kParts ? over : Mix(under, over, part);
}

Color32 Nearest(const Bitmap& texture, float x, float y) {
  return texture.Row(Clamp(int(y), 0, texture.height - 1))[Clamp(int(x), 0, texture.width - 1)];
}

// Mixed from the four pixels around the place.
Color32 Smooth(const Bitmap& texture, float x, float y) {
  const auto parts = [](float at, int size) {
    return std::uint32_t((Clamp(at, 0.5f, float(size) - 0.5f) - 0.5f) * kParts + 0.5f);
  };
  const std::uint32_t across = parts(x, texture.width), down = parts(y, texture.height);
  const std::uint32_t right = across % kParts, below = down % kParts;
  const Color32* first = texture.Row(int(down / kParts)) + across / kParts;
  // The last ones have no neighbour, and need none.
  const Color32* second = below == 0 ? first : first + texture.width;
  const int next = right == 0 ? 0 : 1;
  return Mix(Mix(first[0], first[next], right), Mix(second[0], second[next], right), below);
}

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

  Run(const std::array<Vector2, 3>& corners, float y) {
    for (std::size_t i = 0; i < 3; ++i) {
      Vector2 high = corners[i], low = corners[(i + 1) % 3];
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
  DrawTriangle(quad[0], quad[1], quad[2]);
  DrawTriangle(quad[0], quad[2], quad[3]);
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
  for (int row = top; row < bottom; ++row) {
    const Color32* pixels = _texture->Row(down.At(row));
    Color32* target = _target.Row(row);
    for (int column = left; column < right; ++column) {
      const Color32 pixel = pixels[across.At(column)];
      Blend(target[column], from.color == kWhite ? pixel : Times(pixel, from.color));
    }
  }
  return true;
}

void Rasterizer::DrawTriangle(const Vertex& a, const Vertex& b, const Vertex& c) {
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
  const auto sample = _isSmooth ? Smooth : Nearest;

  const std::array corners{a.position, b.position, c.position};
  const auto [top, bottom] = std::minmax({a.position.y, b.position.y, c.position.y});
  const int endRow = PixelAfter(bottom, _low.y, _high.y);
  for (int row = PixelAfter(top, _low.y, _high.y); row < endRow; ++row) {
    const float y = float(row) + 0.5f;
    const Run run(corners, y);
    const int end = PixelAfter(run.right, _low.x, _high.x);
    for (int column = PixelAfter(run.left, _low.x, _high.x); column < end; ++column) {
      const Vector2 place{float(column) + 0.5f, y};
      const Color32 pixel = _texture ? sample(*_texture, u.At(place), v.At(place)) : kWhite;
      if (pixel.a > 0) Blend(_target.Row(row)[column], Times(pixel, hasOneColor ? a.color : colorAt(place)));
    }
  }
}
