/*
 * Drops toys on a shelf that carries one behaviour at a time and checks where they come to rest.
 * The fixture builds the shelf, lets things fall and judges by height whether they still lie
 * there. The shelf has to be complete before things fall on it, and the game has to wait before a
 * result is read, because the fall happens during the waits. The last test puts its behaviour on a
 * socket instead.
 */
#include <gmock/gmock.h>

#include "engine/physics/Rigidbody2D.h"
#include "tests/framework/interaction/Kitchen.h"
#include "town/places/ColliderGoToSocket.h"
#include "town/places/DraggableFitOnCollider.h"
#include "town/places/KinematicOnCollider.h"
#include "town/places/MaxItemColliderSuport.h"
#include "town/places/Phisics2DOnContactEnter.h"
#include "town/places/StackInSocket.h"

namespace {

// A shelf, four units wide, whose upper edge is at height 5.
struct Landing : testing::Test {
  template <class T>
  T* AddToShelf(const std::function<void(T*)>& setUp = {}) {
    PlacementCollider* shelf = game.AddSurface("shelf", "L_NON_FLOOR", {0, 4.5f}, {4, 1}, false);
    // The shelf is off while the behaviour is added and set up, so it becomes active with its
    // final values. An empty setUp is skipped, since calling an empty std::function throws.
    shelf->object->SetActive(false);
    T* made = shelf->object->Add<T>();
    if (setUp) setUp(made);
    shelf->object->SetActive(true);
    game.Step();
    return made;
  }
  Draggable* Drop(const char* name, float x) {
    Draggable* thing = game.AddThing(name, "toy", {x, 6.5f});
    thing->BeginFall();
    return thing;
  }
  static bool IsOnShelf(const Draggable* thing) { return PlaceOf(thing).y > 5; }

