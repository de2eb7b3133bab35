/*
 * Lays a wide trigger over Ben's pullover in the kitchen and checks that looking around still
 * reports no trouble for what is named under ben/, so that clothes count as reached along with
 * their wearer.
 */
#include "tests/games/TownState.h"

#include <gtest/gtest.h>

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Clickable.h"
#include "tests/Visits.h"

namespace {

TEST(TownState, ClothesAreReachedWithWhoeverWearsThem) {
  TestGame game({.content = "content"});
  Enter(game, "Kitchen");
  SceneObject* counter = SceneObject::Create("counter");
  const Vector3 chest = game.Find("ben/pullover")->transform->Position();
  counter->transform->SetPosition({chest.x, chest.y - 1, 0});
  auto* group = counter->Add<SortingGroup>();
  group->sortingLayer = SortingLayer::S_INTERACTIVE;
  group->sortingOrder = 30000;
  auto* front = counter->Add<BoxCollider2D>();
  front->isTrigger = true;
  front->SetSize({4, 3});
  counter->Add<Clickable>();
  game.Step(2);
  int worn = 0;
  for (const auto& [id, state] : LookAround(game)) {
    if (state.name.find("ben/") == state.name.npos) continue;
    EXPECT_EQ(state.trouble, "") << state.name;
    ++worn;
  }
  // Without this count the test would also pass if LookAround listed nothing under ben/.
  EXPECT_GT(worn, 0);
}

}  // namespace
