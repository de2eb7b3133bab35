/*
 * Stacks things on the same spot and reads from the colour on top which rule of the drawing order
 * won. Each step lets a stronger rule overturn the one before: place in the hierarchy, then z,
 * then order, then layer. Groups, mirrored parents and the joining of draw calls are tested on the
 * same stage.
 */
#include "engine/drawing/DrawOrder.h"

#include "engine/drawing/SortingGroup.h"
#include "tests/engine/drawing/Stage.h"

namespace {

class DrawOrderTest : public Stage {};

TEST_F(DrawOrderTest, LayerThenOrderThenDepthThenHierarchy) {
  SpriteRenderer* first = Add("first", kRed);
  SpriteRenderer* second = Add("second", kBlue);
  EXPECT_EQ(Seen({0, 0}), kBlue) << "the later one is in front";
  first->transform->SetSiblingIndex(5);
  EXPECT_EQ(Seen({0, 0}), kRed);
  second->transform->SetPosition({0, 0, -1});
  EXPECT_EQ(Seen({0, 0}), kBlue) << "so is the smaller z";
  // A signed 16-bit number ends at 32767, so the order must not be cut to that size before it is
  // compared.
  first->sortingOrder = 40000;
  EXPECT_EQ(Seen({0, 0}), kRed);
  second->sortingLayer = SortingLayer::S_INTERACTIVE;
  EXPECT_EQ(Seen({0, 0}), kBlue);
  second->SetEnabled(false);
  EXPECT_EQ(Seen({0, 0}), kRed);
  DestroyNow(first->object);
  EXPECT_EQ(Seen({0, 0}), kBlack);
}

TEST_F(DrawOrderTest, AGroupIsDrawnAsOne) {
  auto* front = SceneObject::Create("front")->Add<SortingGroup>();
  auto* inner = SceneObject::Create("inner", front->transform)->Add<SortingGroup>();
  auto* back = SceneObject::Create("back")->Add<SortingGroup>();
  SpriteRenderer* inFront = Add("in front", kGreen, front->transform);
  SpriteRenderer* inInner = Add("in inner", kRed, inner->transform);
  SpriteRenderer* inBack = Add("in back", kBlue, back->transform);
  front->sortingOrder = 2;
  inner->sortingOrder = -1;
  back->sortingOrder = 1;
  inInner->sortingOrder = 100;
  inBack->sortingOrder = 50;
  inBack->sortingLayer = SortingLayer::S_OVERLAY;
  // The groups compare 2 with 1, so front wins. Within it the green thing has order 0 and inner
  // has -1, whatever the 100 in inner says.
  EXPECT_EQ(Seen({0, 0}), kGreen) << "what is inside counts only inside";
  inFront->SetEnabled(false);
  EXPECT_EQ(Seen({0, 0}), kRed);
  front->SetEnabled(false);
  // Without front, inner competes on its own, with its -1 against the 1 of back.
  EXPECT_EQ(Seen({0, 0}), kBlue) << "a disabled group counts as none";
  inInner->transform->SetParent(nullptr);
  inBack->sortingLayer = SortingLayer::Default;
  EXPECT_EQ(Seen({0, 0}), kRed) << "out of its group";
}

TEST_F(DrawOrderTest, AMirroredParentMirrorsAllBelow) {
  Transform* parent = SceneObject::Create("parent")->transform;
  SpriteRenderer* child = Add("child", kRed, parent);
  child->sprite = Square(kRed, kBlue);
  child->transform->SetLocalPosition({2, 0, 0});
  const auto colors = [&](float x) { return std::pair(Seen({x - 0.5f, 0}), Seen({x + 0.5f, 0})); };
  EXPECT_EQ(colors(2), std::pair(kRed, kBlue));
  // The child's x of 2 becomes -2 and its halves change places. A z scale of 0 must not make it
  // vanish.
  parent->SetLocalScale({-1, 1, 0});
  EXPECT_EQ(colors(-2), std::pair(kBlue, kRed));
  child->flipX = true;
  EXPECT_EQ(colors(-2), std::pair(kRed, kBlue));
  child->flipX = false;
  child->transform->SetLocalAngle(90);
  // After a quarter turn the halves lie one above the other, and mirroring in x leaves up and down
  // alone.
  EXPECT_EQ(Seen({-2, 0.5f}), kBlue);
  EXPECT_EQ(Seen({-2, -0.5f}), kRed);
}

TEST_F(DrawOrderTest, NeighboursInOneTextureAreOneCall) {
  Sprite* shared = Square(kRed, kBlue);
  for (int i = 0; i < 50; ++i) {
    auto* renderer = SceneObject::Create("one")->Add<SpriteRenderer>();
    renderer->sprite = shared;
    renderer->transform->SetPosition({float(i % 3), 0, 0});
  }
  Drawing::Screenshot();
  EXPECT_EQ(Drawing::CallCount(), 1);
  Add("between", kGreen)->transform->SetSiblingIndex(20);
  Drawing::Screenshot();
  // The green one has another texture and splits the row: those before it, itself, those after it.
  EXPECT_EQ(Drawing::CallCount(), 3);
}

}  // namespace
