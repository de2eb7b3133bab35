#include "engine/drawing/Rasterizer.h"

#include <array>
#include <bit>
#include <cstring>
#include <map>

#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

// --- colours ---

// As a colour lies in memory, alpha last; and four of them, with which all is done at once.
using Pixel = std::uint32_t;
using Four = Pixel __attribute__((vector_size(16)));
using Channels = std::uint16_t __attribute__((vector_size(16)));  // every other one, with room to multiply

inline Pixel PixelOf(Color32 color) { return std::bit_cast<Pixel>(color); }
inline Four FourOf(Pixel pixel) { return Four{} + pixel; }

constexpr Pixel kWhite = 0xffffffff;
constexpr Pixel kAlpha = 0xff000000;
constexpr Pixel kOthers = 0x00ff00ff;  // every other channel
constexpr int kParts = 256;            // between two pixels, and between two colours
constexpr int kFour = 4;

// Channels reach 255, and what they are multiplied with kParts.
template <class Value>
inline Value PartOf(Value channel) {
  return channel + (channel >> 7);
}

inline Four Mix(Four from, Four to, Four part) {
  const auto parts = Channels(part | part << 16), rest = kParts - parts;
  const auto even = Channels(from & kOthers) * rest + Channels(to & kOthers) * parts;
  const auto odd = Channels(from >> 8 & kOthers) * rest + Channels(to >> 8 & kOthers) * parts;
  return Four(even >> 8) | (Four(odd) & ~kOthers);
}

inline Four Times(Four pixels, Four colors) {
  const auto even = Channels(pixels & kOthers) * PartOf(Channels(colors & kOthers));
  const auto odd = Channels(pixels >> 8 & kOthers) * PartOf(Channels(colors >> 8 & kOthers));
  return Four(even >> 8) | (Four(odd) & ~kOthers);
}

// The first ones of the four, onto what is there.
inline void Blend(Color32* target, Four over, int count = kFour) {
  const auto alphas = std::bit_cast<std::array<std::uint64_t, 2>>(over & kAlpha);
  if ((alphas[0] | alphas[1]) == 0) return;
  const std::size_t size = std::size_t(count) * sizeof(Pixel);
  constexpr std::uint64_t kSolid = std::uint64_t{kAlpha} << 32 | kAlpha;
  if ((alphas[0] & alphas[1]) != kSolid) {
    Four under{};
    std::memcpy(&under, target, size);
    over = Mix(under, over | kAlpha, PartOf(over >> 24));
  }
  std::memcpy(static_cast<void*>(target), &over, size);
}

