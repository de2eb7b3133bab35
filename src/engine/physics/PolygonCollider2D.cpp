/*
 * Splits the outline into convex pieces and adds them to the shape at the collider's place. The
 * split is kept until the points differ from those it was made of, so moving alone only transforms
 * the pieces.
 */
#include "engine/physics/PolygonCollider2D.h"

#include <cstring>

namespace {

bool AreSame(const std::vector<Vector2>& a, const std::vector<Vector2>& b) {
  // data() of an empty vector may be null, which memcmp must not get even for 0 bytes.
  return a.size() == b.size() && (a.empty() || std::memcmp(a.data(), b.data(), a.size() * sizeof a[0]) == 0);
}

}  // namespace

void PolygonCollider2D::SetPoints(std::vector<Vector2> points) {
  _points = std::move(points);
  MarkChanged();
}

void PolygonCollider2D::Build(const Place& place, ColliderShape& shape) const {
  if (!AreSame(_splitPoints, _points)) {
    SplitIntoConvex(_points, _pieces);
    _splitPoints = _points;
  }
  std::array<Vector2, ConvexPiece::kMostPoints> corners;
  for (const ConvexPiece& piece : _pieces) {
    for (int i = 0; i < piece.count; ++i) corners[i] = place.Point(piece.points[i]);
    shape.Add({corners.data(), std::size_t(piece.count)}, 0);
  }
}
