/*
 * Checks small helpers for rounding, object trees, repeated actions, drawing order, sprite bounds
 * and pictures of objects. Tests that need a scene derive from Stage, which supplies the camera
 * and coloured sprites. Expected values are mostly world positions or pixels that follow from the
 * sizes and places set up in each test.
 */
#include <gmock/gmock.h>

#include "engine/objects/Layers.h"
#include "framework/utility/MathExtensions.h"
#include "framework/utility/RoutineExtensions.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "framework/utility/space/SceneObjectCapture.h"
#include "framework/utility/space/SortingGroupExtensions.h"
#include "framework/utility/space/TransformExtensions.h"
#include "tests/engine/drawing/Stage.h"
#include "tests/framework/utility/actors/Actors.h"

namespace {

TEST(MathExtensions, RoundHalvesToEven) {
  // 0.125 lies halfway between 0.12 and 0.13 and goes to 0.12, whose last digit is even; 0.375
  // goes up to 0.38 for the same reason.
  const struct {
    float f;
    int decimals;
    float rounded;
  } cases[] = {{0.125f, 2, 0.12f}, {0.375f, 2, 0.38f}, {-0.125f, 2, -0.12f},
               {2.5f, 0, 2},       {3.5f, 0, 4},       {0.135f, 2, 0.14f}};
  for (const auto& [f, decimals, rounded] : cases) EXPECT_EQ(Simplify(f, decimals), rounded) << f;
  // Both values round to 0.50 at two decimals, while 0.51 below does not.
  EXPECT_TRUE(Compare({0.504f, 0, 0}, {0.496f, 0, 0}));
  EXPECT_FALSE(Compare({0.51f, 0, 0}, {0.496f, 0, 0}));
}

class Extensions : public Stage {
 protected:
  static SortingGroup* AddGroup(int order, float z, TransformOf parent = nullptr) {
    auto* group = SceneObject::Create("group", parent.transform)->Add<SortingGroup>();
    group->sortingOrder = order;
    // Set in world space after parenting, so z does not add to that of the parent.
    group->transform->SetPosition({0, 0, z});
    return group;
  }
};

TEST_F(Extensions, PlaceComponentsAndObjectsAlike) {
  const Ref<Counter> toy = SceneObject::Create("toy")->Add<Counter>();
  SceneObject* box = SceneObject::Create("box");
  box->transform->SetPosition({5, 5, 0});
  SetParent(toy, box);
  SetXPosition(toy, 2);
  EXPECT_EQ(toy->transform->Position(), Vector3(2, 0, 0));
  // Parenting keeps the world position, so y stays 0 in the world and is -5 below a box at 5.
  EXPECT_EQ(GetLocalYPosition(toy), -5);
  SetLocalScale(toy, Vector3{2, 3, 5});
  // The vector form leaves z at 1; the form with a single number, used further below, sets all
  // three axes.
  EXPECT_EQ(toy->transform->LocalScale(), Vector3(2, 3, 1));
  EXPECT_TRUE(HasParent(toy) && IsChildOf(toy, box) && !IsChildOf(box, toy));
  // Counting starts at 0 for the direct parent, and going past the root gives null.
  EXPECT_EQ(GetNthParent(toy, 0), box->transform);
  EXPECT_EQ(GetNthParent(toy, 2), nullptr);
  SetParent(toy, Ref<Counter>());
  EXPECT_FALSE(HasParent(toy) || HasParent(Ref<Counter>()));
}

TEST_F(Extensions, FindComponentsThatFit) {
  auto* outer = SceneObject::Create("outer")->Add<Counter>();
  outer->sum = 2;
  auto* inner = SceneObject::Create("inner", outer->transform)->Add<Counter>();
  auto* second = inner->object->Add<Counter>();
  second->sum = 1;
  // The searches below must find components on inactive objects too.
  outer->object->SetActive(false);
  const auto has = [](int sum) { return [=](const Counter* counter) { return counter->sum == sum; }; };
  EXPECT_EQ(GetComponentWhere<Counter>(inner, has(1)), second);
  // Only the object itself is searched; the Counter with sum 2 sits on its parent.
  EXPECT_EQ(GetComponentWhere<Counter>(inner, has(2)), nullptr);
  EXPECT_EQ(GetFirstComponentInParent<Counter>(inner, has(2)), outer);
  EXPECT_EQ(IndexOnSceneObject(second), 2);
  EXPECT_EQ(FindAllComponentsOfTypeRecursive<Counter>(outer, has(1)), std::vector{second});
  ComponentsSetActive<Counter>(inner, false, has(1));
  EXPECT_TRUE(inner->IsEnabled() && !second->IsEnabled());
}

TEST_F(Extensions, RepeatSomethingWhileItShould) {
  auto* counter = SceneObject::Create("counter")->Add<Counter>();
  bool isOver = false;
  const auto again = [&] { return counter->sum < 3; };
  // The first count happens within Start, the next two in the following frames. At 3 the condition
  // fails and the closing action runs, so the remaining frames change nothing.
  counter->Start(ExecuteWhile(
      counter, again, [=] { counter->Count(); }, [&] { isOver = true; }));
  EXPECT_EQ(counter->sum, 1);
  for (int frame = 0; frame < 5; ++frame) FrameLoop::Step();
  EXPECT_EQ(counter->sum, 3);
  EXPECT_TRUE(isOver);
}

TEST_F(Extensions, KnowWhichGroupIsInFront) {
  SortingGroup* shelf = AddGroup(1, 0);
  SortingGroup* cup = AddGroup(5, 3, shelf);
  SortingGroup* plate = AddGroup(5, 2, shelf);
  SortingGroup* table = AddGroup(2, 0);
  SortingGroup* rug = AddGroup(1, 0);
  EXPECT_FALSE(IsInFront(shelf, nullptr) || IsInFront(nullptr, shelf) || IsInFront(shelf, shelf));
  EXPECT_TRUE(IsInFront(cup, shelf) && !IsInFront(shelf, cup)) << "what lies in it";
  EXPECT_TRUE(IsInFront(plate, cup) && !IsInFront(cup, plate)) << "the nearer one";
  // Groups are compared from the outermost level inwards: table's 2 beats shelf's 1, and cup's 5
  // counts only within the shelf.
  EXPECT_TRUE(IsInFront(table, cup) && !IsInFront(cup, table)) << "the outer orders decide first";
  EXPECT_FALSE(IsInFront(shelf, rug) || IsInFront(rug, shelf));
  // Shelf and rug tie on the outer level, so the longer chain of groups decides.
  EXPECT_TRUE(IsInFront(cup, rug) && !IsInFront(rug, cup)) << "the more deeply nested one";
  EXPECT_EQ(GetOrderByY(-0.0001f), 31000);
  // A smaller y gives a higher order, so what stands lower is drawn in front.
  EXPECT_EQ(GetOrderByY(0), 30995);
  EXPECT_EQ(GetOrderByY(1), 26959);
  EXPECT_EQ(GetOrderByY(7.68f), -4);
}

TEST_F(Extensions, MeasureSpritesAtScaleOne) {
  Layers::Set({{{"L_IGNOREBOUNDS", 12, {}}}});
  SpriteRenderer* body = Add("body", kRed);
  SpriteRenderer* hat = Add("hat", kRed, body->transform);
  SpriteRenderer* shadow = Add("shadow", kBlack, body->transform);
  shadow->object->layer = 12;
  SetLocalYPosition(hat, 2);
  // Far off to the side, the shadow would widen the bounds if its layer were not ignored.
  SetXPosition(shadow, 9);
  SetLocalScale(body, 3.0f);
  body->transform->SetPosition({1, 1, 0});

  const Bounds all = CalculateBoundsFromRenderers(body);
  // At scale 1 the body covers y 0 to 2 and the hat y 2 to 4, so the middle is at 2.
  EXPECT_EQ(all.center, Vector3(1, 2, 0));
  EXPECT_EQ(all.Size(), Vector3(2, 4, 0));
  // Only the hat is measured, with the body's scale taken out: y is 1 + 2, not 1 + 6.
  EXPECT_EQ(CalculateBoundsFromRenderers(body, hat).center, Vector3(1, 3, 0));
  hat->SetEnabled(false);
  // Called with a component, the hat counts although it is disabled; called with the object, it
  // does not.
  EXPECT_EQ(CalculateBoundsFromRenderers(body), all);
  EXPECT_EQ(CalculateBoundsFromRenderers(body->object).Size(), Vector3(2, 2, 0));
  EXPECT_EQ(body->transform->LocalScale(), Vector3(3, 3, 3));
  EXPECT_EQ(CalculateBoundsFromRenderers(camera), Bounds());

  camera->object->tag = "MainCamera";
  EXPECT_EQ(CalculateMainCameraBounds(), Rect(-5, -5, 10, 10));
}

TEST_F(Extensions, PhotographAnObjectAlone) {
  SpriteRenderer* teddy = Add("teddy", kRed);
  SpriteRenderer* ear = Add("ear", kGreen, teddy->transform);
  SetLocalXPosition(ear, 2);
  Add("wall", kBlue)->sortingOrder = 5;
  camera->object->tag = "MainCamera";
  const std::size_t cameras = Camera::All().size();

  Texture2D* picture = SceneObjectCapture::Capture(40, 40, teddy->object);
  ASSERT_TRUE(picture);
  EXPECT_EQ(picture->name, "photograph ofteddy");
  // Teddy and ear are 4 units wide and 2 high, so 40 pixels give 10 per unit. Teddy fills x 0 to
  // 20 and the ear 20 to 40, with empty bands above and below. The wall is left out despite its
  // higher order.
  EXPECT_EQ(picture->Pixel(5, 20), kRed);
  EXPECT_EQ(picture->Pixel(35, 20), kGreen);
  EXPECT_EQ(picture->Pixel(20, 35).a, 0) << "twice as wide as high";
  EXPECT_EQ(teddy->transform->Position(), Vector3());
  // A camera made for the picture must not stay behind.
  EXPECT_EQ(Camera::All().size(), cameras);

  picture =
      SceneObjectCapture::Capture(40, 40, teddy->object, {.autoResize = false, .size = 2, .offset = {1, 0}},
                                  Color(kWhite), Vector2{50, 50});
  // The offset moves teddy into the right half, so the given background shows at the left.
  EXPECT_EQ(picture->Pixel(10, 20), kWhite);
  EXPECT_EQ(picture->Pixel(30, 20), kRed);
  EXPECT_EQ(SceneObjectCapture::Capture(0, 40, teddy->object), nullptr);
}

}  // namespace
