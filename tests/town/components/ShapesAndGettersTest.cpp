/*
 * Tests foam that takes the shape of a collider or a sprite and dies down by steps, and getters
 * that walk through the hierarchy to a component. The foam tests share one player with a polygon,
 * and read the generated system's position, rate and particles after playing and stopping. The
 * getter test has a small house of its own, and changes the path and the place to search between
 * calls.
 */
#include <gmock/gmock.h>

#include "engine/animation/Animator.h"
#include "engine/objects/Copy.h"
#include "framework/reactions/ComponentLifecycleEvents.h"
#include "tests/TestGame.h"
#include "town/components/DynamicGetters.h"
#include "town/particles/ShapedParticles.h"

namespace {

class ShapesTest : public testing::Test {
 protected:
  ShapesTest() {
    owner = SceneObject::Create("child")->Add<ComponentLifecycleEvents>();
    player.particleEntity = SceneObject::Create("foam")->Add<ParticleSystemEntity>();
    player.particleEntity->rate = {40, 40};
    // The entity already lives, so the new rate reaches its system only through this call.
    player.particleEntity->SetEmissionAndShapeModules();
    player.stopDelay = 1;
    polygon = SceneObject::Create("body")->Add<PolygonCollider2D>();
    polygon->SetPoints({{0, 0}, {2, 0}, {2, 1}, {0, 1}});
    polygon->transform->SetPosition({5, 5, 0});
  }
  ParticleSystem* Foam() const { return player.particleEntity->GeneratedParticleSystem(); }

  TestGame game;
  Component* owner;
  ShapedParticleSystemPlayer player;
  PolygonCollider2D* polygon;
};

TEST_F(ShapesTest, FoamComesFromTheWholeShape) {
  player.PlayParticle(polygon);
  EXPECT_EQ(Foam()->transform->Position(), Vector3(5, 5, 0));
  for (int i = 0; i < 20; ++i) {
    const Vector3 start = Foam()->shape.Pick().position;
    // Picked points are relative to the system: they lie in the 2 by 1 rectangle and are not
    // shifted by its position of (5, 5).
    EXPECT_TRUE(start.x >= 0 && start.x <= 2 && start.y >= 0 && start.y <= 1);
  }
  Texture2D* picture = Texture2D::Create(20, 10);
  for (int y = 0; y < 10; ++y) {
    for (int x = 0; x < 10; ++x) picture->SetPixel(x, y, {255, 255, 255});
  }
  const Mesh* mesh = ShapedParticleSystemPlayer::SpriteToMesh(*Sprite::Create(picture));
  // An empty mesh would pass the loop below unnoticed.
  ASSERT_FALSE(mesh->triangles.empty());
  for (const Vector3 corner : mesh->vertices) EXPECT_LE(corner.x, 0.01f) << "the right half is transparent";
}

TEST_F(ShapesTest, FoamDiesDownUnlessItIsNeededAgain) {
  player.PlayParticle(polygon);
  game.Wait(0.5f);
  player.StopParticle(false, owner);
  // The stop halves the rate at once, from 40 to 20, and again after each stopDelay of one second:
  // 10 after 1.1 s.
  EXPECT_EQ(Foam()->rate.max, 20);
  game.Wait(1.1f);
  EXPECT_EQ(Foam()->rate.max, 10);
  // Cancelling ends the halving but does not bring back the former rate.
  player.CancelStopParticle();
  game.Wait(5);
  EXPECT_EQ(Foam()->rate.max, 10);
  EXPECT_TRUE(Foam()->IsPlaying());

  player.StopParticle(false, owner);
  game.Wait(0.5f);
  player.particleEntity->SetEmissionAndShapeModules();
  // Playing again has to cancel the stop that is under way, or the foam would be gone long before
  // the 20 s are over.
  player.PlayParticle(polygon);
  game.Wait(20);
  EXPECT_TRUE(Foam()->IsPlaying()) << "the former end is over";
  // With true it ends at once and clears its particles, so no owner is needed to wait for the end.
  player.StopParticle(true, nullptr);
  EXPECT_EQ(Foam()->ParticleCount(), 0);
}

TEST(DynamicGettersTest, FindComponentsOnTheWay) {
  TestGame game;
  SceneObject* house = SceneObject::Create("House");
  SceneObject* roof = SceneObject::Create("Roof", house->transform);
  SceneObject* cock = SceneObject::Create("Cock", roof->transform);
  auto* animator = cock->Add<Animator>();
  SceneObject* door = SceneObject::Create("Door", house->transform);
  auto* getter = door->Add<DynamicGetComponent>();
  getter->serializableType = &valueType<Animator*>;
  // Without a path the search stays at the door, which has no animator.
  EXPECT_TRUE(getter->GetObject().IsNone());

  ModuleHierarchyExplorer sibling, child;
  sibling.find = ModuleHierarchyExplorer::Find::SiblingByName;
  sibling.byName = "roof";
  child.find = ModuleHierarchyExplorer::Find::ChildByIndex;
  // The steps are taken in order: from the door to its sibling, where "roof" finds "Roof" whatever
  // the case, then to the first child, which has the animator.
  getter->hierarchyExplorers = {sibling, child};
  EXPECT_EQ(getter->GetObject().GetObject(), animator);
  getter->hierarchyExplorers = {sibling};
  // The path now ends at the roof, and the search among its children finds the same animator.
  getter->getComponentIn = DynamicGetComponent::GetComponentInType::Children;
  EXPECT_EQ(getter->GetObject().GetObject(), animator);
  getter->hierarchyExplorers = {child, sibling};
  EXPECT_TRUE(getter->GetObject().IsNone()) << "the door has no child";
  EXPECT_TRUE(getter->ShouldShow(&valueType<Animator*>));
  EXPECT_FALSE(getter->ShouldShow(&valueType<float>));
}

}  // namespace