void BlendRow(Color32* target, const Color32* pixels, int count, Four color) {
  Four over{};
  for (; count >= kFour; count -= kFour, target += kFour, pixels += kFour) {
    std::memcpy(&over, pixels, sizeof over);
    Blend(target, Times(over, color));
  }
  if (count == 0) return;
  std::memcpy(&over, pixels, std::size_t(count) * sizeof(Pixel));
  Blend(target, Times(over, color), count);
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

  // At the place and the next ones, each a step further.
  Four operator()(std::int64_t x, std::int64_t y, std::int64_t stepX, std::int64_t stepY) const {
    if (!_pixels) return FourOf(kWhite);
    if (_isSmooth) {
      x -= kToMiddle;
      y -= kToMiddle;
      const bool isInside = IsInside(x, y) && IsInside(x + 3 * stepX, y + 3 * stepY);
      if (isInside) [[likely]]
        return Mixed(x, y, stepX, stepY);
    }
    Four pixels;
    for (int i = 0; i < kFour; ++i, x += stepX, y += stepY)
      pixels[i] = _isSmooth ? Mixed(x, y) : Nearest(x, y);
    return pixels;
  }

 private:
  static constexpr int kToMiddle = (kFine - kParts) / 2;  // smooth ones lie between the middles of pixels

  const Color32* At(std::int64_t x, std::int64_t y) const { return _pixels + y * _width + x; }

  // Or there is no neighbour to the right or below.
  bool IsInside(std::int64_t x, std::int64_t y) const {
    return x >= 0 && y >= 0 && x < (_width - 1) * kFine && y < (_height - 1) * kFine;
  }

  Pixel Nearest(std::int64_t x, std::int64_t y) const {
    return PixelOf(*At(Clamp(x / kFine, 0, _width - 1), Clamp(y / kFine, 0, _height - 1)));
  }

  Pixel Mixed(std::int64_t x, std::int64_t y) const {
    x = Clamp(x, 0, (_width - 1) * kFine);
    y = Clamp(y, 0, (_height - 1) * kFine);
    const Color32* corner = At(x / kFine, y / kFine);
    const std::int64_t next = x < (_width - 1) * kFine, nextRow = y < (_height - 1) * kFine ? _width : 0;
    const Four left{PixelOf(corner[0]), PixelOf(corner[nextRow])};
    const Four right{PixelOf(corner[next]), PixelOf(corner[nextRow + next])};
    const Four both = Mix(left, right, FourOf(Pixel(x / kParts % kParts)));
    return Mix(both, FourOf(both[1]), FourOf(Pixel(y / kParts % kParts)))[0];
  }

  Four Mixed(std::int64_t x, std::int64_t y, std::int64_t stepX, std::int64_t stepY) const {
    using Pairs = std::uint64_t __attribute__((vector_size(16)));  // a pixel and the one to its right
    const auto pair = [](const Color32* left) {
      std::uint64_t both;
      std::memcpy(&both, left, sizeof both);
      return both;
    };
    const Color32* const p = At(x >> 16, y >> 16);
    const Color32* const q = At((x + stepX) >> 16, (y + stepY) >> 16);
    const Color32* const r = At((x + 2 * stepX) >> 16, (y + 2 * stepY) >> 16);
    const Color32* const s = At((x + 3 * stepX) >> 16, (y + 3 * stepY) >> 16);
    const Pairs above{pair(p), pair(q)}, aboveNext{pair(r), pair(s)};
    const Pairs under{pair(p + _width), pair(q + _width)}, underNext{pair(r + _width), pair(s + _width)};
    // Drawings are mostly flat.
    const Pairs first = Pairs{} + (std::uint64_t{PixelOf(*p)} << 32 | PixelOf(*p));
    const Pairs others = (above ^ first) | (aboveNext ^ first) | (under ^ first) | (underNext ^ first);
    if ((others[0] | others[1]) == 0) return Four(first);

    const auto partOf = [](std::int64_t place, std::int64_t step) {
      return (FourOf(Pixel(place)) + Four{0, 1, 2, 3} * Pixel(step)) / kParts % kParts;
    };
    const Four right = partOf(x, stepX);
    const auto mix = [&](Pairs low, Pairs high) {
      return Mix(__builtin_shuffle(Four(low), Four(high), Four{0, 2, 4, 6}),
                 __builtin_shuffle(Four(low), Four(high), Four{1, 3, 5, 7}), right);
    };
    return Mix(mix(above, aboveNext), mix(under, underNext), partOf(y, stepY));
  }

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

// Pictures that are shown mirrored, turned or in another size: while one stays so, it is only copied.
struct KeptPicture {
  Bitmap pixels;
  std::int64_t lastShown = 0;  // the frame
};
PerGame<std::map<std::array<int, 9>, KeptPicture>> keptPictures;

// Whether everything changes evenly across all of it, as in a turned picture, and not just across its halves.
bool IsEven(Rasterizer::Quad quad) {
  const Vertex &a = quad[0], &b = quad[1], &c = quad[2], &d = quad[3];
  const Vector2 bend = (b.position - a.position) - (c.position - d.position);
  const Vector2 uvBend = (b.uv - a.uv) - (c.uv - d.uv);
  return bend.Length() < 0.01f && uvBend.Length() < 1e-5f && a.color == b.color && a.color == c.color &&
         a.color == d.color;
}

// Which part of the target an upright picture covers along one axis, and with which part of its texture.
struct Axis {
  int to, end;          // the first pixel of the target, and the one after the last
  float start, finish;  // the places in the texture that are shown there; mirrored, the first one is higher
  bool hasOwnSize;      // neither enlarged nor reduced: each pixel of the texture is one of the target
  float length;         // in pixels of the target, before they are rounded
  int count;            // the same as a whole number; from `to` to `end` it may be one more

  Axis(float targetStart, float targetEnd, float textureStart, float textureEnd)
      : start(textureStart), finish(textureEnd), length(std::abs(targetEnd - targetStart)) {
    if (targetStart > targetEnd) {
      std::swap(targetStart, targetEnd);
      std::swap(start, finish);
    }
    to = RoundToInt(targetStart);
    end = RoundToInt(targetEnd);
    const auto isWhole = [](float pixel) { return std::abs(pixel - Round(pixel)) < 0.01f; };
    const float own = Round(std::abs(finish - start));
    hasOwnSize = isWhole(start) && isWhole(finish) && std::abs(length - own) < 1;
    if (hasOwnSize) length = own;
    count = RoundToInt(length);
  }
  bool IsAsItLies() const { return hasOwnSize && start < finish; }
  float Step() const { return (finish - start) / float(count); }
};

}  // namespace

