/*
 * Tests what happens to things after a child lets go of them: glasses that break when they fall
 * and toys that roll away on wheels. Two fixtures each build their object while it is inactive,
 * wait until it stands on the floor, and then carry and release it with a simulated finger. The
 * glass tests count breaks in a shared counter and wait for the return of the whole glass. The
 * rolling tests compare positions and angles before and after a wait.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/AreaEffector2D.h"
#include "tests/framework/interaction/Kitchen.h"
#include "town/things/DraggableBreaker.h"
#include "town/things/DraggableSlideOnCollider.h"

using testing::IsEmpty;

namespace {

class Breaking : public testing::Test {
 protected:
  DraggableBreaker* AddGlass(const char* name, Vector2 place) {
    Draggable* glass = game.AddThing(name, "glass", place);
    glass->object->SetActive(false);  // until it is complete
    SceneObject* pieces = SceneObject::Create("pieces", glass->transform);
    pieces->Add<SpriteRenderer>();
    auto* breaker = glass->object->Add<DraggableBreaker>();
    // The picture is the first child, made before the pieces, and breaking swaps one for the
    // other. Adding a child in front of it would make the swap hide the wrong object.
    breaker->objectSwapModule.targetSceneObject = glass->transform->Child(0)->object;
    breaker->objectSwapModule.swapTargetSceneObject = pieces;
    // All glasses of a test raise the same counter, so two broken ones give 2.
    breaker->OnBreakStarted += {breaker, [this] { ++broken; }};
    glass->respawnInterval = 2;
    glass->originalParent.SetStoredComponent(game.floor);
    glass->object->SetActive(true);
    game.Wait(0.5f);  // it stands on the floor
    return breaker;
  }
  void Drop(const char* name, float height) {
    game.Press(name);
    // A glass on the floor has its centre at 1.5, so height is the distance it really falls. The
    // short rest before letting go keeps the speed of the hand out of the fall.
    game.Move(Vector2{0, 1.5f + height}, 0.3f);
    game.Wait(0.2f);
    game.Release();
    game.Wait(1.5f);
  }

  Kitchen game;
  int broken = 0;
};

TEST_F(Breaking, AGlassBreaksOnceAndComesBackWhole) {
  const DraggableBreaker* glass = AddGlass("glass", {0, 1.5f});
  const SceneObject* whole = glass->transform->Child(0)->object;
  // The limit lies between this fall and the next one of 1.1.
  Drop("glass", 0.9f);
  EXPECT_EQ(broken, 0);
  Drop("glass", 1.1f);
  EXPECT_EQ(broken, 1);
  EXPECT_FALSE(whole->IsActive());
  Drop("glass", 3);
  EXPECT_EQ(broken, 1) << "it is broken already";
  game.Wait(4);
  EXPECT_FALSE(glass->object->IsActive());
  // The glass was put away in the meantime. The wait is longer than its respawn interval of 2,
  // after which it must be whole and touchable again.
  game.Wait(2.5f);
  EXPECT_TRUE(glass->object->IsActive());
  EXPECT_TRUE(whole->IsActive());
  EXPECT_TRUE(glass->Get<Draggable>()->draggableRigidbody2D->simulated);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(Breaking, OnlyWhatAChildHasCarriedBreaks) {
  const DraggableBreaker* glass = AddGlass("glass", {0, 1.5f});
  // It falls 4.5 units, far more than was needed above, but no finger has held it.
  glass->transform->SetPosition({0, 6, 0});
  glass->Get<Draggable>()->BeginFall();
  game.Wait(1.5f);
  EXPECT_EQ(broken, 0);
}

TEST_F(Breaking, ALeafOnItsWayDoesNotSaveAGlass) {
  AddGlass("glass", {0, 1.5f});
  game.Press("glass");
  game.Move(Vector2{0, 6}, 0.3f);
  game.Release();
  game.Wait(0.2f);
  // The leaf appears on the floor layer at height 3 while the glass is already falling from 6.
  // Meeting it on the way must neither prevent the break nor cause a second one.
  SceneObject* leaf = SceneObject::CreateTemplate("leaf");
  leaf->layer = Layers::Find("L_FLOOR");
  leaf->transform->SetPosition({0, 3, 0});
  Nursery::AddBox(leaf, {1, 0.2f}, false);
  BringToLife(leaf);
  game.Wait(1.5f);
  EXPECT_EQ(broken, 1);
}

TEST_F(Breaking, WhatIsInsideBreaksToo) {
  DraggableBreaker* box = AddGlass("box", {0, 1.5f});
  const DraggableBreaker* glass = AddGlass("glass", {2, 1.5f});
  // The glass now stands below the box and breaks with it, but its stored parent is still the
  // floor. It has to return there and not into the box.
  glass->transform->SetParent(box->transform);
  box->Break(true, true, false);
  EXPECT_EQ(broken, 2);
  game.Wait(5.5f);
  EXPECT_FALSE(glass->object->IsActive());
  game.Wait(3);
  EXPECT_TRUE(glass->object->IsActiveInHierarchy());
  EXPECT_EQ(glass->transform->Parent(), game.floor->transform) << "where it belongs";
}

class Rolling : public testing::Test {
 protected:
  Rolling() {
    Draggable* toy = game.AddThing("toy", "toy", {0, 1.5f});
    toy->object->SetActive(false);
    picture = toy->transform->Child(0);
    // The sign of the x scale shows which way the toy looks, positive meaning left. A size other
    // than 1 reveals whether turning keeps it, as 2 must become -2.
    picture->SetLocalScale({2, 2, 1});
    wheel = SceneObject::Create("wheel", picture)->transform;
    roller = toy->object->Add<DraggableSlideOnCollider>();
    roller->wheels = {wheel};
    toy->object->SetActive(true);
    game.Wait(0.5f);
    EXPECT_FALSE(roller->isSliding) << "nobody has put it down";
  }
  void Carry(Vector2 to) {
    game.Press("toy");
    game.Move(to, 0.3f);
    game.Wait(0.2f);
    game.Release();
    game.Wait(0.5f);
  }

  Kitchen game;
  DraggableSlideOnCollider* roller;
  Transform *picture, *wheel;
};

TEST_F(Rolling, AToyRollsALittleTheWayItLooks) {
  Carry({-2, 2});
  EXPECT_TRUE(roller->isSliding);
  const float from = PlaceOf(roller).x;
  game.Wait(1);
  // One second takes it 1.5 units to the left.
  EXPECT_NEAR(PlaceOf(roller).x, from - 1.5f, 0.01f);
  EXPECT_EQ(picture->LocalScale().x, 2);
  game.Press("toy");
  EXPECT_FALSE(roller->isSliding);
  game.Release();

  Carry({6, 2});
  // Carried to the right, the toy is mirrored and rolls that way.
  EXPECT_EQ(picture->LocalScale().x, -2);
  const float angle = wheel->LocalAngle(), x = PlaceOf(roller).x;
  game.Step(10);
  // The wheel turns 100 degrees for each unit travelled, so 0.2 units make 20 degrees.
  EXPECT_NEAR(DeltaAngle(angle, wheel->LocalAngle()), (PlaceOf(roller).x - x) * 100, 0.1f);
  game.Wait(4);
  EXPECT_FALSE(roller->isSliding);
  EXPECT_NEAR(PlaceOf(roller).x, 10, 0.06f) << "here the floor ends";

  // Starting from 8 makes the way to 4 lead left, where there is floor enough. The toy stops by
  // itself at -1, after about 5 units; at 1.5 units a second, seven seconds would have taken it
  // much further.
  roller->transform->SetPosition({8, 1.5f, 0});
  Carry({4, 2});
  game.Wait(7);
  EXPECT_FALSE(roller->isSliding);
  EXPECT_NEAR(PlaceOf(roller).x, -1, 0.1f);
}

TEST_F(Rolling, NothingRollsOnATableOrInTheWind) {
  // The table is solid but not on the floor layer, and that has to be enough to keep the toy
  // still.
  Nursery::AddSurface("table", "L_NON_FLOOR", {-4, 4}, {6, 0.2f}, false);
  Carry({-4, 6});
  game.Wait(1);
  EXPECT_NEAR(PlaceOf(roller).x, -4, 0.1f);
  EXPECT_FALSE(roller->isSliding);

  SceneObject* wind = SceneObject::CreateTemplate("wind");
  wind->transform->SetPosition({6, 2, 0});
  Nursery::AddBox(wind, {4, 4}, true)->usedByEffector = true;
  // The wind has no force, so the toy is not held back by a push: standing inside the effector's
  // area is what stops it from rolling.
  wind->Add<AreaEffector2D>()->forceMagnitude = 0;
  BringToLife(wind);
  Carry({6, 2});
  game.Wait(0.5f);
  EXPECT_FALSE(roller->isSliding);
}

}  // namespace
