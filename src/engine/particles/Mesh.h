#pragma once

#include <vector>

#include "engine/maths/Vector.h"
#include "engine/objects/DataAsset.h"

enum class MeshPart { Vertex, Edge, Triangle };

// Triangles that others make use of, such as particles that come out of a shape.
class Mesh : public Asset {
 public:
  RUNTIME std::vector<Vector3> vertices;
  RUNTIME std::vector<Vector2> uv;
  RUNTIME std::vector<int> triangles;  // three vertices each

  // A place on it, at random: each triangle gets as many as its size asks for.
  Vector3 Pick(MeshPart part) const;
};
