/*
 * Computes on the pixels of a wall bitmap: it draws strokes, lines and whole motifs, and measures
 * how much is painted. A Paint's x and y shift the motif on the wall, so a motif pixel is found by
 * subtracting them from the wall's position; they may be negative. Complete and PercentMissing
 * share VisitMotif, so the pixels that the one writes are those that the other counts. No state is
 * kept between calls, and the bitmaps belong to the caller.
 */
#include "town/toys/Painting.h"

#include <algorithm>
#include <cmath>

#include "engine/maths/Lists.h"

namespace {

bool Has(const Bitmap& picture, int x, int y) {
  return x >= 0 && y >= 0 && x < picture.width && y < picture.height;
}

// With nothing to count it gives 0, so a motif without a single opaque pixel on the wall has
// nothing missing.
float Percent(std::ptrdiff_t part, std::ptrdiff_t all) {
  return all > 0 ? 100 * float(part) / float(all) : 0;
}

constexpr float kShortestLine = 1e-5f;
constexpr float kEdge = 1.3f;  // times as wide as the stroke

// Also where the wall is transparent.
void Cover(Color32& pixel, const Color& color) {
  // Paint with alpha 0.25 on an opaque wall leaves a share of 0.75, and the colours mix 1 to 3. On
  // a clear wall the share is 0, so the paint keeps its full colour and the pixel gets alpha 0.25.
  const Color below(pixel);
  const float share = below.a * (1 - color.a), alpha = color.a + share;
  // Two clear colours would divide by zero here; the pixel stays as it was.
  if (alpha > 0) pixel = Color32((color * (color.a / alpha) + below * (share / alpha)).WithAlpha(alpha));
}

// What of the motif counts and lies on the wall.
template <class Visit>
void VisitMotif(const Bitmap& wall, const Painting::Paint& paint, Visit&& visit) {
  for (int y = 0; y < paint.motif->height; ++y) {
    for (int x = 0; x < paint.motif->width; ++x) {
      const Color32 color = paint.motif->Row(y)[x];
      if (Color(color).a >= Painting::kOpaque && Has(wall, x + paint.x, y + paint.y)) {
        visit(x + paint.x, y + paint.y, color);
      }
    }
  }
}

}  // namespace

Painting::Paint Painting::Centered(const Bitmap& motif, const Bitmap& wall) {
  // A motif wider than the wall starts left of it: 120 pixels on 100 give x = -10.
  return {{}, &motif, (wall.width - motif.width) / 2, (wall.height - motif.height) / 2};
}

Bitmap Painting::ShrunkTo(const Bitmap& motif, Vector2 size) {
  const auto width = float(motif.width), height = float(motif.height);
  // The tighter side decides, which keeps the proportions: 400 x 200 into 100 x 100 gives 0.25,
  // hence 100 x 50.
  const float scale = std::min(size.x / width, size.y / height);
  if (scale >= 1) return motif;
  // A very thin motif would otherwise round down to no pixels at all.
  Bitmap small(std::max(int(scale * width), 1), std::max(int(scale * height), 1));
  for (int y = 0; y < small.height; ++y) {
    // Takes the nearest pixel and doesn't average, so no colours arise that the motif lacks.
    const Color32* row = motif.Row(y * motif.height / small.height);
    for (int x = 0; x < small.width; ++x) small.Row(y)[x] = row[x * motif.width / small.width];
  }
  return small;
}

void Painting::Stroke(Bitmap& wall, int x, int y, const Brush& brush, const Paint& paint) {
  const int r = brush.radius;
  const int width = brush.shape ? brush.shape->width : 2 * r + 1;
  const int height = brush.shape ? brush.shape->height : 2 * r + 1;
  // The bounds clip the brush to the wall. With x = 3 and r = 20, j starts at 17, which is wall
  // column 0.
  for (int i = std::max(0, r - y); i < std::min(height, wall.height + r - y); ++i) {
    for (int j = std::max(0, r - x); j < std::min(width, wall.width + r - x); ++j) {
      const int atX = x - r + j, atY = y - r + i;
      float alpha = 1;
      if (brush.shape) {
        // The extra 1 rounds off small brushes less: radius 1 fills its whole 3 x 3 square, radius
        // 2 loses just the four corners.
        alpha = Color(brush.shape->Row(i)[j]).a;
      } else if ((j - r) * (j - r) + (i - r) * (i - r) > r * r + 1) {
        continue;
      }
      Color color = paint.color;
      if (paint.motif) {
        if (!Has(*paint.motif, atX - paint.x, atY - paint.y)) continue;
        color = paint.motif->Row(atY - paint.y)[atX - paint.x];
        alpha *= color.a;
      }
      Color32& pixel = wall.Row(atY)[atX];
      // The alpha is mixed as well, and the alpha of a plain colour doesn't weaken the stroke.
      // That is how a clear colour can wipe.
      pixel = Color32(Lerp(Color(pixel), color, alpha));
    }
  }
}

void Painting::Line(Bitmap& wall, Vector2 from, Vector2 to, float halfWidth, const Color& color,
                    bool hasSoftEdge) {
  const Vector2 way = to - from, size{float(wall.width), float(wall.height)};
  const float length = way.Length();
  // The direction comes from dividing by the length, so a line without length draws nothing.
  if (length < kShortestLine) return;
  const Vector2 along = way / length;
  const int left = FloorToInt((std::min(from.x, to.x) - halfWidth) * size.x);
  const int right = CeilToInt((std::max(from.x, to.x) + halfWidth) * size.x);
  const int bottom = FloorToInt((std::min(from.y, to.y) - halfWidth) * size.y);
  const int top = CeilToInt((std::max(from.y, to.y) + halfWidth) * size.y);
  for (int y = std::max(bottom, 0); y < std::min(top, wall.height); ++y) {
    for (int x = std::max(left, 0); x < std::min(right, wall.width); ++x) {
      const Vector2 place = Vector2{(float(x) + 0.5f) / size.x, (float(y) + 0.5f) / size.y} - from;
      // How far along the line the pixel's centre lies, and how far to its side.
      const float on = Dot(place, along), beside = std::abs(place.x * along.y - place.y * along.x);
      if (on >= 0 && on <= length && beside <= halfWidth) Cover(wall.Row(y)[x], color);
    }
  }
  // A second pass, 1.3 times as wide and a third as opaque, also goes over the middle again. Its
  // last argument ends the recursion.
  if (hasSoftEdge) Line(wall, from, to, halfWidth * kEdge, color.WithAlpha(color.a / 3), false);
}

void Painting::Complete(Bitmap& wall, const Paint& paint) {
  VisitMotif(wall, paint, [&](int x, int y, Color32 color) { wall.Row(y)[x] = color; });
}

float Painting::PercentMissing(const Bitmap& wall, const Paint& paint) {
  std::ptrdiff_t all = 0, missing = 0;
  VisitMotif(wall, paint, [&](int x, int y, Color32 color) {
    ++all;
    // The colours must be equal, not just similar, for a pixel to count as painted.
    if (wall.Row(y)[x] != color) ++missing;
  });
  return Percent(missing, all);
}

float Painting::PercentOtherThan(const Bitmap& wall, Color32 color) {
  const auto all = Count(wall.pixels);
  return Percent(all - std::ranges::count(wall.pixels, color), all);
}
