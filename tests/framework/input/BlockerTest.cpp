/*
 * Checks which blockers lie under a point, circle, box or collider, and in which order they get a
 * finger. Things are placed around the origin, a point cast there gathers them, and
 * GetSortedBlockers puts them front to back and leaves out what is covered. Positions are shifted
 * by small amounts on purpose: a box that is covered completely would vanish from the list and
 * spoil a test that is only about order.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/World.h"
#include "engine/physics/Rigidbody2D.h"
#include "tests/framework/input/actors/Thing.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr LayerMask kAll{-1};

class BlockerTest : public testing::Test {
 protected:
  ~BlockerTest() override { EndGame(); }

  static std::vector<IBlocker*> Sorted() {
    return GetSortedBlockers(PointCastForBlockers({}, kAll).blockers);
  }
};

TEST_F(BlockerTest, CastsFindTriggersAndWhomTheyBelongTo) {
  Thing* thing = Thing::Make("thing", 0);
  auto* second = thing->object->Add<BoxCollider2D>();
  second->isTrigger = true;
  thing->object->Add<BoxCollider2D>();  // solid

  Thing* car = Thing::Make("car", 0, {5, 0});
  car->object->Add<Rigidbody2D>()->bodyType = BodyType::Kinematic;
  // The wheel has no blocker of its own. Its collider counts for the car, whose Rigidbody2D is
  // above it, and lies at 5 + 2 = 7, where the next casts look.
  auto* wheel = SceneObject::Create("wheel", car->transform)->Add<BoxCollider2D>();
  wheel->isTrigger = true;
  wheel->SetOffset({2, 0});

  const Blockers here = PointCastForBlockers({}, kAll);
  EXPECT_THAT(here.blockers, ElementsAre(thing));
  // The solid box at the same place is not reported; the cast gathers triggers only.
  EXPECT_THAT(here.colliders, testing::UnorderedElementsAre(thing->collider.Get(), second));
  EXPECT_THAT(PointCastForBlockers({7, 0}, kAll).blockers, ElementsAre(car));
  EXPECT_THAT(PointCastForBlockers({7, 0}, LayerMask{2}).blockers, IsEmpty());
  EXPECT_THAT(CircleCastForBlockers({8, 0}, 1, kAll).blockers, ElementsAre(car));
  // The box reaches from x = -1 to 5, so it touches the thing at 0 and the left half of the car at
  // 5.
  EXPECT_THAT(BoxCastForBlockers({2, 0}, {6, 1}, 0, kAll).blockers,
              testing::UnorderedElementsAre(thing, car));
  car->transform->SetPosition({0.5f, 0, 0});
  // The car now covers 0 to 1 and overlaps the thing, which ends at 0.5. The car does not find
  // itself, though its own colliders are there as well.
  EXPECT_THAT(CastColliderForBlockers(car->collider, kAll).blockers, ElementsAre(thing));
  EXPECT_THAT(CastColliderForBlockers(nullptr, kAll).blockers, IsEmpty());
  thing->isValid = false;
  EXPECT_THAT(CastColliderForBlockers(car->collider, kAll).blockers, IsEmpty());
}

TEST_F(BlockerTest, OnlyWhatIsCoveredCompletelyIsHidden) {
  // Covers -0.3 to 0.9 and so lies wholly within the front one, which covers -1 to 1. Moved to 0.5
  // it reaches 1.1 and is seen again.
  Thing* back = Thing::Make("back", 1, {0.3f, 0}, {1.2f, 1});
  Thing* front = Thing::Make("front", 2, {}, {2, 2});
  EXPECT_THAT(Sorted(), ElementsAre(front));

  const auto staysVisible = [&] { return Sorted() == std::vector<IBlocker*>{front, back}; };
  back->transform->SetPosition({0.5f, 0, 0});  // sticks out
  EXPECT_TRUE(staysVisible());

  back->transform->SetPosition({});
  front->blocks = false;
  EXPECT_TRUE(staysVisible());
  front->blocks = true;
  back->canBeBlocked = false;
  EXPECT_TRUE(staysVisible());
  back->canBeBlocked = true;
  // Without a collider nobody can tell whether it is covered, so it stays in the list.
  back->collider = nullptr;
  EXPECT_TRUE(staysVisible());
}

TEST_F(BlockerTest, AllBlockersOfAnObjectStandInItsPlace) {
  Thing* back = Thing::Make("back", 1, {0.2f, 0});
  Thing* middle = Thing::Make("middle", 2, {0.4f, 0});
  Thing* front = Thing::Make("front", 3);
  // This one has neither group nor collider set, yet it is listed right after its neighbour on the
  // same object, before what lies further back.
  auto* second = middle->object->Add<Thing>();
  EXPECT_THAT(Sorted(), ElementsAre(front, middle, second, back));
}

// What stands in one order lies as it is drawn: the later one in front.
TEST_F(BlockerTest, LaterThingsLieInFront) {
  Thing* first = Thing::Make("first", 0, {0.1f, 0});
  Thing* second = Thing::Make("second", 0, {0.2f, 0});
  Thing* third = Thing::Make("third", 0);
  EXPECT_THAT(Sorted(), ElementsAre(third, second, first));
}

// Whatever their orders are, and those of what lies behind.
TEST_F(BlockerTest, ThingsLieInFrontOfWhatTheyAreIn) {
  Thing* poster = Thing::Make("poster", 10);
  Thing* cupboard = Thing::Make("cupboard", 10, {0.2f, 0}, {2, 2});
  Thing* drawer = Thing::Make("drawer", 1, {0.1f, 0}, {0.5f, 0.5f});
  drawer->transform->SetParent(cupboard->transform);
  // The cupboard covers the poster completely and would otherwise remove it from the list.
  cupboard->blocks = false;
  EXPECT_THAT(Sorted(), ElementsAre(drawer, cupboard, poster));
}

// One without a group of its own lies where it is drawn, and leaves the order of the others alone.
TEST_F(BlockerTest, ThingsWithoutAGroupDisturbNobody) {
  std::vector<IBlocker*> expected(6);
  const auto add = [&](int place, int order) {
    // Steps of 0.09 keep each box over the origin, since the last stands at 0.45 and is half a
    // unit wide to each side, and yet none covers another completely.
    Thing* thing = Thing::Make("thing", order, {0.09f * float(place), 0});
    expected[place] = thing;
    return thing;
  };
  add(4, 1);
  Thing* machine = add(3, 5);
  Thing* poster = add(5, 0);
  DestroyNow(poster->group);
  add(0, 7);
  add(1, 6);
  Thing* button = add(2, 0);
  DestroyNow(button->group);
  // As a child of the machine the button belongs directly before it, at place 2, although it has
  // no order to compare with the 5 of the machine or the 6 in front of it.
  button->transform->SetParent(machine->transform);
  EXPECT_EQ(Sorted(), expected);
}

}  // namespace
