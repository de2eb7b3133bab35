#pragma once

#include "engine/drawing/Bitmap.h"

// What a spray can does to the pixels of a wall. Row 0 is at the bottom.
namespace Painting {

constexpr float kOpaque = 0.6f;  // parts of a motif that shine through more than this do not count

// What comes out of the can: one colour, or the part of a motif that belongs to the place.
struct Paint {
  Color32 color;
  const Bitmap* motif = nullptr;
  int x = 0, y = 0;  // where its lower left corner lies on the wall
};

// Round, or as opaque as a picture.
struct Brush {
  int radius = 0;  // of the round one; the other one reaches as far to the left and down
  const Bitmap* shape = nullptr;
};

// A motif in the middle of the wall.
Paint Centered(const Bitmap& motif, const Bitmap& wall);
// Smaller, if it is larger than this many pixels.
Bitmap ShrunkTo(const Bitmap& motif, Vector2 size);

void Stroke(Bitmap& wall, int x, int y, const Brush& brush, const Paint& paint);
// Straight on from one place to another, without round ends. Places and width are parts of the wall's size,
// so on a wide wall upright strokes are thicker.
void Line(Bitmap& wall, Vector2 from, Vector2 to, float halfWidth, const Color& color, bool hasSoftEdge);
void Complete(Bitmap& wall, const Paint& paint);
float PercentMissing(const Bitmap& wall, const Paint& paint);
float PercentOtherThan(const Bitmap& wall, Color32 color);

}  // namespace Painting
