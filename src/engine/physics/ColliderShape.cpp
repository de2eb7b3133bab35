/*
 * Geometry of convex pieces with a radius, and of shapes made of them. Box2D's b2Distance measures
 * between the bare points, and the radii are taken into account afterwards, so circles, capsules
 * and rounded boxes share one path. Where the points themselves overlap, that distance is 0 and
 * has no direction, so Depth() looks for the way out along the side normals. The shape methods try
 * each pair of pieces and keep the first yes, the nearest gap or the earliest impact.
 */
#include "engine/physics/ColliderShape.h"

#include <box2d/b2_distance.h>

#include <algorithm>

namespace {

constexpr float kFarthest = 1e6f;   // beyond this nothing is found
constexpr float kOneLine = 1e-4f;   // points count as equally far when they differ by less
constexpr float kTouching = 1e-4f;  // a moving shape has arrived when it is this close
constexpr int kMostSteps = 32;      // towards an impact

bool BoxesOverlap(Vector2 minA, Vector2 maxA, Vector2 minB, Vector2 maxB) {
  return minA.x <= maxB.x && minB.x <= maxA.x && minA.y <= maxB.y && minB.y <= maxA.y;
}

// Calls visit(normal) for the outward normal of every side. A line has one to either side.
template <class Visit>
void VisitNormals(const ConvexPiece& piece, Visit&& visit) {
  const auto points = piece.Points();
  if (points.size() < 2) return;
  for (std::size_t i = 0; i < points.size(); ++i) {
    const Vector2 side = points[(i + 1) % points.size()] - points[i];
    // For a counter-clockwise outline this points outwards: the bottom side (1, 0) gives (0, -1).
    // A line is walked there and back, which yields both normals.
    const Vector2 normal = Vector2{side.y, -side.x}.Normalized();
    if (normal.x != 0 || normal.y != 0) visit(normal);
  }
}

// --- two pieces ---

// The points themselves, without the radius.
class Cores {
 public:
  Cores(const ConvexPiece& a, const ConvexPiece& b) {
    Take(a, _pointsA, _input.proxyA);
    Take(b, _pointsB, _input.proxyB);
    _input.transformA.SetIdentity();
    _input.transformB.SetIdentity();
    _input.useRadii = false;
    // Box2D reads the cache on the first call already, so it has to start empty. Later calls begin
    // from the last result, which helps CastPiece().
    _cache.count = 0;
  }

  // After `a` has moved.
  float Distance(Vector2 moved = {}) {
    _input.transformA.p.Set(moved.x, moved.y);
    b2Distance(&_output, &_cache, &_input);
    return _output.distance;
  }
  // Both points are those of the last Distance() call, which has to come first. PointA() includes
  // the movement.
  Vector2 PointA() const { return {_output.pointA.x, _output.pointA.y}; }
  Vector2 PointB() const { return {_output.pointB.x, _output.pointB.y}; }

 private:
  static void Take(const ConvexPiece& piece, b2Vec2* points, b2DistanceProxy& proxy) {
    for (int i = 0; i < piece.count; ++i) points[i].Set(piece.points[i].x, piece.points[i].y);
    // The proxy keeps a pointer to these arrays, so a Cores must not be copied or moved. The
    // radius is left at 0 and added by the callers.
    proxy.Set(points, piece.count, 0);
  }

