#include <gtest/gtest.h>

#include "engine/drawing/Renderer.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/utility/space/SortingGroupExtensions.h"
#include "tests/Visits.h"

namespace {

// Nobody measures pictures by hand, or writes down what stands in front of what.
TEST(Furniture, FollowsFromThePictures) {
  TestGame game({.scene = "Kitchen"});
  const auto order = [&](const char* name) { return game.Get<SortingGroup>(name)->sortingOrder; };
  EXPECT_LT(order("stove"), order("table"));
  EXPECT_LT(order("table"), order("crate"));

  const SceneObject* cup = game.Find("cup");
  std::vector<BoxCollider2D*> boxes;
  cup->GetAll(boxes);
  ASSERT_EQ(boxes.size(), 2u);
  const Bounds picture = game.Get<Renderer>("cup/picture")->WorldBounds();
  const Bounds finger = boxes[0]->WorldBounds(), foot = boxes[1]->WorldBounds();
  EXPECT_NEAR(finger.extents.x, picture.extents.x, 0.1f);
  EXPECT_NEAR(finger.extents.y, picture.extents.y, 0.1f);
  EXPECT_NEAR(foot.Min().y, picture.Min().y, 0.1f);
  EXPECT_LT(foot.extents.x, finger.extents.x / 2);
}

TEST(Furniture, ATableCarriesItsThings) {
  TestGame game({.content = "content"});
  Enter(game, "Kitchen");
  const SceneObject* cake = game.Find("diningTable/cake");
  const Bounds table = game.Find("diningTable")->Get<Renderer>()->WorldBounds();
  const float foot = game.Get<Renderer>("cake/picture")->WorldBounds().Min().y;
  EXPECT_GT(foot, table.Max().y - 0.8f);
  EXPECT_LT(foot, table.Max().y);
  game.Wait(1);
  EXPECT_EQ(cake->transform->Parent()->Name(), "diningTable") << "it has not fallen";

  game.Look("diningTable");
  game.Carry("pie", {19.3f, 6});
  EXPECT_EQ(game.Find("pie")->transform->Parent()->Name(), "ledge");
  EXPECT_NEAR(game.Get<Renderer>("pie/picture")->WorldBounds().Min().y, table.Max().y - 0.5f, 0.2f);
}

// What lay before a basket was drawn behind it.
TEST(Furniture, IsNotMeasuredByTheLightBelowIt) {
  TestGame game({.scene = "Garden"});
  const float edge = game.Get<Renderer>("basket/picture")->WorldBounds().Min().y;
  EXPECT_NEAR(game.Get<SortingGroup>("basket")->sortingOrder, GetOrderByY(edge), 1);
}

TEST(Food, IsEatenAsItIsDrawn) {
  TestGame game({.scene = "Kitchen"});
  const auto last = [&](const char* food) {
    return game.Get<ActionSpriteAnimator>(food)->sprites.back()->name;
  };
  EXPECT_EQ(game.Get<ActionSpriteAnimator>("pie")->sprites.size(), 4u);
  EXPECT_EQ(last("pie"), "pie_crumbs");
  EXPECT_EQ(last("apple"), "apple_core") << "written by hand";
}

}  // namespace
