/*
 * Cuts a polygon into triangles by clipping ears: it walks round the ring of remaining corners,
 * cuts off each one whose triangle holds no other point, and stops at two corners. The result
 * holds indices into the points, three per triangle.
 */
#include "engine/maths/Triangulator.h"

#include <algorithm>
#include <limits>
#include <numeric>

namespace {

// Expects a, b, c counter-clockwise. Points on an edge count as inside.
bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) {
  return Cross(c - b, point - b) >= 0 && Cross(a - c, point - c) >= 0 && Cross(b - a, point - a) >= 0;
}

// Whether the corner in the middle can be cut off without touching another one.
bool IsEar(std::span<const Vector2> points, std::span<const int> ring, int before, int corner, int after) {
  const Vector2 a = points[before], b = points[corner], c = points[after];
  // Refuses corners that bend inwards or lie on a straight line.
  if (Cross(b - a, c - a) < std::numeric_limits<float>::min()) return false;
  return std::ranges::none_of(ring, [&](int other) {
    const Vector2 point = points[other];
    // Compares positions, not indices, so a repeated point does not block its twin's ear.
    return point != a && point != b && point != c && IsInside(point, a, b, c);
  });
}

}  // namespace

std::vector<int> Triangulate(std::span<const Vector2> points) {
  std::vector<int> triangles;
  if (points.size() < 3) return triangles;

  std::vector<int> ring(points.size());  // counter-clockwise
  std::iota(ring.begin(), ring.end(), 0);
  float area = 0;
  for (std::size_t i = 0, last = points.size() - 1; i < points.size(); last = i++) {
    area += Cross(points[last], points[i]);
  }
  // The sum is twice the signed area; a clockwise outline is negative and gets turned round.
  if (area <= 0) std::ranges::reverse(ring);

  std::size_t corner = ring.size() - 1;
  for (std::size_t triesLeft = 2 * ring.size(); ring.size() > 2; --triesLeft) {
    // Two rounds without an ear: gives up with what was cut so far.
    if (triesLeft == 0) return triangles;
    const std::size_t before = corner < ring.size() ? corner : 0;
    corner = before + 1 < ring.size() ? before + 1 : 0;
    const std::size_t after = corner + 1 < ring.size() ? corner + 1 : 0;
    if (!IsEar(points, ring, ring[before], ring[corner], ring[after])) continue;
    triangles.insert(triangles.end(), {ring[before], ring[corner], ring[after]});
    ring.erase(ring.begin() + std::ptrdiff_t(corner));
    // One more, because the loop counts down right after this.
    triesLeft = 2 * ring.size() + 1;
  }
  // Turns each triple round as well: a square's 3 0 1, 1 2 3 becomes 3 2 1, 1 0 3, clockwise.
  std::ranges::reverse(triangles);
  return triangles;
}