  b2Vec2 _pointsA[ConvexPiece::kMostPoints], _pointsB[ConvexPiece::kMostPoints];
  b2DistanceInput _input;
  b2DistanceOutput _output;
  b2SimplexCache _cache;
};

bool Overlap(const ConvexPiece& a, const ConvexPiece& b, float gap) {
  const Vector2 margin{gap, gap};
  // The boxes include the radii and rule out most distant pairs before the costlier measurement.
  return BoxesOverlap(a.min, a.max, b.min - margin, b.max + margin) &&
         Cores(a, b).Distance() <= a.radius + b.radius + gap;
}

bool IsInside(const ConvexPiece& piece, Vector2 point) {
  if (!BoxesOverlap(piece.min, piece.max, point, point)) return false;
  const auto points = piece.Points();
  if (points.size() > 2) {
    bool isLeft = false, isRight = false;
    Vector2 from = points.back();
    for (const Vector2 to : points) {
      // A point inside has all sides on the same hand. One on a side gives 0, sets neither flag
      // and counts as inside.
      const float side = Cross(to - from, point - from);
      isLeft |= side > 0;
      isRight |= side < 0;
      from = to;
    }
    if (!isLeft || !isRight) return true;
  }
  // Without a radius a point or a line has no inside, even for a point exactly on it.
  if (piece.radius == 0) return false;
  ConvexPiece dot;
  dot.points[0] = point;
  dot.count = 1;
  return Cores(dot, piece).Distance() <= piece.radius;
}

// The middle of the points that lie farthest along a direction.
Vector2 Farthest(std::span<const Vector2> points, Vector2 direction, float& reach) {
  reach = -kInfinity;
  for (const Vector2 point : points) reach = std::max(reach, Dot(point, direction));
  Vector2 sum;
  int count = 0;
  for (const Vector2 point : points) {
    // Averaging the points that are equally far gives the middle of a side instead of a random
    // corner: a unit box around (0, 0) yields (0.5, 0) towards (1, 0).
    if (Dot(point, direction) < reach - kOneLine) continue;
    sum += point;
    ++count;
  }
  return sum / count;
}

// The shortest way out of each other, for pieces whose points enclose a common one.
Gap Depth(const ConvexPiece& a, const ConvexPiece& b) {
  Gap best{-kInfinity, a.points[0], a.points[0], Vector2::kUp};
  const auto consider = [&](Vector2 normal, bool isSideOfA) {
    float reachA, reachB;
    const Vector2 deepestA = Farthest(a.Points(), normal, reachA);
    const Vector2 deepestB = Farthest(b.Points(), -normal, reachB);
    // Below 0 by how far they overlap along this normal. Unit boxes at x 0 and 0.75 have reaches
    // 0.5 and -0.25 along (1, 0), so -0.25.
    const float distance = -(reachA + reachB);
    // The largest value is the smallest overlap, thus the shortest way out. For the boxes above,
    // -0.25 wins over -1 upwards and -1.75 to the left.
    if (distance <= best.distance) return;
    best = isSideOfA ? Gap{distance, deepestB - normal * distance, deepestB, normal}
                     : Gap{distance, deepestA, deepestA + normal * distance, normal};
  };
  VisitNormals(a, [&](Vector2 normal) { consider(normal, true); });
  // Turned around, because a Gap's normal points from a to b while these point out of b.
  VisitNormals(b, [&](Vector2 normal) { consider(-normal, false); });
  if (best.distance == -kInfinity) best.distance = 0;  // two points at one place
  return best;
}

Gap GapBetween(const ConvexPiece& a, const ConvexPiece& b) {
  Cores cores(a, b);
  Gap gap;
  gap.distance = cores.Distance();
  gap.pointA = cores.PointA();
  gap.pointB = cores.PointB();
  gap.normal = (gap.pointB - gap.pointA).Normalized();
  // The points overlap or coincide, so their difference gives no direction.
  if (gap.normal.x == 0 && gap.normal.y == 0) gap = Depth(a, b);
  gap.pointA += gap.normal * a.radius;
  gap.pointB -= gap.normal * b.radius;
  // Two circles of radius 0.5 with centres 3 apart end at distance 2. For pieces that overlap, the
  // radii make the depth larger.
  gap.distance -= a.radius + b.radius;
  return gap;
}

std::optional<ColliderShape::Impact> CastPiece(const ConvexPiece& a, Vector2 direction, float distance,
                                               const ConvexPiece& b) {
  Cores cores(a, b);
  const float radius = a.radius + b.radius;
  float moved = 0;
  // Moves on by as much as is surely free, then measures again. Circles of radius 0.5 with centres
  // 3 apart, heading for each other: 2 are free, the next round finds 0 left, and the impact is at
  // distance 2. If the steps run out, nothing is met.
  for (int i = 0; i < kMostSteps; ++i) {
    const float apart = cores.Distance(direction * moved);
    const float left = apart - radius;
    const Vector2 way = (cores.PointB() - cores.PointA()).Normalized();
    const ColliderShape::Impact impact{moved, cores.PointB() - way * b.radius};
    // Comes before the speed, so that an overlap at the start counts even without a direction.
    if (left <= kShortestDirection) return impact;
    const float speed = Dot(direction, way);
    if (speed <= 0) return {};
    // Comes after the speed, so that something sliding along or leaving at this small gap is not
    // stopped.
    if (left <= kTouching) return impact;
    // Only the part of the movement along the shortest way closes the gap, so a slanted path may
    // go farther: 1 left at speed 0.5 allows 2.
    moved += left / speed;  // nothing can be met before
    if (moved > distance) return {};
  }
  return {};
}

}  // namespace