  Kitchen game;
};

TEST_F(Landing, AShelfHoldsSoManyThingsAndKnowsWhichAreGone) {
  auto* shelf = AddToShelf<MaxItemColliderSuport>([](auto* one) { one->maxDraggable = 2; });
  Draggable* first = Drop("first", -1.4f);
  Draggable* second = Drop("second", 0);
  game.Wait(1.5f);
  Draggable* third = Drop("third", 1.4f);
  game.Wait(2);
  EXPECT_TRUE(IsOnShelf(first) && IsOnShelf(second));
  EXPECT_FALSE(IsOnShelf(third));

  // With room for two, the third was turned away. A destroyed thing has to give its room back, or
  // the fourth would fall as well.
  DestroyNow(first->object);
  Draggable* fourth = Drop("fourth", 1.4f);
  game.Wait(1.5f);
  EXPECT_TRUE(IsOnShelf(fourth));
  game.Drag(second, {8, 3});
  EXPECT_EQ(shelf->draggables, std::vector<Ref<Draggable>>{fourth});
}

TEST_F(Landing, WhatSticksOutMovesInsideAndWhatIsTooWideFalls) {
  AddToShelf<DraggableFitOnCollider>();
  // The shelf reaches from -2 to 2. A toy one unit wide at -1.9 would stick out to -2.4, so it is
  // moved to -1.5, where its edge meets the shelf's.
  Draggable* left = Drop("left", -1.9f);
  Draggable* right = Drop("right", 1.8f);
  Draggable* wide = game.AddThing("wide", "toy", {0, 6.5f});
  wide->Get<BoxCollider2D>()->SetSize({4.2f, 1});
  Draggable* fitting = game.AddThing("fitting", "toy", {0, 6.5f});
  // Exactly as wide as the shelf still counts as fitting; 4.2 does not.
  fitting->Get<BoxCollider2D>()->SetSize({4, 1});
  game.Wait(2);
  EXPECT_NEAR(PlaceOf(left).x, -1.5f, 0.01f);
  EXPECT_NEAR(PlaceOf(right).x, 1.5f, 0.01f);
  EXPECT_FALSE(IsOnShelf(wide));
  EXPECT_TRUE(IsOnShelf(fitting));
}

TEST_F(Landing, WhatWouldRollOnLiesStillUntilItIsTouched) {
  auto* shelf = AddToShelf<KinematicOnCollider>();
  Draggable* ball = Drop("ball", 0);
  // Without this and the sideways speed the ball might come to rest by itself, and the test would
  // prove nothing about the shelf. After the touch the flag must be false again.
  ball->kinematicWhenDown = false;
  ball->draggableRigidbody2D->velocity = {1, 0};
  game.Wait(1.5f);
  EXPECT_EQ(ball->draggableRigidbody2D->bodyType, BodyType::Kinematic);
  EXPECT_EQ(ball->draggableRigidbody2D->velocity, Vector2());
  EXPECT_EQ(shelf->draggables.size(), 1u);
  game.Press(ball->object);
  EXPECT_FALSE(ball->kinematicWhenDown);
  EXPECT_TRUE(shelf->draggables.empty());
}

TEST_F(Landing, ATrampolineThrowsSeveralThingsAndEachRestsElsewhere) {
  AddToShelf<Phisics2DOnContactEnter>([](auto* one) {
    one->physicActionType = Phisics2DOnContactEnter::PhysicActionType::AddVelocity;
    // The throw goes up and to the right, so both toys have to land beyond 2, the right end of the
    // shelf.
    one->forceValue = {7, 6};
  });
  Draggable* one = Drop("one", -1);
  Draggable* other = Drop("other", 1);
  game.Wait(4);
  for (const Draggable* thing : {one, other}) {
    EXPECT_GT(PlaceOf(thing).x, 2) << thing->Name();
    EXPECT_TRUE(thing->kinematicWhenDown) << thing->Name();
    EXPECT_EQ(thing->draggableRigidbody2D->bodyType, BodyType::Kinematic) << thing->Name();
  }
}

TEST_F(Landing, ASlideHandsOnWhatItsSocketTakes) {
  Socket* basket = game.AddSocket("basket", "toy", {7, 3});
  basket->maxAcceptedItems = 1;
  AddToShelf<ColliderGoToSocket>([&](auto* one) { one->socketToGoTo = basket; });
  Draggable* first = Drop("first", 0);
  game.Wait(2);
  // The basket is full by now, yet the second toy must not stay on the shelf either.
  Draggable* second = Drop("second", 0);
  game.Wait(2);
  EXPECT_TRUE(basket->HasElement(HandlerOf(first)));
  EXPECT_FALSE(IsOnShelf(second));
}

TEST_F(Landing, OnlyTheTopOfAPileCanBeTouched) {
  Socket* pile = game.AddSocket("pile", "toy", {0, 4});
  pile->maxAcceptedItems = 2;
  pile->discardOldestItem = true;
  pile->object->SetActive(false);
  auto* stack = pile->object->Add<StackInSocket>();
  stack->socket = pile;
  stack->yDistance = 0.4f;
  pile->object->SetActive(true);
  game.Step();
  std::vector<Draggable*> things;
  for (const char* name : {"lowest", "middle", "top"}) {
    things.push_back(game.AddThing(name, "toy"));
    pile->HoldMe(things.back()->object);
    game.Wait(0.5f);
  }
  // A thing whose body is not simulated cannot be hit by a finger. The lowest was pushed out as
  // the third came in, so it must have got its body back.
  const auto isTouchable = [&](int i) { return things[i]->draggableRigidbody2D->simulated; };
  EXPECT_TRUE(isTouchable(0)) << "it had to leave";
  EXPECT_FALSE(isTouchable(1));
  EXPECT_TRUE(isTouchable(2));
  EXPECT_NEAR(PlaceOf(things[2]).y - PlaceOf(things[1]).y, 0.4f, 0.01f);
}

}  // namespace
