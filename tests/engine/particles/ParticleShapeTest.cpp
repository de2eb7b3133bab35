/*
 * Draws many random starts from each particle shape and compares the space they fill, and that of
 * their directions, with what geometry predicts. The generator is seeded first, so that each run
 * draws the same numbers.
 */
#include "engine/particles/ParticleShape.h"

#include <gtest/gtest.h>

#include "engine/maths/Rect.h"
#include "engine/objects/World.h"
#include "engine/time/Random.h"

namespace {

using Type = ParticleShape::Type;

constexpr int kMany = 2'000;
// Random points seldom hit the very rim, so the space found is a little smaller than the true one.
constexpr float kSampleError = 0.1f;

TEST(ParticleShapeTest, FillsItsSpace) {
  Random::Seed(7);
  Mesh* mesh = MakeObject<Mesh>();
  // Two triangles form a rectangle of 4 by 1, hence the centre (2, 0.5) and the same numbers as
  // half sizes.
  mesh->vertices = {{0, 0, 0}, {4, 0, 0}, {4, 1, 0}, {0, 1, 0}};
  mesh->triangles = {0, 1, 2, 0, 2, 3};
  const struct {
    const char* name;
    ParticleShape shape;
    // Given as centre and half size. The half circle of radius 2 spans y from 0 to 2, so both are
    // 1. Directions of the 30 degree cone have z between cos 30 = 0.866 and 1, so 0.933 and 0.067,
    // and reach sin 30 = 0.5 sideways.
    Bounds positions;  // extents of all, and of their directions
    Bounds directions;
  } cases[] = {
      {"sphere", {.type = Type::Sphere, .radius = 2}, {{}, {2, 2, 2}}, {{}, {1, 1, 1}}},
      {"cone",
       {.type = Type::Cone, .radius = 2, .angle = 30},
       {{}, {2, 2, 0}},
       {{0, 0, 0.933f}, {0.5f, 0.5f, 0.067f}}},
      {"box", {.type = Type::Box, .scale = {4, 2, 0}}, {{}, {2, 1, 0}}, {{0, 0, 1}, {}}},
      {"half circle",
       {.type = Type::Circle, .radius = 2, .arc = 180},
       {{0, 1, 0}, {2, 1, 0}},
       {{0, 0.5f, 0}, {1, 0.5f, 0}}},
      {"edge", {.type = Type::Edge, .radius = 3}, {{}, {3, 0, 0}}, {{0, 1, 0}, {}}},
      {"mesh",
       {.type = Type::Mesh, .mesh = mesh, .meshPart = MeshPart::Triangle},
       {{2, 0.5f, 0}, {2, 0.5f, 0}},
       {{0, 0, 1}, {}}},
      {"no shape", {.enabled = false, .radius = 5}, {{}, {}}, {{0, 0, 1}, {}}},
  };
  for (const auto& [name, shape, positions, directions] : cases) {
    ParticleShape::Start start = shape.Pick();
    // Begun with a real sample, because bounds begun at zero would contain the origin even where
    // no start or direction comes near it.
    Bounds foundPositions{start.position, {}}, foundDirections{start.direction, {}};
    for (int i = 0; i < kMany; ++i) {
      start = shape.Pick();
      foundPositions.Encapsulate(start.position);
      foundDirections.Encapsulate(start.direction);
      EXPECT_NEAR(start.direction.Length(), 1, 1e-3f) << name;
    }
    EXPECT_LT(Distance(foundPositions.center, positions.center), kSampleError) << name;
    EXPECT_LT(Distance(foundPositions.extents, positions.extents), kSampleError) << name;
    EXPECT_LT(Distance(foundDirections.center, directions.center), kSampleError) << name;
    EXPECT_LT(Distance(foundDirections.extents, directions.extents), kSampleError) << name;
  }
  EndGame();
}

TEST(ParticleShapeTest, ThicknessKeepsTheMiddleFree) {
  Random::Seed(1);  // once in a while chance has it the other way round
  for (const Type type : {Type::Sphere, Type::Circle, Type::Cone}) {
    const ParticleShape shape{.type = type, .radius = 4, .radiusThickness = 0.25f};
    int outerHalf = 0;
    for (int i = 0; i < kMany; ++i) {
      const float distance = shape.Pick().position.Length();
      // A quarter of the radius 4 is filled, from 3 to 4; the missing hundredth allows for
      // rounding.
      EXPECT_GE(distance, 2.99f);
      outerHalf += distance > 3.5f;
    }
    // The limit 3.5 halves the thickness, not the room: for the circle the outer part has (16 -
    // 12.25) / (16 - 9), about 54 percent. That is close enough to half for an unlucky seed to
    // fail.
    EXPECT_GT(outerHalf, kMany / 2) << "spread evenly, there is more room further out";
  }
}

}  // namespace
