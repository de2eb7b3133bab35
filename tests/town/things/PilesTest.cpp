/*
 * Plays with blocks through a simulated finger and checks who stands on whom afterwards. AddBlock
 * sets up the row, Put drags one block onto another and lets go, and Take pulls one away but keeps
 * holding it. The links are asked for from both sides, from the block on top and from the one
 * below, because both have to change together. Some tests leave the drag out and fill a pile from
 * its list, or end it by a socket or by destruction.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "framework/identity/KeyTag.h"
#include "tests/framework/interaction/Kitchen.h"
#include "town/things/DraggableStackable.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Blocks in a row on the floor, two units apart.
class Piles : public testing::Test {
 protected:
  // The first block lands at x = -6, the next at -4, then -2 and 0. The place moves on even after
  // a block was destroyed, so no two blocks of a test begin on the same spot.
  DraggableStackable* AddBlock(const char* name) {
    Draggable* block = game.AddThing(name, "block", {_next, 1.5f});
    _next += 2;
    block->object->SetActive(false);  // until it is complete
    block->object->Add<Zone>()->FillReferences();
    auto* stackable = block->object->Add<DraggableStackable>();
    stackable->KeyTag = _kind;
    // One unit for each storey: in a pile of three the top is 2 above the lowest, which the first
    // test measures.
    stackable->stackHeightOffset = 1;
    block->object->SetActive(true);
    return stackable;
  }

  void Put(const DraggableStackable* block, const DraggableStackable* onto) {
    game.Press(block->object);
    game.Move(onto->object, 0.3f);
    game.Release();
    game.Wait(0.5f);
  }
  // The finger stays down at (0, 7), so the caller has to move on or release before it presses
  // again.
  void Take(const DraggableStackable* block) {
    game.Press(block->object);
    game.Move({0, 7}, 0.3f);
  }

  Kitchen game;
  KeyTag* _kind = MakeAsset<KeyTag>("BLOCK");
  float _next = -6;
};

TEST_F(Piles, WhoeverIsPulledOutBringsTheOnesAboveAlong) {
  DraggableStackable* low = AddBlock("low");
  DraggableStackable* middle = AddBlock("middle");
  DraggableStackable* high = AddBlock("high");
  const DraggableStackable* last = AddBlock("last");
  Put(middle, low);
  Put(high, low);  // the one on top takes it, wherever the pile is touched
  EXPECT_THAT(high->ItemsInStackFromTop(), ElementsAre(high, middle, low));
  EXPECT_NEAR(PlaceOf(high).y, PlaceOf(low).y + 2, 1e-4f);

  Take(middle);
  // Only the link between low and middle is cut; high still stands on middle and travels with it.
  EXPECT_THAT(high->ItemsInStackFromTop(), ElementsAre(high, middle));
  EXPECT_FALSE(low->IsInStack());
  game.Move(last->object, 0.3f);
  game.Release();
  game.Wait(1);
  EXPECT_FALSE(last->HasItemInStack()) << "a pile stands on no other";
  Take(middle);
  game.Move({6, 5}, 0.3f);
  game.Release();
  game.Wait(1);
  Put(last, low);
  EXPECT_EQ(low->GetItemInStack(), last) << "it is free again";
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(Piles, SomeStandOnNothing) {
  DraggableStackable* low = AddBlock("low");
  DraggableStackable* middle = AddBlock("middle");
  DraggableStackable* block = AddBlock("block");
  Put(middle, low);
  // The rows build on one another, as nothing is undone between them. The fifth, for instance,
  // lifts the limit of 0 with -1 before it forbids stacking, so that a single reason is tested.
  const struct {
    const char* why;
    std::function<void()> change;
    // onOne asks about low, which already carries middle and therefore refuses in each row. onTwo
    // asks about the top of the pile, where the block would be the third: a limit of 3 lets it on,
    // a limit of 2 does not.
    bool onOne, onTwo;
  } cases[] = {
      {"no limit", [] {}, false, true},
      {"a pile of three", [&] { block->SetStackLimit(3); }, false, true},
      {"a pile of two", [&] { block->SetStackLimit(2); }, false, false},
      {"never", [&] { block->SetStackLimit(0); }, false, false},
      {"it may not", [&] { block->SetStackLimit(-1), block->SetCanStack(false); }, false, false},
      {"nothing may stand there", [&] { block->SetCanStack(true), middle->SetCanStackOnTopOfThis(false); },
       false, false},
      {"another kind",
       [&] { middle->SetCanStackOnTopOfThis(true), block->KeyTag = MakeAsset<KeyTag>("PLATE"); }, false,
       false},
      {"the same kind by name", [&] { block->KeyTag = MakeAsset<KeyTag>("BLOCK"); }, false, true},
  };
  for (const auto& [why, change, onOne, onTwo] : cases) {
    change();
    EXPECT_EQ(block->ShouldGoIntoStack(low), onOne) << why;
    EXPECT_EQ(block->ShouldGoIntoStack(middle), onTwo) << why;
  }
}

TEST_F(Piles, WhatLeavesWithoutAFingerFreesTheOneBelow) {
  DraggableStackable* low = AddBlock("low");
  Socket* shelf = game.AddSocket("shelf", "block", {6, 5});
  const std::function<void(DraggableStackable*)> ways[] = {
      [&](DraggableStackable* block) { EXPECT_TRUE(shelf->TryToReceive(block->object)); },
      [](DraggableStackable* block) { block->Get<Draggable>()->DestroyMe(true, true, true); },
      [](DraggableStackable* block) { DestroyNow(block->object); },
  };
  // The same low serves all rounds, so a link left over from one would also spoil the next.
  for (const auto& leave : ways) {
    DraggableStackable* block = AddBlock("block");
    Put(block, low);
    ASSERT_EQ(low->GetItemInStack(), block);
    leave(block);
    game.Wait(0.2f);
    EXPECT_FALSE(low->IsInStack());
    EXPECT_FALSE(low->HasItemInStack());
  }
}

TEST_F(Piles, ABlockOnAPileGoesOnNoShelfBehindIt) {
  DraggableStackable* low = AddBlock("low");
  DraggableStackable* high = AddBlock("high");
  // Shelf and block share one place, so a single drop reaches both.
  Socket* shelf = game.AddSocket("shelf", "block", PlaceOf(low));
  shelf->zone->Get<Zone>()->object->GetOrAdd<SortingGroup>()->sortingOrder = -1;
  Put(high, low);
  // Compares the two outcomes instead of fixing one: a block that is in both places, or in
  // neither, fails.
  EXPECT_EQ(high->StackableParent() == low, shelf->Count() == 0);
  EXPECT_EQ(high->IsInStack(), shelf->Count() == 0);
}

TEST_F(Piles, AreThereFromTheBeginning) {
  DraggableStackable* low = AddBlock("low");
  DraggableStackable* middle = AddBlock("middle");
  DraggableStackable* high = AddBlock("high");
  // Listed from the bottom up, starting with the block itself, while the query answers from the
  // top down.
  low->editorStack = {low, middle, high};
  game.Step(2);
  EXPECT_THAT(high->ItemsInStackFromTop(), ElementsAre(high, middle, low));
}

TEST_F(Piles, TheBlockBelowShinesUntilTheLastOneHasLeft) {
  DraggableStackable* low = AddBlock("low");
  auto* picture = low->transform->Child(0)->object->Add<SpriteRenderer>();
  picture->color = Color::kBlue;
  DraggableStackable* first = AddBlock("first");
  DraggableStackable* second = AddBlock("second");
  for (DraggableStackable* block : {low, first, second}) block->addTint = true;
  // Each finger holds a block over low at the same time. The colour to restore is the one from
  // before the first arrival; if the second block took the tint for the original, blue would not
  // come back.
  game.Press("first", 1);
  game.Press("second", 2);
  game.Move("low", 0.2f, 1);
  game.Move("low", 0.2f, 2);
  EXPECT_EQ(picture->color, first->stackTopColor);
  game.Move({0, 8}, 0.2f, 1);
  game.Move({2, 8}, 0.2f, 2);
  EXPECT_EQ(picture->color, Color::kBlue);
}

}  // namespace
