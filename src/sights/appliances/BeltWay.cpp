/*
 * Looks for the nearest point first, then compares the two legs that meet there and answers with
 * the closer one.
 */
#include "sights/appliances/BeltWay.h"

#include "engine/maths/Maths.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kFarAway = 100;         // world units
constexpr float kSamePoint = 0.00001f;  // world units

Vector2 NearestOnLeg(Vector2 from, Vector2 to, Vector2 place) {
  const Vector2 leg = to - from, way = place - from;
  const float length = leg.Length();
  // Two points at one place make no leg, and the division below would be by zero.
  if (length < kSamePoint) return from;
  // From (0, 0) to (4, 0) with a place at (1, 3) the share is 4 / 16 = 0.25, which gives (1, 0).
  // Clamping keeps the result between the two ends.
  return from + leg * Clamp01((way.x * leg.x + way.y * leg.y) / (length * length));
}

}  // namespace

std::optional<BeltWay::Place> BeltWay::Find(std::span<const Vector2> points, Vector2 from) {
  int nearest = -1;
  float distance = kFarAway;
  for (int i = 0; i < Count(points); ++i) {
    const float own = (points[i] - from).Length();
    if (own >= distance) continue;
    nearest = i;
    distance = own;
  }
  if (nearest < 0) return {};
  const int next = Around(nearest + 1, points.size()), previous = Around(nearest - 1, points.size());
  const Vector2 ahead = NearestOnLeg(points[nearest], points[next], from);
  const Vector2 behind = NearestOnLeg(points[nearest], points[previous], from);
  if ((from - ahead).Length() < (from - behind).Length()) return Place{nearest, next, ahead, next};
  return Place{previous, nearest, behind, previous};
}
