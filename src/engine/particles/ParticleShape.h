#pragma once

#include "engine/objects/Ref.h"
#include "engine/particles/Mesh.h"

// Where particles begin, and which way they go.
struct ParticleShape {
  // Files store the numbers. Types that nothing here tells about count as Sphere.
  enum class Type {
    Sphere = 0,  // away from the centre
    SphereShell = 1,
    Hemisphere = 2,
    HemisphereShell = 3,
    Cone = 4,  // from a disc along z, spreading by the angle; turn it by -90 about x to make it a fountain
    Box = 5,   // along z
    Mesh = 6,  // along z
    ConeShell = 7,
    ConeVolume = 8,
    ConeVolumeShell = 9,
    Circle = 10,  // away from the centre, in the picture plane
    CircleEdge = 11,
    Edge = 12,  // upwards from a line
    MeshRenderer = 13,
    SkinnedMeshRenderer = 14,
    BoxShell = 15,
    BoxEdge = 16,
    Ring = 17,
    Rectangle = 18,
    Sprite = 19,
    SpriteRenderer = 20,
  };

  bool enabled = true;  // or all begin in the middle and go along z
  Type type = Type::Cone;
  float radius = 1;
  float radiusThickness = 1;  // how much of the radius they begin on: 0 is only the rim
  float ringRadius = 0.5f;
  float arc = 360;   // degrees
  float angle = 25;  // of the cone, in degrees
  Vector3 scale{1, 1, 1};
  Ref<Mesh> mesh = nullptr;
  MeshPart meshPart = MeshPart::Vertex;

  struct Start {
    Vector3 position;
    Vector3 direction;
  };
  Start Pick() const;  // at random
};