// The places in a texture that the pixels of a picture show.
struct Rasterizer::Grid {
  Vector2 size;                 // in pixels of the target
  Vector2 first, across, down;  // in the texture: the first place, and the steps to the next ones
};

Rasterizer::Rasterizer(Bitmap& target, const Rect& clip, const DeviceTexture* texture)
    : _target(target),
      _low{std::max(clip.x, 0.0f), std::max(clip.y, 0.0f)},
      _high{std::min(clip.x + clip.width, float(target.width)),
            std::min(clip.y + clip.height, float(target.height))},
      _texture(texture ? texture->_pixels.get() : nullptr),
      _version(texture ? texture->_version : 0),
      _isSmooth(texture && texture->_isSmooth) {}

void Rasterizer::Draw(Quad quad) {
  if (Copy(quad)) return;
  if (IsEven(quad)) return DrawEven(quad);
  DrawEven(quad.first<3>());
  DrawEven(std::array{quad[0], quad[2], quad[3]});
}

// An upright picture that keeps its size is copied to whole pixels: sharper, and quicker.
bool Rasterizer::Copy(Quad quad) {
  const Vertex &from = quad[0], &to = quad[2];
  const bool isUpright = quad[1].position.y == from.position.y && quad[1].position.x == to.position.x &&
                         quad[3].position.y == to.position.y && quad[3].position.x == from.position.x;
  const bool hasOneColor =
      quad[1].color == from.color && to.color == from.color && quad[3].color == from.color;
  if (!_texture || !isUpright || !hasOneColor) return false;
  const Vector2 size{float(_texture->width), float(_texture->height)};
  const Axis across(from.position.x, to.position.x, from.uv.x * size.x, to.uv.x * size.x);
  const Axis down(from.position.y, to.position.y, from.uv.y * size.y, to.uv.y * size.y);
  if (across.count == 0 || down.count == 0) return false;
  const bool isAsItLies = across.IsAsItLies() && down.IsAsItLies();
  const Vector2 step{across.Step(), down.Step()};
  const Grid grid{{across.length, down.length},
                  {across.start + step.x / 2, down.start + step.y / 2},
                  {step.x, 0},
                  {0, step.y}};
  const bool isMirrored = across.hasOwnSize && down.hasOwnSize;
  const Bitmap* source = isAsItLies ? _texture : Kept(grid, isMirrored);
  if (!source) return false;

  const int firstRow = isAsItLies ? RoundToInt(down.start) : 0;
  const int firstColumn = isAsItLies ? RoundToInt(across.start) : 0;
  const int left = std::max(across.to, int(_low.x)), right = std::min(across.end, int(_high.x));
  const int top = std::max(down.to, int(_low.y)), bottom = std::min(down.end, int(_high.y));
  if (left >= right) return true;
  const int last = std::min(right, across.to + across.count);  // what is beyond it repeats the last pixel
  const Four color = FourOf(PixelOf(from.color));
  for (int row = top; row < bottom; ++row) {
    const Color32* pixels = source->Row(firstRow + std::min(row - down.to, down.count - 1)) + firstColumn;
    BlendRow(_target.Row(row) + left, pixels + left - across.to, last - left, color);
    if (last < right) BlendRow(_target.Row(row) + last, pixels + across.count - 1, 1, color);
  }
  return true;
}

