#pragma once

#include <array>

#include "engine/maths/Rect.h"
#include "engine/time/PerGame.h"

class Collider2D;

// What lies where. All questions count triggers unless told otherwise, and leave out bodies that are out of
// the simulation.
namespace Physics {

struct Settings {
  Vector2 gravity{0, -9.81f};
  int velocityIterations = 8;
  int positionIterations = 3;
};
inline PerGame<Settings> settings;

struct Hit {
  Collider2D* collider;
  float distance;  // moved before it was met; 0 for what overlaps at the start
  Vector2 point;
};

// Nearest first; among equals the one that was made first.
class Hits {
 public:
  static constexpr int kMost = 64;  // those farther away are left out

  const Hit* begin() const { return _hits.data(); }
  const Hit* end() const { return _hits.data() + _count; }
  int size() const { return _count; }
  bool empty() const { return _count == 0; }
  const Hit& operator[](int index) const { return _hits[index]; }

  void Add(const Hit& hit);

 private:
  std::array<Hit, kMost> _hits;
  int _count = 0;
};

enum class Triggers { Include, Skip };

LayerMask DefaultLayers();  // all but "Ignore Raycast"

Hits AtPoint(Vector2 point, LayerMask layers = DefaultLayers());
Hits InCircle(Vector2 center, float radius, LayerMask layers = DefaultLayers());
Hits InBox(Vector2 center, Vector2 size, float angle = 0, LayerMask layers = DefaultLayers());

// Without a direction they find what overlaps now. Colliders cast as well: see Collider2D.h.
Hits CastRay(Vector2 from, Vector2 direction, float distance = kInfinity, LayerMask layers = DefaultLayers(),
             Triggers triggers = Triggers::Include);
Hits CastBox(Vector2 center, Vector2 size, float angle, Vector2 direction, float distance = kInfinity,
             LayerMask layers = DefaultLayers(), Triggers triggers = Triggers::Include);

}  // namespace Physics
