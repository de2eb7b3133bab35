/*
 * Picks a random point on a mesh: a vertex, a spot along a triangle's side, or one inside a
 * triangle chosen in proportion to its area, with vertices as the fallback where there are no
 * triangles.
 */
#include "engine/particles/Mesh.h"

#include "engine/maths/Lists.h"
#include "engine/time/Random.h"

Vector3 Mesh::Pick(MeshPart part) const {
  const int triangleCount = int(triangles.size() / 3);
  if (part == MeshPart::Vertex || triangleCount == 0) {
    return vertices.empty() ? Vector3{} : vertices[Random::Range(0, Count(vertices))];
  }
  // The modulo closes the triangle: the side that starts at corner 2 ends at corner 0.
  const auto corner = [this](int triangle, int number) {
    return vertices[triangles[triangle * 3 + number % 3]];
  };
  if (part == MeshPart::Edge) {
    const int triangle = Random::Range(0, triangleCount), first = Random::Range(0, 3);
    return Lerp(corner(triangle, first), corner(triangle, first + 1), Random::Value());
  }

  // This is twice the area; only proportions matter, so the factor cancels out.
  const auto area = [&](int triangle) {
    const Vector3 start = corner(triangle, 0);
    return Cross(corner(triangle, 1) - start, corner(triangle, 2) - start).Length();
  };
  float whole = 0;
  for (int i = 0; i < triangleCount; ++i) whole += area(i);
  float rest = Random::Range(0.0f, whole);
  // The bound in the loop keeps rounding errors from leading past the last triangle.
  int picked = 0;
  while (picked + 1 < triangleCount && rest > area(picked)) rest -= area(picked++);
  float right = Random::Value(), up = Random::Value();
  if (right + up > 1) {  // fold the other half of the parallelogram back
    right = 1 - right;
    up = 1 - up;
  }
  const Vector3 start = corner(picked, 0);
  return start + (corner(picked, 1) - start) * right + (corner(picked, 2) - start) * up;
}