// nullptr for what is shown so for the first time, since it may be moving, and for what is mostly not seen.
const Bitmap* Rasterizer::Kept(const Grid& grid, bool isAtOnce) {
  constexpr float kMostScreens = 2;
  const bool isHuge =
      grid.size.x > kMostScreens * float(_target.width) || grid.size.y > kMostScreens * float(_target.height);
  if (_version == 0 || isHuge) return nullptr;
  const auto fine = [](float pixels) { return RoundToInt(pixels * 64); };
  const Vector2 right = grid.across * grid.size.x, bottom = grid.down * grid.size.y;
  const auto [known, isNew] = keptPictures->try_emplace(
      {_version, fine(grid.size.x), fine(grid.size.y), fine(grid.first.x), fine(grid.first.y), fine(right.x),
       fine(right.y), fine(bottom.x), fine(bottom.y)});
  KeptPicture& kept = known->second;
  kept.lastShown = Time::FrameCount();
  if (isNew && !isAtOnce) return nullptr;
  if (kept.pixels.pixels.empty()) kept.pixels = Read(grid);
  return &kept.pixels;
}

Bitmap Rasterizer::Read(const Grid& grid) const {
  Bitmap pixels(RoundToInt(grid.size.x), RoundToInt(grid.size.y));
  const Sampler sample(_texture, _isSmooth);
  for (int row = 0; row < pixels.height; ++row) {
    for (int column = 0; column < pixels.width; column += kFour) {
      const Vector2 place = grid.first + grid.across * float(column) + grid.down * float(row);
      const Four four = sample(Fine(place.x), Fine(place.y), Fine(grid.across.x), Fine(grid.across.y));
      const int count = std::min(pixels.width - column, kFour);
      std::memcpy(static_cast<void*>(pixels.Row(row) + column), &four, std::size_t(count) * sizeof(Pixel));
    }
  }
  return pixels;
}

void Rasterizer::ForgetUnused() {
  std::erase_if(*keptPictures,
                [now = Time::FrameCount()](const auto& known) { return known.second.lastShown != now; });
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
    return PixelOf(Color32(channel(red), channel(green), channel(blue), channel(alpha)));
  };
  const bool hasOneColor = a.color == b.color && a.color == c.color;
  const bool isPlain = !_texture && hasOneColor && a.color.a == 255;  // nothing to mix
  const Sampler sample(_texture, _isSmooth);
  const std::int64_t stepX = Fine(u.across), stepY = Fine(v.across);
  Four colors = FourOf(PixelOf(a.color));

  const Vector2 last = corners.back().position;
  const auto [left, right] = std::minmax({a.position.x, b.position.x, c.position.x, last.x});
  const auto [top, bottom] = std::minmax({a.position.y, b.position.y, c.position.y, last.y});
  const Vector2 from{std::floor(left), std::floor(top)}, to{std::ceil(right), std::ceil(bottom)};
  const Vector2 first = from + Vector2{0.5f, 0.5f};
  const bool isTurned = u.down != 0 || v.across != 0;
  const Bitmap* kept = nullptr;
  if (isTurned && hasOneColor && corners.size() == 4)
    kept = Kept({to - from, {u.At(first), v.At(first)}, {u.across, v.across}, {u.down, v.down}});
  const int endRow = PixelAfter(bottom, _low.y, _high.y);
  for (int row = PixelAfter(top, _low.y, _high.y); row < endRow; ++row) {
    const float y = float(row) + 0.5f;
    const Run run(corners, y);
    const int end = PixelAfter(run.right, _low.x, _high.x);
    const int start = PixelAfter(run.left, _low.x, _high.x);
    Color32* target = _target.Row(row);
    if (isPlain) {
      std::fill(target + start, target + std::max(start, end), a.color);
      continue;
    }
    if (kept && start < end) {
      BlendRow(target + start, kept->Row(row - int(from.y)) + start - int(from.x), end - start, colors);
      continue;
    }
    const Vector2 place{float(start) + 0.5f, y};
    std::int64_t textureX = Fine(u.At(place)), textureY = Fine(v.At(place));
    for (int column = start; column < end; column += kFour) {
      if (!hasOneColor) {
        for (int i = 0; i < kFour; ++i) colors[i] = colorAt({float(column + i) + 0.5f, y});
      }
      const Four pixels = Times(sample(textureX, textureY, stepX, stepY), colors);
      column + kFour <= end ? Blend(target + column, pixels) : Blend(target + column, pixels, end - column);
      textureX += kFour * stepX;
      textureY += kFour * stepY;
    }
  }
}
