/*
 * Gives a particle its random start, a position and a direction, according to the chosen shape.
 * Pick begins with the middle and the way along z, and each case replaces what it needs. The scale
 * stretches the position last and leaves the direction alone.
 */
#include "engine/particles/ParticleShape.h"

#include <cmath>

#include "engine/time/Random.h"

namespace {

constexpr Vector3 kAlong = Vector3::kForward;

// In the picture plane.
Vector3 Direction(float degrees) {
  const float angle = degrees * kRadiansPerDegree;
  return {std::cos(angle), std::sin(angle), 0};
}

// Spread evenly over the part of a disc or ball that particles begin on.
float PickDistance(float radiusThickness, int dimensions) {
  const float inner = 1 - Clamp01(radiusThickness);
  // Area grows with the square of the distance and volume with the cube, so the root undoes
  // crowding at the centre: on a full disc, a draw of 0.25 gives 0.5.
  const float least = std::pow(inner, float(dimensions));
  return std::pow(Random::Range(least, 1.0f), 1.0f / dimensions);
}

Vector3 PickDirection() {
  // Equal slices of a ball's height have equal surface, so an even z makes all directions equally
  // likely.
  const float z = Random::Range(-1.0f, 1.0f);
  return Direction(Random::Range(0.0f, 360.0f)) * std::sqrt(1 - z * z) + kAlong * z;
}

}  // namespace

ParticleShape::Start ParticleShape::Pick() const {
  if (!enabled) return {{}, kAlong};
  Start start{{}, kAlong};
  switch (type) {
    case Type::Cone: {
      const float distance = PickDistance(radiusThickness, 2);
      const Vector3 outwards = Direction(Random::Range(0.0f, arc));
      // The tilt grows from 0 at the centre to the full angle at the rim.
      const float tilt = angle * distance * kRadiansPerDegree;
      start = {outwards * (distance * radius), outwards * std::sin(tilt) + kAlong * std::cos(tilt)};
      break;
    }
    case Type::Box:
      start.position = {Random::Range(-0.5f, 0.5f), Random::Range(-0.5f, 0.5f), Random::Range(-0.5f, 0.5f)};
      break;
    case Type::Mesh:
      if (const Mesh* shown = mesh) start.position = shown->Pick(meshPart);
      break;
    case Type::Circle: {
      const Vector3 outwards = Direction(Random::Range(0.0f, arc));
      start = {outwards * (PickDistance(radiusThickness, 2) * radius), outwards};
      break;
    }
    case Type::Edge:
      start = {{Random::Range(-radius, radius), 0, 0}, Vector3::kUp};
      break;
    default: {
      const Vector3 outwards = PickDirection();
      start = {outwards * (PickDistance(radiusThickness, 3) * radius), outwards};
    }
  }
  start.position = start.position * scale;
  return start;
}