// --- shapes ---

void ColliderShape::Add(std::span<const Vector2> points, float radius) {
  // Holds at most kMostPoints points; callers must not pass more.
  ConvexPiece piece;
  piece.radius = radius;
  bool isInReach = radius < kFarthest;  // false for what is no number, too
  piece.min = {kInfinity, kInfinity};
  piece.max = -piece.min;
  for (const Vector2 point : points) {
    piece.points[piece.count++] = point;
    isInReach &= std::abs(point.x) < kFarthest && std::abs(point.y) < kFarthest;
    piece.min = {std::min(piece.min.x, point.x), std::min(piece.min.y, point.y)};
    piece.max = {std::max(piece.max.x, point.x), std::max(piece.max.y, point.y)};
  }
  piece.min -= {radius, radius};
  piece.max += {radius, radius};
  // One point out of reach or not a number drops the whole piece, before the shape's box is
  // touched.
  if (!isInReach) return;
  float area = 0;
  for (std::size_t i = 2; i < points.size(); ++i) {
    // Twice the signed area, as a fan from the first point. Negative means clockwise, which would
    // turn the normals of VisitNormals() inwards.
    area += Cross(points[i - 1] - points[0], points[i] - points[0]);
  }
  if (area < 0) std::reverse(piece.points.begin(), piece.points.begin() + piece.count);  // it is mirrored
  // Clear() leaves the old box standing, so the first piece replaces it rather than widening it.
  min = pieces.empty() ? piece.min : Vector2{std::min(min.x, piece.min.x), std::min(min.y, piece.min.y)};
  max = pieces.empty() ? piece.max : Vector2{std::max(max.x, piece.max.x), std::max(max.y, piece.max.y)};
  pieces.push_back(piece);
}

bool ColliderShape::Contains(Vector2 point) const {
  return std::ranges::any_of(pieces, [&](const ConvexPiece& piece) { return IsInside(piece, point); });
}

bool ColliderShape::Overlaps(const ColliderShape& other, float gap) const {
  for (const ConvexPiece& a : pieces) {
    for (const ConvexPiece& b : other.pieces) {
      if (Overlap(a, b, gap)) return true;
    }
  }
  return false;
}

std::optional<Gap> ColliderShape::GapTo(const ColliderShape& other) const {
  std::optional<Gap> nearest;
  for (const ConvexPiece& a : pieces) {
    for (const ConvexPiece& b : other.pieces) {
      const Gap gap = GapBetween(a, b);
      if (!nearest || gap.distance < nearest->distance) nearest = gap;
    }
  }
  return nearest;
}

std::optional<ColliderShape::Impact> ColliderShape::Cast(Vector2 direction, float distance,
                                                         const ColliderShape& other) const {
  std::optional<Impact> first;
  for (const ConvexPiece& a : pieces) {
    for (const ConvexPiece& b : other.pieces) {
      // The best distance so far is the limit for the remaining pairs, which can then give up
      // early.
      const auto impact = CastPiece(a, direction, first ? first->distance : distance, b);
      if (impact && (!first || impact->distance < first->distance)) first = impact;
    }
  }
  return first;
}
