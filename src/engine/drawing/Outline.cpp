#include "engine/drawing/Outline.h"

#include <algorithm>

namespace {

// From edge to edge of a shape, in one row of pixels.
struct Chord {
  float left, right;
  bool Overlaps(const Chord& other) const { return left < other.right && other.left < right; }
};

// The slopes of a straight edge that comes close enough to all points so far.
struct StraightEdge {
  float low = -kInfinity, high = kInfinity;

  bool Reach(float across, float up) {
    constexpr float kCloseEnough = 0.75f;  // pixels
    if (across / up < low || across / up > high) return false;
    low = std::max(low, (across - kCloseEnough) / up);
    high = std::min(high, (across + kCloseEnough) / up);
    return true;
  }
};

// A piece that grows upwards row by row.
struct Strip {
  float lowest;
  Chord start;
  float highest = lowest;
  Chord end = start;
  StraightEdge left{}, right{};

  bool Grow(float y, const Chord& chord) {
    if (!left.Reach(chord.left - start.left, y - lowest) ||
        !right.Reach(chord.right - start.right, y - lowest))
      return false;
    highest = y;
    end = chord;
    return true;
  }
};

std::vector<Chord> ChordsOf(const Color32* row, int width, float cutoff) {
  std::vector<Chord> chords;
  const auto alpha = [&](int x) { return float(row[x].a) / 255; };
  // Where between the middles of two pixels the shape has its edge.
  const auto edge = [&](int x) {
    return float(x) - 0.5f + (cutoff - alpha(x - 1)) / (alpha(x) - alpha(x - 1));
  };
  for (int x = 0; x < width; ++x) {
    if (alpha(x) < cutoff) continue;
    const float left = x == 0 ? 0 : edge(x);
    while (x < width && alpha(x) >= cutoff) ++x;
    chords.push_back({left, x == width ? float(width) : edge(x)});
  }
  return chords;
}

// The shape of a picture as few strips with straight sides.
std::vector<Strip> StripsOf(const Bitmap& image, const Rect& rect, float cutoff) {
  std::vector<Strip> done, growing;
  for (int row = 0; row < int(rect.height); ++row) {
    const float y = float(row) + 0.5f;
    const std::vector<Chord> chords =
        ChordsOf(image.Row(int(rect.y) + row) + int(rect.x), int(rect.width), cutoff);
    const bool goesOn = std::ranges::equal(
        chords, growing, [](const Chord& chord, const Strip& strip) { return chord.Overlaps(strip.end); });
    if (!goesOn) {  // parts begin, end, join or fork: at the border between two rows
      for (Strip& strip : growing) strip.highest += 0.5f;
      done.insert(done.end(), growing.begin(), growing.end());
      growing.clear();
      for (const Chord& chord : chords) growing.push_back({y - 0.5f, chord});
    }
    for (std::size_t i = 0; i < chords.size(); ++i) {
      Strip& strip = growing[i];
      if (strip.Grow(y, chords[i])) continue;
      done.push_back(strip);
      strip = {strip.highest, strip.end};
      strip.Grow(y, chords[i]);
    }
  }
  for (Strip& strip : growing) strip.highest += 0.5f;
  done.insert(done.end(), growing.begin(), growing.end());
  return done;
}

}  // namespace

std::vector<OutlinePiece> OutlineOf(const Sprite& sprite, float alphaCutoff) {
  constexpr float kLeastVisible = 1e-3f;  // also in place of a cutoff that is no number
  const auto point = [&](float x, float y) { return (Vector2{x, y} - sprite.pivot) / sprite.pixelsPerUnit; };
  std::vector<OutlinePiece> pieces;
  for (const Strip& strip :
       StripsOf(sprite.texture->Pixels(), sprite.rect, std::max(kLeastVisible, alphaCutoff))) {
    pieces.push_back({point(strip.start.left, strip.lowest), point(strip.start.right, strip.lowest),
                      point(strip.end.right, strip.highest), point(strip.end.left, strip.highest)});
  }
  return pieces;
}
