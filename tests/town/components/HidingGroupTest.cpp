/*
 * Tests a group that hides a thing while it has members, a container with limits that refills in
 * steps, and a lookup of colliders by name. The hiding tests share a tree with two children and
 * look at which of them are active as members or an item in a socket come and go. They step the
 * room in between, because an emptied group is still there for a moment before it disappears.
 */
#include "town/components/HidingGroup.h"

#include <gmock/gmock.h>

#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "tests/framework/interaction/Nursery.h"
#include "town/components/HidingGroupMember.h"
#include "town/components/MultiColliderData.h"
#include "town/components/SimpleContainer.h"

namespace {

struct HidingGroupTest : testing::Test {
  // The room has to stay first: members are built in this order, and the objects below need a
  // running game.
  Nursery room;
  SceneObject* tree = SceneObject::Create("tree");
  SceneObject* eggs = SceneObject::Create("Blue Eggs", tree->transform);
  SceneObject* twig = SceneObject::Create("twig", tree->transform);
};

TEST_F(HidingGroupTest, ShowsWhatItHidWhenTheLastMemberLeaves) {
  Transform* hat = SceneObject::Create("hat")->transform;
  Transform* scarf = SceneObject::Create("scarf")->transform;
  eggs->SetActive(false);  // gets its group before it has ever been seen
  HidingGroup* group = HidingGroup::AddTransformToHidingGroup(eggs->transform, hat);
  EXPECT_EQ(HidingGroup::AddTransformToHidingGroup(eggs->transform, scarf), group);
  group->Remove(hat);
  EXPECT_FALSE(eggs->IsActive());
  group->Remove(scarf);
  // It comes back active although it was inactive when it joined.
  EXPECT_TRUE(eggs->IsActive());
  HidingGroup::AddTransformToHidingGroup(eggs->transform, hat);
  room.Step(2);
  EXPECT_FALSE(eggs->IsActive()) << "the group that is going does not take the next one with it";
  // Unlike the removal of the last member, RemoveAll leaves the thing hidden, yet the group goes
  // all the same.
  eggs->Get<HidingGroup>()->RemoveAll();
  room.Step(2);
  EXPECT_FALSE(eggs->IsActive());
  EXPECT_EQ(eggs->Get<HidingGroup>(), nullptr);
}

TEST_F(HidingGroupTest, AnItemHidesWhatStandsBesideItsSocket) {
  auto* nest = SceneObject::Create("nest", tree->transform)->Add<Socket>();
  Draggable* bird = Nursery::AddToy("bird");
  auto* handler = bird->object->Add<DraggableSocketHandler>();
  // "egg" fits "Blue Eggs" as a part of the name and whatever the case; the twig does not fit and
  // stays visible.
  HidingGroupMember::Apply(bird->object, HidingGroupMember::SelectParent::CurrentParent, {}, {"egg"});
  nest->DispatchReceivedEvent(handler);
  handler->onReceivedBySocket(nest);
  EXPECT_FALSE(eggs->IsActive());
  EXPECT_TRUE(twig->IsActive());
  handler->onRemovedFromSocket(nest);
  EXPECT_TRUE(eggs->IsActive());

  handler->onReceivedBySocket(nest);
  // The item goes without onRemovedFromSocket, so its end alone has to free what it hid.
  Destroy(bird->object);
  room.Step(2);
  EXPECT_TRUE(eggs->IsActive()) << "also when the item is gone";
}

TEST(SimpleContainerTest, FillsUpStepByStep) {
  TestGame game;
  game.Wait(5);
  SimpleContainer tank;
  int full = 0, empty = 0;
  SceneObject* owner = SceneObject::Create("owner");
  tank.OnFull += {owner, [&full] { ++full; }};
  tank.OnEmpty += {owner, [&empty] { ++empty; }};
  tank.maximum = 10;
  // Values are held between 0 and maximum: 12 becomes 10 and -1 becomes 0. Two of the writes end
  // at 10, but together they raise OnFull once.
  for (const auto& [written, kept] : {std::pair(12, 10), {-1, 0}, {10, 10}, {4, 4}}) {
    tank.SetCurrent(float(written));
    EXPECT_EQ(tank.Current(), kept);
  }
  EXPECT_EQ(full, 1);
  EXPECT_EQ(empty, 1);
  EXPECT_FLOAT_EQ(tank.Percent(), 0.4f);

  tank.refillAmount = 4;
  tank.refillPeriod = 1;
  const auto wait = [&](float seconds) {
    // Reckons with 30 frames a second; the comma keeps the tick inside the loop, one after each
    // frame.
    for (int i = 0; i < seconds * 30; ++i) game.Step(), tank.RefillTick();
  };
  wait(0.5f);
  EXPECT_EQ(tank.Current(), 4) << "the time before does not count";
  wait(1);
  EXPECT_EQ(tank.Current(), 8);
  // 8 + 4 would be 12, so the last refill stops at the maximum of 10.
  wait(1);
  EXPECT_EQ(tank.Current(), 10);
}

TEST(MultiColliderDataTest, FindsCollidersByTheirNames) {
  TestGame game;
  SceneObject* box = SceneObject::Create("box");
  auto* lid = box->Add<BoxCollider2D>();
  auto* data = box->Add<MultiColliderData>();
  data->colliders = {{"Front", nullptr}, {"Upper Lid", lid}};
  EXPECT_EQ(data->GetColliderByName("lid", false), lid);
  // With true the whole name must match, and "lid" is only a part of "Upper Lid".
  EXPECT_EQ(data->GetColliderByName("lid", true), nullptr);
  EXPECT_EQ(data->GetNameByCollider(lid), "Upper Lid");
}

}  // namespace
