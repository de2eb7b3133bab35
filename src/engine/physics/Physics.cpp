/*
 * Answers what lies at a place or along a way by asking the ColliderTree. Circles, boxes and rays
 * become a shape that is cast, the first two over a distance of 0, while a point is asked for
 * directly. Hits sorts its entries as they are added.
 */
#include "engine/physics/Physics.h"

#include "engine/objects/Layers.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ColliderTree.h"

namespace {

// What is looked for now. It is kept for its memory: some look around many times a second.
const ColliderShape& Shape(std::span<const Vector2> points, float radius) {
  // Each call overwrites this one shape, so a returned reference describes its question only until
  // the next call, and two shapes can't be held at once.
  static ColliderShape shape;
  shape.Clear();
  shape.Add(points, radius);
  return shape;
}

const ColliderShape& Dot(Vector2 at, float radius) { return Shape({&at, 1}, radius); }

const ColliderShape& Box(Vector2 center, Vector2 size, float angle) {
  const float radians = angle * kRadiansPerDegree;
  // Half the sides, turned: size {2, 4} at 90 degrees gives x = {0, 1} and y = {-2, 0}.
  const Vector2 x = Vector2{std::cos(radians), std::sin(radians)} * (size.x / 2);
  const Vector2 y = Vector2{-std::sin(radians), std::cos(radians)} * (size.y / 2);
  const Vector2 corners[] = {center - x - y, center + x - y, center + x + y, center - x + y};
  return Shape(corners, 0);
}

}  // namespace

void Physics::Hits::Add(const Hit& hit) {
  const auto isBefore = [](const Hit& a, const Hit& b) {
    return a.distance != b.distance ? a.distance < b.distance
                                    : a.collider->InstanceId() < b.collider->InstanceId();
  };
  // Walks back from the end past all that the new hit comes before, so the array stays sorted
  // after every call.
  int at = _count;
  while (at > 0 && isBefore(hit, _hits[at - 1])) --at;
  // A full list drops a hit that belongs behind all 64; one that belongs further in pushes the
  // last one out, as the count stays and the copy overwrites it.
  if (at == kMost) return;
  if (_count < kMost) ++_count;
  std::copy_backward(_hits.begin() + at, _hits.begin() + _count - 1, _hits.begin() + _count);
  _hits[at] = hit;
}

LayerMask Physics::DefaultLayers() {
  const int ignored = Layers::Find("Ignore Raycast");
  // A negative index must not be shifted by, so it yields -1, which has every bit set.
  return {ignored < 0 ? -1 : ~(1 << ignored)};
}

Physics::Hits Physics::AtPoint(Vector2 point, LayerMask layers) {
  return ColliderTree::Get().Contain(point, {layers});
}

Physics::Hits Physics::InCircle(Vector2 center, float radius, LayerMask layers) {
  return ColliderTree::Get().Cast(Dot(center, radius), {}, 0, {layers});
}

Physics::Hits Physics::InBox(Vector2 center, Vector2 size, float angle, LayerMask layers) {
  return ColliderTree::Get().Cast(Box(center, size, angle), {}, 0, {layers});
}

Physics::Hits Physics::CastRay(Vector2 from, Vector2 direction, float distance, LayerMask layers,
                               Triggers triggers) {
  return ColliderTree::Get().Cast(Dot(from, 0), direction, distance, {layers, triggers});
}

Physics::Hits Physics::CastBox(Vector2 center, Vector2 size, float angle, Vector2 direction, float distance,
                               LayerMask layers, Triggers triggers) {
  return ColliderTree::Get().Cast(Box(center, size, angle), direction, distance, {layers, triggers});
}
